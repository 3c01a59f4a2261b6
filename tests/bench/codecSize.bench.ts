/*
 * Divides the length of the packed push by that of its JSON.
 */
import type { Bench } from "./Bench";
import { pack, packJson } from "./horses";

export default {
  name: "bytes of a push of the server, against JSON",
  target: 0.5,
  run: () => pack().length / packJson().length,
} satisfies Bench;
