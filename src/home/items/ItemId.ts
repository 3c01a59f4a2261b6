/** The items that code names. */
export enum ItemId {
  /** The premium currency. */
  yuanbao = 101000,
  /** Gold. */
  jinBi = 101001,
  /** Spent instead of money: 100 pay 1 yuan. */
  VOUCHER = 101003,
  /** Token for one challenge in matched fights. */
  PVPZL = 108001,
  /** Score of sieges and trials. */
  zhangong = 108002,
  /** Points of today's activity. */
  dailyActivity = 108004,
  /** Points of this week's activity. */
  weekActivity = 108005,
}
