/*
 * Draws one opponent, or the player, on a standard and starts the fight when it is tapped.
 * updateData keeps the row that it draws, and onClickHandler later hands that same row to the
 * battle, so the fight is with whoever was shown last.
 */
import { BattleManager } from "@/battle/BattleManager";
import { BattleType } from "@/battle/BattleType";
import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { isSelf } from "@/home/player/isSelf";
import type { MatchChallenger } from "../protocol";
import { SkipfightPto } from "../SkipfightPto";
import { MatchStandard } from "./MatchStandard";

/** The standard of somebody whom the player may challenge, or the player's own. */
export class PvpMatchChallenger extends MatchStandard {
  @BindView(SpriteExtends) private bgSp!: SpriteExtends;
  @BindView(Button) private btnChallenge!: Button;
  @BindView() private tipsAttack!: Node;
  @BindView() private tipsOwn!: Node;

  /**
   * Undefined until the first updateData; replaced as a whole by each later one.
   */
  private row: MatchChallenger | undefined;

  /** Shows a challenger. */
  updateData(row: MatchChallenger) {
    const isOwn = isSelf(row.uid);
    // Any status but 0 counts as fighting.
    const isFighting = row.fightStatus !== 0;
    this.row = row;
    this.showPlayer(row);
    this.bgSp.loadSpriteFrame(`ui/match/${isOwn ? "bg_fuben_rank02" : "bg_fuben_rank01"}`);
    // Exactly one of the button and the two tips is active. A fight under way wins over ownership:
    // the player's own row shows tipsAttack while fighting and tipsOwn otherwise, and the button
    // is left for others who are not fighting.
    this.btnChallenge.node.active = !isOwn && !isFighting;
    this.tipsAttack.active = isFighting;
    this.tipsOwn.active = isOwn && !isFighting;
  }

  override onClickHandler() {
    BattleManager.Instance.gotoPvPMatch(this.row, SkipfightPto.getSkipFight(BattleType.PvPMatch));
    playClick();
  }
}
