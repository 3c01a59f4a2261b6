import type { SdkLoginResult } from "./SDKConst";

/** Hears how a login on the host ended. */
export type LoginCallback = (ok: boolean, result?: SdkLoginResult, error?: Error) => void;

/** The services of the host that the client runs on. Internal builds have none: every call does nothing. */
export class SDK {
  /** Gets the host's services ready, once the remote configuration is there. */
  static init(): void {
    console.log("内服测试");
  }

  /** Logs in on the host. */
  static login(_reconnect: boolean, _reuse: boolean, _callback: LoginCallback): void {}

  /** Forgets the last login, so that the next one asks the host again. */
  static clearLoginCache(): void {}

  /** What the host was given when it started the game. */
  static getLaunchParams(): Record<string, string> {
    return {};
  }

  /** Shows the host's own login control again. */
  static showLogin(): void {}

  /** Hides the host's own login control. */
  static hideLogin(): void {}

  /** Tells the host's login control that the network came or went. */
  static networkStatusChange(_online: boolean): void {}
}
