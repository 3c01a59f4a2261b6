/*
 * Shows how a fight ended and, when it goes, decides where the player lands. `initView` passes the
 * result to the embedded battle-over view, a click only closes, and `onDestroy` does the rest:
 * music, the skip flag, and then either the attack's result or fresh data.
 */
import { BattleOverLegionBrawlView } from "@/battle/cells/BattleOverLegionBrawlView";
import type { FightResultRecord } from "@/battle/protocol";
import { Button } from "@/engine/components/Button";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { BaseView } from "@/foundation/view/BaseView";
import { openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { LegionBrawlPto } from "../LegionBrawlPto";
import { LegionBrawlAttackPto } from "./LegionBrawlAttackPto";

/** The result of a brawl fight that was settled without being watched. */
export class LegionBrawlFightResultView extends BaseView {
  @BindView(BattleOverLegionBrawlView) private overView!: BattleOverLegionBrawlView;
  @BindView(Button) protected btnLeave!: Button;

  override initView(entry: ViewInfo, result: Pick<FightResultRecord, "star">) {
    super.initView(entry, result);
    this.overView.showBattleResult(result, undefined, undefined, false);
  }

  override onClickHandler() {
    playClick();
    this.closeView();
  }

  /** The attack is over, or goes on with other rivals. */
  override onDestroy() {
    super.onDestroy();
    AudioManager.ins.playMusic(AudioConfig.MAIN_BGM, true);
    // Cleared ahead of the branch below, so that both ways out leave it false.
    LegionBrawlPto.getSkipFightRet = false;
    // `lbme` is set once the attack has ended. Its result view clears it when disabled, so nothing
    // is asked for here.
    if (LegionBrawlPto.lbme) {
      openView(ViewConfig.LEGION_BRAWL_RESULT);
      return;
    }
    // The attack goes on, so both the player's record and the enemy's state are asked for again
    // after the fight.
    LegionBrawlPto.reqUser();
    LegionBrawlAttackPto.rpc_server_legion_brawl_enemy_info();
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    LEGION_BRAWL_FIGHT_RESULT: LegionBrawlFightResultView;
  }
}
