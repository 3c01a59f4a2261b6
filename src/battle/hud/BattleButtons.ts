import { Button } from "@/engine/components/Button";
import { EventConfig } from "@/foundation/config/EventConfig";
import { LocalStorageConfig } from "@/foundation/config/LocalStorageConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { SureTipView } from "@/foundation/dialog/SureTipView";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { EventManager } from "@/foundation/service/EventManager";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ViewManager } from "@/foundation/view/ViewManager";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { PvpPto } from "@/pvp/capture/PvpPto";
import { BattleType } from "../BattleType";
import { SfightUserPto } from "../room/SfightUserPto";
import { rulesOf } from "../typeRules";

/** Seconds after which a search that has brought nothing may be tried again. */
const SEARCH_PAUSE = 5;

/** What the player may say to the battle server besides deploying: retreat, double speed, another siege target. */
export class BattleButtons extends BaseComponent {
  @BindView(Button) private btnClose!: Button;
  @BindView(Button) private btnSpeedUp!: Button;
  @BindView(Button) private btnSpeedDown!: Button;
  @BindView(Button) private btnSearchNext!: Button;
  @BindView(PriceLabel) private nodeCost!: PriceLabel;

  /** Whether the player has asked for double speed. */
  speedUp = false;
  /** Whether the battle server is still there to hear of a change of speed. */
  isHeard = false;

  private asksRetreat = false;
  /** Whether the question about a retreat is open. */
  private showPulloutSureView = false;

  /** A fight is set up. */
  initBattle(type: BattleType): void {
    this.onBattleEnd();
    this.speedUp = false;
    this.asksRetreat = rulesOf(type).asksRetreat ?? false;
    this.btnSearchNext.node.active = type === BattleType.PvPSiege && !PvpPto.isRevenge;
    this.unschedule(this.allowSearch);
    this.allowSearch();
    const cost = PvpPto.getCost();
    this.nodeCost.node.active = cost !== undefined;
    if (cost && this.btnSearchNext.node.active) this.nodeCost.show(...cost);
  }

  /** The scene stands. */
  onBattlePrepearEnd(): void {
    this.btnClose.interactable = this.isHeard = true;
  }

  /** Somebody is deployed, or the time for it is over: there is no quiet way out any more. */
  onEngaged(): void {
    this.asksRetreat = true;
    this.btnSearchNext.node.active = false;
  }

  /** The fight begins, at the speed that the player chose last. */
  onBattleStart(): void {
    if (DeviceStore.get(LocalStorageConfig.BATTLE_SPEED_UP) === "0") this.btnSpeedUp.node.active = true;
    else this.doBattleSpeedUp();
  }

  /** The fight is over. */
  onBattleEnd(): void {
    this.btnClose.interactable = false;
    for (const { node } of [this.btnSpeedUp, this.btnSpeedDown, this.btnSearchNext]) node.active = false;
    if (this.showPulloutSureView) ViewManager.Instance.closeView(ViewConfig.SURE_TIP);
    this.showPulloutSureView = false;
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnSearchNext) this.searchNext();
    else if (button === this.btnSpeedUp) this.doBattleSpeedUp();
    else if (button === this.btnSpeedDown) this.doBattleSpeedDown();
    else if (this.asksRetreat) this.askRetreat();
    else this.doPullOutBattle();
  }

  private doBattleSpeedUp() {
    this.setSpeedUp(true);
    if (this.isHeard) SfightUserPto.rpc_server_sfight_user_quick();
  }

  private doBattleSpeedDown() {
    this.setSpeedUp(false);
    if (this.isHeard) SfightUserPto.rpc_server_sfight_user_unquick();
  }

  private setSpeedUp(isOn: boolean) {
    this.speedUp = isOn;
    this.btnSpeedUp.node.active = !isOn;
    this.btnSpeedDown.node.active = isOn;
    DeviceStore.set(LocalStorageConfig.BATTLE_SPEED_UP, isOn ? "1" : "0");
  }

  private askRetreat() {
    this.showPulloutSureView = true;
    SureTipView.openSureTip({
      title: "撤退",
      text: "是否退出当前战斗？",
      sureStr: "退出",
      cancelStr: "继续",
      btnCount: 2,
      sureFun: () => this.doPullOutBattle(),
      closeFun: () => {
        this.showPulloutSureView = false;
      },
    });
  }

  private doPullOutBattle() {
    this.showPulloutSureView = false;
    EventManager.Instance.emit(EventConfig.BATTLE_HANDLE_PULL_OUT);
  }

  private searchNext() {
    // The ways to more of its price lead nowhere from here, and their dialog would stay through the fight.
    if (!PvpPto.checkPvpSiegeCon(false)) return;
    SfightUserPto.pvpSideSearchNextFlag = true;
    SfightUserPto.rpc_server_sfight_user_retreat();
    this.btnSearchNext.interactable = false;
    this.scheduleOnce(this.allowSearch, SEARCH_PAUSE);
  }

  private readonly allowSearch = () => {
    this.btnSearchNext.interactable = true;
  };
}
