/** What the forge's next level waits for. */
export enum UpType {
  /** Time. */
  SPEED = 0,
  /** The server. */
  UP = 1,
  /** Money. */
  STAGE = 2,
  /** Nothing: it is the last one. */
  MAX = 3,
}
