import { DeviceStore } from "@/foundation/service/DeviceStore";
import { hear } from "@/foundation/view/habits";
import { LoginPto } from "@/startup/login/LoginPto";
import type { LoginCallback } from "@/startup/sdk/BaseSdk";
import { loginButton } from "./loginButton";
import { type Failure, type UserInfo, type UserInfoButton, wechatServices } from "./WechatServices";

/** Device key of the session that the game server has given the player's WeChat account. */
const SESSION_KEY = "wx_session_id";

/** The login with a WeChat account: a code of the host, the game server's session for it, and the player's name. */
export class WxLogin {
  /** Whether the login waits for the player's touch. */
  isAskingPlayer = false;

  private readonly services = wechatServices();
  private wxButton?: UserInfoButton;
  private _hasRoom = true;
  private _isOnline = true;
  private wxUserInfo?: UserInfo;
  private loginCallback?: LoginCallback;

  constructor() {
    hear(this, this.onSession, "rpc_client_wechat_mini_game_login_response");
  }

  /** Logs in; a reconnection asks neither host nor player anything again. */
  login(reconnect: boolean, callback: LoginCallback): void {
    console.log("---- login in wx ----");
    this.loginCallback = callback;
    this.isAskingPlayer = false;
    if (!DeviceStore.get(SESSION_KEY)) this.askForCode();
    else if (reconnect) this.finish();
    else this.askWhoPlays();
  }

  /** Makes the next login begin with the host. */
  forget(): void {
    DeviceStore.remove(SESSION_KEY);
  }

  /** Whether the login screen has room for the host's button, which lies above everything that the game draws. */
  set hasRoom(hasRoom: boolean) {
    this._hasRoom = hasRoom;
    this.placeButton();
  }

  /** Whether the device reports a network. */
  set isOnline(isOnline: boolean) {
    this._isOnline = isOnline;
    this.placeButton();
  }

  /** The button may come later than what it must not cover. */
  private placeButton(): void {
    if (this._hasRoom && this._isOnline) this.wxButton?.show();
    else this.wxButton?.hide();
  }

  private askForCode(): void {
    const answer = ({ code, errMsg }: { code?: string } & Failure) => {
      console.log(`wx login: ${errMsg}`);
      if (code) LoginPto.rpc_server_wechat_mini_game_login(code);
      else this.fail(errMsg);
    };
    this.services.login({ success: answer, fail: answer });
  }

  private onSession(result: number, session: string): void {
    if (result !== 1) {
      this.fail("登录失败,请稍后重试");
      return;
    }
    DeviceStore.set(SESSION_KEY, session);
    this.askWhoPlays();
  }

  private askWhoPlays(): void {
    if (this.wxUserInfo) {
      this.finish();
      return;
    }
    console.log("---- getWxUserInfo ----");
    const ask = (isKnown: boolean) => {
      // The player may have touched the button of an earlier question meanwhile.
      if (!this.loginCallback) return;
      if (isKnown) this.readUserInfo();
      else this.askByButton();
    };
    this.services.getSetting({
      success: ({ authSetting }) => ask(authSetting["scope.userInfo"]),
      fail: () => ask(false),
    });
  }

  private readUserInfo(): void {
    this.services.getUserInfo({
      success: ({ userInfo }) => this.finish(userInfo),
      fail: ({ errMsg }) => {
        console.log(`getUserInfo fail: ${errMsg}`);
        this.isAskingPlayer = true;
        this.services.showModal({
          title: "登录失败",
          content: "获取用户信息失败，请重新尝试登录游戏！",
          confirmText: "确认",
          success: () => this.services.exitMiniProgram(),
        });
      },
    });
  }

  private askByButton(): void {
    this.isAskingPlayer = true;
    if (!this.wxButton) {
      this.wxButton = loginButton(this.services);
      this.wxButton.onTap(({ userInfo }) => this.finish(userInfo));
    }
    this.placeButton();
  }

  private finish(userInfo = this.wxUserInfo): void {
    this.wxUserInfo = userInfo;
    this.wxButton?.hide();
    this.wxButton?.destroy();
    this.wxButton = undefined;
    this.answer(true, {
      openId: "",
      accessToken: DeviceStore.get(SESSION_KEY) ?? "",
      name: userInfo?.nickName ?? "",
      avatar: userInfo?.avatarUrl ?? "",
    });
  }

  private fail(reason: string): void {
    this.answer(false, undefined, new Error(reason));
  }

  private answer(...result: Parameters<LoginCallback>): void {
    const { loginCallback } = this;
    this.loginCallback = undefined;
    loginCallback?.(...result);
  }
}
