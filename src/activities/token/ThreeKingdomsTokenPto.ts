/*
 * Holds the player's state in the token activity, takes it in from the server's pushes and derives
 * the red dots from it. Each push stores its values first, then recomputes the dots concerned, and
 * then tells the views by an event. The requests change nothing here; their results come back as
 * pushes. The dots depend on the activity's window as well, so the window's callback recomputes
 * them all, which makes up for pushes that arrived before it was open.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import type { WindowNews } from "@/foundation/service/ActivityWindow";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { tableRow, wholeTable } from "@/foundation/service/tables";
import type { Rewards } from "@/foundation/text/MapTools";
import { MissionNews } from "@/home/missions/MissionNews";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import type { GiftEntry } from "../protocol";
import { hasFreeGift } from "../rules";
import { TimedEvent } from "../TimedEvent";
import { calls, type TokenReward } from "./protocol";
import { type JackpotRow, type TokenMiscRow, type TokenStepRow, TrackState } from "./rows";

/** The token of the Three Kingdoms: a score that opens a track of free and paid rewards, and gifts with a jackpot. */
export class ThreeKingdomsTokenPto {
  /**
   * The arrow puts off the look at the class until the window calls it, when all static fields are
   * set.
   */
  private static readonly times = new TimedEvent(EventConfig.ACT_TKT_UPDATE, UnLockConfig.SGL, () =>
    ThreeKingdomsTokenPto.checkRed(),
  );
  private static _buyed = 0;
  private static _freeDrawed = 0;
  private static _socre = 0;
  /**
   * Undefined until the first list arrives; until then updateRewardInfo fires no event and keeps
   * the dot dark.
   */
  private static _rewards: TokenReward[] | undefined;
  private static _gifts: GiftEntry[] = [];
  /**
   * jackpotIdx counts the tiers from 1, so the initial 0 means that there is none.
   */
  private static jackpot = { giftBuyCnt: 0, jackpotIdx: 0, drawed: 0 };

  /** Whether it runs and the player may join. */
  static checkIsOpen(): boolean {
    return ThreeKingdomsTokenPto.times.isJoinable;
  }

  /** Server time in seconds at which it ends. */
  static get endTime(): number {
    return ThreeKingdomsTokenPto.times.endTime;
  }

  /** Its constants. */
  static get misc(): TokenMiscRow {
    return tableRow<TokenMiscRow>(TableConfig.INFO_ACT_TKT_MISC, 1)!;
  }

  // ---- the track ---------------------------------------------------------------------------------------------------

  /** The score. */
  static get socre(): number {
    return ThreeKingdomsTokenPto._socre;
  }

  /** Whether the player has the pass. */
  static get isBuyed(): boolean {
    return ThreeKingdomsTokenPto._buyed === 1;
  }

  /** The steps of the track. */
  static get rewards(): TokenReward[] {
    return ThreeKingdomsTokenPto._rewards ?? [];
  }

  /** What a step asks for and brings, or nothing. */
  static getRewardTable(rewardId: number): TokenStepRow | undefined {
    return tableRow(TableConfig.INFO_ACT_TKT, rewardId);
  }

  /** Works out which rewards are due; with `stopAtFirst` the steps behind the first such stay as the server sent them. */
  static updateRewardInfo(stopAtFirst = false): void {
    // This writes the states into the step objects themselves, so the views read the result
    // through `rewards`.
    const { _rewards: steps, socre, isBuyed } = ThreeKingdomsTokenPto;
    const { AHEAD, DUE, CLAIMED } = TrackState;
    let isAnyDue = false;
    // With the activity closed nothing is worked out, isAnyDue stays false and the dot goes out
    // below.
    if (steps && ThreeKingdomsTokenPto.checkIsOpen()) {
      for (const step of steps) {
        const row = ThreeKingdomsTokenPto.getRewardTable(step.rewardId);
        if (!row) continue;
        const isReached = socre >= row.cost;
        // A claimed reward stays claimed, while the other states are worked out anew in both
        // directions. With a score of 120, a cost of 100 and no pass, the free reward is DUE and
        // the paid one AHEAD.
        if (step.freeDrawed !== CLAIMED) step.freeDrawed = isReached ? DUE : AHEAD;
        if (step.payDrawed !== CLAIMED) step.payDrawed = isReached && isBuyed ? DUE : AHEAD;
        isAnyDue ||= step.freeDrawed === DUE || step.payDrawed === DUE;
        // One due reward settles the dot, so a caller who needs no more can stop here. The page
        // runs the full pass before it shows the steps.
        if (isAnyDue && stopAtFirst) break;
      }
      // A listener of this event must not call updateRewardInfo in turn, or the two would call
      // each other without end.
      EventManager.Instance.emit(EventConfig.ACT_TKT_REWARDS_UPDATE);
    }
    light(RedDotConfig.ACT_TKT_REWARD, isAnyDue);
  }

