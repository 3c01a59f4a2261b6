import type { ViewInfo } from "@/foundation/config/ViewConfig";
import type { HubDoor } from "@/foundation/widget/frames/HubBanner";

/** A feature in one of the home screen's hubs. */
export interface FeatureEntry extends Omit<HubDoor, "state"> {
  view: ViewInfo<[]>;
  /** Unlock id. */
  lock: string;
  /** The dot that it shows. */
  red?: string;
  /** How things stand there, as far as it is known. */
  state(): HubDoor["state"];
}
