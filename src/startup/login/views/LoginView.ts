import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ProgressBar } from "@/engine/components/ProgressBar";
import { engine } from "@/engine/Engine";
import { guarded } from "@/engine/guarded";
import type { Node } from "@/engine/Node";
import { persist } from "@/engine/persist";
import { stopTweens, tween } from "@/engine/tween";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { SureTipView } from "@/foundation/dialog/SureTipView";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { EventManager } from "@/foundation/service/EventManager";
import { BaseView } from "@/foundation/view/BaseView";
import { playClick, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ViewManager } from "@/foundation/view/ViewManager";
import { List } from "@/foundation/widget/list/List";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { GameConst } from "@/startup/config/GameConst";
import { host } from "@/startup/hosts/current";
import { KeptReports } from "@/startup/KeptReports";
import { giveUp } from "@/startup/launch/giveUp";
import { httpGet } from "@/startup/launch/httpGet";
import { configure, configureAnew } from "@/startup/login/configure";
import { LoginHandler } from "@/startup/login/LoginHandler";
import { LoginLog } from "@/startup/login/LoginLog";
import { privacyConsent } from "@/startup/login/privacyConsent";
import { showFatalError } from "@/startup/login/showFatalError";
import { Milestone, reach } from "@/startup/milestones";
import { SDK } from "@/startup/sdk/SDK";
import { FilterEditBox } from "./FilterEditBox";
import { type ServerEntry, ServerItem } from "./ServerItem";

/** Device key of the account that was typed last. */
const ACCOUNT_KEY = "user_account_name";
/** Milliseconds after the login has begun in which another press of its button counts as the same. */
const PRESS_PAUSE = 5000;

/** Forgets what the device keeps for the player. What it keeps for the server, like a payment, stays until that has heard it. */
function cleanDevice() {
  for (const key of host.storedKeys?.() ?? []) if (!KeptReports.holds(key)) DeviceStore.remove(key);
}

/** The first screen: asks who plays, and shows the way into the game until the home screen stands. */
export class LoginView extends BaseView {
  @BindView() private gameTips!: Node;
  @BindView() private lblConnect!: Node;
  @BindView(FilterEditBox) private edUser!: FilterEditBox;
  @BindView(Label) private lblAccounts!: Label;
  @BindView(List) private listServers!: List;
  @BindView(Button) private btnLogin!: Button;
  @BindView(Button) private btnYear!: Button;
  @BindView(Button) private btnClose!: Button;
  @BindView(Button) private btnClean!: Button;
  @BindView() private yearTipsNode!: Node;
  @BindView(ProgressBar) private loadingBar!: ProgressBar;
  @BindView(Label) private lblStep!: Label;
  @BindView(Label) private lblVersion!: Label;

  private serverList: ServerEntry[] = [];
  /** Whether something that must be known before a login has yet to come. */
  private isGettingReady = true;
  private isAccountAsked = false;
  private clickTime = Number.NEGATIVE_INFINITY;
  /** What the player's last press leads to, while the configuration is asked for. */
  private pressed: (() => void) | undefined;

  override onLoad() {
    super.onLoad();
    this.edUser.text = DeviceStore.get(ACCOUNT_KEY) ?? "";
    this.listServers.repeatEventSingle = true;
    this.listServers.setRenderHandler(this, (row, index) => {
      row.getComponent(ServerItem)?.setServerInfo(this.serverList[index]);
    });
    this.listServers.setSelectHandler(this, (_, index) => this.onServerClick(this.serverList[index]));
  }

  override onEnable() {
    const events = EventManager.Instance;
    events.on(EventConfig.GAME_INIT_FINISH, () => this.begin().catch(giveUp), this);
    events.on(EventConfig.LOGIN_HOST_SELECTED, this.onHostSelected, this);
    events.on(EventConfig.GAME_LOAD_UPDATE, this.onLoadUpdate, this);
    events.on(EventConfig.MAIN_VEIW_SHOW_FINISH, this.onHome, this);
  }

  override start() {
    LoginLog("login view show");
    this.showStep(10);
    this.lblVersion.text = `v${GameConst.CLIENT_VERSION}`;
    EventManager.Instance.emit(EventConfig.LOGIN_VIEW_SHOW);
  }

  override update() {
    const { isAwaited, canAskHost } = LoginHandler.ins;
    this.lblConnect.active = this.isGettingReady || isAwaited;
    this.btnLogin.node.active = canAskHost || (this.isAccountAsked && !GameConst.INTERNAL_DEBUG);
    this.gameTips.active = !canAskHost && !this.isAccountAsked;
  }

  // ---- before the login --------------------------------------------------------------------------------------------

  private async begin() {
    LoginLog("game Init Finish");
    this.showStep(11);
    this.isGettingReady = false;
    if (host.onTermsRefused && !(await privacyConsent())) {
      host.onTermsRefused();
      return;
    }
    this.isGettingReady = true;
    const fault = await configure((step) => this.showStep(step));
    // The notice may have been opened before the host's services were there to hear of it.
    if (this.yearTipsNode.active) SDK.hideLogin();
    if (fault) showFatalError("系统提示", fault);
    else await this.askWhoPlays();
    this.isGettingReady = false;
  }

