import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { TipsManager } from "@/foundation/dialog/TipsManager";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { latest } from "@/foundation/service/latest";
import { StringUtils } from "@/foundation/text/StringUtils";
import { openView, showTips } from "@/foundation/view/habits";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { GameConst } from "@/startup/config/GameConst";
import { host } from "@/startup/hosts/current";
import { Milestone, reach } from "@/startup/milestones";
import { firstRequests } from "@/startup/requestQueue";
import { SDK } from "@/startup/sdk/SDK";
import { AUTH_TYPE } from "@/startup/sdk/SDKConst";
import { CloseReasonType } from "./ClosePto";
import { chooseWorld, forgetChoice, keepChoice } from "./chooseWorld";
import { closeNotice } from "./closeNotice";
import { GameConnection } from "./GameConnection";
import { LoginLog } from "./LoginLog";
import { LoginPto } from "./LoginPto";
import { LoginState } from "./LoginState";
import { hostRequest, typedRequest } from "./loginRequest";
import { preload } from "./preload";
import type { LoginRequest } from "./protocol";
import { showFatalError } from "./showFatalError";
import { UserCmdPto } from "./UserCmdPto";

/** Code of a failure that no server has named. */
const NO_CODE = -99;
/** Login requests that may go out before the server answers one with its worlds. */
const MOST_LOGINS = 5;
/** Where the server has listed its worlds on the connection in use. */
const LOGGED_IN = [LoginState.PREPARING, LoginState.ENTERING, LoginState.IN_GAME];
/** Keeps the connection busy while the player logs in. */
const KEEP_ALIVE = JSON.stringify({ module: "ka", action: "hb", param: "{}" });
const KEEP_ALIVE_SECONDS = 10;

/** Leads the player from the address of a game server to the home screen, and back there after every loss. */
export class LoginHandler {
  /** The game server, by a name that it still has at the next start, when another of its addresses may be drawn. */
  server = "";

  private static _ins?: LoginHandler;

  private readonly connection = new GameConnection(
    () => this.login(),
    () => this.leaveToPlayer(),
    () => this.showError("服务器连接失败", NO_CODE, "请检查网络后重试，如长时间无法连接，联系客服处理(%s)"),
  );
  private readonly hostLogin = latest();
  private _accountName = "";
  private _hostId = -1;
  /** The server and the account of the login that the player began last. */
  private attempt = "";
  private mainPageIndex = 1;
  /** Login requests since the server last listed its worlds. */
  private tryLoginCount = 0;
  /** Whether the host has refused the login or kept silent for long. */
  private isLeftToPlayer = false;
  /** Whether all that the home screen needs is there. */
  private isLoaded = false;

  constructor() {
    const events = EventManager.Instance;
    events.on("rpc_client_roll_login_server_list", this.onServerList, this);
    events.on("rpc_client_enter_scene", this.onEnterScene, this);
    events.on("rpc_client_close_reason", this.onCloseReason, this);
    GlobalSchedule.Instance.schedule(this.keepAlive, KEEP_ALIVE_SECONDS);
  }

  /** The one handler of the run. */
  static get ins(): LoginHandler {
    LoginHandler._ins ??= new LoginHandler();
    return LoginHandler._ins;
  }

  /** The game world in which the player plays; −1 before one is chosen. */
  get hostId(): number {
    return this._hostId;
  }

  /** The account that the player has typed. */
  set accountName(name: string) {
    this._accountName = name;
  }

  /** Whether the game server is connected and has answered. */
  get userNetworkConnect(): boolean {
    return this.connection.networkConnect;
  }

  /** Whether the player can only wait. */
  get isAwaited(): boolean {
    return this.connection.isAwaited && !this.isPlayersTurn;
  }

  /** Whether the player may ask the host for its login again. */
  get canAskHost(): boolean {
    return this.isPlayersTurn && SDK.loginWait === "page";
  }

  /** Whether the device reports a network. */
  get networkReady(): boolean {
    return this.connection.networkReady;
  }

