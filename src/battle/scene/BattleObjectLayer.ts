import { Component } from "@/engine/Component";
import { Node } from "@/engine/Node";
import type { Touch } from "@/engine/touch/Touch";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { BASECAMP_ID } from "@/military/MilitaryConst";
import { BattleType } from "../BattleType";
import { GamePto } from "../GamePto";
import { BattleAniFactor } from "../map/BattleAniFactor";
import { Building } from "../map/Building";
import type { CreateRecord } from "../map/commands";
import type { FightObject } from "../map/FightObject";
import { FightSide } from "../map/GameObjConst";
import { Soldier } from "../map/Soldier";
import { Wall } from "../map/Wall";
import { SfightUserPto } from "../room/SfightUserPto";
import { AreaDrawing } from "./areas/AreaDrawing";
import type { BattleDisplay } from "./BattleDisplay";
import { BattleField } from "./BattleField";
import { BattleCommands } from "./commands/BattleCommands";
import { Deployer } from "./Deployer";
import { estimateOf } from "./destruction";
import { BattleEffectManager } from "./effects/BattleEffectManager";
import { FlyWeapon } from "./effects/FlyWeapon";
import { FightTimers } from "./FightTimers";
import { Spawner } from "./Spawner";
import { BaseSkill } from "./skills/BaseSkill";

/** The layer on which the fighters stand: it builds the scene, hears the commands and takes the player's touches. */
export class BattleObjectLayer extends Component {
  /** The layer of the fight that is shown. */
  static ins: BattleObjectLayer | undefined;

  /** The heads-up display. */
  display: BattleDisplay | undefined;
  /** Shakes the screen at a full victory. */
  shake: (() => void) | undefined;
  /** Where developers draw areas, after `battleDebug`. */
  drwaGrapth: AreaDrawing | undefined;
  /** The number of the frame that was replayed last. */
  curBattleFrame = 0;
  /** Whether the replay is catching up with a backlog. */
  doChaseFrame = false;
  /** Whether the fight runs. */
  battleStart = false;
  /** The fighters. */
  readonly field = new BattleField();

  private battlePrepared = false;
  private serverEnd = false;
  private spawner!: Spawner;
  private deployer!: Deployer;
  private readonly commands = new BattleCommands(this);
  /** A victory is celebrated beyond the fight's end. */
  private readonly celebration = new FightTimers();

  /** The kind of the fight. */
  get battleType() {
    return this.field.battleType;
  }

  override onLoad() {
    BattleObjectLayer.ins = this;
    // Sparks and numbers come and go in nearly every frame; the fighters seldom do.
    this.node.drawApart();
    this.spawner = new Spawner(this.node, this.field);
    this.deployer = new Deployer(this.node, this.spawner, () => this.display);
  }

  override onEnable() {
    const events = EventManager.Instance;
    const { handlers } = this.commands;
    let command: keyof typeof handlers;
    for (command in handlers) events.on(command, handlers[command], this);
    events.on(EventConfig.BATTLE_FRAME_UPDATE, this.onFrameUpdate, this);
    events.on(EventConfig.BATTLE_DROP_ALL_SOLDIER, this.onDropAll, this);
    this.node.touch.on("start", this.onTouchStart, this);
    for (const kind of ["end", "cancel"] as const)
      this.node.touch.on(kind, (touch) => this.deployer.lift(touch), this);
  }

  override onDisable() {
    EventManager.Instance.removeAll(this);
    this.node.touch.offOwner(this);
    this.deployer.stop();
  }

  override onDestroy() {
    this.field.clear();
    this.celebration.clear();
    if (BattleObjectLayer.ins === this) BattleObjectLayer.ins = undefined;
  }

  /** Builds the scene that the battle server has sent, and says so. */
  initBattle(battleType: BattleType) {
    this.field.battleType = battleType;
    BattleEffectManager.ins.onBattleStart();
    this.initDefenceObjs();
    this.battlePrepared = true;
    EventManager.Instance.emit(EventConfig.BATTLE_PREPEAR_EDN);
  }

  /** Sets the stage for the next fight of a chain. */
  initNextBattle() {
    this.initBattle(this.battleType);
  }

  /** The deploy phase is over. */
  onBattleStart() {
    this.battleStart = true;
  }

  /** The server has ended the fight: nothing more is deployed. */
  onServerEnd() {
    this.serverEnd = true;
    this.deployer.stop();
  }

  /** Every engine frame. */
  battleHeartbeat(dt: number) {
    for (const fighter of this.field.fightObjs.values()) fighter.battleHeartbeat(dt);
    this.commands.battleHeartbeat(dt);
  }

  /** The replay begins or ceases to catch up. */
  changeChaseFrame(flag: boolean) {
    this.doChaseFrame = flag;
  }

  /** Runs, motions, flights and skills last this much of their time: 0.5 at double pace. */
  setTimeScale(scale: number) {
    BattleAniFactor.ins.actionScale = scale;
    for (const kind of [FlyWeapon, BaseSkill, Soldier, Building]) kind.timeScale = scale;
  }

