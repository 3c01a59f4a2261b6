/*
 * Sample fusion: both states come from one horse.
 */
import { chitu } from "./samples";

/**
 * slice copies, so the shared sample keeps its first skill.
 */
export default {
  pre: { ...chitu, stars: 4, atk: 3808, hp: 5712, passiveSkills: chitu.passiveSkills.slice(1) },
  now: chitu,
};
