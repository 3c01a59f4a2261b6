import { DeviceStore } from "@/foundation/service/DeviceStore";
import { host } from "@/startup/hosts/current";
import { version } from "../../../package.json";
import { type BuildSettings, readBuildSettings } from "./buildSettings";

/** Device key of the installed script version. */
export const CLIENT_VERSION_KEY = "native_client_version";

/** The application configuration that is packaged with the native shell. */
export const APP_NATIVE_FILE = "app_native_cfg.json";

/** What the application configuration may say; `clientVersion` is the script version packaged with it. */
export type AppConfig = Partial<Omit<BuildSettings, "serverListDomain" | "apiDomain">> & {
  clientVersion?: string;
};

const built = readBuildSettings(import.meta.env, globalThis.location?.search ?? "");
const loadedAt = Date.now();

/** The flags of the build, the constants of the client, and a few flags that features set while it runs. */
export class GameConst {
  /** Engine version that the server is told. */
  static readonly CLIENT_ENGINE_VERSION = "3.6.2";
  /** Seconds between two heartbeats. */
  static readonly HEART_RATE = 30;
  /** Frames per second that the battle replay counts with. */
  static readonly GAME_FAME_RATE = 60;
  /** Width of the design in its own units. */
  static readonly designWidth = 750;
  /** Height of the design; a taller screen shows more. */
  static readonly designHeight = 1340;
  /** Height left free for a screen notch. */
  static readonly LIU_HAI = 35;
  /** The developers' list of game servers. */
  static readonly INTERNAL_SERVER_LIST_URL =
    `${built.serverListDomain}/server_entries/internal.json?v=${loadedAt}`;
  /** Answers the client's public address. */
  static readonly CLIENT_INFO_URL = `${built.apiDomain}/clientinfo`;

  /** A fight is shown. */
  static IS_IN_BATTLE = false;
  /** An asset update runs; treated like a fight. */
  static IS_HOT_UPATE = false;
  /** The defence editor takes the touches on the defence layout. */
  static IS_EDITOR = false;
  /** Fight objects show their ids in their name labels. */
  static SHOW_FID_IN_BATTLE = false;
  /** A function-open guide runs. */
  static IS_SYS_GUIDING = false;
  /** While not empty, the forge's compare view may not open. */
  static SYS_GUIDE_BAN_OPENVS = "";
  /** While not empty, the talents' compare view may not open. */
  static SYS_GUIDE_BAN_OPEN_TALENT_VS = "";
  /** The player's legion; empty when in none. */
  static LEGION_ID = "";

  private static settings = built;

  /** Takes over the packaged application configuration. */
  static setUpAppConfig(config: AppConfig): void {
    GameConst.settings = { ...built, ...config };
  }

  /** Debug build: the wire is logged by names. */
  static get DEBUG(): boolean {
    return GameConst.settings.debug;
  }

  /** Internal build: login without a host's account, developer server list, full wire log. */
  static get INTERNAL_DEBUG(): boolean {
    return GameConst.settings.internalDebug;
  }

  /** Experience build: login with a typed account name. */
  static get EXPERIENCE(): boolean {
    return GameConst.settings.experience;
  }

  /** One of `SERVER_TYPE`. */
  static get SERVER_TYPE(): string {
    return GameConst.settings.serverType;
  }

  /** How players prove who they are; 0 for a typed account. */
  static get AUTH_TYPE(): number {
    return GameConst.settings.authType;
  }

  /** Distribution channel. */
  static get CHANNEL(): string {
    return GameConst.settings.channel;
  }

  /** Part of the channel. */
  static get SUB_CHANNEL(): string {
    return GameConst.settings.subChannel;
  }

  /** Language code sent at login. */
  static get LANGUAGE(): string {
    return GameConst.settings.language;
  }

  /** Version of the scripts, which an update raises on the native shell. */
  static get CLIENT_VERSION(): string {
    return (host.app && DeviceStore.get(CLIENT_VERSION_KEY)) || version;
  }

  /** Address of the remote configuration, new at each read so that no cache answers. */
  static get CLIENT_CONFIG_URL(): string {
    const { clientCfgDomain, serverType, channel } = GameConst.settings;
    const folder = host.app ? `native/${serverType}/${channel}` : channel;
    return `${clientCfgDomain}/configs/${folder}/config.json?v=${Date.now()}`;
  }
}
