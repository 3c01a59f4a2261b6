/** The two cards of privilege. */
export enum CardType {
  MONTH = 1,
  LIFETIME = 2,
}
