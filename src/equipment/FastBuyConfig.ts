/** What goes on by itself once a quick purchase has brought the missing items. */
export const FastBuyConfig = {
  /** One appraisal of treasures. */
  TREASURE_RECRUIT_1: "treasure_recruit_1",
  /** Five appraisals of treasures. */
  TREASURE_RECRUIT_5: "treasure_recruit_5",
} as const;
