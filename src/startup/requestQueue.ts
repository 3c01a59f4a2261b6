import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";

/** A request that waits for its frame. */
export interface PtoSendEntry {
  /** Its place in the row: low ones leave first. */
  rank: number;
  /** Sends it. */
  fun: () => void;
  /** Asked when the row starts; without it the request always leaves. */
  when?: () => boolean;
}

/** Requests that features want sent at the same moment: they leave one a frame, so that no frame stands still. */
export class RequestQueue {
  private readonly _entries: PtoSendEntry[] = [];
  private _waiting: PtoSendEntry[] = [];

  /** Adds a feature's request to every row from now on. */
  register(entry: PtoSendEntry): void {
    this._entries.push(entry);
    this._entries.sort((a, b) => a.rank - b.rank);
  }

  /** Starts the row anew. */
  start(): void {
    this._waiting = this._entries.filter(({ when }) => when?.() ?? true);
    GlobalSchedule.Instance.schedule(this.sendNext);
  }

  private readonly sendNext = () => {
    const next = this._waiting.shift();
    if (!this._waiting.length) GlobalSchedule.Instance.unschedule(this.sendNext);
    next?.fun();
  };
}

/** What features ask the server for as soon as the player is in the game, also after a reconnection. */
export const firstRequests = new RequestQueue();
