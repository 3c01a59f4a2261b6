import { EventConfig } from "@/foundation/config/EventConfig";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { hear } from "@/foundation/view/habits";

/** Seconds until the server is told once more; the next time it has twice as many, up to the longest pause. */
const FIRST_PAUSE = 2;
const LONGEST_PAUSE = 300;

/** Tells the server again what it has passed over, but ever more seldom, as it may do so each time. */
export class Repetition {
  private pause = FIRST_PAUSE;

  constructor(private readonly tell: () => void) {
    hear(this, this.end, EventConfig.GAME_NETWORK_DISCONN);
  }

  /** It has been passed over: it is told again after a pause. */
  start(): void {
    GlobalSchedule.Instance.scheduleOnce(this.run, this.pause);
  }

  /** There is something new to tell: what was passed over for hours must not make that wait. */
  renew(): void {
    this.pause = FIRST_PAUSE;
  }

  /** The next entry into the game tells everything anew. */
  private end(): void {
    GlobalSchedule.Instance.unschedule(this.run);
    this.renew();
  }

  private readonly run = () => {
    this.pause = Math.min(this.pause * 2, LONGEST_PAUSE);
    this.tell();
  };
}
