/** Row 1 of `info_player_info`. */
export interface PlayerRow {
  /** The most characters of a name. */
  max_len: number;
  /** What a new player is given: item id → amount. */
  born_reward: Record<string, number>;
  /** What another name costs: item id → amount. */
  rename_cost: Record<string, number>;
}

/** Row of `info_player_avatar`. */
export interface AvatarRow {
  /** Head picture. */
  avatar: string;
  /** Portrait. */
  body: string;
  /** Skeleton of the portrait. */
  anima?: string;
  /** How it is earned. */
  conditionDes: string;
  order: number;
  quality: number;
}
