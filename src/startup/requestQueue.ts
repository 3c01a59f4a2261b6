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
  private readonly entries: PtoSendEntry[] = [];
  private waiting: PtoSendEntry[] = [];

  /** Adds a feature's request to every row from now on. */
  register(entry: PtoSendEntry): void {
    this.entries.push(entry);
    this.entries.sort((a, b) => a.rank - b.rank);
  }

  /** Starts the row anew. */
  start(): void {
    this.waiting = this.entries.filter(({ when }) => when?.() ?? true);
    GlobalSchedule.Instance.schedule(this.sendNext);
  }

  private readonly sendNext = () => {
    const next = this.waiting.shift();
    if (!this.waiting.length) GlobalSchedule.Instance.unschedule(this.sendNext);
    next?.fun();
  };
}

/** What features ask the server for as soon as the player is in the game, also after a reconnection. */
export const firstRequests = new RequestQueue();
