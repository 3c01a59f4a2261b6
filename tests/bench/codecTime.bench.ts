/*
 * Times packing against JSON in 60 rounds of 100 calls each, since a single call is too short to
 * time well.
 */
import { type Bench, timeRatio } from "./Bench";
import { pack, packJson } from "./horses";

export default {
  name: "packing a push of the server, against JSON",
  target: 1.5,
  run() {
    const often = (action: () => void) => () => {
      for (let i = 0; i < 100; i++) action();
    };
    return timeRatio(often(pack), often(packJson), 60);
  },
} satisfies Bench;
