import { firstRequests } from "./requestQueue";

/**
 * What the server must hear, though the player may come back from a payment or a video to a lost connection: each report
 * is sent again at every entry into the game until it is settled.
 */
export class AssuredReports<Report extends unknown[]> {
  /** `open` holds what is not settled: until the end of the run, or beyond it as `KeptReports`. */
  constructor(
    private readonly _send: (...report: Report) => void,
    private readonly open: { reports: Report[] } = { reports: [] },
  ) {
    firstRequests.register({
      rank: 0,
      fun: () => this.repeat(() => true),
      when: () => open.reports.length > 0,
    });
  }

  /** Sends a report. */
  send(...report: Report): void {
    this.open.reports = [...this.open.reports, report];
    this._send(...report);
  }

  /** Sends those of these reports that are not settled once more. */
  repeat(isLost: (...report: Report) => boolean): void {
    for (const report of this.open.reports) if (isLost(...report)) this._send(...report);
  }

  /** The server has heard these reports; answers those of them that were open. */
  settle(isHeard: (...report: Report) => boolean): Report[] {
    const { reports } = this.open;
    const heard = reports.filter((report) => isHeard(...report));
    this.open.reports = reports.filter((report) => !heard.includes(report));
    return heard;
  }
}