  private async askWhoPlays() {
    this.showStep(15);
    const { INTERNAL_DEBUG, EXPERIENCE } = GameConst;
    this.showAccount(INTERNAL_DEBUG || EXPERIENCE);
    if (INTERNAL_DEBUG) await this.showServers();
    else if (!EXPERIENCE) this.connectToAny();
  }

  /** Shows the box for the account with what belongs to it, or else the counsel for those who wait. */
  private showAccount(isAsked: boolean) {
    this.isAccountAsked = isAsked;
    this.edUser.node.active = isAsked;
    this.listServers.node.active = isAsked && GameConst.INTERNAL_DEBUG;
    this.lblAccounts.node.active = this.listServers.node.active;
    this.update();
  }

  private async showServers() {
    this.serverList = await persist(async () =>
      JSON.parse(await httpGet(GameConst.INTERNAL_SERVER_LIST_URL)),
    );
    if (!this.isValid) return;
    this.listServers.numItems = this.serverList.length;
    this.lblAccounts.text = this.serverList.find(({ accounts }) => accounts)?.accounts ?? "";
  }

  // ---- the login ---------------------------------------------------------------------------------------------------

  override onClickHandler(button: Button) {
    if (button === this.btnLogin && LoginHandler.ins.canAskHost) LoginHandler.ins.askHost();
    else if (button === this.btnLogin) this.onLoginClick();
    else if (button === this.btnYear) this.showAgeNotice(true);
    else if (button === this.btnClose) this.showAgeNotice(false);
    else if (button === this.btnClean) this.askToClean();
  }

  private onLoginClick() {
    const now = engine.clock.now();
    // Whoever was told to type his account first means the next press.
    if (now - this.clickTime < PRESS_PAUSE || !this.takeAccount()) return;
    this.clickTime = now;
    this.enter(() => this.connectToAny());
  }

  private onServerClick({ url }: ServerEntry) {
    playClick();
    if (this.takeAccount()) this.enter(() => this.connect(url));
  }

  /**
   * Connects, unless the game has been closed since the page began. Whoever presses on while that is asked means his last
   * press, and a login that is under way has asked already.
   */
  private async enter(connect: () => void) {
    const { isAwaited, hadLogin } = LoginHandler.ins;
    if (isAwaited || hadLogin) {
      connect();
      return;
    }
    const isAsking = this.pressed !== undefined;
    this.pressed = connect;
    if (isAsking) return;
    this.isGettingReady = true;
    const fault = await configureAnew();
    const { pressed } = this;
    this.pressed = undefined;
    if (!this.isValid) return;
    this.isGettingReady = false;
    if (fault) showFatalError("系统提示", fault);
    else pressed();
  }

  /** Takes over the typed account, also for the next time; false when there is none. */
  private takeAccount(): boolean {
    const account = this.edUser.text.trim();
    if (!account) {
      LoginLog("未输入用户名");
      showTips("请输入用户名");
      return false;
    }
    DeviceStore.set(ACCOUNT_KEY, account);
    LoginHandler.ins.accountName = account;
    return true;
  }

  private connectToAny() {
    const url = ClientConfig.getLoginUrl();
    if (url) {
      this.connect(url);
      return;
    }
    console.error(`the remote configuration names no game server in ${ClientConfig.serverList}`);
    showFatalError("系统提示", "加载配置文件失败，请稍后重试");
  }

  private connect(url: string) {
    this.showStep(16);
    LoginHandler.ins.connect(url);
  }

  // ---- on the way into the game ------------------------------------------------------------------------------------

  private onHostSelected(automatic: boolean, hostId: number) {
    if (!automatic) {
      ViewManager.Instance.closeView(ViewConfig.LOGIN_SELECT);
      LoginHandler.ins.selectHost(hostId);
    }
    this.showAccount(false);
    this.btnClean.node.active = host.storedKeys !== undefined;
    this.loadingBar.node.active = true;
  }

  private onLoadUpdate(share: number) {
    stopTweens(this.loadingBar);
    tween(this.loadingBar).to(0.1, { progress: share }).start();
  }

  private onHome() {
    // The message that ends the whole game stays.
    if (!LoginHandler.ins.hasEnded) ViewManager.Instance.closeView(ViewConfig.SURE_TIP);
    reach(Milestone.AT_HOME);
    this.node.destroy();
  }

  // ---- beside the way ----------------------------------------------------------------------------------------------

  private showAgeNotice(isShown: boolean) {
    // The host's own login control lies above everything that the game draws.
    if (isShown) SDK.hideLogin();
    else SDK.showLogin();
    this.yearTipsNode.active = isShown;
  }

  private askToClean() {
    SureTipView.openSureTip({
      title: "提示",
      text: "是否要清理本地缓存并重新进入游戏？",
      hideCloseBtn: true,
      showMask: true,
      sureFun: () => {
        guarded("cleaning the device", cleanDevice);
        host.restart();
      },
    });
  }

  private showStep(step: number) {
    this.lblStep.text = `(S${step})`;
  }
}
