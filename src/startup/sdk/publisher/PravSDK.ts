import { globals } from "@/startup/hosts/current";
import { wechatServices } from "@/startup/sdk/wechat/WechatServices";
import { PravApi } from "./PravApi";
import { PravReports } from "./PravReports";
import { payOrder } from "./pravPayments";

/** Whom the publisher has logged in. */
export interface PravLogin {
  uid: string;
  username: string;
  /** What the game server checks. */
  token: string;
  openId: string;
}

/** Who plays, as the publisher hears it. */
export interface PravRole {
  serverId: string;
  serverName: string;
  userRoleId: string;
  userRoleName: string;
  userLevel: string;
  vipLevel: string;
}

/** The game server's order, as the publisher hears of it. */
export interface PravOrder {
  goodsId: string;
  goodsName: string;
  cpOrderNo: string;
  amount: number;
  extrasParams: string;
}

/** The publisher's number of this kind of login. */
const LOGIN_TYPE = 13;

const log = (text: string) => console.log(`[PravManager]${text}`);

/** The publisher's accounts and payments on the WeChat host. What goes wrong, the player reads in the host's dialogs. */
class PravService {
  private readonly services = wechatServices();
  private readonly api = new PravApi();
  private readonly reports = new PravReports(this.api);
  private isReady = false;

  /** Takes the game's id and key at the publisher; false when they cannot be right. */
  init(appid: string, appkey: string): boolean {
    Object.assign(this.api, { appid, appkey });
    this.isReady = appid !== "" && appkey.length === 32;
    if (!this.isReady) log("初始化失败，传入参数错误");
    return this.isReady;
  }

  /**
   * Logs in. The callback hears of success alone, `onRefusal` of what no further try would change; false when it cannot
   * even be tried.
   */
  login(callback: (login: PravLogin) => void, onRefusal = () => {}): boolean {
    if (!this.isReady) {
      log("调用登录前，请先初始化并传入参数");
      log("检查初始化失败");
      return false;
    }
    const refuse = (reason: string) => {
      this.complain("错误", `微信登录失败，${reason}`);
      onRefusal();
    };
    this.services.login({
      success: ({ code, errMsg }) => {
        if (code) this.sendCode(code, callback, onRefusal);
        else refuse(errMsg);
      },
      fail: () => refuse("请重新打开小游戏获取授权"),
    });
    return true;
  }

  /** Tells who plays. */
  role(role: PravRole): void {
    this.api.send("10", { Session: this.api.userInfo, role: brief(role) });
  }

  /** Lets the player pay, in the way that the publisher chooses for this order. */
  pay({ goodsId, goodsName, cpOrderNo, amount, extrasParams }: PravOrder, role?: PravRole): void {
    const { userInfo: Session, openid } = this.api;
    if (!Session) {
      this.complain("提示", "未登录或登录已过期，请重新打开小游戏获取授权");
      return;
    }
    const orderReq = {
      a: goodsId,
      b: goodsName,
      c: cpOrderNo,
      d: 1,
      e: amount,
      f: 0,
      g: extrasParams,
      h: amount,
      i: "cny",
      j: openid,
    };
    this.services.showLoading({ title: "正在下单" });
    this.api.send("52", { Session, orderReq, role: role && brief(role) }, ({ result, orderResp }) => {
      this.services.hideLoading();
      if (result && orderResp) payOrder(this.api, this.reports, orderResp);
      else this.complain("错误提示", "创建订单失败，请联系客服");
    });
  }

  private sendCode(code: string, callback: (login: PravLogin) => void, onRefusal: () => void): void {
    const { api, services } = this;
    const launch = services.getLaunchOptionsSync();
    const devBase = launch && { launchData: JSON.stringify(launch) };
    const userLogin = { a: null, b: null, c: LOGIN_TYPE, d: code, e: api.kept("openidtoken") };
    api.send("3", { devBase, userLogin }, ({ result, userLoginResp, Session }) => {
      if (result?.a !== 0) {
        services.showToast({ title: result?.b ?? "登录失败", icon: "error" });
        onRefusal();
        return;
      }
      api.openid = userLoginResp?.a ?? "";
      api.userInfo = Session;
      if (!Session) {
        onRefusal();
        return;
      }
      services.showToast({ title: "登录成功", icon: "none" });
      callback({ uid: Session.h, username: Session.a, token: Session.b, openId: Session.n });
    });
  }

  private complain(title: string, content: string): void {
    this.services.showModal({ title, content });
  }
}

function brief(role: PravRole) {
  const { serverId, serverName, userRoleName, userRoleId, userLevel, vipLevel } = role;
  return { a: serverId, b: serverName, c: userRoleName, d: userRoleId, e: userLevel, f: vipLevel };
}

/** The publisher's services; there are none outside the WeChat host. */
export const PravManager = globals.wx && new PravService();