  // ---- the gifts ---------------------------------------------------------------------------------------------------

  /** Whether today's free reward has been taken. */
  static get freeDrawed(): boolean {
    return ThreeKingdomsTokenPto._freeDrawed === 1;
  }

  /** Its gift packs. */
  static get gifts(): GiftEntry[] {
    return ThreeKingdomsTokenPto._gifts;
  }

  /** Whether the jackpot of the present tier has been taken. */
  static get jackpotDrawed(): boolean {
    return ThreeKingdomsTokenPto.jackpot.drawed === 1;
  }

  /** The tiers of the jackpot, the lowest first. */
  static get jackPotList(): JackpotRow[] {
    // Object.values yields integer keys in ascending order, whatever the order in which they were
    // added; `tier` relies on this when it picks by position.
    return Object.values(wholeTable<JackpotRow>(TableConfig.INFO_ACT_TKT_JACKPOT));
  }

  /** Gifts bought so far. */
  static getBuyGiftsCnts(): number {
    return ThreeKingdomsTokenPto.jackpot.giftBuyCnt;
  }

  /** Gifts that the present tier asks for; nothing without one. */
  static getCurMax(): number | undefined {
    return ThreeKingdomsTokenPto.tier?.giftBuyCnt;
  }

  /** What it brings. */
  static getCurReward(): Rewards | undefined {
    return ThreeKingdomsTokenPto.tier?.reward;
  }

  private static get tier(): JackpotRow | undefined {
    // Tier 1 is element 0. An index of 0 or one beyond the last tier finds nothing, which the
    // callers take as no jackpot.
    return ThreeKingdomsTokenPto.jackPotList[ThreeKingdomsTokenPto.jackpot.jackpotIdx - 1];
  }

  // ---- the server --------------------------------------------------------------------------------------------------

  /** Claims all rewards of the track that are due. */
  @c2s(calls) static rpc_server_activity_tkt_draw: Send<typeof calls.rpc_server_activity_tkt_draw>;
  @c2s(calls) static rpc_server_activity_tkt_draw_daily: Send<
    typeof calls.rpc_server_activity_tkt_draw_daily
  >;
  @c2s(calls)
  static rpc_server_activity_tkt_draw_jackpot: Send<typeof calls.rpc_server_activity_tkt_draw_jackpot>;
  @c2s(calls)
  static rpc_server_activity_tkt_buy_free_gift: Send<typeof calls.rpc_server_activity_tkt_buy_free_gift>;

  @s2c(calls) static rpc_client_activity_tkt_info(
    startTime: number,
    endTime: number,
    buyed: number,
    freeDrawed: number,
  ): void {
    ThreeKingdomsTokenPto._buyed = buyed;
    ThreeKingdomsTokenPto._freeDrawed = freeDrawed;
    // The window is set last, so that whatever this sets off already reads the new pass and daily
    // flags.
    ThreeKingdomsTokenPto.times.set(startTime, endTime);
  }

