/** Where the forge is between a ticket and the decision on what it has brought. */
export enum OpenBoxState {
  WAIT = 0,
  /** The drum is struck until the server has answered. */
  CLICK = 1,
  /** The drum climbs to the quality of the magical. */
  QUALITY = 2,
  /** The magical waits for the player. */
  END = 3,
  /** It is being sold. */
  SELL = 4,
}
