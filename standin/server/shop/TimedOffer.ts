import { procedures } from "@/startup/rpc/vocabulary";
import { clock } from "../../clock";
import { feature } from "../../feature";
import { type Player, state } from "../../Player";

const offers = new Map<string, TimedOffer>();

/** The time for which an offer stands, from the player's first login; the console's "end offer NAME" moves its end. */
export class TimedOffer {
  private readonly span = state(() => ({ startTime: clock.now(), endTime: clock.now() + this.seconds }));

  /** `announce` tells the client all about the offer. */
  constructor(
    name: string,
    private readonly seconds: number,
    readonly announce: (player: Player) => void,
  ) {
    offers.set(name, this);
  }

  /** From when to when it stands, in server seconds. */
  spanOf(player: Player): { startTime: number; endTime: number } {
    return player.get(this.span);
  }

  /** Whether it has not ended. */
  stands(player: Player): boolean {
    return clock.now() < this.spanOf(player).endTime;
  }

  /** Lets it end in so many seconds, or stand for its whole time from now. */
  endIn(player: Player, seconds = this.seconds): void {
    this.spanOf(player).endTime = clock.now() + seconds;
    this.announce(player);
  }
}

feature(procedures({}), {
  login(player) {
    for (const offer of offers.values()) offer.announce(player);
  },
  commands: {
    "end offer": (player, name, seconds = "0") => offers.get(name)?.endIn(player, Number(seconds) || -1),
  },
});
