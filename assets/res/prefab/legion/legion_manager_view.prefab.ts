/*
 * Lays out the popup in which a legion's notice and the force needed to apply are edited and saved
 * with one button.
 */
import { prefab } from "@/engine/layout";
import { button } from "@/foundation/kit/basics";
import { editBox } from "@/foundation/kit/controls";
import { section } from "@/foundation/kit/panels";
import { fittedPopup } from "@/foundation/kit/stages";
import { LegionManagerView } from "@/legion/camp/LegionManagerView";
import { filtered } from "./forms";
import { ROW } from "./pieces";
import { campScene, landmark } from "./scenes";

/**
 * The children give no y, so their order here matters. The notice goes through filtered, while the
 * force box is limited to 12 instead.
 */
export default prefab(() =>
  fittedPopup(
    LegionManagerView,
    "legion_manager_view",
    "军团管理",
    { head: campScene(230, landmark("command_tent", 0, 14, 0.72)), gap: 16 },
    section("notice", "军团公告"),
    filtered(editBox("editNotice", "写给成员的话", { width: ROW, height: 150, multiline: true })),
    section("condition", "申请所需战力"),
    editBox("editForce", "不限战力", { width: ROW, limit: 12 }),
    button("btnSure", "保存"),
  ),
);