  @s2c(calls) static rpc_client_activity_tkt_jackpot_info(
    giftBuyCnt: number,
    jackpotIdx: number,
    drawed: number,
  ): void {
    // The three values are replaced together, so a count is never compared with the goal of
    // another push's tier.
    ThreeKingdomsTokenPto.jackpot = { giftBuyCnt, jackpotIdx, drawed };
    ThreeKingdomsTokenPto.checkPaidRewardRed();
    EventManager.Instance.emit(EventConfig.ACT_TKT_JACKPOT_UPDATE);
  }

  @s2c(calls) static rpc_client_activity_tkt_point(score: number): void {
    ThreeKingdomsTokenPto._socre = score;
    // The full pass is needed, as a jump in score can reach several steps at once. It runs before
    // the event, so listeners find the states up to date.
    ThreeKingdomsTokenPto.updateRewardInfo();
    EventManager.Instance.emit(EventConfig.ACT_TKT_SCORE_UPDATE);
  }

  @s2c(calls) static rpc_client_activity_tkt_reward_info(rewards: TokenReward[]): void {
    ThreeKingdomsTokenPto._rewards = rewards;
    // Only the dot matters at this point, so the pass stops at the first due step.
    ThreeKingdomsTokenPto.updateRewardInfo(true);
    // updateRewardInfo fires this event only while the activity is open; here it goes out in
    // either case, since the list itself is new.
    EventManager.Instance.emit(EventConfig.ACT_TKT_REWARDS_UPDATE);
  }

  @s2c(calls) static rpc_client_activity_tkt_gift_info(gifts: GiftEntry[]): void {
    ThreeKingdomsTokenPto._gifts = gifts;
    ThreeKingdomsTokenPto.checkGiftRed();
    EventManager.Instance.emit(EventConfig.ACT_TKT_GIFT_UPDATE);
  }

  // What these have changed comes in pushes of its own.
  @s2c(calls) static rpc_client_activity_tkt_buy_free_gift(_result: number, _giftId: string): void {}
  @s2c(calls) static rpc_client_activity_tkt_draw(_result: number): void {}
  @s2c(calls) static rpc_client_activity_tkt_draw_daily(_result: number): void {}
  @s2c(calls) static rpc_client_activity_tkt_draw_jackpot(_result: number): void {}

  /**
   * The window runs this as its callback, because opening and closing change every one of these
   * dots without any push of their own.
   */
  private static checkRed() {
    ThreeKingdomsTokenPto.updateRewardInfo();
    ThreeKingdomsTokenPto.checkGiftRed();
    ThreeKingdomsTokenPto.checkDailyRewardRed();
    ThreeKingdomsTokenPto.checkPaidRewardRed();
    MissionNews.checkActTktMissionRed();
  }

  private static checkGiftRed() {
    // Packs that cost something do not count, nor do free ones with nothing left.
    const isWaiting = hasFreeGift(ThreeKingdomsTokenPto.gifts, TableConfig.INFO_ACT_TKT_GIFT);
    light(RedDotConfig.ACT_TKT_GIFT_LIST, ThreeKingdomsTokenPto.checkIsOpen() && isWaiting);
  }

  /**
   * freeDrawed changes only with the push that also sets the window, so no push handler calls this
   * directly.
   */
  private static checkDailyRewardRed() {
    light(
      RedDotConfig.ACT_TKT_GIFT_DAILY,
      ThreeKingdomsTokenPto.checkIsOpen() && !ThreeKingdomsTokenPto.freeDrawed,
    );
  }

  private static checkPaidRewardRed() {
    const { jackpotDrawed, tier } = ThreeKingdomsTokenPto;
    // The tier is tested first, as there is no goal to read without one. With a goal of 5, the
    // fifth gift lights the dot, and it goes out once the server reports the tier as drawn.
    const isReached = tier !== undefined && ThreeKingdomsTokenPto.getBuyGiftsCnts() >= tier.giftBuyCnt;
    light(RedDotConfig.ACT_TKT_GIFT_PAY, ThreeKingdomsTokenPto.checkIsOpen() && isReached && !jackpotDrawed);
  }
}

/**
 * This gives the event its payload type for all who emit or hear it, and adds no code at run time.
 */
declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.ACT_TKT_UPDATE]: WindowNews;
  }
}
