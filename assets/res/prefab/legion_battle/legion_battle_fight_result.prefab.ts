/*
 * Lays out the result of a legion battle: both legions and the outcome in the head, the members'
 * results, the player's own reward, and buttons to switch turns. LegionBattleFightResult holds the
 * popup, while the rows, legions, reward and turn buttons carry components of their own.
 */
import { prefab } from "@/engine/layout";
import { title } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { card, section } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { LegionBattleFightResult } from "@/legion/battle/dialogs/LegionBattleFightResult";
import { LegionBattleResultItem } from "@/legion/battle/dialogs/LegionBattleResultItem";
import { playerRankRow } from "../legion/boards";
import { rows, words } from "../legion/pieces";
import { FIELD, sides, turnButtons, turnReward } from "./contest";

/**
 * With a height of 1220 the list ends at -610 + 250 = -360, just above the card "own", whose top
 * is at -366. The turn buttons begin 16 below that card.
 */
export default prefab(() =>
  popupView(
    LegionBattleFightResult,
    "legion_battle_fight_result",
    "战斗结果",
    { height: 1220 },
    paintedHead({ picture: FIELD, height: 270 }, ...sides(140), title("lblOutcome", "", { y: 56, size: 40 })),
    section("members", "成员战果", { y: 204 }),
    rows(
      playerRankRow(LegionBattleResultItem),
      "您的军团本轮 未达成匹配条件",
      { top: 432, bottom: 250 },
      646,
    ),
    card(
      "own",
      { y: -428, width: 646, height: 124 },
      words("caption", "我的奖励", -300, 20, { size: 28, bold: true, color: onPaper.title }),
      words("lblOwnScore", "积分：0", -300, -22, { color: onPaper.minor }),
      turnReward("reward", "领取", { x: 84 }),
    ),
    turnButtons("turns", { y: -542 }),
  ),
);
