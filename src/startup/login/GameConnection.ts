import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { latest } from "@/foundation/service/latest";
import { openView } from "@/foundation/view/habits";
import { GameConst } from "@/startup/config/GameConst";
import { host } from "@/startup/hosts/current";
import { NetName } from "@/startup/rpc/NetName";
import type { Network } from "@/startup/rpc/Network";
import { NetworkManager } from "@/startup/rpc/NetworkManager";
import { SDK } from "@/startup/sdk/SDK";
import { Heartbeat } from "./Heartbeat";
import { LoginLog } from "./LoginLog";
import { FIRST_PATIENCE, LoginPatience } from "./LoginPatience";
import { LoginState } from "./LoginState";
import { LostChoice } from "./LostChoice";
import { channelText } from "./loginRequest";
import { networkReturn } from "./networkReturn";
import { VersionPto } from "./VersionPto";

/** Seconds from a loss to the next attempt. */
const PAUSE = 1;
/** Seconds in the game after which the player counts as settled. */
const STEADY = 10;
/** Where the server has yet to answer the handshake. */
const UNANSWERED = [LoginState.OFFLINE, LoginState.CONNECTING];
/** Where the server or the host owes the next step. */
const AWAITED = [LoginState.CONNECTING, LoginState.IDENTIFYING, LoginState.LOGGING_IN, LoginState.ENTERING];

/** Keeps the game server within reach: opens the connection, and opens it again whenever it is lost. */
export class GameConnection {
  /** Set once the home screen has been opened: from then on every new connection leads back into it. */
  hasEntered = false;

  private _state = LoginState.OFFLINE;
  private connectUrl = "";
  private gameHide = false;
  private patience = new LoginPatience();
  private readonly lostChoice = new LostChoice();
  /** What the host has told of the network. */
  private hasNetwork = true;
  /** The socket that has yet to open. */
  private readonly opening = latest();
  private readonly heartbeat = new Heartbeat(() => this.renew());

  /**
   * `onReady` runs after each answered handshake, `onHostSilence` when the host has long asked the player and said
   * nothing, `onUnreachable` when nothing has helped.
   */
  constructor(
    private readonly onReady: () => void,
    private readonly onHostSilence: () => void,
    private readonly onUnreachable: () => void,
  ) {
    const events = EventManager.Instance;
    events.on("rpc_client_version_return", this.onVersionReturn, this);
    events.on(EventConfig.GAME_HIDE_IN_BACK, this.onGameHide, this);
    events.on(EventConfig.GAME_RE_SHOW, this.onGameReShow, this);
    host.onNetworkChange((isOnline) => this.onNetworkChange(isOnline));
  }

  /** How far the login has come on the connection in use. */
  get state(): LoginState {
    return this._state;
  }

  /** Whether the player has been told why the game is over. */
  get hasEnded(): boolean {
    return this._state === LoginState.ENDED;
  }

  /** Whether the server has answered the handshake on the connection in use. */
  get networkConnect(): boolean {
    return !UNANSWERED.includes(this._state) && !this.hasEnded;
  }

  /** Whether this connection leads back into a game that is open behind the cover. */
  get isReconnect(): boolean {
    return this.hasEntered && this._state !== LoginState.IN_GAME && !this.hasEnded;
  }

  /** Whether the login goes on without the player, or the next attempt to reach the server is near. */
  get isAwaited(): boolean {
    return AWAITED.includes(this._state) || (this._state === LoginState.OFFLINE && this.connectUrl !== "");
  }

  /** Whether the device reports a network. */
  get networkReady(): boolean {
    return this.hasNetwork && host.isOnline();
  }

  /** Whether the login elsewhere of which the server tells now was this client's own. */
  isOwnLogin(): boolean {
    return this.lostChoice.explains(GlobalSchedule.Instance.now());
  }

  /** Connects to this game server, and leaves the one before. */
  open(url: string): void {
    const { net } = this;
    net.openCallback = this.onOpen;
    net.closeCallback = (replaced) => {
      if (!replaced) this.onClose();
    };
    net.errorCallback = (replaced) => {
      if (!replaced && !host.closesFailedSockets) this.onRefusal();
    };
    net.newsCallback = () => this.bePatient();
    net.close();
    this.connectUrl = url;
    this.patience = new LoginPatience();
    this.dial();
  }

  /** Leaves a connection that is of no use any more, and opens a new one at once. */
  renew(): void {
    NetworkManager.disconnect(NetName.DEFAULT);
    this.advance(LoginState.OFFLINE);
    EventManager.Instance.emit(EventConfig.GAME_NETWORK_DISCONN);
    if (this.countLoss()) this.reconnect();
  }

  /** The login has come this far. */
  advance(state: LoginState): void {
    if (this.hasEnded) return;
    const before = this._state;
    this._state = state;
    this.opening();
    this.bePatient();
    if (state === LoginState.OFFLINE) GlobalSchedule.Instance.unschedule(this.settle);
    if (state === LoginState.OFFLINE && before === LoginState.ENTERING)
      this.lostChoice.lose(GlobalSchedule.Instance.now());
    // The way back from a fight leads into the game, too.
    if (state === LoginState.IN_GAME && before !== LoginState.IN_GAME) this.letIn();
  }

