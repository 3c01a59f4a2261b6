/** Kinds of items: the column `category`. */
export enum ItemCategory {
  currency = 1,
  exp = 2,
  general_item = 3,
  /** For seals. */
  jiangyin_item = 4,
  /** For treasures. */
  baowu_item = 5,
  /** For horses. */
  zuoqi_item = 6,
  /** For magical weapons. */
  shenbing_item = 7,
  specialItem = 8,
  box = 9,
  /** A whole general. */
  general = 10,
  jiangyin = 11,
  baowu = 12,
  zuoqi = 13,
  shenbing = 14,
  moon_card = 15,
  forever_card = 16,
  head_frame = 17,
  pve_onhook_item = 18,
  treasure_frag = 19,
  general_frag = 20,
  horse_box = 21,
}
