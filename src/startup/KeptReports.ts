import { DeviceStore } from "@/foundation/service/DeviceStore";
import { ServerTime } from "@/foundation/service/ServerTime";
import { LoginHandler } from "./login/LoginHandler";
import { SDK } from "./sdk/SDK";

/** Seconds for which a report is kept: what no server has heard by then, none will. */
const LASTS = 7 * 86_400;

/**
 * Reports that outlast the game: the device keeps each, a text without secrets, for the player whose it is. Whoever else
 * plays on the device, or the same one on another server or in another game world, has his own.
 */
export class KeptReports {
  /** `name` begins their device keys. */
  constructor(private readonly name: string) {}

  get reports(): [text: string][] {
    return Object.keys(this.dated).map((text) => [text]);
  }

  set reports(reports) {
    const { key, dated } = this;
    const now = ServerTime.now();
    const kept = reports.map(([text]) => [text, dated[text] ?? now]);
    if (kept.length) DeviceStore.set(key, JSON.stringify(Object.fromEntries(kept)));
    else DeviceStore.remove(key);
  }

  private get key(): string {
    const { serverID, gameRoleId } = SDK.role ?? {};
    return [this.name, LoginHandler.ins.server, serverID, gameRoleId].join(" ");
  }

  /** Each report with the server time in seconds at which it was made. */
  private get dated(): Record<string, number> {
    const isDue = ([, since]: [string, unknown]) => ServerTime.now() - Number(since) < LASTS;
    return Object.fromEntries(Object.entries(parse(DeviceStore.get(this.key))).filter(isDue));
  }
}

/** Whatever else may have written there counts as nothing. */
function parse(text = "{}"): Record<string, number> {
  try {
    return JSON.parse(text) ?? {};
  } catch {
    return {};
  }
}
