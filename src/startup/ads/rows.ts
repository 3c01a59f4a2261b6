/** Row of `info_adv`. */
export interface AdRow {
  /** The place that offers it; 2 for the free gifts of the shop. */
  type: number;
  /** Plays a day; below 0 for any number. */
  count: number;
  /** Seconds from one play to the next. */
  cd?: number;
  /** Picture of a gift. */
  icon?: string;
  extra?: {
    /** Key of the gift in `info_adv_gift`. */
    ad_pack_id?: number;
    /** Seconds that one play takes off the forge's upgrade. */
    accelerate_secs?: number;
  };
  /** What it costs to have the bonus without the video: item id → amount. */
  skip_need_items?: Record<string, number>;
}

/** Row of `info_adv_gift`. */
export interface AdGiftRow {
  ad_id: number;
  /** Item id → amount. */
  reward: Record<string, number>;
}
