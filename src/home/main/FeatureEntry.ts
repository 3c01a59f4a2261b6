import type { ViewInfo } from "@/foundation/config/ViewConfig";

/** A feature in one of the home screen's menus. */
export interface FeatureEntry {
  name: string;
  /** What the player gains there, in a few words. */
  desc: string;
  /** Path of its picture. */
  picture: string;
  view: ViewInfo;
  /** Unlock id. */
  lock: string;
  /** The dot that it shows. */
  red?: string;
}
