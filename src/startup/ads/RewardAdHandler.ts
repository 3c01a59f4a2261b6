import { EventConfig } from "@/foundation/config/EventConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { ServerTime } from "@/foundation/service/ServerTime";
import { showTips } from "@/foundation/view/habits";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { GameConst } from "@/startup/config/GameConst";
import { Milestone, whenReached } from "@/startup/milestones";
import { PendingCall } from "@/startup/rpc/PendingCall";
import type { AdCallback } from "@/startup/sdk/BaseSdk";
import { SDK } from "@/startup/sdk/SDK";
import type { AdCounter } from "./protocol";
import { RewardAdPto } from "./RewardAdPto";

/**
 * Milliseconds that a video may take to begin. Nobody can press a button under one that plays: whoever does so later sees none,
 * and its host will hardly say any more how it has ended.
 */
const LONGEST_LOADING = 30_000;
/** Milliseconds after which a host that has said nothing of a video keeps no other one away. On a poor network one loads for long. */
const LONGEST_PLAY = 180_000;

/** An advertisement that the player has asked for. */
interface Play {
  adId: number;
  /** The player holds a card and gets the bonus without the video. */
  isVip: boolean;
  callback: AdCallback;
  /** Set once the server has allowed it. */
  credential?: string;
  /** When the player has asked, in milliseconds. */
  since: number;
}

/** Plays rewarded advertisements: the server allows one, the host shows the video, the server grants the bonus. */
export class RewardAdHandler {
  /** The play under way; there is one at a time. */
  private static play?: Play;
  private static readonly _infoUpdateListners = new Map<object, () => void>();
  private static _hasInit = false;

  static {
    whenReached(Milestone.AT_HOME, () => RewardAdHandler.init());
  }

  /** Gets ready, once a run. */
  static init(): void {
    if (RewardAdHandler._hasInit) return;
    RewardAdHandler._hasInit = true;
    if (ClientConfig.isSupportAds) SDK.initAd();
    const events = EventManager.Instance;
    events.on("rpc_client_ads_request", RewardAdHandler.onCredential, RewardAdHandler);
    events.on(EventConfig.RPC_CLIENT_ADS_INFO, RewardAdHandler.onInfo, RewardAdHandler);
    events.on(EventConfig.CALL_PASSED_OVER, RewardAdHandler.onPassedOver, RewardAdHandler);
    events.on(EventConfig.GAME_NETWORK_DISCONN, RewardAdHandler.giveUp, RewardAdHandler);
    // What was asked for while there was no connection has never left.
    events.on(EventConfig.GAME_RECONNECT, RewardAdHandler.giveUp, RewardAdHandler);
  }

  // ---- playing -----------------------------------------------------------------------------------------------------

  /** Shows an advertisement for its bonus; does nothing while another one is under way. */
  static playAd(adId: number, callback: AdCallback): void {
    RewardAdHandler.request({ adId, callback, isVip: false });
  }

  /** Grants an advertisement's bonus to a holder of a month card or lifetime card, who need not watch. */
  static vipPlayAd(adId: number, callback: AdCallback): void {
    RewardAdHandler.request({ adId, callback, isVip: true });
  }

  /** Buys the bonus of an advertisement. */
  static pay2SkipAd(adId: number): boolean {
    return RewardAdPto.rpc_server_ads_skip(adId);
  }

  /** Whether this advertisement was asked for and may yet bring its bonus. */
  static isPlaying(adId: number): boolean {
    const { play } = RewardAdHandler;
    return play?.adId === adId && GlobalSchedule.Instance.now() - play.since < LONGEST_LOADING;
  }

  private static request(order: Omit<Play, "since">): void {
    const { rpc_server_ads_request, rpc_server_ads_finish } = RewardAdPto;
    // Until the bonus has come; who presses on is told to wait.
    if (PendingCall.holdsUp(rpc_server_ads_request, rpc_server_ads_finish)) return;
    const { play } = RewardAdHandler;
    if (play && GlobalSchedule.Instance.now() - play.since < LONGEST_PLAY) return;
    if (play) RewardAdHandler.end(play, false, false);
    if (rpc_server_ads_request(order.adId))
      RewardAdHandler.play = { ...order, since: GlobalSchedule.Instance.now() };
  }

  /** The server has refused it, which it does without a word. */
  private static onPassedOver(sender: unknown): void {
    if (sender === RewardAdPto.rpc_server_ads_request) RewardAdHandler.giveUp();
  }

  /** No credential will come any more: the next play may begin. */
  private static giveUp(): void {
    const { play } = RewardAdHandler;
    if (play && play.credential === undefined) RewardAdHandler.end(play, false, false);
  }

  private static onCredential(credential: string): void {
    const { play } = RewardAdHandler;
    if (!play) return;
    const isAllowed = play.credential !== undefined;
    // The server answers in order, without naming the play: of two credentials the later one is this play's own.
    play.credential = credential;
    if (isAllowed) return;
    if (play.isVip || GameConst.INTERNAL_DEBUG || ClientConfig.isAdTest()) {
      RewardAdHandler.end(play, true, true);
      return;
    }
    AudioManager.ins.pauseGameSound();
    SDK.showAd(play.adId, (ok, ended, error) => {
      if (RewardAdHandler.play !== play) return;
      AudioManager.ins.resumeGameSound();
      RewardAdHandler.end(play, ok, ended, error);
      if (!ok && error) showTips(error.message);
      else if (!ended) showTips("广告未播放完成");
    });
  }

  private static end(play: Play, ...[ok, ended, error]: Parameters<AdCallback>): void {
    RewardAdHandler.play = undefined;
    if (ok && ended) RewardAdPto.rpcServerAdsFinish(play.adId, play.credential ?? "");
    play.callback(ok, ended, error);
  }

  // ---- counts and cool-downs ---------------------------------------------------------------------------------------

  /** How often it was watched today; nothing before the server has told. */
  static getAdInfoById(adId: number): AdCounter | undefined {
    return RewardAdPto.getAdInfoById(adId);
  }

  /** Plays left today. */
  static getAdLeftPlayCnt(adId: number): number {
    const count = RewardAdPto.getAdTabel(adId)?.count ?? 0;
    if (count < 0) return 1;
    const counter = RewardAdPto.getAdInfoById(adId);
    return counter ? count - counter.cnt : 0;
  }

  /** Seconds until it may play again. */
  static getAdCdWithSec(adId: number): number {
    const { ts = 0 } = RewardAdPto.getAdInfoById(adId) ?? {};
    return Math.max(0, Math.floor(ts - ServerTime.now()));
  }

  /** Whether it may play now. */
  static checkAdCanPlay(adId: number): boolean {
    return RewardAdHandler.getAdLeftPlayCnt(adId) > 0 && RewardAdHandler.getAdCdWithSec(adId) === 0;
  }

  /** Calls the listener on its target whenever counters have changed; a target has one listener. */
  static addAdInfoUpdate(target: object, listener: () => void): void {
    RewardAdHandler._infoUpdateListners.set(target, listener);
  }

  /** Takes back `addAdInfoUpdate`. */
  static removeAdInfoUpdate(target: object): void {
    RewardAdHandler._infoUpdateListners.delete(target);
  }

  private static onInfo(): void {
    for (const [target, listener] of RewardAdHandler._infoUpdateListners) listener.call(target);
  }
}
