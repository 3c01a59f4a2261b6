/*
 * The token activity's menu: a dialog with an empty nodeContent and a tab strip near its foot.
 */
import { actDialog } from "@/activities/layouts/pages";
import { ActTktMenuView } from "@/activities/token/ActTktMenuView";
import { node, prefab } from "@/engine/layout";
import { driven } from "@/foundation/kit/basics";
import { menuTab, tabStrip } from "@/foundation/kit/lists";
import { CommonMenuView } from "@/foundation/widget/tabs/CommonMenuView";

export default prefab(() => {
  const view = actDialog(
    ActTktMenuView,
    "act_tkt_menu_view",
    "三国令",
    { frame: "bgCommon" },
    node("nodeContent", { y: -122 }),
    tabStrip("itemTap", { y: -520, width: 646, tab: menuTab }),
  );
  // The finished dialog is handed to driven together with CommonMenuView, and what that returns is
  // the prefab's root, not the bare dialog.
  return driven(view, CommonMenuView);
});
