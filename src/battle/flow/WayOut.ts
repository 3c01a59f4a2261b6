import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { MainType } from "@/foundation/config/ViewConfig";
import { SureTipView } from "@/foundation/dialog/SureTipView";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { showTips } from "@/foundation/view/habits";
import { ViewManager } from "@/foundation/view/ViewManager";
import { GameConst } from "@/startup/config/GameConst";
import { LoginHandler } from "@/startup/login/LoginHandler";
import { UserCmdPto } from "@/startup/login/UserCmdPto";
import { BattleFightEndReason } from "../BattleConst";
import { BattleState } from "../BattleState";
import type { FightResultExt, FightResultRecord } from "../protocol";
import { SfightUserPto } from "../room/SfightUserPto";
import { rulesOf } from "../typeRules";
import type { BattleSession, Ending } from "./BattleSession";
import { BATTLE_ERRORS } from "./battleErrors";
import { homePageAfter, type ViewAfterFight, viewsAfter } from "./homecoming";

/** Seconds for which a server may leave a fight waiting. */
export const PATIENCE = 10;
/** Seconds from the last frame to the result screen; a full victory is celebrated first. */
const RESULT_DELAY = 1;
const CELEBRATION = 2.4;
/** Seconds between two looks at a broken fight whose frames are still playing. */
const RECHECK = 2;
/** The home scene's number on the game server. */
const HOME = 1;

const { END_FIGHT_REASON_NORMAL: NORMAL, END_FIGHT_REASON_VISIT_RETREAT: RETREAT } = BattleFightEndReason;

function readExt(json: string): FightResultExt {
  try {
    return JSON.parse(json) ?? {};
  } catch {
    return {};
  }
}

/** The way to take at home, in place of the views: a row of `info_jump`, or any other. */
export type Onward = number | (() => void);

/** From the result, a retreat or an error to the home screen, or to the next fight of a chain. */
export class WayOut {
  /** Where the player goes from home, if he has chosen a way. */
  goId: Onward | undefined;
  /** Views to open at home. */
  readonly exitFightOpenViews: ViewAfterFight[] = [];

  private openViewIndex = MainType.GENERAL;

  /** `gotoNextFight` answers whether another fight has been asked for. */
  constructor(
    private readonly fight: BattleSession,
    private readonly gotoNextFight: () => boolean,
  ) {}

  /** Begins to listen to the game server and to the player. */
  init(): void {
    const events = EventManager.Instance;
    events.on(EventConfig.BATTLE_RESULT_RECEIVE, this.onBattleResult, this);
    events.on(EventConfig.BATTLE_EXIT, this.onBattleFinish, this);
    events.on(EventConfig.BATTLE_HANDLE_PULL_OUT, this.onHandlePullOut, this);
    events.on(EventConfig.GAME_NETWORK_DISCONN, this.onUserDisconnect, this);
    events.on("rpc_client_enter_scene", this.onEnterScene, this);
    FeatureLinks.showsResult = () => this.fight.state === BattleState.BATTLE_SHOW_RESULT;
    FeatureLinks.leaveFight = (goOn) => this.leaveFor(goOn);
  }

  /** Breaks the fight off if the game server leaves it in this state. */
  checkFightStatus(state: BattleState): void {
    this.fight.after(PATIENCE, () => this.fight.state === state && this.onBattleError(BATTLE_ERRORS.data));
  }

  // ---- the end of a fight ------------------------------------------------------------------------------------------

  private onHandlePullOut() {
    if (!this.fight.ending && !this.fight.battleInterrupt) SfightUserPto.rpc_server_sfight_user_retreat();
  }

  private onBattleResult(result: FightResultRecord, reason: BattleFightEndReason, extJson: string) {
    const { fight } = this;
    // Else it is that of a fight which the player has left behind.
    if (!fight.isUndecided) return;
    const ending = { battleResult: result, battleEndReason: reason, battleExtJson: readExt(extJson) };
    fight.ending = ending;
    fight.link.drop();
    fight.view?.onServerEnd();
    if (fight.battleInterrupt || (reason === NORMAL && fight.replay)) return;
    const isRetreat = reason === RETREAT && fight.replay !== undefined;
    const searchesNext = isRetreat && SfightUserPto.pvpSideSearchNextFlag;
    this.onBattleEnd();
    if (searchesNext && this.gotoNextFight()) return;
    if (isRetreat && rulesOf(fight.battleType).showsRetreat) this.showOverView(ending);
    else this.onBattleFinish(true, false);
  }

  /** The last frame has been played, or no more will be. */
  onBattleEnd(): void {
    const { fight } = this;
    if (!fight.replay) return;
    console.log("!!! onBattleEnd !!!");
    fight.replay = undefined;
    fight.state = BattleState.BATTLE_END;
    fight.view?.onBattleEnd();
    AudioManager.ins.stopMusic(AudioConfig.BATTLE_BGM);
    AudioManager.ins.stopAllSound();
    if (fight.ending?.battleEndReason === NORMAL) this.showOverView(fight.ending);
  }

  private showOverView({ battleResult, battleExtJson, isToldAnew }: Ending) {
    const { fight } = this;
    const { percent, star } = battleResult;
    fight.state = BattleState.BATTLE_SHOW_RESULT;
    if (!isToldAnew) EventManager.Instance.emit(EventConfig.BATTLE_END_NORMAL_MISSION, fight.battleType);
    fight.view?.onFightResultUpdate(percent, star);
    const delay = percent >= 100 || star >= 3 ? CELEBRATION : RESULT_DELAY;
    fight.after(delay, () => fight.view?.showBattleResult(battleResult, battleExtJson));
  }

