/*
 * Gives one horse before and after a level-up that also raises its active skill.
 */
import { chitu } from "./samples";

/**
 * The spread is shallow, so activeSkills is replaced whole: level 3 becomes 4, while the horse
 * goes from 59 to 60.
 */
export default {
  pre: chitu,
  now: { ...chitu, lv: 60, activeSkills: [{ id: "JN1025", lv: 4, args: [112_200, 1000] }] },
};
