import { AssuredReports } from "@/startup/AssuredReports";
import { KeptReports } from "@/startup/KeptReports";
import { wechatServices } from "@/startup/sdk/wechat/WechatServices";
import type { PravApi } from "./PravApi";

/** Seconds until the publisher is told once more, when the network was gone. */
const PAUSE = 10;

/** How a payment has ended, as the publisher hears it. */
export interface PravResult {
  /** What came with the order, to go back. */
  a: unknown;
  /** The publisher's order. */
  b: string;
  /** "0" paid, "-1" failed. */
  c: "0" | "-1";
  d: unknown;
  e: unknown;
}

/**
 * Tells the publisher how payments have ended until it has heard. Whoever comes back from one may find the network gone and
 * close the game, and without this report he has paid for nothing.
 */
export class PravReports {
  private readonly results = new AssuredReports(
    (result: string) => this.tell(result),
    new KeptReports("publisher_payments"),
  );
  /** Whether the player knows that the publisher is out of reach. */
  private isLost = false;
  private repetition: ReturnType<typeof setTimeout> | undefined;

  constructor(private readonly api: PravApi) {}

  send(result: PravResult): void {
    this.results.send(JSON.stringify(result));
  }

  private tell(text: string): void {
    const { api } = this;
    // The way back may have brought a new session.
    const report = { Session: api.userInfo, orderResult: JSON.parse(text) };
    api.send(
      "53",
      report,
      ({ result }) => {
        // What stands before a server that is down may answer for it.
        if (!result) {
          this.tellAgain();
          return;
        }
        this.isLost = false;
        const isNews = this.results.settle((one) => one === text).length > 0;
        if (isNews && result.a === 0) wechatServices().showToast({ title: result.b, icon: "none" });
      },
      () => this.tellAgain(),
    );
  }

  private tellAgain(): void {
    if (!this.isLost) this.api.tellLoss();
    this.isLost = true;
    clearTimeout(this.repetition);
    this.repetition = setTimeout(() => this.results.repeat(() => true), PAUSE * 1000);
  }
}
