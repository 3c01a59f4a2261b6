import { prefab } from "@/engine/layout";
import { popupView } from "@/foundation/kit/frames";
import { scrollList, tabStrip } from "@/foundation/kit/lists";
import { LoginSelectView } from "@/startup/login/LoginSelectView";
import hostItem from "./host_item.prefab";

export default prefab(() =>
  popupView(
    LoginSelectView,
    "login_select_view",
    "选择服务器",
    { height: 900 },
    tabStrip("itemTap", { width: 646, y: 302 }),
    scrollList("listHosts", { width: 642, height: 660, y: -78, lineGap: 10, tmpPrefab: hostItem }),
  ),
);
