/*
 * Sample box for the preview: closed, at score 110, with three rewards.
 */
import { BoxState, type ScoreBox } from "@/home/missions/scoreBoxes";

export default {
  score: 110,
  reward: { "101001": 3000, "103000": 15, "103010": 1 },
  state: BoxState.CLOSED,
} satisfies ScoreBox;
