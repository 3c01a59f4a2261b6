import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { EventManager } from "@/foundation/service/EventManager";
import type { Table } from "@/foundation/service/TableManager";
import { tableRow, wholeTable } from "@/foundation/service/tables";
import { AssuredReports } from "@/startup/AssuredReports";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { type AdCounter, calls } from "./protocol";
import { Renewal } from "./Renewal";
import type { AdGiftRow, AdRow } from "./rows";

/** The rewarded advertisements and how often the player has watched each of them. */
export class RewardAdPto {
  private static readonly counters = new Map<number, AdCounter>();
  /** Until the end of the run: the device keeps no credentials. */
  private static readonly watched = new AssuredReports((adId: number, credential: string) =>
    RewardAdPto.rpc_server_ads_finish(adId, credential),
  );

  @c2s(calls) static rpc_server_ads_request: Send<typeof calls.rpc_server_ads_request>;
  @c2s(calls) static rpc_server_ads_finish: Send<typeof calls.rpc_server_ads_finish>;
  @c2s(calls) static rpc_server_ads_skip: Send<typeof calls.rpc_server_ads_skip>;

  static {
    EventManager.Instance.on(EventConfig.CALL_PASSED_OVER, RewardAdPto.onPassedOver, RewardAdPto);
  }

  /** All advertisements by their ids. */
  static get adTable(): Table<AdRow> {
    return wholeTable<AdRow>(TableConfig.INFO_ADV);
  }

  /** An advertisement's row of the design table. */
  static getAdTabel(adId: number): AdRow | undefined {
    return RewardAdPto.adTable[adId];
  }

  /** What a free gift of the shop holds. */
  static getAdGiftTabel(giftId: number): AdGiftRow | undefined {
    return tableRow<AdGiftRow>(TableConfig.INFO_ADV_GIFT, giftId);
  }

  /** How often it was watched; nothing before the server has told. */
  static getAdInfoById(adId: number): AdCounter | undefined {
    return RewardAdPto.counters.get(adId);
  }

  /** Reports a play, for which the server grants the bonus. */
  static rpcServerAdsFinish(adId: number, credential: string): void {
    Renewal.of(adId)?.report();
    RewardAdPto.watched.send(adId, credential);
  }

  /** The server has heard a report and refused it without a word, like one that it counted before midnight. */
  private static onPassedOver(sender: unknown): void {
    if (sender !== RewardAdPto.rpc_server_ads_finish) return;
    const waiting = PendingCall.waitingArgs(RewardAdPto.rpc_server_ads_finish);
    RewardAdPto.settle((adId) => !waiting.some(([id]) => id === adId));
  }

  private static settle(isHeard: (adId: number) => boolean) {
    for (const [adId] of RewardAdPto.watched.settle(isHeard)) Renewal.of(adId)?.settle();
  }

  @s2c(calls) static rpc_client_ads_request(credential: string): void {
    EventManager.Instance.emit("rpc_client_ads_request", credential);
  }

  @s2c(calls) static rpc_client_ads_info(counters: AdCounter[]): void {
    const [answered] = PendingCall.answeredArgs(RewardAdPto.rpc_server_ads_finish) ?? [];
    RewardAdPto.settle((adId) => adId === answered);
    for (const counter of counters) {
      const { cnt = 0, ts = 0 } = RewardAdPto.getAdInfoById(counter.id) ?? {};
      const hasCounted = counter.cnt > cnt || counter.ts > ts;
      if (hasCounted) RewardAdPto.settle((adId) => adId === counter.id);
      RewardAdPto.counters.set(counter.id, counter);
    }
    EventManager.Instance.emit(EventConfig.RPC_CLIENT_ADS_INFO);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    rpc_client_ads_request: [credential: string];
  }
}