  /** Whether the player has logged in, and the server has not ended it. */
  get hadLogin(): boolean {
    const { state, hasEntered, hasEnded } = this.connection;
    return (hasEntered || LOGGED_IN.includes(state)) && !hasEnded;
  }

  /** Whether the player has been told why the game is over; only a new start helps. */
  get hasEnded(): boolean {
    return this.connection.hasEnded;
  }

  /** Whether the server has yet to say who the player is. */
  private get doingLogin(): boolean {
    return [LoginState.IDENTIFYING, LoginState.LOGGING_IN].includes(this.connection.state);
  }

  private get isPlayersTurn(): boolean {
    const isAsked = this.isLeftToPlayer || SDK.loginWait === "button";
    return isAsked && this.connection.state === LoginState.IDENTIFYING;
  }

  /** Chooses the page on which the home screen opens. */
  setMainPageIndex(index: number): void {
    this.mainPageIndex = index;
  }

  /** Begins the login on this game server; a login of the same account there that is under way goes on instead. */
  connect(url: string): void {
    const attempt = `${url} ${this._accountName}`;
    const isUnderWay = this.doingLogin || this.connection.state === LoginState.CONNECTING;
    if (isUnderWay && attempt === this.attempt) return;
    LoginLog("login handler connect");
    this.attempt = attempt;
    this.server = GameConst.INTERNAL_DEBUG ? url : ClientConfig.serverList;
    try {
      this.connection.open(url);
    } catch (error) {
      console.error(`no socket can be opened to the game server "${url}":`, error);
      this.end("系统提示", "加载配置文件失败，请稍后重试");
    }
  }

  /** Asks the host for its login again. */
  askHost(): void {
    this.connection.advance(LoginState.IDENTIFYING);
    this.login();
  }

  /** Chooses the game world, loads the game and enters it. */
  async selectHost(hostId: number): Promise<void> {
    LoginLog(`login host id ${hostId}`);
    const isLoading = this._hostId >= 0;
    this._hostId = hostId;
    if (isLoading) return;
    if (!(await preload())) {
      this.end("系统提示", "加载配置文件失败，请检查网络后重试");
      return;
    }
    reach(Milestone.LOADED);
    TipsManager.Instance.init();
    GlobalSchedule.Instance.scheduleOnce(() => {
      this.isLoaded = true;
      this.enterHost();
    }, 1);
  }

  /** Ends the game with a message that holds the code. */
  showError(title: string, code: number, format: string): void {
    this.end(title, StringUtils.format(format, code));
  }

  /** Begins the game anew. */
  reloadGame(): void {
    host.restart();
  }

  private login(): void {
    EventManager.Instance.emit(EventConfig.LOGIN_CONNECT_SUCCESS);
    if (GameConst.INTERNAL_DEBUG || GameConst.EXPERIENCE) {
      LoginLog("login internel");
      this.sendLogin(typedRequest(this._accountName));
      return;
    }
    LoginLog("login with sdk");
    this.isLeftToPlayer = false;
    const { isReconnect } = this.connection;
    const isWanted = this.hostLogin();
    SDK.login(isReconnect, !isReconnect && this.tryLoginCount > 1, (ok, result) => {
      // The player may take minutes, in which the connection can be lost and this login asked for again.
      if (!isWanted() || this.connection.state !== LoginState.IDENTIFYING) return;
      if (ok && result) {
        LoginLog("sdk login success");
        this.sendLogin(hostRequest(result));
      } else this.onHostRefusal();
    });
  }

  private onHostRefusal(): void {
    LoginLog("sdk login fail");
    if (host.isRefusalFinal) this.showError("登录失败", NO_CODE, "SDK登录失败，请退出后重试(%s)");
    else {
      showTips("SDK登录失败，请重试");
      this.leaveToPlayer();
    }
  }

  private leaveToPlayer(): void {
    this.isLeftToPlayer = true;
  }

