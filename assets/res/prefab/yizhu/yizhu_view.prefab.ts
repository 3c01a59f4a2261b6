/*
 * Builds the entrance to the crusade: three bobbing raiders on the camp head, then a line of
 * story, a panel with the opening times and countdown, and the buttons for rewards and for
 * entering.
 */
import { row } from "@/engine/arrange";
import { prefab } from "@/engine/layout";
import { button, image, rulesButton, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { bobbing, moving } from "@/foundation/kit/motion";
import { inkPanel } from "@/foundation/kit/panels";
import { fittedPopup } from "@/foundation/kit/stages";
import { YiZhuView } from "@/pve/crusade/YiZhuView";
import { campHead, crusade } from "./pieces";

/**
 * `y` goes to both the picture and its motion, so the raider bobs about the place where it stands.
 * The last number grows with the scale: 3.1 for the two at the sides and 3.9 for the big one in
 * the middle, so they do not all move alike. `rank` completes the frame's name, which ends in 01
 * or 02.
 */
const raider = (x: number, y: number, scale: number, rank: 1 | 2) =>
  moving(image("raider", crusade(`img_crusade_boss0${rank}`), { x, y, scale }), bobbing(y, 6, 2 + scale));

export default prefab(() =>
  fittedPopup(
    YiZhuView,
    "yizhu_view",
    "讨伐异族",
    {
      head: campHead(
        500,
        raider(-190, 120, 1.1, 2),
        raider(190, 120, 1.1, 2),
        raider(0, 190, 1.9, 1),
        rulesButton({ x: 290, y: 450 }),
      ),
    },
    text("lblStory", "异族犯境，与军团将士并肩讨伐！", { size: 30, serif: true, color: onPaper.title }),
    inkPanel(
      "times",
      { width: 620, height: 120 },
      text("lblWindow", "", { y: 22, size: 28, color: onInk.title }),
      text("lblCountdown", "", { y: -22, size: 28, bold: true, color: onInk.gain }),
    ),
    row(
      { gap: 32 },
      button("btnAward", "奖励", { kind: "jade" }),
      button("btnEnter", "进入战场", { width: 300 }),
    ),
  ),
);
