import { host } from "@/startup/hosts/current";
import { OS_ID, PLATFORM_ID } from "@/startup/hosts/platforms";
import { AppUtils } from "./AppUtils";
import { SERVER_TYPE } from "./buildSettings";
import { GameConst } from "./GameConst";

export { OS_ID, PLATFORM_ID, SERVER_TYPE };

/** The places where a rewarded advertisement plays. */
export enum RewardAdType {
  AccBoxLevelUp = 1,
  WelfarePkg1 = 2,
  WelfarePkg2 = 3,
  WelfarePkg3 = 4,
  WelfarePkg4 = 5,
  RefeshSnatchList = 6,
}

type ServerList = { url: string }[];

/** The remote configuration, as it is written on the web. */
interface RemoteConfig {
  gServerList?: ServerList;
  verifyServerList?: ServerList;
  testServerList?: ServerList;
  isMaintenance?: boolean;
  verifyVersion?: string;
  testVersion?: string;
  gVersion?: string;
  surportAds?: boolean;
  adUnit?: string[];
  surportPay?: boolean;
  openTextFilter?: boolean;
  payEnv?: number;
  payZone?: string;
}

/** What the remote configuration switches, and the mode that follows from it: review, test or release. */
export class ClientConfig {
  /** The client's public address. */
  static IP = "127.0.0.1";

  private static remote: RemoteConfig = {};

  /** Takes over the remote configuration and answers whether the text held one. */
  static initWithRemote(text: string): boolean {
    try {
      const remote: unknown = JSON.parse(text);
      if (typeof remote !== "object" || !remote) throw new Error("no record");
      ClientConfig.remote = remote;
      return true;
    } catch (error) {
      console.error(`the remote configuration cannot be read: ${error}\n${text.slice(0, 200)}`);
      return false;
    }
  }

  /** A game server of the list in force, drawn at random; nothing when the list is empty. */
  static getLoginUrl(): string | undefined {
    const servers = ClientConfig.remote[ClientConfig.serverList] ?? [];
    return servers[Math.floor(Math.random() * servers.length)]?.url;
  }

  /** The name of the list in force. All addresses in it lead to the same players. */
  static get serverList(): "gServerList" | "verifyServerList" | "testServerList" {
    if (ClientConfig.isVerify) return "verifyServerList";
    return ClientConfig.isTest && !host.app ? "testServerList" : "gServerList";
  }

  /** The game is closed for maintenance; never during a store's review. */
  static get isMaintenance(): boolean {
    return !!ClientConfig.remote.isMaintenance && !ClientConfig.isVerify;
  }

  /** This version is under review by a store. */
  static get isVerify(): boolean {
    const { verifyVersion } = ClientConfig.remote;
    if (!host.app) return GameConst.CLIENT_VERSION === verifyVersion;
    if (GameConst.SERVER_TYPE !== SERVER_TYPE.RELEASE || !verifyVersion) return false;
    return AppUtils.versionCompare(AppUtils.getAppVersionName(), verifyVersion) === 0;
  }

  /** This is a test build. */
  static get isTest(): boolean {
    if (host.app) return GameConst.SERVER_TYPE === SERVER_TYPE.TEST;
    return GameConst.CLIENT_VERSION === ClientConfig.remote.testVersion;
  }

  /** This is what players have; there is no developer console. */
  static get isRelease(): boolean {
    if (host.app) return GameConst.SERVER_TYPE === SERVER_TYPE.RELEASE && !ClientConfig.isVerify;
    return !ClientConfig.isTest && !ClientConfig.isVerify;
  }

  /** The build belongs to the developers' servers. */
  static get isDev(): boolean {
    return GameConst.SERVER_TYPE === SERVER_TYPE.DEV;
  }

  /** Rewarded advertisements are on. */
  static get isSupportAds(): boolean {
    const surportAds = !!ClientConfig.remote.surportAds;
    if (host.app) return surportAds;
    const [a, b, c] = GameConst.CLIENT_VERSION.split(".").map(Number);
    return (surportAds || ClientConfig.isVerify || ClientConfig.isTest) && 100 * a + 10 * b + c >= 103;
  }

  /** The host's unit for this kind of advertisement, counted from 1; "" when it has none. */
  static getAdUnitId(kind: number): string {
    return ClientConfig.remote.adUnit?.[kind - 1] ?? "";
  }

  /** While true no host shows a video, and every play counts as finished. */
  static isAdTest(): boolean {
    return true;
  }

  /** Payment is on. */
  static get isSupportPayment(): boolean {
    return !!ClientConfig.remote.surportPay && (host.sellsInReview || !ClientConfig.isVerify);
  }

  /** Typed texts pass the filter of forbidden words. */
  static get isOpenTxtFilter(): boolean {
    return !!ClientConfig.remote.openTextFilter;
  }

  /** The host's payment environment; 1 is its sandbox. */
  static get payEnv(): number {
    const { payEnv } = ClientConfig.remote;
    return typeof payEnv === "number" ? payEnv : 1;
  }

  /** The host's payment zone. */
  static get payZone(): string {
    return ClientConfig.remote.payZone ?? "1";
  }

  /** The build comes from no store. */
  static get isInternalPack(): boolean {
    return GameConst.CHANNEL === "internal";
  }

  /** The running platform. */
  static get platform(): PLATFORM_ID {
    return host.id;
  }
}
