/** Keys of the questions before a purchase. */
export const SureTipConfig = {
  /** The appraisal of treasures. */
  TREASURE_RECRUIT: "treasure_recruit",
} as const;
