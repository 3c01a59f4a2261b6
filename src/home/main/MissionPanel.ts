import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import { engine } from "@/engine/Engine";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { EffectBase } from "@/foundation/picture/EffectBase";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { EventManager } from "@/foundation/service/EventManager";
import { getTaskItemQuaBg } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { hear, playClick, playEffect } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { GuideManager } from "@/home/guide/GuideManager";
import { ItemPto } from "@/home/items/ItemPto";
import { Mission_Type } from "@/home/missions/MissionConst";
import type { MissionObj } from "@/home/missions/MissionObj";
import { MissionUtils } from "@/home/missions/MissionUtils";
import { MissionPto } from "../missions/MissionPto";

/** Quality from which a reward glows. */
const RARE = 5;

/** The mission that the player should do next, with its reward. A touch claims it, or shows the way. */
export class MissionPanel extends BaseComponent {
  @BindView(Button) private missionBg!: Button;
  @BindView(RichText) private lblProgress!: RichText;
  /** Shown while the reward can be claimed. */
  @BindView() private efft1!: Node;
  /** Says what a touch does; missing where it does nothing. */
  @BindView() private goNode!: Node;
  @BindView(Label) private lblGo!: Label;
  @BindView(Button) private btnWitem!: Button;
  @BindView(SpriteExtends) private quaImg!: SpriteExtends;
  @BindView(SpriteExtends) private itemIcon!: SpriteExtends;
  @BindView(Label) private lblCounts!: Label;
  @BindView() private actPlay!: Node;

  private _mission: MissionObj | undefined;
  private _eft: EffectBase | undefined;
  private _qua = 0;

  override onLoad() {
    hear(this, this.showProgress, EventConfig.MISSION_UPDATE_PROGRESS);
    hear(this, this.onAchieve, EventConfig.MISSION_ACHIEVE);
    hear(this, this.onComplete, EventConfig.MISSION_COMPLETE);
    hear(this, this.onUpdate, EventConfig.MISSION_UPDATE);
    hear(this, this.leadByItself, EventConfig.UPDATE_GUIDE_MISSION);
    this.updateData();
  }

  /** It also follows the missions while it is hidden. */
  override onDisable() {}

  override onDestroy() {
    this._eft?.destroy();
    EventManager.Instance.removeAll(this);
  }

  /** Chooses the mission and shows it; without one the strip hides. */
  updateData() {
    const mission = MissionPto.getMainPanelTask();
    this.node.active = mission !== undefined;
    if (!mission) return;
    // Whoever touches it now has meant the mission before.
    if (mission.id !== this._mission?.id) engine.touches.ground.renew(this.node);
    this._mission = mission;
    const [reward] = mission.getReward();
    if (reward) this.showReward(reward.key, reward.value);
    this.showProgress(mission.id);
    this.leadByItself();
  }

  // ---- what the player does ----------------------------------------------------------------------------------------

  override onClickHandler(button: Button) {
    playClick();
    const { _mission } = this;
    if (!_mission) return;
    if (_mission.isCanReceive) MissionPto.sendMissionComplete([_mission]);
    else if (button === this.btnWitem) this.showDetails(_mission);
    else this.lead(_mission);
  }

  private showDetails(mission: MissionObj) {
    const [reward] = mission.getReward();
    if (reward) JumpViewUtils.clickItemShowView(reward.key, reward.value, this.node);
  }

  /** On the next step: whoever has just been touched must not take the guide's first step for its own. */
  private lead(mission: MissionObj) {
    const { guideIds = [] } = mission.getConfig();
    if (guideIds.length) this.scheduleOnce(() => GuideManager.ins.startTaskGuide(guideIds));
  }

  /** Some missions show the way without being asked. */
  private leadByItself() {
    if (!this._mission || this._mission.isCanReceive || this._mission.getConfig().autoGuide !== 1) return;
    this.onClickHandler(this.missionBg);
  }

  // ---- what it shows -----------------------------------------------------------------------------------------------

  private showReward(itemId: number, amount: number) {
    const item = ItemPto.getTable(itemId);
    if (!item) return;
    this.lblCounts.node.active = amount > 0;
    this.lblCounts.text = String(amount);
    this.itemIcon.loadSpriteFrame(UrlConfig.getItemIcon(item.icon));
    this.quaImg.loadSpriteFrame(getTaskItemQuaBg(item.quality), UrlConfig.ARRAY_ATLAS);
    if (item.quality === this._qua) return;
    this._qua = item.quality;
    this._eft?.destroy();
    const name = `tx_ui_kuang_0${item.quality}`;
    this._eft = item.quality >= RARE ? playEffect(name, this.actPlay, 0) : undefined;
  }

  private showProgress(id: string) {
    const mission = this._mission;
    if (!mission || id !== mission.id) return;
    const { isCanReceive } = mission;
    const isGuided = (mission.getConfig().guideIds ?? []).length > 0;
    const words = MissionUtils.getMissionDesc(id);
    const progress = `(${mission.getShowProgress()}/${mission.getShowValue()})`;
    this.lblProgress.text =
      `<color=#000000>${isGuided ? `<u>${words}</u>` : words}</color>` +
      `<color=${isCanReceive ? "#000000" : "#ff0000"}> ${progress}</color>`;
    this.efft1.active = isCanReceive;
    this.goNode.active = isCanReceive || isGuided;
    this.lblGo.text = isCanReceive ? "领取" : "前往";
  }

  // ---- when it chooses anew ----------------------------------------------------------------------------------------

  /** A daily mission that can be claimed moves up. */
  private onAchieve(id: string, type: number) {
    const shown = this._mission;
    if (shown?.type === Mission_Type.DAILY_TASK && type === shown.type && id !== shown.id) this.updateData();
  }

  private onComplete(ids: string[]) {
    if (this._mission && ids.includes(this._mission.id)) this.updateData();
  }

  /** New missions may go before the one that is shown, or take its place. */
  private onUpdate(records: { id: string }[]) {
    const isMain = ({ id }: { id: string }) => MissionPto.getMissionObj(id)?.type === Mission_Type.MAIN_TASK;
    if (records.some(isMain) || MissionPto.getMainPanelTask() !== this._mission) this.updateData();
  }
}
