/*
 * Fills and shows the panel that follows a legion brawl fight, then sends the player back from it.
 * Victory or defeat is decided by the star count handed in, while names, pictures and points are
 * read from LegionBrawlPto.fightResult, which therefore has to be set before showBattleResult
 * runs. A click emits BATTLE_EXIT, which WayOut.onBattleFinish answers, and hides the panel.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import type { Node } from "@/engine/Node";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { WindowCommonBg } from "@/foundation/widget/frames/WindowCommonBg";
import { LegionBrawlPto } from "@/legion/brawl/LegionBrawlPto";
import type { FightResultRecord } from "../protocol";
import { signed } from "../result/resultRules";

/** The row of `info_jump` that leads back to the brawl. */
const BRAWL_JUMP = 34;

/** The result of a fight in the legion brawl: the two players, and the points that it has brought. */
export class BattleOverLegionBrawlView extends BaseComponent {
  @BindView() private panel!: Node;
  @BindView(Button) private mask!: Button;
  @BindView(WindowCommonBg) private bg!: WindowCommonBg;
  @BindView(SpriteExtends) private myHeadImg!: SpriteExtends;
  @BindView(SpriteExtends) private enemyHeadImg!: SpriteExtends;
  @BindView(Label) private lblMyName!: Label;
  @BindView(Label) private lblEnemyName!: Label;
  @BindView(RichText) private lblScore!: RichText;
  @BindView(RichText) private lblTotalScore!: RichText;

  /** Shows the panel; with the mask a touch leaves the fight, without it the holder has to close it. */
  showBattleResult(
    { star }: Pick<FightResultRecord, "star">,
    _generals?: unknown,
    _ext?: unknown,
    withMask = true,
  ): void {
    // Three stars are the threshold: 3 gives the crest, title and music of a victory, 2 those of a
    // defeat.
    const isWon = star >= 3;
    this.panel.active = true;
    this.mask.node.active = withMask;
    this.bg.setCrest(isWon ? "win" : "defeat");
    this.bg.setTitleImg(isWon ? "战斗胜利" : "战斗失败");
    AudioManager.ins.playMusic(isWon ? AudioConfig.BATTLE_VICTORY : AudioConfig.BATTLE_FAIL, false);
    // The player's own entry has to come first. Without a stored result both are undefined, so the
    // names turn empty and both scores show what signed makes of 0.
    const [mine, enemy] = LegionBrawlPto.fightResult ?? [];
    this.myHeadImg.loadHeadSpriteFrame(mine?.avatar);
    this.enemyHeadImg.loadHeadSpriteFrame(enemy?.avatar);
    this.lblMyName.text = mine?.name ?? "";
    this.lblEnemyName.text = enemy?.name ?? "";
    this.lblScore.text = `积分<color=#54a359>${signed(mine?.score ?? 0)}</color>`;
    this.lblTotalScore.text = `累计积分<color=#54a359>${signed(mine?.totalScore ?? 0)}</color>`;
  }

  /** Hides the panel. */
  resetAll(): void {
    this.panel.active = false;
  }

  override onClickHandler() {
    // WayOut receives these as exit, interrupt and jumpId: the fight is left for good, is not
    // marked as interrupted, and 34 is kept as goId. With goId set, WayOut opens no further views
    // of its own at home.
    EventManager.Instance.emit(EventConfig.BATTLE_EXIT, true, false, BRAWL_JUMP);
    this.resetAll();
    playClick();
  }
}
