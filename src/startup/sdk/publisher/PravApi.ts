import { hostSettings } from "@/startup/sdk/hostSettings";
import { wechatServices } from "@/startup/sdk/wechat/WechatServices";

const SDK_VERSION = "43001";
/** Seconds between two looks at the kind of network. */
const NETWORK_LOOK = 300;

/** What a login has opened; it goes along whole with every later request. */
export interface PravSession {
  /** The account. */
  h: string;
  /** The player's name there. */
  a: string;
  /** What the game server checks. */
  b: string;
  n: string;
}

/** How an order is to be paid. */
export interface PravOrderAnswer {
  /** The publisher's order. */
  a: string;
  /** The kind of payment, and what it needs as JSON. */
  b: string;
  c?: string;
  /** Goes back with the order's result. */
  d?: unknown;
}

/** What the publisher answers, as far as a request brings it. */
export interface PravAnswer {
  /** `a` is 0 for success, `b` a message for the player. */
  result?: { a: number; b: string };
  userLoginResp?: { a: string };
  Session?: PravSession;
  orderResp?: PravOrderAnswer;
}

/** The publisher's server, whose records have members of one letter. */
export class PravApi {
  /** The game's id and key there. */
  appid = "";
  appkey = "";
  /** The account that is logged in, and its session. */
  openid = "";
  userInfo?: PravSession;

  private readonly services = wechatServices();

  constructor() {
    const { version, appId } = this.services.getAccountInfoSync().miniProgram;
    this.keep("gameVer", version);
    this.keep("wx_appid_id", appId);
    const look = () =>
      this.services.getNetworkType({ success: ({ networkType }) => this.keep("networkType", networkType) });
    setInterval(look, NETWORK_LOOK * 1000);
  }

  /**
   * Sends the members with those that every request has; `devBase` adds to what is told of the device. `onLoss` hears that the
   * host could not deliver it, and says so unless it knows better.
   */
  send(
    code: string,
    { devBase, ...members }: { devBase?: object; [member: string]: unknown },
    onAnswer?: (answer: PravAnswer) => void,
    onLoss = () => this.tellLoss(),
  ): void {
    this.services.request({
      url: `${hostSettings.publisherDomain}/h5/wxminapi/w?r=${code}&v=${SDK_VERSION}`,
      method: "POST",
      header: { "content-type": "application/json; charset=UTF-8" },
      data: JSON.stringify({ devBase: { ...this.device(), ...devBase }, ...members }),
      success: ({ data }) => onAnswer?.(typeof data === "object" ? { ...data } : {}),
      fail: onLoss,
    });
  }

  /** Tells the player that a request could not be delivered. */
  tellLoss(): void {
    this.services.hideLoading();
    this.services.showToast({ title: "请求失败", icon: "error" });
  }

  /** A text that the host keeps between runs. */
  kept(name: string): unknown {
    return attempt(() => this.services.getStorageSync(`prav_wx_${name}`));
  }

  private keep(name: string, text: string): void {
    attempt(() => this.services.setStorageSync(`prav_wx_${name}`, text));
  }

  private device() {
    const { model, system, platform, version } = this.services.getSystemInfoSync();
    const gameVersion = this.kept("gameVer");
    return {
      a: this.appid,
      b: this.appkey,
      c: hostSettings.publisherChannel,
      d: this.openid,
      e: this.openid,
      f: gameVersion,
      g: gameVersion,
      h: SDK_VERSION,
      i: this.kept("networkType"),
      j: this.kept("wx_appid_id"),
      k: model,
      l: system,
      m: platform,
      n: version,
    };
  }
}

/** A full or forbidden storage costs nothing but what it would have kept. */
function attempt<T>(task: () => T): T | undefined {
  try {
    return task();
  } catch {
    return undefined;
  }
}
