/*
 * Takes a fight through connection, login, scene data and loading until its replay begins. The
 * handlers hand over to each other through fight.state, and several check it or battleInterrupt,
 * so that an answer out of turn is dropped. Waiting goes through fight.after and fight.watch,
 * which lets BattleSession.cancel stop it, and failures end in WayOut.onBattleError.
 */
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { openView } from "@/foundation/view/habits";
import { ViewManager } from "@/foundation/view/ViewManager";
import { BasicPto } from "@/home/player/BasicPto";
import { GameConst } from "@/startup/config/GameConst";
import { BattleState } from "../BattleState";
import type { BattleType } from "../BattleType";
import type { FightServerRecord } from "../protocol";
import { FightdLoginPto } from "../room/FightdLoginPto";
import type { FightdLogin, FightdLoginResult } from "../room/protocol";
import { SfightUserPto } from "../room/SfightUserPto";
import type { BattleView } from "../view/BattleView";
import type { BattleSession } from "./BattleSession";
import { BATTLE_ERRORS } from "./battleErrors";
import type { Heartbeat } from "./Heartbeat";
import { viewWith } from "./viewWith";
import { PATIENCE, type WayOut } from "./WayOut";

/** Seconds that the covering banners are given before the next step holds up the game. */
const BREATH = 1;
/** The states in which the battle server has yet to send the first scene. */
const WITHOUT_SCENE = [BattleState.FIGHTD_CONNECT, BattleState.FIGHTD_LOGIN];

/** From the game server's loading notice to a scene that stands. */
export class WayIn {
  /**
   * Kept from the scene data until the replay begins; it has passed the check for a positive value
   * by the time build reads it.
   */
  private serverFrameRate = 0;

  constructor(
    private readonly fight: BattleSession,
    private readonly heartbeat: Heartbeat,
    private readonly out: WayOut,
  ) {}

  /** Begins to listen to both servers. */
  init(): void {
    const events = EventManager.Instance;
    events.on(EventConfig.BATTLE_SHOW_LOADING, this.onShowBattleLoading, this);
    events.on(EventConfig.BATTLE_RECEIVE_FIGHT_INFO, this.onFightUserInfoReceive, this);
    events.on(EventConfig.BATTLE_FIGHTD_LOGIN_RESULT, this.onFightdLoginRes, this);
    events.on(EventConfig.BATTLE_FIGHTD_CLOSE, this.onFightdClose, this);
    events.on(EventConfig.BATTLE_ROOM_USER_AUTH, this.onRoomUserAuthResult, this);
    events.on(EventConfig.BATTLE_FIGHT_SCENE_DATA_RECEIVE, this.onFightSceneDataReceive, this);
    events.on(EventConfig.BATTLE_PREPEAR_EDN, this.onBattlePrepearEnd, this);
  }

  private onShowBattleLoading() {
    const { fight } = this;
    GameConst.IS_IN_BATTLE = true;
    // This must come before checkFightStatus, because it cancels every timer of the session and
    // would take the new one along. It leaves battleInterrupt alone, so that is cleared
    // separately.
    fight.resetStatus();
    fight.battleInterrupt = false;
    this.out.goId = undefined;
    fight.state = fight.battleInited ? BattleState.NEXT_LOADING : BattleState.ENTER_LOADING;
    fight.curtain.cover();
    this.out.checkFightStatus(fight.state);
  }

  private onFightUserInfoReceive(
    type: BattleType,
    curRoomId: number,
    curRoomPasswd: string,
    curFightdServer: FightServerRecord,
  ) {
    const { fight } = this;
    // After an error the flag stays up until the next loading notice, and fight info that arrives
    // in between is ignored.
    if (fight.battleInterrupt) return;
    // Fight info can come without a loading notice before it; the notice's work is then done here.
    // In the two loading states it has been done already.
    if (fight.state !== BattleState.ENTER_LOADING && fight.state !== BattleState.NEXT_LOADING)
      this.onShowBattleLoading();
    // Leaving the loading state also disarms the timer of checkFightStatus, which only acts if it
    // finds the state it was given.
    fight.state = BattleState.USER_INFO_RECIVE;
    fight.battleType = type;
    const login = { uid: BasicPto.playerInfo?.uid ?? 0, roomId: curRoomId, pwd: curRoomPasswd };
    fight.after(BREATH, () => this.connectFightd(curFightdServer.url, login));
  }

