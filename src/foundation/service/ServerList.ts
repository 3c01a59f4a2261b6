import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "./EventManager";

/**
 * Records that the server lists, perhaps in pieces, by their keys. The first list of a connection begins it anew: during
 * an outage records may have gone without a word.
 */
export class ServerList<Key, Entry> extends Map<Key, Entry> {
  private isStale = false;

  constructor(private readonly keyOf: (entry: Entry) => Key) {
    super();
    EventManager.Instance.on(EventConfig.GAME_NETWORK_DISCONN, this.onDisconnect, this);
  }

  /** Takes a list of the server's. */
  take(entries: Entry[]): void {
    if (this.isStale) this.clear();
    this.isStale = false;
    for (const entry of entries) this.set(this.keyOf(entry), entry);
  }

  private onDisconnect() {
    this.isStale = true;
  }
}
