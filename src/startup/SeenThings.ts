import { DeviceStore } from "@/foundation/service/DeviceStore";
import { playersKey } from "./playersKey";

/** What the player has seen, in short words without commas: the device remembers it, and of each player his own. */
export class SeenThings {
  /** `name` begins their device keys. */
  constructor(private readonly name: string) {}

  has(thing: string): boolean {
    return this.things.includes(thing);
  }

  add(thing: string): void {
    if (!this.has(thing)) DeviceStore.set(playersKey(this.name), [...this.things, thing].join(","));
  }

  private get things(): string[] {
    return DeviceStore.get(playersKey(this.name))?.split(",") ?? [];
  }
}
