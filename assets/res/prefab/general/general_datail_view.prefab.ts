/*
 * Builds the detail dialog of a general from the shared sheet, with room for the next star.
 */
import { prefab } from "@/engine/layout";
import { menuButton } from "@/foundation/kit/controls";
import { badge } from "@/foundation/kit/panels";
import { GENERAL_ART } from "@/generals/cells/GeneralCard";
import { GeneralDatailView } from "@/generals/roster/GeneralDatailView";
import { sheet } from "./sheet";

/**
 * The badge's y of 524 is level with the force band that the sheet puts there.
 */
export default prefab(() =>
  sheet(
    GeneralDatailView,
    "general_datail_view",
    true,
    menuButton("btnStyle", `${GENERAL_ART}/sign_frame`, "头像框", { x: -280, y: 70 }),
    menuButton("btnChange", `${GENERAL_ART}/sign_change`, "上阵", { x: 280, y: 70 }),
    badge("inTeam", "已上阵", { x: -326, y: 524, kind: "jade" }),
  ),
);
