import type { RedDotConfig } from "@/foundation/config/RedDotConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import type { EventName } from "@/foundation/service/EventManager";

/** One entry of the activity menu. */
export interface ActivityEntry {
  /** Its caption, by which the guide finds it. */
  btnName: string;
  /** Picture in the array atlas, which `art/thing/things.ts` draws. */
  btnImg: string;
  /** The view that it opens. */
  toView?: ViewInfo<[]>;
  /** What it does in place of opening a view. */
  clickCallback?: () => unknown;
  /** Unlock id of its feature. */
  unLock?: string;
  /** Why the feature is still locked; empty while it is open. */
  checkOpen?: (unLock: string) => string;
  /** Server time in seconds to which it counts down. */
  time?: number;
  /** The dot that it shows. */
  red?: (typeof RedDotConfig)[keyof typeof RedDotConfig];
}

/** When an entry is listed, beside what it shows. */
export interface ActivityRow extends Omit<ActivityEntry, "time"> {
  /** Whether it is listed; asked when a feature opens, and at the events of `news`. */
  isShown: () => boolean;
  /** What tells that it may have come or gone, beside the opening of a feature. */
  news: EventName[];
  /** Server time in seconds to which it counts down. */
  time?: () => number;
  /** Server time in seconds at which the menu has to be built anew. */
  end?: () => number;
  /** Whether it stays when the menu is folded. */
  stays?: boolean;
}
