/*
 * Times 20,000 emits per round on EventManager against as many on eventemitter3, with the same ten
 * handlers on both.
 */
import EventEmitter from "eventemitter3";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { type Bench, timeRatio } from "./Bench";

export default {
  name: "an event with ten handlers, against eventemitter3",
  target: 1.5,
  run() {
    const owner = { heard: 0 };
    const ours = new EventManager();
    const event = EventConfig.ITEM_COUNTS_UPDATE;
    const theirs = new EventEmitter();
    for (let i = 0; i < 10; i++) {
      // A plain function, not an arrow, because it needs the owner as its this. An emit of 1 adds
      // 10 + 45 = 55 to heard over all ten.
      const handler = function (this: typeof owner, amount: number) {
        this.heard += amount + i;
      };
      ours.on(event, handler, owner);
      theirs.on(event, handler, owner);
    }
    const often = (emit: () => void) => () => {
      for (let i = 0; i < 20_000; i++) emit();
    };
    return timeRatio(
      often(() => ours.emit(event, 1)),
      often(() => theirs.emit(event, 1)),
      60,
    );
  },
} satisfies Bench;
