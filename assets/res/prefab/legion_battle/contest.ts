import { type NodeSettings, type NodeSpec, node, use } from "@/engine/layout";
import { button, image, redDot, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { rewardStrip } from "@/foundation/kit/items";
import { buttonTabs } from "@/foundation/kit/lists";
import { moving, swaying } from "@/foundation/kit/motion";
import { inkPanel, stamp } from "@/foundation/kit/panels";
import { TurnButtons } from "@/legion/battle/dialogs/TurnButtons";
import { LegionBattleLegionItem } from "@/legion/battle/pages/LegionBattleLegionItem";
import { TurnReward } from "@/legion/battle/pages/TurnReward";
import { ART, banner } from "../legion/pieces";
import { halo } from "../legion/scenes";

// What the screens of the legion battle share.

/** The field between the two legions' camps. */
export const FIELD = `${ART}/field`;
/** The field as the low head of a dialog, with tents and pennants whole. */
export const FIELD_HEAD = { picture: FIELD, height: 170, foot: 645 };

/** A legion's banner of this size, with name and score below: bind it as `LegionBattleLegionItem`. */
function side(name: string, x: number, size: number): NodeSpec {
  return node(
    name,
    { x, y: 14 },
    use(LegionBattleLegionItem),
    moving(banner("imgBanner", size, { y: 92 + size, anchorY: 1 }), swaying(1.5, 3.2)),
    inkPanel(
      "plate",
      { y: 44, width: 236, height: 88 },
      text("lblName", "", { y: 17, size: 28, serif: true, color: onInk.title, fit: 212 }),
      text("lblScore", "", { y: -19, size: 22, fit: 212 }),
    ),
  );
}

/** "legionSelf" and "legionEnemy" face to face, on the lower edge of a stage. */
export const sides = (size: number) => [
  side("legionSelf", -206, size),
  side("legionEnemy", 206, size),
  halo(0, 80 + size / 2, 220),
  image("swords", `${ART}/swords`, { y: 80 + size / 2 }),
];

/** "btnTurn1" and "btnTurn2" with their marks: bind it as `TurnButtons`. */
export const turnButtons = (name: string, place: NodeSettings): NodeSpec =>
  node(
    name,
    { ...place, width: 488, height: 72 },
    use(TurnButtons),
    buttonTabs({ width: 488 }, ["btnTurn1", "第一轮", "redTurn1"], ["btnTurn2", "第二轮", "redTurn2"]),
  );

/** A turn's reward on paper, 440 wide: bind it as `TurnReward`. */
export function turnReward(name: string, caption: string, place: NodeSettings): NodeSpec {
  return node(
    name,
    place,
    use(TurnReward),
    rewardStrip("rewards", { x: -220, width: 280, size: 80 }),
    button(
      "btnGet",
      caption,
      { x: 146, width: 144, height: 72 },
      redDot("red", { x: 64, y: 30, active: true }),
    ),
    stamp("taken", "taken", { x: 146 }),
    text("nodeNone", "本轮结束后，参战成员可领取奖励", { size: 22, color: onPaper.minor }),
  );
}
