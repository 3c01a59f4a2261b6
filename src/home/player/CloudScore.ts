import { getNumberSimplify } from "@/foundation/text/NumberText";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { Platform } from "@/startup/config/Platform";
import type { BasicInfo } from "./protocol";

interface WechatCloud {
  setUserCloudStorage(options: {
    KVDataList: { key: string; value: string }[];
    success(): void;
    fail(error: { errMsg: string }): void;
  }): void;
}

/** What the player's friends on WeChat see of the player: name, level and force. */
export class CloudScore {
  private static _last = "";

  /** Writes it where level or force have changed; only players' builds on the WeChat mini game do. */
  static update({ name, grade, force }: BasicInfo): void {
    const host = Platform.hosts.wx as (typeof Platform.hosts.wx & WechatCloud) | undefined;
    const score = [grade, ...force].join();
    if (!host || !ClientConfig.isRelease || score === CloudScore._last) return;
    CloudScore._last = score;
    console.log("---- write user info to wx ----");
    host.setUserCloudStorage({
      KVDataList: [
        { key: "name", value: name },
        { key: "grade", value: String(grade) },
        { key: "power", value: getNumberSimplify(force) },
      ],
      success: () => console.log("---- write success ----"),
      fail: ({ errMsg }) => console.warn(`---- write fail: ${errMsg} ----`),
    });
  }
}
