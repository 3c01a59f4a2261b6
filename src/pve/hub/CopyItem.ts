import { openLock } from "@/foundation/unlock/UnlockRules";
import { HubBanner } from "@/foundation/widget/frames/HubBanner";
import type { CopyEntry } from "./copyEntries";

/** The banner of a side mode. */
export class CopyItem extends HubBanner {
  /** The entry that it shows; the guide finds it by this. */
  _info: CopyEntry | undefined;

  /** Shows a mode. */
  updateData(entry: CopyEntry, locked: boolean) {
    const { btnName: art, name, motto, lock } = entry;
    this._info = entry;
    this.show({ art, name, motto, state: entry.state() }, locked ? openLock(lock) : "", entry.red);
  }
}
