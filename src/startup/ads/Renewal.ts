import { EventConfig } from "@/foundation/config/EventConfig";
import { hear, showTips } from "@/foundation/view/habits";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { RewardAdHandler } from "./RewardAdHandler";
import { RewardAdPto } from "./RewardAdPto";

/**
 * What the server replaces for an advertisement, and for some orders, too, like the horses on offer. While that is on its way,
 * nobody knows what an order about those that the player sees would meet.
 */
export class Renewal {
  private static readonly byAd = new Map<number, Renewal>();

  /** Whether the advertisement was reported, and the server has yet to answer. */
  private isReported = false;
  /** Whether the server may have replaced it since it sent the last record. */
  private isOutdated = false;

  constructor(
    private readonly adId: number,
    /** The senders of the orders that replace it, too. */
    private readonly orders: () => unknown[],
    /** Asks for the record. */
    private readonly ask: () => unknown,
  ) {
    Renewal.byAd.set(adId, this);
    hear(this, this.doubt, EventConfig.GAME_NETWORK_DISCONN);
  }

  /** What this advertisement replaces, if it does. */
  static of(adId: number): Renewal | undefined {
    return Renewal.byAd.get(adId);
  }

  // ---- for the calls of the server ---------------------------------------------------------------------------------

  /** The server is told that the advertisement was watched. */
  report(): void {
    this.isReported = true;
    this.isOutdated = true;
  }

  /** It has heard that, and grants the bonus or does not: the record may come before, after, or only when asked for. */
  settle(): void {
    this.isReported = false;
    if (this.isOutdated) this.ask();
  }

  /** The record has come. Before the answer to a report it may still be the old one. */
  end(): void {
    this.isOutdated = this.isReported;
  }

  /** What an order has done before the connection was lost is not known. */
  private doubt(): void {
    this.isOutdated = true;
  }

  // ---- for whoever orders something --------------------------------------------------------------------------------

  /** Whether others may be there by now than the player sees. */
  get isUnderWay(): boolean {
    return this.isOutdated || this.orders().some(PendingCall.awaits);
  }

  /** Whether a button has to wait that would replace it once more; who presses on is told so. */
  holdsUp(): boolean {
    const { rpc_server_ads_request, rpc_server_ads_finish } = RewardAdPto;
    if (PendingCall.holdsUp(...this.orders(), rpc_server_ads_request, rpc_server_ads_finish)) return true;
    const isAwaited = this.isUnderWay || RewardAdHandler.isPlaying(this.adId);
    if (isAwaited) showTips("请稍候");
    return isAwaited;
  }
}