  /** Covers the fight: to leave it, with a jump if one is given, or for the next one. */
  onBattleFinish(exit: boolean, interrupt: boolean, jumpId?: Onward): void {
    const { fight } = this;
    if (fight.state === BattleState.EXIT_LOADING || fight.state === BattleState.NONE) return;
    console.log(`!!! onBattleFinish exitBattle:${exit}, interrupt:${interrupt} !!!`);
    const battleResultStar = fight.ending?.battleResult.star ?? 0;
    this.goId = jumpId;
    fight.resetStatus();
    fight.state = exit ? BattleState.EXIT_LOADING : BattleState.NEXT_LOADING;
    fight.battleInterrupt = interrupt;
    fight.curtain.cover(exit ? () => this.doExitBattle(battleResultStar) : undefined);
    this.checkFightStatus(fight.state);
  }

  /** The player goes to another feature, which only a result lets him do. */
  private leaveFor(goOn: () => void) {
    const { fight } = this;
    const mayLeave = fight.state === BattleState.BATTLE_SHOW_RESULT;
    if (mayLeave) this.onBattleFinish(true, false, goOn);
    else if (fight.isUndecided) showTips("战斗中无法前往");
    return mayLeave;
  }

  // ---- the way home ------------------------------------------------------------------------------------------------

  private doExitBattle(battleResultStar: number) {
    const { battleType, battleInterrupt } = this.fight;
    console.log(`!!! doExitBattle interrupt:${battleInterrupt} !!!`);
    this.strike();
    if (battleInterrupt) {
      this.comeHome();
      return;
    }
    this.openViewIndex = homePageAfter(battleType, battleResultStar);
    // Whoever goes elsewhere does not find them open after a later fight.
    const views = this.goId === undefined ? viewsAfter(battleType, this.openViewIndex) : [];
    this.exitFightOpenViews.splice(0, Number.POSITIVE_INFINITY, ...views);
    UserCmdPto.rpc_server_enter_scene(HOME, "");
  }

  /** Takes the battle view down, with all that it holds. */
  private strike() {
    const { fight } = this;
    fight.link.close();
    fight.view?.onLeave();
    fight.view = undefined;
    fight.resources?.clearBattleRes();
    fight.resources = undefined;
    if (!fight.isHomeHidden) return;
    AudioManager.ins.stopAllSound();
    ViewManager.Instance.closeAllViewExceptMain();
  }

  /** The player stands in a scene again: the way out's answer, or a new login after an outage that has swallowed it. */
  private onEnterScene(sceneType: number) {
    const { state, battleInited } = this.fight;
    if (state === BattleState.EXIT_LOADING && !battleInited && Number(sceneType) === HOME) this.comeHome();
  }

  private comeHome() {
    const { fight } = this;
    const wasAway = fight.isHomeHidden || fight.state === BattleState.EXIT_LOADING;
    fight.resetStatus();
    fight.state = BattleState.NONE;
    fight.isHomeHidden = false;
    GameConst.IS_IN_BATTLE = false;
    if (wasAway) ViewManager.Instance.exitBattle(false, this.openViewIndex);
    fight.after(0, () => {
      FeatureLinks.guide?.firstAfterFightExit();
      fight.curtain.uncover();
    });
  }

  // ---- errors ------------------------------------------------------------------------------------------------------

  private onUserDisconnect() {
    if (this.fight.ending) this.fight.ending.isToldAnew = true;
    this.onBattleError(BATTLE_ERRORS.network);
  }

  /** Breaks the fight off, and tells the player why once there is nothing left to play. */
  onBattleError(message: string): void {
    const { fight } = this;
    // A fight whose result stands there has not been interrupted.
    const isOver = fight.state === BattleState.NONE || fight.state === BattleState.BATTLE_SHOW_RESULT;
    if (isOver || fight.battleInterrupt) return;
    console.log(`!!! onBattleError !!! ${BattleState[fight.state]}: ${message}`);
    fight.battleInterrupt = true;
    fight.cancel();
    fight.link.close();
    if (!fight.view || fight.state === BattleState.EXIT_LOADING) {
      this.strike();
      this.comeHome();
      return;
    }
    fight.view.onServerEnd();
    fight.curtain.uncover();
    this.conclude(message);
  }

  private conclude(message: string) {
    const { fight } = this;
    if (fight.replay?.battleStart && SfightUserPto.getCmdQueueSize() > 0) {
      fight.after(RECHECK, () => this.conclude(message));
      return;
    }
    this.onBattleEnd();
    this.doBattleError(message);
  }

  private doBattleError(text: string) {
    const { fight } = this;
    if (fight.state === BattleState.BATTLE_SHOW_RESULT) {
      fight.battleInterrupt = false;
      return;
    }
    fight.view?.hideResult();
    // The message that ends the whole game stays.
    if (LoginHandler.ins.hasEnded) return;
    const isWanted = fight.watch();
    // However the dialog goes, nothing is left to do here.
    const closeFun = () => isWanted() && this.onBattleFinish(true, true);
    SureTipView.openSureTip({
      title: "战斗出错",
      text,
      sureStr: "确定",
      btnCount: 1,
      hideCloseBtn: true,
      closeFun,
    });
  }
}
