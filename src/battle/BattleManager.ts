import type { ViewInfo } from "@/foundation/config/ViewConfig";

/** A view that opens again after a fight, with what it was open with. */
export interface ViewAfterFight {
  view: ViewInfo;
  param?: unknown;
}

/** Leads the player into a fight and out of it. */
export class BattleManager {
  /** Views that the last fight leaves to open; the home screen takes them from the front. */
  static readonly exitFightOpenViews: ViewAfterFight[] = [];
  /** The jump to take after the last fight, in place of those views. */
  static goId: number | undefined;
}
