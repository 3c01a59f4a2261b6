import { openLock } from "@/foundation/unlock/UnlockRules";
import { HubBanner } from "@/foundation/widget/frames/HubBanner";
import type { FeatureEntry } from "./FeatureEntry";

/** A feature's banner in one of the home screen's hubs. */
export class FeatureItem extends HubBanner {
  /** The entry that it shows; the guide finds it by this. */
  _info: FeatureEntry | undefined;

  updateData(entry: FeatureEntry) {
    this._info = entry;
    this.show({ ...entry, state: entry.state() }, openLock(entry.lock), entry.red);
  }
}
