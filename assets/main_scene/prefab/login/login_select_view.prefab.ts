/*
 * Builds the server choice, with tabs above a scrolling list of worlds.
 */
import { prefab } from "@/engine/layout";
import { scrollList, tabStrip } from "@/foundation/kit/lists";
import { headedPopup } from "@/foundation/kit/stages";
import { LoginSelectView } from "@/startup/login/views/LoginSelectView";
import hostItem from "./host_item.prefab";

/**
 * Five rows of 96 with gaps of 10 take 520 of the list's 524. The rows are as wide as the list,
 * 642.
 */
export default prefab(() =>
  headedPopup(
    LoginSelectView,
    "login_select_view",
    "选择服务器",
    { height: 770, head: { picture: "res/ui/head/realm", height: 200 } },
    tabStrip("itemTap", { width: 646, y: 233 }),
    scrollList("listHosts", {
      width: 642,
      height: 524,
      y: -80,
      lineGap: 10,
      wells: "paper",
      tmpPrefab: hostItem,
    }),
  ),
);
