import { Edges } from "@/engine/components/Edges";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { LocalStorageConfig } from "@/foundation/config/LocalStorageConfig";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { TimeUtils } from "@/foundation/text/TimeUtils";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { BaseView } from "@/foundation/view/BaseView";
import { hear } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CellRack } from "@/foundation/widget/list/CellRack";
import type { ItemInfo } from "@/home/items/protocol";
import { BattleType } from "../BattleType";
import { GamePto } from "../GamePto";
import { FightSide } from "../map/GameObjConst";
import { battleControlRow } from "../rows";
import type { BattleDisplay } from "../scene/BattleDisplay";
import { OPEN_GROUND } from "../scene/mapDepth";
import { rulesOf } from "../typeRules";
import { BattleButtons } from "./BattleButtons";
import { BattleUiPlunderItem } from "./BattleUiPlunderItem";
import { BattleUserInfo } from "./BattleUserInfo";
import { DeployBar } from "./DeployBar";
import { StarGauge } from "./StarGauge";
import { stageName } from "./stageName";

/** Width of the clock alone, of each kind of plunder below it, and of the room beside them. */
const CLOCK = { alone: 184, plunder: 104, room: 28 };
/** The band behind the countdown: with the advice to deploy, above the camp; without, on the road below the own gate. */
const BAND = {
  deploys: { height: 104, bottom: OPEN_GROUND },
  watches: { height: 72, bottom: OPEN_GROUND - 70 },
};
/** Seconds for which a full victory is announced. */
const VICTORY_SECONDS = 1.6;

/** The heads-up display: who fights, the time that is left, how the fight stands, and the player's controls. */
export class BattleUiView extends BaseView implements BattleDisplay {
  @BindView(DeployBar) private handleArea!: DeployBar;
  @BindView(BattleButtons) private buttons!: BattleButtons;
  @BindView(Label) private lblLeftTime!: Label;
  @BindView() private clock!: Node;
  @BindView() private nodeTime!: Node;
  @BindView(CellRack) private listPlunder!: CellRack;
  @BindView(Edges) private timeView!: Edges;
  @BindView() private timeBg!: Node;
  @BindView() private timeViewTips!: Node;
  @BindView(Label) private lblViewTime!: Label;
  @BindView() private infoView!: Node;
  @BindView(BattleUserInfo) private userInfo!: BattleUserInfo;
  @BindView(BattleUserInfo) private enemyInfo!: BattleUserInfo;
  @BindView(Label) private lblViewTime2!: Label;
  @BindView(StarGauge) private nodeResult!: StarGauge;
  @BindView() private nodeLayer!: Node;
  @BindView(Label) private lblLayer!: Label;
  @BindView() private nodeHurt!: Node;
  @BindView() private nodeVectory!: Node;

  private battleType = BattleType.PvEUnify;
  private frameRate = 1;
  /** Frames of the deploy phase, and of the fight. */
  private totalViewFrame = 0;
  private totalFightFrame = 0;
  /** The last frame of the deploy phase. */
  private viewFrame = 0;
  private battleStart = false;
  private hasDropSoldier = false;

  /** Whether the player has asked for double speed. */
  get hasSpeedUp(): boolean {
    return this.buttons.speedUp;
  }

  override onEnable() {
    hear(this, this.onFrameUpdate, EventConfig.BATTLE_FRAME_UPDATE);
  }

  /** Sets up a fight, the first or a next one; `frameRate` is the server's. */
  initBattle(battleType: BattleType, frameRate: number): void {
    const { visitTs: viewSec = 0, fightTs: fightSec = 0 } = battleControlRow(battleType) ?? {};
    this.resetAll();
    this.battleType = battleType;
    this.frameRate = frameRate;
    this.totalViewFrame = viewSec * frameRate;
    this.totalFightFrame = fightSec * frameRate;
    this.lblLeftTime.text = TimeUtils.second2MS(fightSec);
    this.showViewTime(viewSec);
    this.initUiView();
    this.buttons.initBattle(battleType);
    FeatureLinks.guide?.firstFight();
  }

  /** The scene stands. */
  onBattlePrepearEnd(): void {
    this.handleArea.isOpen = true;
    this.buttons.onBattlePrepearEnd();
  }

  /** Somebody has been deployed. */
  onDropSoldier(): void {
    this.hasDropSoldier = true;
    this.endOpening();
  }

  /** The deploy phase is over; whoever has deployed nobody sends all. */
  onBattleStart(): void {
    this.battleStart = true;
    this.endOpening();
    if (!this.hasDropSoldier && this.handleArea.node.active) this.handleArea.onDropAllClick();
    this.buttons.onBattleStart();
  }

  /** The battle server is gone, though its last frames may still be playing. */
  onServerEnd(): void {
    this.handleArea.isOpen = false;
    this.buttons.isHeard = false;
  }

