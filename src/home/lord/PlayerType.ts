/** From where another player's card is opened. */
export enum PlayerType {
  SELF = 0,
  FRIEND = 1,
  /** Rows of rank boards, reports, chat and legion lists. */
  RANK = 2,
}
