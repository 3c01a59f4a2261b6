import { firstRequests } from "./requestQueue";

/**
 * What the server must hear, though the player may come back from a payment or a video to a lost connection: each report
 * is sent again at every entry into the game until it is settled.
 */
export class AssuredReports<Report extends unknown[]> {
  private open: Report[] = [];

  constructor(private readonly _send: (...report: Report) => void) {
    firstRequests.register({
      rank: 0,
      fun: () => {
        for (const report of this.open) this._send(...report);
      },
      when: () => this.open.length > 0,
    });
  }

  /** Sends a report. */
  send(...report: Report): void {
    this.open.push(report);
    this._send(...report);
  }

  /** The server has heard these reports. */
  settle(isHeard: (...report: Report) => boolean): void {
    this.open = this.open.filter((report) => !isHeard(...report));
  }
}
