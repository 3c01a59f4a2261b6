import type { ItemAmount } from "@/foundation/text/MapTools";
import { showDrawn } from "./rewardPopup";

/** The items of a draw, kept back while its show runs and then shown once. */
export class Winnings {
  private items: ItemAmount[] | undefined;

  /** Whether there are items to show. */
  get isHeld() {
    return this.items !== undefined;
  }

  /** Keeps these items, beside those that have not been shown yet. */
  hold(items: ItemAmount[]) {
    this.items = [...(this.items ?? []), ...items];
  }

  /** Gives back what is kept, for a page that shows it in its own way. */
  take(): ItemAmount[] {
    const { items = [] } = this;
    this.items = undefined;
    return items;
  }

  /** Shows what is kept: when the show is over, or the player leaves it; with `showGain` where there was none. */
  show(open = showDrawn) {
    const items = this.take();
    if (items.length) open(items);
  }
}