  private get net(): Network {
    return NetworkManager.getNet(NetName.DEFAULT);
  }

  private letIn(): void {
    this.patience.letIn();
    this.lostChoice.letIn();
    this.heartbeat.start();
    GlobalSchedule.Instance.scheduleOnce(this.settle, STEADY);
  }

  private readonly settle = () => this.patience.settle();

  /**
   * Where an answer is owed, the connection counts as lost when from now on nothing new comes. On a slow network the next
   * step takes far longer, but more and more of it comes; what the world tells over and over, like its chat, ends no login.
   */
  private bePatient(): void {
    if (AWAITED.includes(this._state)) GlobalSchedule.Instance.scheduleOnce(this.onSilence, this.seconds);
    else GlobalSchedule.Instance.unschedule(this.onSilence);
  }

  /** Seconds for which nothing new may come from now on. */
  private get seconds(): number {
    return this.net.isSilent ? FIRST_PATIENCE : this.patience.seconds;
  }

  private dial(): void {
    this.advance(LoginState.CONNECTING);
    this.net.connectURL(this.connectUrl);
    if (this.seconds > FIRST_PATIENCE) this.dialWithNetwork();
  }

  /** A socket that began to open on a dead network may never do so, and until it is given up browsers open no other. */
  private async dialWithNetwork(): Promise<void> {
    if (!(await networkReturn(this.opening()))) return;
    this.forgetSilence();
    this.renew();
  }

  /** It was the network that was silent, not the server. */
  private forgetSilence(): void {
    this.patience.forgetSilence();
    this.heartbeat.forgetSilence();
  }

  private readonly onOpen = () => {
    LoginLog("socket onConnected");
    this.opening();
    this.bePatient();
    // "NULL": the client holds no list of procedures yet, so the server sends its own.
    const { CLIENT_ENGINE_VERSION, CLIENT_VERSION } = GameConst;
    VersionPto.rpc_server_version(CLIENT_ENGINE_VERSION, CLIENT_VERSION, "NULL", channelText());
  };

  private onVersionReturn(): void {
    if (this.hasEnded) return;
    LoginLog(" rpc server version back");
    this.advance(LoginState.IDENTIFYING);
    this.onReady();
  }

  /** A socket that stays silent would never close by itself: it counts as lost. */
  private readonly onSilence = () => {
    // A player who is asked may take minutes. On the way back the host knows him, and has nothing to ask.
    if (this._state === LoginState.IDENTIFYING && !this.hasEntered && SDK.loginWait !== "network") {
      this.onHostSilence();
      return;
    }
    LoginLog("game socket is silent");
    this.patience.fallSilent(this.seconds);
    if (this.net.isSilent && !this.patience.isOver && !this.gameHide) {
      this.bePatient();
      this.net.connectBeside(this.connectUrl);
    } else this.renew();
  };

  /** A refused socket that never says it is closed is no silence: the next attempt is as near as after the first one. */
  private onRefusal(): void {
    // One that was opened beside a silent one says nothing of that.
    if (this.net.isSilent) return;
    this.patience.forgetSilence();
    this.bePatient();
  }

  private onClose(): void {
    LoginLog("game onSocketClose");
    const wasConnected = !UNANSWERED.includes(this._state);
    this.advance(LoginState.OFFLINE);
    if (!wasConnected) {
      this.retry();
      return;
    }
    if (NetworkManager.cutOff) {
      NetworkManager.cutOff = false;
      return;
    }
    EventManager.Instance.emit(EventConfig.GAME_NETWORK_DISCONN);
    if (!this.gameHide) this.retry();
  }

  private retry(): void {
    if (this.countLoss()) GlobalSchedule.Instance.scheduleOnce(this.reconnect, PAUSE);
  }

  /** Counts a loss, and answers whether to try again: after one too many the client gives up. */
  private countLoss(): boolean {
    if (this.hasEnded) return false;
    this.patience.lose();
    if (this.patience.isOver) this.onUnreachable();
    return !this.patience.isOver;
  }

  private readonly reconnect = () => {
    LoginLog(`!!! reconnect
networkReady: ${this.networkReady}
state: ${LoginState[this._state]}`);
    // In the background nobody plays, and another device may have taken over.
    if (this._state !== LoginState.OFFLINE || !this.connectUrl || this.gameHide) return;
    if (this.hasEntered) openView(ViewConfig.RECONNECT_VIEW);
    this.dial();
  };

  private onGameHide(): void {
    this.gameHide = true;
    // Whoever leaves after a moment has not been thrown out.
    this.settle();
  }

  private onGameReShow(): void {
    LoginLog("!!! onGameReShow  !!!");
    this.gameHide = false;
    this.reconnect();
  }

  private onNetworkChange(isOnline: boolean): void {
    LoginLog(`!!! onNetworkStatusChange ${isOnline} !!!`);
    this.hasNetwork = isOnline;
    SDK.networkStatusChange(isOnline);
    if (!isOnline) return;
    // What is open may have died with the network before, and never says so.
    this.forgetSilence();
    this.bePatient();
    this.heartbeat.check();
    this.reconnect();
  }
}
