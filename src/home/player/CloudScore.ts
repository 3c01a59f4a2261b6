import { getNumberSimplify } from "@/foundation/text/NumberText";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { host } from "@/startup/hosts/current";
import type { BasicInfo } from "./protocol";

/** What the player's friends on WeChat see of the player: name, level and force. */
export class CloudScore {
  private static last = "";

  /** Writes it where level or force have changed; only players' builds on the WeChat mini game do. */
  static update({ name, grade, force }: BasicInfo): void {
    const score = [grade, ...force].join();
    if (!host.tellFriends || !ClientConfig.isRelease || score === CloudScore.last) return;
    CloudScore.last = score;
    host.tellFriends({ name, grade: String(grade), power: getNumberSimplify(force) });
  }
}
