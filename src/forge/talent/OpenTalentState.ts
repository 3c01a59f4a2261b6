/** Where a draw of talents is between the stone and the decision on what it has brought. */
export enum OpenTalentState {
  WAIT = 0,
  /** The sphere spins until the server has answered. */
  CLICK = 1,
  /** The talent waits for the player. */
  END = 2,
  /** It is being sold. */
  SELL = 3,
}