  /** The fight is over. */
  onBattleEnd(): void {
    this.handleArea.isOpen = false;
    this.endOpening();
    this.buttons.onBattleEnd();
  }

  /** Shows destruction and stars, where this kind of fight has them. */
  onFightResultUpdate(percent: number, star: number): void {
    if (this.nodeResult.node.active) this.nodeResult.show(percent, star);
  }

  /** Announces that nothing is left of the defence. */
  onBattleFullVectory(): void {
    this.nodeVectory.active = true;
    this.scheduleOnce(this.endVictory, VICTORY_SECONDS);
  }

  // ---- the deploy bar, as the object layer speaks to it --------------------------------------------------------------

  /** The kind of the chosen row. */
  getCurDropType() {
    return this.handleArea.model.getCurDropType();
  }

  /** The unit to deploy next. */
  getCurDropItem(moveOn: boolean) {
    return this.handleArea.model.getCurDropItem(moveOn);
  }

  /** The other soldiers of the chosen row. */
  getSoldiers() {
    return this.handleArea.model.getSoldiers();
  }

  /** One of the chosen row is out. */
  onDropItemFinish(moveOn: boolean): void {
    this.handleArea.onDropItemFinish(moveOn);
  }

  /** A general of the player casts his skill. */
  onGeneralPerformSkill(gid: number): void {
    this.handleArea.rowOf(gid)?.onGeneralPerformSkill();
  }

  /** A general's life has changed. */
  onGeneralHpUpdate(gid: number, hp: number, hpMax: number): void {
    this.handleArea.rowOf(gid)?.onHpUpdate(hp, hpMax);
  }

  /** A general's energy has changed. */
  onGeneralEnergyUpdate(gid: number, energy: number, energyMax: number): void {
    this.handleArea.rowOf(gid)?.onEnergyUpdate(energy, energyMax);
  }

  /** A general has fallen. */
  onGeneralDie(gid: number): void {
    this.handleArea.rowOf(gid)?.onGeneralDie();
  }

  /** Shows the panels of this kind of fight. */
  private initUiView() {
    const { battleType } = this;
    const { opening, gauge } = rulesOf(battleType);
    const deploys = battleType !== BattleType.DefensePavilion;
    const { height, bottom } = deploys ? BAND.deploys : BAND.watches;
    this.timeView.node.active = opening === "countdown";
    this.timeView.bottom = bottom;
    this.timeBg.height = height;
    this.timeViewTips.active = deploys;
    this.infoView.active = opening === "players";
    if (this.infoView.active) this.setUserInfo();
    this.nodeResult.node.active = gauge === "stars";
    this.nodeHurt.active = gauge === "hurt";
    this.nodeLayer.active = gauge === "stage";
    if (gauge === "stage") this.lblLayer.text = stageName(battleType);
    this.handleArea.node.active = deploys;
    if (deploys) this.handleArea.setDropListData();
    this.showPlunder(deploys ? GamePto.getPlunderItems() : []);
  }

  private showPlunder(plunder: ItemInfo[]) {
    const { clock, nodeTime, listPlunder } = this;
    clock.width = Math.max(CLOCK.alone, CLOCK.room + CLOCK.plunder * plunder.length);
    nodeTime.y = plunder.length ? 14 : 0;
    nodeTime.scale = plunder.length ? 0.8 : 1;
    listPlunder.show(plunder, (cell, item) => cell.getComponent(BattleUiPlunderItem)?.setItemData(item));
  }

  private resetAll() {
    this.onBattleEnd();
    this.battleStart = this.hasDropSoldier = false;
    this.viewFrame = 0;
    for (const panel of [this.nodeResult.node, this.nodeHurt, this.nodeVectory]) panel.active = false;
  }

  private setUserInfo() {
    this.userInfo.show(FightSide.SideAttack);
    this.enemyInfo.show(FightSide.SideDefence);
  }

  private endOpening() {
    this.infoView.active = this.timeView.node.active = false;
    this.buttons.onEngaged();
  }

  private onFrameUpdate(frame: number) {
    const { frameRate } = this;
    if (this.battleStart) {
      const fightFrame = frame - this.viewFrame;
      const left = Math.ceil((this.totalFightFrame - fightFrame) / frameRate);
      if (left >= 0) this.lblLeftTime.text = TimeUtils.second2MS(left);
      return;
    }
    this.viewFrame = frame;
    this.showViewTime(Math.max(0, Math.ceil((this.totalViewFrame - frame) / frameRate)));
    const isAutomatic = DeviceStore.get(LocalStorageConfig.UNITY_AUTO_DROP_SOLDIER) === "1";
    if (isAutomatic && this.battleType === BattleType.PvEUnify && !this.hasDropSoldier)
      this.handleArea.onDropAllClick();
  }

  private showViewTime(seconds: number) {
    this.lblViewTime.text = this.lblViewTime2.text = String(seconds);
  }

  private readonly endVictory = () => {
    this.nodeVectory.active = false;
  };
}
