import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { BaseView } from "@/foundation/view/BaseView";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CellRack } from "@/foundation/widget/list/CellRack";
import type { ItemInfo } from "@/home/items/protocol";
import { TrialPto } from "@/pve/trial/TrialPto";
import { MatchPto } from "@/pvp/match/MatchPto";
import { GameConst } from "@/startup/config/GameConst";
import { BattleManager } from "../BattleManager";
import { BattleType } from "../BattleType";
import { passStar } from "../flow/homecoming";
import type { FightResultRecord } from "../protocol";
import { isSkippedSuccess, isSkippedWin } from "../wins";
import { BattleSkipFightOverItem } from "./BattleSkipFightOverItem";
import { ResultButtons } from "./ResultButtons";
import { ResultScroll } from "./ResultScroll";

/** Rows of `info_jump` that lead to more strength. */
const SHORTCUTS = [23, 24, 6, 21, 22];
/** Where the buttons stand, and how far above them the scroll ends. */
const BUTTONS_Y = { success: -316, failure: -540 };
const SCROLL_ABOVE = 110;

/** How a skipped fight has gone, and what it has brought. */
export type SkippedFight = FightResultRecord & { rewards: ItemInfo[] };

/** The result of a fight that the server has decided without showing it. */
export class BattleSkipFightOverView extends BaseView {
  @BindView(ResultScroll) private result!: ResultScroll;
  @BindView(Label) private lblMineTips!: Label;
  @BindView() private lblLose!: Node;
  @BindView(CellRack) private listFunc!: CellRack;
  @BindView(ResultButtons) private buttons!: ResultButtons;
  @BindView(Button) private btnExit!: Button;
  @BindView(Button) protected btnNext!: Button;

  private battleType = BattleType.PvPMatch;

  override initView(entry: ViewInfo, result: SkippedFight) {
    super.initView(entry, result);
    const { battleType } = result;
    const isMine = battleType === BattleType.Mine;
    const isSuccess = isSkippedSuccess(result, passStar());
    const offersMore = !isSuccess && !isMine;
    this.battleType = battleType;
    this.result.showHeadline(result, battleType === BattleType.PvPSiege ? isSuccess : isSkippedWin(result));
    this.result.playMusic(isSuccess);
    this.result.showRewards(isSuccess && !isMine ? result.rewards : []);
    this.lblMineTips.node.active = isMine;
    this.lblMineTips.text = isSuccess ? "成功驱逐抢夺者" : "未能驱逐抢夺者";
    this.lblLose.active = this.listFunc.node.active = offersMore;
    this.listFunc.show(offersMore ? SHORTCUTS : [], (cell, jumpId, i) => {
      // Three above, two below.
      cell.position = i < 3 ? { x: (i - 1) * cell.width, y: 76 } : { x: (i - 3.5) * cell.width, y: -72 };
      cell.getComponent(BattleSkipFightOverItem)?.updateData(jumpId, () => this.jump(jumpId));
    });
    const { buttons } = this;
    buttons.node.y = isSuccess ? BUTTONS_Y.success : BUTTONS_Y.failure;
    this.result.node.y = Math.max(-90, buttons.node.y + SCROLL_ABOVE + this.result.fit() / 2);
    buttons.interactable = false;
    buttons.show({ exit: "退 出", next: offersMore ? "再 战" : undefined }, 1, () => {
      buttons.interactable = true;
    });
    if (battleType !== BattleType.PvPMatch) return;
    MatchPto.rpc_server_match_info();
    MatchPto.rpc_server_match_fight_list();
  }

  /** The player is back on the screen below, unless the next fight has begun. */
  override onDisable() {
    super.onDisable();
    if (!GameConst.IS_IN_BATTLE) AudioManager.ins.playMusic(AudioConfig.MAIN_BGM, true);
  }

  override onClickHandler(button: Button) {
    playClick();
    // Whoever fights again has seen this result: it does not come back after the next fight.
    if (button === this.btnExit || this.fightAgain()) this.closeView();
  }

  /** Asks for the same fight anew; false when that has not left. */
  private fightAgain(): boolean {
    if (this.battleType === BattleType.PvPMatch)
      return BattleManager.Instance.gotoPvPMatch(MatchPto.challenger, 0);
    return (
      this.battleType === BattleType.Trial &&
      TrialPto.checkChallengeCon() &&
      TrialPto.rpc_server_trial_challenge(0)
    );
  }

  private jump(jumpId: number) {
    this.closeView();
    JumpViewUtils.gotoView(jumpId);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    SKIP_FIGHT_OVER: BattleSkipFightOverView;
  }
}
