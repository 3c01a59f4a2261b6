/*
 * Lays out the popup shown before a stage is fought: the house over turning rays in the head, then
 * the goal, the rewards and the button to fight. The picture of the house and most of the words
 * start empty.
 */
import { node, prefab } from "@/engine/layout";
import { button, image, text, title } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { itemRack } from "@/foundation/kit/items";
import { moving, turning } from "@/foundation/kit/motion";
import { section } from "@/foundation/kit/panels";
import { fittedPopup } from "@/foundation/kit/stages";
import { PassChallengeView } from "@/pve/road/PassChallengeView";
import { landHead, road } from "./pieces";

/**
 * The house stands on y 78 and is 180 × 1.3 = 234 high, so it ends at 312, inside the head of 330.
 * "btnFight" and "lblWait" share the middle of "action".
 */
export default prefab(() =>
  fittedPopup(
    PassChallengeView,
    "pass_challenge_view",
    "关卡",
    {
      head: landHead(
        330,
        moving(image("light", road("rays"), { y: 160, scale: 0.8 }), turning(40)),
        image("imgHouse", "", { y: 78, anchorY: 0, width: 260, height: 180, scale: 1.3 }),
        image(
          "plate",
          road("plate_now"),
          { y: 42, width: 220, height: 50 },
          title("lblStage", "", { size: 32, fit: 200 }),
        ),
      ),
    },
    text("lblGoal", "", { size: 26, color: onPaper.body }),
    section("head", "通关奖励", { width: 620 }),
    itemRack("rewards", { size: 116 }),
    node(
      "action",
      { width: 620, height: 96 },
      button("btnFight", "挑战", { y: -6, width: 300 }),
      text("lblWait", "", { size: 28, bold: true, color: onPaper.minor }),
    ),
  ),
);
