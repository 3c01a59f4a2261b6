/** The game server's clock. */
export class ServerTime {
  /** Server time in whole seconds; the game puts in its own clock once a server answers. */
  static now: () => number = () => Math.floor(Date.now() / 1000);
  /** False while `now` is only the device's guess. */
  static isKnown: () => boolean = () => true;
}