  private sendLogin(request: LoginRequest): void {
    LoginLog("send rpc server login");
    this.tryLoginCount++;
    this.connection.advance(LoginState.LOGGING_IN);
    LoginPto.rpc_server_login(request);
  }

  private readonly keepAlive = () => {
    if (this.doingLogin) UserCmdPto.rpc_server_fightd_reserve(KEEP_ALIVE);
  };

  private onServerList(): void {
    LoginLog("rpc server login back");
    this.connection.advance(LoginState.PREPARING);
    this.tryLoginCount = 0;
    if (this._hostId < 0) this.chooseWorld();
    else this.enterHost();
  }

  private chooseWorld(): void {
    const lists = LoginPto.getServerList();
    if (GameConst.INTERNAL_DEBUG) {
      const [all, userAc, recomment] = lists;
      openView(ViewConfig.LOGIN_SELECT, { all, userAc, recomment, handleSelect: false });
      return;
    }
    const hostId = chooseWorld(lists);
    if (hostId === undefined) {
      showTips("服务器列表为空，请重试。");
      GlobalSchedule.Instance.scheduleOnce(host.restart, 1);
      return;
    }
    this.selectHost(hostId);
    EventManager.Instance.emit(EventConfig.LOGIN_HOST_SELECTED, true, hostId);
  }

  /** Runs when the game is loaded and whenever the server has listed its worlds: the later of both lets the player in. */
  private enterHost(): void {
    if (!this.isLoaded || this.connection.state !== LoginState.PREPARING) return;
    this.connection.advance(LoginState.ENTERING);
    LoginPto.rpc_server_roll_login_select_hostid(this._hostId);
  }

  private onEnterScene(sceneType: number, args: number): void {
    const { isReconnect } = this.connection;
    LoginLog(`!!! onEnterScene sceneType:${sceneType}, args:${args}, isReconnect:${isReconnect} !!!`);
    // A server's schema may declare them as texts.
    const isHome = Number(sceneType) === 1 && Number(args) === 1;
    this.connection.advance(LoginState.IN_GAME);
    if (isReconnect) this.resume();
    else if (isHome) this.openHome();
    else if (!this.connection.hasEntered) console.error("a login ends with rpc_client_enter_scene(1, 1)");
    if (isHome) firstRequests.start();
  }

  private resume(): void {
    ViewManager.Instance.closeView(ViewConfig.RECONNECT_VIEW);
    showTips("已重连至游戏");
    EventManager.Instance.emit(EventConfig.GAME_RECONNECT);
  }

  private openHome(): void {
    this.connection.hasEntered = true;
    keepChoice(this._hostId);
    const views = ViewManager.Instance;
    views.preCreateView();
    views.moveLoginView();
    openView(ViewConfig.MAIN, this.mainPageIndex);
  }

  private onCloseReason(reason: number, desc: string): void {
    LoginLog(`game onCloseReason ${reason}, ${desc}`);
    if (reason < 0 && reason >= CloseReasonType.LOGIN_NO_CACHE) {
      this.loginAgain();
      return;
    }
    if (reason === CloseReasonType.LOGIN_ELSEWHERE && this.connection.isOwnLogin()) {
      this.connection.renew();
      return;
    }
    const { title, text } = closeNotice(reason, desc);
    this.end(title, text);
  }

  private loginAgain(): void {
    if (GameConst.AUTH_TYPE === AUTH_TYPE.WX) SDK.clearLoginCache();
    if (this.tryLoginCount <= MOST_LOGINS) {
      this.connection.renew();
      return;
    }
    const code = CloseReasonType.LOGIN_AUTH_ERROR;
    this.showError("登录失败", code, "请稍后重试，如长时间无法登陆，请联系客服处理(%s)");
  }

  private end(title: string, text: string): void {
    if (this.isLoaded && !this.connection.hasEntered) forgetChoice();
    this.connection.advance(LoginState.ENDED);
    showFatalError(title, text);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.LOGIN_HOST_SELECTED]: [isAutomatic: boolean, hostId: number];
  }
}
