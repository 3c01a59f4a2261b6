import type { ViewInfo } from "@/foundation/config/ViewConfig";

/** What the player owns, as far as widgets show it. The bag puts its answers in. */
export class PlayerBag {
  /** How many of an item the player holds. */
  static count: (itemId: number) => number = () => 0;
  /** The view in which the player uses or opens an item; nothing for one that is only held. */
  static useView: (itemId: number) => ViewInfo<[itemId: number]> | undefined = () => undefined;
  /** The general that a fragment belongs to; 0 for none. */
  static generalOfFragment: (itemId: number) => number = () => 0;
}