  /** The replay is over; the fighters stay for the result screen. */
  onBattleEnd() {
    this.battleStart = false;
    this.battlePrepared = false;
    this.doChaseFrame = false;
    this.commands.clear();
    this.deployer.clear();
    this.field.timers.clear();
    for (const fighter of this.field.fightObjs.values()) fighter.onBattleEnd();
  }

  /** The battle is left. */
  onExitBattle() {
    this.resetAll();
  }

  /** Empties the map. */
  resetAll() {
    this.onBattleEnd();
    this.serverEnd = false;
    this.celebration.clear();
    this.field.clear();
    this.node.destroyChildren();
  }

  /** How the player's generals have fared; one who never came onto the map is unhurt. */
  getGeneralWithOver() {
    const { isDefenceWar, atkGenerals, defGenerals } = this.field;
    const records = isDefenceWar ? GamePto.getDefenceGeneralDatas() : GamePto.getAttackGeneralDatas();
    const generals = [...(isDefenceWar ? defGenerals : atkGenerals).values()];
    return records.map(({ gid, quality }) => {
      const general = generals.find((one) => one.gid === gid);
      if (!general) return { gid, hpPercent: 1, quality };
      return { gid, hpPercent: general.isDie ? 0 : general.getCurHpPercent(), quality: general.quality };
    });
  }

  /** Who attacks and is alive, the generals included whom the player has only just deployed. */
  get attackers(): FightObject[] {
    const fighters = [...this.field.fightObjs.values(), ...this.deployer.waiting];
    return fighters.filter(({ fightSide, isDie }) => fightSide === FightSide.SideAttack && !isDie);
  }

  /** The fighter with this id. */
  getObjByFid(fid: number) {
    return this.field.getObjByFid(fid);
  }

  /** The server has made a fighter: one that the player has dropped, or a new one. */
  onCreateObj(record: CreateRecord) {
    if (this.getObjByFid(record.id)) throw new Error(`the fighter ${record.id} is there already`);
    if (!this.deployer.confirm(record)) this.spawner.createFightObject(record);
  }

  /** A fighter has died: the estimate of the result may change. */
  onObjDie(victim: FightObject) {
    if (victim instanceof Wall) this.spawner.breach(victim);
    if (!this.field.isDefenceWar && victim.fightSide === FightSide.SideDefence) this.calFightResWithObjDie();
  }

  /** For developers: takes touches without a fight, and offers a drawing over the map. */
  battleDebug(draw: boolean) {
    this.battlePrepared = true;
    if (draw) this.drwaGrapth ??= this.addDrawNode();
  }

  private addDrawNode() {
    const drawNode = this.node.parent?.addChild(new Node("draw"));
    return drawNode?.addComponent(AreaDrawing);
  }

  private get takesUnits() {
    return this.battlePrepared && !this.serverEnd && !this.field.isDefenceWar;
  }

  private initDefenceObjs() {
    const { handlers } = this.commands;
    SfightUserPto.getInitCreateData().forEach(handlers[EventConfig.BATTLE_CMD_CREATE_OBJ]);
    this.spawner.updateSiblingIndex();
    this.spawner.updateAllWallRes();
    SfightUserPto.getInitAttrData().forEach(handlers[EventConfig.BATTLE_CMD_ATTR_CHANGE]);
    SfightUserPto.getInitObjStatusData().forEach(handlers[EventConfig.BATTLE_CMD_ADD_STATUS]);
    SfightUserPto.clearInitData();
  }

  private onFrameUpdate(frame: number) {
    this.curBattleFrame = frame;
    BattleEffectManager.ins.battleFrame = frame;
  }

  private onTouchStart(touch: Touch) {
    if (this.takesUnits) this.deployer.press(touch);
  }

  private onDropAll() {
    if (this.takesUnits) this.deployer.dropAll();
  }

  private calFightResWithObjDie() {
    const [buildings, generals] = [
      [...this.field.defBuildings.values()],
      [...this.field.defGenerals.values()],
    ];
    if (this.battleType === BattleType.PvPMatch) {
      if (generals.length && generals.every(({ isDie }) => isDie)) this.celebrate();
      return;
    }
    const hasDestroyBaseCamp = buildings.some(({ tid, isDie }) => tid === BASECAMP_ID && isDie);
    const { percent, stars, flags } = estimateOf(buildings, generals, hasDestroyBaseCamp);
    this.display?.onFightResultUpdate(percent, stars, flags);
    if (percent >= 100 || stars >= 3) this.celebrate();
  }

  private celebrate() {
    this.shake?.();
    BattleEffectManager.ins.onBattleFullVectory();
    this.celebration.after(1, () => this.display?.onBattleFullVectory());
    this.celebration.every(0.2, 4, () => AudioManager.ins.playSound(AudioConfig.BATTLE_FULL_VICTORY), 1);
  }
}
