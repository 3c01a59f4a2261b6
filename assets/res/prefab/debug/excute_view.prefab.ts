/*
 * Lays out the popup where a command gets its name and text, with one button to save it and one to
 * run it.
 */
import { prefab } from "@/engine/layout";
import { ExecuteView } from "@/foundation/console/ExecuteView";
import { button, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { editBox } from "@/foundation/kit/controls";
import { popupView } from "@/foundation/kit/frames";

/**
 * The captions begin at -266, and the boxes end at 46 + 220 = 266, so both margins are equal.
 */
const label = { x: -266, anchorX: 0, size: 26, color: onPaper.body };

/**
 * The box for the command reaches from 106 down to -158; its caption at 74 stands beside the first
 * lines.
 */
export default prefab(() =>
  popupView(
    ExecuteView,
    "excute_view",
    "指令",
    { width: 640, height: 600 },
    text("captionName", "名称", { ...label, y: 146 }),
    editBox("editName", "可不填", { x: 46, y: 146, width: 440 }),
    text("captionCmd", "指令", { ...label, y: 74 }),
    editBox("editCmd", "$add item 101000 100", { x: 46, y: -26, width: 440, height: 264, multiline: true }),
    button("btnSave", "保 存", { x: -132, y: -220, kind: "jade" }),
    button("btnRun", "执 行", { x: 132, y: -220 }),
  ),
);
