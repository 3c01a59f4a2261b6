/*
 * Hands login, role reports and orders to `PravManager` and reshapes what passes between it and
 * the game. `init` must come before `login`, since the manager turns down a login until it has
 * accepted an id and key. The role of the last upload stays here and goes along with later orders.
 */
import { BaseSdk, type LoginCallback, type LoginWait, type PayCallback } from "@/startup/sdk/BaseSdk";
import { hostSettings } from "@/startup/sdk/hostSettings";
import type { GameRoleInfo, UploadRoleType } from "@/startup/sdk/SDKConst";
import { launchParams } from "@/startup/sdk/wechat/launchParams";
import { PravManager, type PravRole } from "./PravSDK";

const log = (text: string) => console.log(`[nesk] ${text}`);

/** The WeChat mini-game host with the publisher's accounts and payment. */
export class NeskWxImp extends BaseSdk {
  /** Who was last reported; every order names the player. */
  private role?: PravRole;

  init(): void {
    log("call NeskWxImp init");
    PravManager?.init(hostSettings.publisherAppId, hostSettings.publisherAppKey);
  }

  login(_reconnect: boolean, callback: LoginCallback): void {
    log("call NeskWxImp login");
    const refuse = () => callback(false, undefined, new Error("the publisher refuses the login"));
    // The game's `openId` is the publisher's `uid`; the publisher's own `openId` travels in `ext`.
    const isTried = PravManager?.login(({ uid, token, username, openId }) => {
      log("NeskWxImp login back");
      callback(true, { openId: uid, accessToken: token, name: username, ext: { openId } });
    }, refuse);
    // False before a valid `init`, undefined without a manager: in both cases nobody else has
    // called `refuse`. Once a login is under way, the manager calls it.
    if (!isTried) refuse();
  }

  override get loginWait(): LoginWait {
    return "network";
  }

  override getLaunchParams(): Record<string, string> {
    return launchParams();
  }

  override uploadGameRoleInfo(_type: UploadRoleType, role: GameRoleInfo): void {
    this.role = {
      serverId: role.serverID,
      serverName: role.serverName,
      userRoleId: role.gameRoleId,
      userRoleName: role.gameRoleName,
      userLevel: role.gameRoleLevel,
      vipLevel: role.vipLevel,
    };
    PravManager?.role(this.role);
  }

  /** The publisher learns how the payment ends, and the game server announces the purchase. */
  override pay(
    order: string,
    goodsId: string,
    goodsName: string,
    _ybCount: number,
    _callback: PayCallback,
  ): void {
    log(`call NeskWxImp pay ${order}, ${goodsId}, ${goodsName}`);
    const { orderId, amount } = JSON.parse(order);
    // The order's `orderId` goes out twice, as order number and as extra. Before the first role
    // upload, `role` is undefined and the request leaves it out.
    PravManager?.pay({ goodsId, goodsName, cpOrderNo: orderId, amount, extrasParams: orderId }, this.role);
  }
}