  private connectFightd(url: string, login: FightdLogin) {
    const { fight } = this;
    console.log("!!! connectFightd !!!");
    fight.state = BattleState.FIGHTD_CONNECT;
    // One span of 10 seconds covers connection and login together. Scene data moves the state out
    // of WITHOUT_SCENE, and the timer then does nothing.
    fight.after(
      PATIENCE,
      () => WITHOUT_SCENE.includes(fight.state) && this.out.onBattleError(BATTLE_ERRORS.data),
    );
    const onConnected = () => {
      console.log("!!! fightd onConnected !!!");
      // Set before the login is sent, since scene data is accepted in this state only.
      fight.state = BattleState.FIGHTD_LOGIN;
      FightdLoginPto.rpc_server_fightd_login(login);
    };
    fight.link.connect(url, onConnected, (message) => this.out.onBattleError(message));
  }

  private onFightdLoginRes({ result, msg }: FightdLoginResult) {
    console.log(`!!! onFightdLoginRes ${result} !!!`);
    // Zero and above change nothing here: the way goes on when the scene data arrives.
    if (result < 0) this.out.onBattleError(BATTLE_ERRORS.server(msg, result));
  }

  private onFightdClose(code: number, reason: string) {
    console.error(`!!! onFightdClose ${code} ${reason} !!!`);
    this.out.onBattleError(BATTLE_ERRORS.server(reason, code));
  }

  private onRoomUserAuthResult(fightId: number) {
    console.log(`!!! onRoomUserAuthResult ${fightId} !!!`);
    if (fightId < 0) this.out.onBattleError(BATTLE_ERRORS.room(fightId));
  }

  private onFightSceneDataReceive(frameRate: number) {
    const { fight } = this;
    // The first valid scene data moves the state on, so a second one cannot start another build.
    if (fight.battleInterrupt || fight.state !== BattleState.FIGHTD_LOGIN) return;
    // Replay divides by this rate, so zero would leave it without a usable interval between
    // frames.
    if (frameRate <= 0) {
      this.out.onBattleError(BATTLE_ERRORS.data);
      return;
    }
    fight.state = BattleState.SCENE_DATA_RECEIVE;
    this.serverFrameRate = frameRate;
    fight.view?.resetAll();
    // In a chain the old view is reset and the build waits a second under the curtain; a first
    // fight has no view yet and builds at once.
    if (fight.battleInited) fight.after(BREATH, () => this.build());
    else this.build();
  }

  /** Loads what the fight needs and sets its scene up; a fight that is given up meanwhile goes no further. */
  private async build() {
    const { fight } = this;
    // Any later cancel, by a reset or an error, makes this test false. It is repeated after each
    // await, since otherwise an abandoned build could put resources or a view into a session that
    // has already been cleared.
    const isWanted = fight.watch();
    try {
      const { BattleResources } = await import("../view/BattleResources");
      if (!isWanted()) return;
      fight.resources ??= new BattleResources();
      await fight.resources.preLoadBattleRes(fight.battleType);
      if (!isWanted()) return;
      // Set before the home screen gives way, so that a failure from here on still makes WayOut
      // close the views and bring home back.
      fight.isHomeHidden = true;
      ViewManager.Instance.enterBattle();
      const view = fight.view ?? (await this.initBattleView());
      if (!isWanted()) return;
      fight.view = view;
      fight.state = BattleState.BATTLE_VIEW_INIT;
      view.initBattle(fight.battleType, this.serverFrameRate);
    } catch (error) {
      // A failure of an abandoned build stays silent, as it must not break off the fight that came
      // after it.
      if (!isWanted()) return;
      console.error("[battle] the scene could not be built", error);
      this.out.onBattleError(BATTLE_ERRORS.data);
    }
  }

  private async initBattleView() {
    await openView(ViewConfig.BATTLE);
    const view = viewWith<BattleView>(ViewConfig.BATTLE, "initBattle");
    // The catch in build turns this into the data error for the player.
    if (!view) throw new Error("the battle view has no layout");
    return view;
  }

  private onBattlePrepearEnd() {
    const { fight } = this;
    // Without a view, or after an error, the start request must not go out and no replay may
    // begin.
    if (fight.battleInterrupt || !fight.view) return;
    fight.state = BattleState.BATTLE_VIEW;
    fight.curtain.uncover();
    SfightUserPto.rpc_server_sfight_user_start_fight();
    fight.view.onBattlePrepearEnd();
    AudioManager.ins.playMusic(AudioConfig.BATTLE_BGM, true);
    // The state stays BATTLE_VIEW until the replay meets the record that ends the deploy phase;
    // Heartbeat then sets BATTLE_START.
    this.heartbeat.begin(fight.view, this.serverFrameRate);
  }
}
