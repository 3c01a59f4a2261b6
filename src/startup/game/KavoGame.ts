import { Component } from "@/engine/Component";
import { engine } from "@/engine/Engine";
import { persist } from "@/engine/persist";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
// What cannot be loaded on the way in is told by tips.
import "@/foundation/dialog/TipsManager";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { ResLoader } from "@/foundation/service/ResLoader";
import { ServerTime } from "@/foundation/service/ServerTime";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { ViewManager } from "@/foundation/view/ViewManager";
import { GameConst } from "@/startup/config/GameConst";
import { giveUp } from "@/startup/launch/giveUp";
import { UserCmdPto } from "@/startup/login/UserCmdPto";
import { NetworkManager } from "@/startup/rpc/NetworkManager";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { ServerClock } from "./ServerClock";

/** Brings the services of the game to life with the main scene, and tells every feature the server's time. */
export class KavoGame extends Component {
  /** The server's age in days; the day change writes it. */
  static worldDay = 0;

  private static readonly clock = new ServerClock(() => engine.clock);

  /** The game server's time in whole seconds. */
  static get serverTime(): number {
    return Math.floor(KavoGame.clock.now);
  }

  override onLoad() {
    ViewManager.Instance.init();
    ViewManager.Instance.popupBan = () =>
      GameConst.IS_IN_BATTLE || GameConst.IS_HOT_UPATE || GameConst.SYS_GUIDE_BAN_OPENVS;
    AudioManager.ins.init(this.node);
    FuncOpenManager.ins.init();
    FuncOpenManager.ins.whenAnyOpened(UserCmdPto.redUpdate);
    ServerTime.now = () => KavoGame.serverTime;
    ServerTime.isKnown = () => KavoGame.clock.isKnown;
    PlayerProgress.worldDay = () => KavoGame.worldDay;
    FeatureLinks.isInBattle = () => GameConst.IS_IN_BATTLE;
    FeatureLinks.isUpdating = () => GameConst.IS_HOT_UPATE;
    this.listen();
  }

  override update(dt: number) {
    GlobalSchedule.Instance.update(dt);
  }

  private listen() {
    const events = EventManager.Instance;
    events.on(EventConfig.LOGIN_VIEW_SHOW, () => this.getReady().catch(giveUp), this);
    events.on(EventConfig.HEARTBEAT_BACK, this.onServerTime, this);
    document.addEventListener("visibilitychange", () => {
      events.emit(document.hidden ? EventConfig.GAME_HIDE_IN_BACK : EventConfig.GAME_RE_SHOW);
    });
  }

  private onServerTime(time: number) {
    const { answered } = PendingCall;
    KavoGame.clock.correct(time, answered && answered.age / 1000);
  }

  private async getReady() {
    // The handshake and the login need procedures before the server has sent its own.
    NetworkManager.schema.load(await persist(() => ResLoader.fetch(null, "rpc", "text")));
    // The dialog that tells of a lost network must not come over that network.
    await persist(() => ResLoader.fetch(null, ViewConfig.SURE_TIP.path, "prefab"));
    EventManager.Instance.emit(EventConfig.GAME_INIT_FINISH);
  }
}
