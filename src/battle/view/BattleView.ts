import { engine } from "@/engine/Engine";
import type { Node } from "@/engine/Node";
import { stopTweens, tween } from "@/engine/tween";
import { EventConfig } from "@/foundation/config/EventConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BaseView } from "@/foundation/view/BaseView";
import { hear } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { BattleType } from "../BattleType";
import { BattleOverLegionBrawlView } from "../cells/BattleOverLegionBrawlView";
import type { Audience } from "../flow/Replay";
import { BattleUiView } from "../hud/BattleUiView";
import type { FightResultExt, FightResultRecord } from "../protocol";
import { BattleOverView } from "../result/BattleOverView";
import { BattleGround } from "../scene/BattleGround";
import { BattleObjectLayer } from "../scene/BattleObjectLayer";
import { BattleEffectManager } from "../scene/effects/BattleEffectManager";
import { BattleFloatTipsLayer } from "../scene/floats/BattleFloatTipsLayer";
import { mapPicture } from "../typeRules";

/** A full victory shakes the screen so many times, by up to so many units. */
const SHAKES = 8;
const SHAKE = 10;

/** The screen of a fight: the map with its scene, the heads-up display and the results. It tells each how the fight goes. */
export class BattleView extends BaseView implements Audience {
  @BindView(SpriteExtends) private spBg!: SpriteExtends;
  @BindView(BattleGround) private ground!: BattleGround;
  @BindView() private spDropArea!: Node;
  @BindView() private bottomEffectLayer!: Node;
  @BindView(BattleObjectLayer) private objectLayer!: BattleObjectLayer;
  @BindView() private topEffectLayer!: Node;
  @BindView(BattleUiView) private uiView!: BattleUiView;
  @BindView(BattleOverView) private overView!: BattleOverView;
  @BindView(BattleOverLegionBrawlView) private brawlView!: BattleOverLegionBrawlView;

  private battleType = BattleType.PvEUnify;

  /** Whether the player has asked for double speed. */
  get hasSpeedUp(): boolean {
    return this.uiView.hasSpeedUp;
  }

  override onEnable() {
    hear(this, this.onDropSoldier, EventConfig.BATTLE_HANDLE_DROP_SOLDIER);
  }

  /** Sets a fight up from its first scene; the object layer reports when that stands. */
  initBattle(battleType: BattleType, frameRate: number): void {
    const { uiView, objectLayer } = this;
    this.battleType = battleType;
    this.spBg.src = mapPicture(battleType);
    this.hideResult();
    this.ground.reset();
    BattleEffectManager.ins.initBattle(battleType, this.bottomEffectLayer, this.topEffectLayer);
    BattleFloatTipsLayer.ins?.init(battleType);
    uiView.initBattle(battleType, frameRate);
    objectLayer.display = uiView;
    objectLayer.shake = () => this.onBattleFullVectory();
    objectLayer.initBattle(battleType);
  }

  /** The scene stands: the player may deploy. */
  onBattlePrepearEnd(): void {
    this.uiView.onBattlePrepearEnd();
    this.changeDropInstructView(this.battleType !== BattleType.DefensePavilion);
  }

  /** The deploy phase is over. */
  onBattleStart(): void {
    this.uiView.onBattleStart();
    BattleEffectManager.ins.onBattleStart();
    this.objectLayer.onBattleStart();
  }

  /** One step of the engine. */
  battleHeartbeat(dt: number): void {
    this.objectLayer.battleHeartbeat(dt);
    this.ground.follow(dt, this.objectLayer);
    BattleEffectManager.ins.battleHeartbeat(dt);
  }

  /** Shortens all motions to this share of their time. */
  setTimeScale(scale: number): void {
    this.objectLayer.setTimeScale(scale);
  }

  /** The replay begins or ceases to skip through frames. */
  changeChaseFrame(isChasing: boolean): void {
    this.objectLayer.changeChaseFrame(isChasing);
  }

  /** The battle server is gone: nobody can be deployed any more. */
  onServerEnd(): void {
    this.objectLayer.onServerEnd();
    this.uiView.onServerEnd();
  }

  /** The last frame has been played; the fighters stay where they are. */
  onBattleEnd(): void {
    this.changeDropInstructView(false);
    this.ground.rest(this.objectLayer.field);
    this.uiView.onBattleEnd();
    BattleEffectManager.ins.onBattleEnd();
    this.objectLayer.onBattleEnd();
  }

  /** Shows the server's count in place of the client's. */
  onFightResultUpdate(percent: number, star: number): void {
    this.uiView.onFightResultUpdate(percent, star);
  }

  /** Opens the result panel. */
  showBattleResult(result: FightResultRecord, ext: FightResultExt): void {
    // Its letters would shine through the result.
    this.uiView.node.opacity = 0;
    if (this.battleType === BattleType.LegionBrawl) this.brawlView.showBattleResult(result);
    else this.overView.showBattleResult(result, this.objectLayer.getGeneralWithOver(), ext);
    // Its buttons stand where he may still be deploying.
    engine.touches.ground.reveal(true);
  }

  /** Closes the result panel. */
  hideResult(): void {
    this.uiView.node.opacity = 255;
    this.overView.resetAll();
    this.brawlView.resetAll();
  }

  /** Clears the map for the next fight of a chain. */
  resetAll(): void {
    this.hideResult();
    this.onBattleEnd();
    this.objectLayer.resetAll();
  }

  /** The player leaves. */
  onLeave(): void {
    this.onBattleEnd();
    this.objectLayer.onExitBattle();
    BattleEffectManager.ins.onExitBattle();
  }

  private changeDropInstructView(isShown: boolean) {
    this.spDropArea.active = isShown;
  }

  private onDropSoldier() {
    this.uiView.onDropSoldier();
    this.changeDropInstructView(false);
  }

  private onBattleFullVectory() {
    const offset = () => (2 * Math.random() - 1) * SHAKE;
    stopTweens(this.node);
    const shake = tween(this.node);
    for (let shakeTime = 0; shakeTime < SHAKES; shakeTime++)
      shake.delay(0.02).to(0.03, { x: offset(), y: offset() });
    shake.to(0, { x: 0, y: 0 }).start();
  }
}
