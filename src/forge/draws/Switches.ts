import { parseRecord } from "./parseRecord";

/**
 * "type": for each fight type, whether its wishes count; "tapIdx": two wishes for each; "zl": only what is stronger;
 * "dz": several at once; "js": double speed; "tzj": stop when the challenge tickets are full.
 */
export type SwitchKey = "type" | "tapIdx" | "zl" | "dz" | "js" | "tzj";

/** The switches and wishes of an automatic draw, read from the JSON text that the server keeps of them. */
export class Switches {
  private readonly lists: Record<string, unknown>;

  constructor(extra = "") {
    this.lists = parseRecord(extra);
  }

  /** The texts under this key; none where nothing is stored. */
  get(key: SwitchKey): string[] {
    const list = this.lists[key];
    return Array.isArray(list) ? list.map((entry) => (typeof entry === "string" ? entry : "")) : [];
  }

  /** Whether a switch is on. */
  isOn(key: SwitchKey): boolean {
    return Boolean(this.get(key)[0]);
  }

  /** Whether a piece of this fight type with these attributes has one that is wished for, if any is. */
  grants(fightType: number, attributes: { id: string }[]): boolean {
    if (!this.get("type")[fightType - 1]) return true;
    const wishes = this.get("tapIdx")
      .slice(2 * (fightType - 1), 2 * fightType)
      .filter(Boolean);
    return !wishes.length || attributes.some(({ id }) => wishes.includes(id));
  }
}
