import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { ViewManager } from "@/foundation/view/ViewManager";
import { GameConst } from "@/startup/config/GameConst";
import { PLATFORM_ID, Platform } from "@/startup/config/Platform";
import { wechat } from "@/startup/launch/hosts";
import { NetName } from "@/startup/rpc/NetName";
import { NetworkManager } from "@/startup/rpc/NetworkManager";
import { SDK } from "@/startup/sdk/SDK";
import { Heartbeat } from "./Heartbeat";
import { LoginLog } from "./LoginLog";
import { channelText } from "./loginRequest";
import { VersionPto } from "./VersionPto";

/** Losses in a row after which the client gives up. */
const MOST_LOSSES = 30;
/** Seconds from a loss to the next attempt. */
const PAUSE = 1;
/** Seconds from dialling to the handshake's answer or, on the way back into the game, to the scene's entry. */
const PATIENCE = 15;

/** Keeps the game server within reach: opens the connection, and opens it again whenever it is lost. */
export class GameConnection {
  /** Whether the server has answered the handshake on the connection in use. */
  networkConnect = false;
  /** Whether this connection leads back into a game that is open behind the cover. */
  isReconnect = false;
  /** Set once the home screen has been opened: from then on every new connection leads back into it. */
  hasEntered = false;

  private connectUrl = "";
  private tryConnectting = false;
  private gameHide = false;
  private isEnded = false;
  /** Losses since the last answered handshake. */
  private disconnectSec = 0;
  /** The same when the attempt began: an answered handshake that leads nowhere forgives none. */
  private lossesAtDial = 0;
  private wechatNetworkReady = true;

  /** `onReady` runs after each answered handshake, `onUnreachable` when nothing has helped. */
  constructor(
    private readonly onReady: () => void,
    private readonly onUnreachable: () => void,
  ) {
    const events = EventManager.Instance;
    events.on("rpc_client_version_return", this.onVersionReturn, this);
    events.on(EventConfig.GAME_HIDE_IN_BACK, this.onGameHide, this);
    events.on(EventConfig.GAME_RE_SHOW, this.onGameReShow, this);
    new Heartbeat(() => this.renew());
    wechat()?.onNetworkStatusChange(({ isConnected }) => this.onNetworkChange(isConnected));
  }

  /** Whether the device reports a network. */
  get networkReady(): boolean {
    if (Platform.id === PLATFORM_ID.DESKTOP_BROSER) return navigator.onLine;
    return this.wechatNetworkReady;
  }

  /** Connects to this game server, and leaves the one before. */
  open(url: string): void {
    const net = NetworkManager.getNet(NetName.DEFAULT);
    net.openCallback = this.onOpen;
    net.closeCallback = (replaced) => {
      if (!replaced) this.onClose();
    };
    net.errorCallback = (replaced) => {
      if (!replaced) this.tryConnectting = false;
    };
    net.close();
    this.connectUrl = url;
    this.networkConnect = false;
    this.dial();
  }

  /** Leaves a connection that is of no use any more, and opens a new one at once. */
  renew(): void {
    NetworkManager.disconnect(NetName.DEFAULT);
    this.networkConnect = false;
    EventManager.Instance.emit(EventConfig.GAME_NETWORK_DISCONN);
    this.reconnect();
  }

  /** The player is back in the game. */
  arrive(): void {
    this.isReconnect = false;
    GlobalSchedule.Instance.unschedule(this.onSilence);
  }

  /** Ends all attempts: the player has been told why, and only a new start helps. */
  end(): void {
    this.isEnded = true;
    GlobalSchedule.Instance.unschedule(this.onSilence);
  }

  private dial(): void {
    this.tryConnectting = true;
    this.lossesAtDial = this.disconnectSec;
    GlobalSchedule.Instance.scheduleOnce(this.onSilence, PATIENCE);
    NetworkManager.getNet(NetName.DEFAULT).connectURL(this.connectUrl);
  }

  private readonly onOpen = () => {
    LoginLog("socket onConnected");
    // "NULL": the client holds no list of procedures yet, so the server sends its own.
    const { CLIENT_ENGINE_VERSION, CLIENT_VERSION } = GameConst;
    VersionPto.rpc_server_version(CLIENT_ENGINE_VERSION, CLIENT_VERSION, "NULL", channelText());
  };

  private onVersionReturn(): void {
    LoginLog(" rpc server version back");
    this.networkConnect = true;
    this.tryConnectting = false;
    this.disconnectSec = 0;
    // A first login waits for the player, who may take minutes.
    if (!this.isReconnect) GlobalSchedule.Instance.unschedule(this.onSilence);
    this.onReady();
  }

  /** A socket that stays silent would never close by itself: it counts as lost. */
  private readonly onSilence = () => {
    LoginLog("game socket is silent");
    this.tryConnectting = false;
    this.disconnectSec = this.lossesAtDial + 1;
    if (this.disconnectSec < MOST_LOSSES) this.renew();
    else this.onUnreachable();
  };

  private onClose(): void {
    LoginLog("game onSocketClose");
    GlobalSchedule.Instance.unschedule(this.onSilence);
    this.tryConnectting = false;
    if (!this.networkConnect) {
      this.retry();
      return;
    }
    this.networkConnect = false;
    if (NetworkManager.cutOff) {
      NetworkManager.cutOff = false;
      return;
    }
    EventManager.Instance.emit(EventConfig.GAME_NETWORK_DISCONN);
    if (!this.gameHide) this.retry();
  }

  private retry(): void {
    if (this.isEnded) return;
    this.disconnectSec++;
    if (this.disconnectSec < MOST_LOSSES) GlobalSchedule.Instance.scheduleOnce(this.reconnect, PAUSE);
    else this.onUnreachable();
  }

  private readonly reconnect = () => {
    const { networkReady, tryConnectting, networkConnect } = this;
    LoginLog(`!!! reconnect
networkReady: ${networkReady}
tryConnectting: ${tryConnectting}
networkConnect: ${networkConnect}`);
    if (tryConnectting || networkConnect || this.isEnded || !this.connectUrl) return;
    this.isReconnect = this.hasEntered;
    if (this.isReconnect) ViewManager.Instance.showView(ViewConfig.RECONNECT_VIEW);
    this.dial();
  };

  private onGameHide(): void {
    this.gameHide = true;
  }

  private onGameReShow(): void {
    LoginLog("!!! onGameReShow  !!!");
    this.gameHide = false;
    this.reconnect();
  }

  private onNetworkChange(isConnected: boolean): void {
    LoginLog(`!!! wx onNetworkStatusChange ${isConnected} !!!`);
    this.wechatNetworkReady = isConnected;
    SDK.networkStatusChange(isConnected);
    if (isConnected) this.reconnect();
  }
}
