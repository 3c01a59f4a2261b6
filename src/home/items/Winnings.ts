import { ViewConfig } from "@/foundation/config/ViewConfig";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { HomeQueue } from "@/foundation/unlock/HomeQueue";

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

  /** Shows what is kept. */
  show() {
    const items = this.take();
    if (items.length) HomeQueue.show(ViewConfig.ITEM_GET_VIEW, items);
  }

  /** Shows what is kept a moment later, for a page that is being closed: no view can open in the middle of that. */
  showAfterLeaving() {
    if (this.items) GlobalSchedule.Instance.scheduleOnce(() => this.show());
  }
}
