import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { StringUtils } from "@/foundation/text/StringUtils";
import { Stage } from "@/foundation/unlock/Stage";
import { ViewManager } from "@/foundation/view/ViewManager";
import { PLATFORM_ID, Platform } from "@/startup/config/Platform";
import { GameConst } from "@/startup/config/GameConst";
import { restartGame } from "@/startup/launch/restartGame";
import { Milestone, reach } from "@/startup/milestones";
import { firstRequests } from "@/startup/requestQueue";
import { SDK } from "@/startup/sdk/SDK";
import { AUTH_TYPE } from "@/startup/sdk/SDKConst";
import { CloseReasonType } from "./ClosePto";
import { chooseHost } from "./chooseHost";
import { GameConnection } from "./GameConnection";
import { LoginLog } from "./LoginLog";
import { LoginPto } from "./LoginPto";
import { hostRequest, typedRequest } from "./loginRequest";
import type { LoginRequest } from "./protocol";
import { preload } from "./preload";
import { showFatalError } from "./showFatalError";
import { UserCmdPto } from "./UserCmdPto";

/** Code of a failure that the server has not named. */
const NO_ANSWER = -99;
/** Logins that the server may refuse in a row. */
const MOST_LOGINS = 5;
/** Keeps the connection busy while the player logs in. */
const KEEP_ALIVE = JSON.stringify({ module: "ka", action: "hb", param: "{}" });
const KEEP_ALIVE_SECONDS = 10;

/** Leads the player from the address of a game server to the home screen, and back there after each loss. */
export class LoginHandler {
  private static _ins?: LoginHandler;

  private readonly _connection = new GameConnection(
    () => this.login(),
    () =>
      this.showError(
        "服务器连接失败",
        NO_ANSWER,
        "请检查网络后重试，如长时间无法连接，联系客服处理(%s)",
      ),
  );
  private _hostId = -1;
  private _accountName = "";
  private _hadLogin = false;
  private _mainPageIndex = 1;
  /** Whether the server has sent its list of hosts on the connection in use. */
  private _isListed = false;
  /** Whether the home screen has all that it needs. */
  private _isLoaded = false;
  /** Login requests since the last list of hosts. */
  private _loginCount = 0;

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

  /** The host on which the player plays; −1 before one is chosen. */
  get hostId(): number {
    return this._hostId;
  }

  /** The account that the player has typed. */
  set accountName(name: string) {
    this._accountName = name;
  }

  /** Whether the game server is connected and has answered. */
  get userNetworkConnect(): boolean {
    return this._connection.isReady;
  }

  /** Whether the device reports a network. */
  get networkReady(): boolean {
    return this._connection.hasNetwork;
  }

  /** Whether the player is logged in, as far as the server has not said otherwise. */
  get hadLogin(): boolean {
    return this._hadLogin;
  }

  /** Chooses the page on which the home screen opens. */
  setMainPageIndex(index: number): void {
    this._mainPageIndex = index;
  }

  /** Begins the login on this game server. */
  connect(url: string): void {
    this._connection.open(url);
  }

  /** Takes the player to this host as soon as everything is loaded. */
  async selectHost(hostId: number): Promise<void> {
    LoginLog(`login host id ${hostId}`);
    const isFirst = this._hostId < 0;
    this._hostId = hostId;
    if (!isFirst) return;
    await preload();
    reach(Milestone.LOADED);
    GlobalSchedule.Instance.scheduleOnce(this.enterHost, 1);
  }

  /** Ends the game with a message that holds the code. */
  showError(title: string, code: number, format: string): void {
    this.end(title, StringUtils.format(format, code));
  }

  /** Begins the game anew. */
  reloadGame(): void {
    restartGame();
  }
}
