import type { ViewInfo } from "@/foundation/config/ViewConfig";
import type { HubDoor } from "@/foundation/widget/frames/HubBanner";

/** A feature in one of the home screen's hubs. */
export interface FeatureEntry extends HubDoor {
  view: ViewInfo;
  /** Unlock id. */
  lock: string;
  /** The dot that it shows. */
  red?: string;
}
