import { DeviceStore } from "@/foundation/service/DeviceStore";
import { ServerTime } from "@/foundation/service/ServerTime";
import { playersKey } from "./playersKey";

/** Reports that outlast the game: the device keeps each, a text without secrets, for its player until the server has heard it. */
export class KeptReports {
  private static readonly names: string[] = [];

  /** `name` begins their device keys. */
  constructor(private readonly name: string) {
    KeptReports.names.push(name);
  }

  /** Whether reports lie under this device key, whose ever they are. */
  static holds(key: string): boolean {
    return KeptReports.names.some((name) => key.startsWith(`${name} `));
  }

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

  /** Seconds since this report was made; of one that is not kept they have no end. */
  age(text: string): number {
    return ServerTime.now() - (this.dated[text] ?? Number.NEGATIVE_INFINITY);
  }

  private get key(): string {
    return playersKey(this.name);
  }

  /** Each report with the server time in seconds at which it was made; earlier versions of the game drop one without. */
  private get dated(): Record<string, number> {
    const isDated = ([, since]: [string, unknown]) => typeof since === "number";
    return Object.fromEntries(Object.entries(parse(DeviceStore.get(this.key))).filter(isDated));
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
