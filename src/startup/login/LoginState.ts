/** How far the client is on its way into the game. */
export enum LoginState {
  /** Without a connection; the next attempt is near, unless the game lies in the background. */
  OFFLINE,
  /** A socket opens, and the server has yet to answer the handshake. */
  CONNECTING,
  /** The host of the build finds out who plays; a player who is asked may take minutes. */
  IDENTIFYING,
  /** The server looks the player up. */
  LOGGING_IN,
  /** The server has listed its worlds: one is chosen, and the game loads. */
  PREPARING,
  /** The chosen world lets the player in. */
  ENTERING,
  IN_GAME,
  /** The player has been told why it is over; only a new start helps. */
  ENDED,
}
