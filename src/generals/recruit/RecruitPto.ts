import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { Deadline } from "@/foundation/service/Deadline";
import { EventManager } from "@/foundation/service/EventManager";
import { insertAndLight } from "@/foundation/service/light";
import { ServerTime } from "@/foundation/service/ServerTime";
import { tableRow } from "@/foundation/service/tables";
import { type ItemAmount, rewardsToArray } from "@/foundation/text/MapTools";
import { keepDots } from "@/foundation/unlock/keepDots";
import { ShowQueue } from "@/foundation/unlock/ShowQueue";
import { Place, Urgency } from "@/foundation/unlock/turns";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { openView, showTips } from "@/foundation/view/habits";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ItemPto } from "@/home/items/ItemPto";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type RecruitPoolInfo } from "./protocol";
import { type CountStageRow, type PoolRow, RECRUIT_AD, WISHES } from "./rows";

/** Recruiting: the pools that generals are drawn from, with their free draws, wishes and rewards for drawing often. */
export class RecruitPto {
  /** The pool of the draw that was asked for last. */
  static recruitId = 0;

  private static _recuitInfos: RecruitPoolInfo[] | undefined;
  /** Server time in seconds at which the pools came: their waits count from there. */
  private static toldAt = 0;
  private static readonly nextFree = new Deadline(() => RecruitPto.sendPto());

  static {
    keepDots(UnLockConfig.DJ, () => {
      for (const { recruitId } of RecruitPto._recuitInfos ?? []) RecruitPto.checkRecruitRed(recruitId);
    });
    EventManager.Instance.on(EventConfig.ITEM_INCREASE, RecruitPto.updateIncrease, RecruitPto);
    EventManager.Instance.on(EventConfig.RPC_CLIENT_ADS_INFO, RecruitPto.updateAdRed, RecruitPto);
  }

  /** Shows the cards of a draw, after those that the player is looking at. */
  static showCards(items: ItemAmount[]): void {
    const { RECRUIT_VIEW, RECRUIT_RESULT_VIEW: view } = ViewConfig;
    const views = ViewManager.Instance;
    ShowQueue.add({
      urgency: Urgency.RESULT,
      place: Place.ANYWHERE,
      view,
      isReady: () => !views.isOpen(view),
      open: () => openView(view, { items, exitFlag: !views.isOpen(RECRUIT_VIEW) }),
    });
  }

  // ---- pools -------------------------------------------------------------------------------------------------------

  /** All pools; nothing before the server has told. */
  static get recuitInfos(): RecruitPoolInfo[] | undefined {
    return RecruitPto._recuitInfos;
  }

  /** One pool, or nothing. */
  static getRecuitInfo(recruitId: number): RecruitPoolInfo | undefined {
    return RecruitPto._recuitInfos?.find((pool) => pool.recruitId === recruitId);
  }

  /** A pool's row of the design table. */
  static getPoolTable(recruitId: number): PoolRow | undefined {
    return tableRow(TableConfig.INFO_RECRUIT, recruitId);
  }

  /** What one draw costs. */
  static getCost(recruitId: number): ItemAmount | undefined {
    return rewardsToArray(RecruitPto.getPoolTable(recruitId)?.cost)[0];
  }

  /** The next reward for drawing often. */
  static getCountStage({ isInCir, getCountRewardId }: RecruitPoolInfo): CountStageRow | undefined {
    const table = isInCir ? TableConfig.INFO_RECRUIT_AWARD_CIRCULATE : TableConfig.INFO_RECRUIT_AWARD;
    return tableRow(table, getCountRewardId);
  }

  /** Whole seconds from now until a single draw is free: 0 when it is, −1 when none is to come. */
  static getFreeWait(recruitId: number): number {
    const { freeRemainTime = -1 } = RecruitPto.getRecuitInfo(recruitId) ?? {};
    if (freeRemainTime <= 0) return freeRemainTime;
    return Math.max(0, Math.ceil(freeRemainTime - (ServerTime.now() - RecruitPto.toldAt)));
  }

  /** Whether a single draw costs nothing now. */
  static checkSingleFree(recruitId: number): boolean {
    return RecruitPto.getFreeWait(recruitId) === 0;
  }

  /** Whether so many draws are free or can be paid; if not it offers more of their price, unless `showTip` is false. */
  static canDraw(recruitId: number, count: number, showTip = true): boolean {
    const cost = RecruitPto.getCost(recruitId);
    if (!cost || !RecruitPto.getRecuitInfo(recruitId)) return false;
    if (count === 1 && RecruitPto.checkSingleFree(recruitId)) return true;
    return ItemPto.checkItemEnough(cost.id, cost.amount * count, showTip);
  }

  /** Asks for the pools. */
  static sendPto(): void {
    RecruitPto.rpc_server_recruit_info();
  }

  @c2s(calls) static rpc_server_recruit_info: Send<typeof calls.rpc_server_recruit_info>;
  /** Draws once or ten times; what is drawn comes as a reward. */
  @c2s(calls) static rpc_server_recruit: Send<typeof calls.rpc_server_recruit>;
  @c2s(calls) static rpc_server_recruit_count_reward: Send<typeof calls.rpc_server_recruit_count_reward>;

  @s2c(calls) static rpc_client_recruit_info(pools: RecruitPoolInfo[]): void {
    RecruitPto._recuitInfos = pools;
    RecruitPto.toldAt = ServerTime.now();
    for (const { recruitId } of pools) RecruitPto.checkRecruitRed(recruitId);
    const waits = pools.map(({ freeRemainTime }) => freeRemainTime).filter((wait) => wait > 0);
    // A wait that came before the server's time cannot be counted down: it is asked for again once that is known.
    if (waits.length)
      RecruitPto.nextFree.at(ServerTime.isKnown() ? RecruitPto.toldAt + Math.min(...waits) : 0);
    else RecruitPto.nextFree.cancel();
    EventManager.Instance.emit(EventConfig.UPDATE_RECRUIT_INFO);
    RecruitPto.updateAdRed();
    if (!pools.length) return;
    RecruitPto.updateAwardRed(pools[0]);
    RecruitPto.updateWishRed(pools[0]);
  }

  @s2c(calls) static rpc_client_recruit(count: number, result: number): void {
    if (result === 1) EventManager.Instance.emit(EventConfig.RECRUIT_SUCCESS_MISSION, count);
  }

  /** The next stage comes with the pools. */
  @s2c(calls) static rpc_client_recruit_count_reward(): void {}

  // ---- wishes ------------------------------------------------------------------------------------------------------

  /** The generals whom the player has wished for last, also before the server has agreed. */
  static getWishes(recruitId: number): number[] {
    const choices = PendingCall.waitingArgs(RecruitPto.rpc_server_recruit_wish_list);
    const [, wanted] = choices.findLast(([id]) => id === recruitId) ?? [];
    return wanted ?? RecruitPto.getRecuitInfo(recruitId)?.wishList ?? [];
  }

  /** Asks for a new wish list; the old one holds until the server agrees. */
  static setWish(recruitId: number, wishList: number[]): void {
    RecruitPto.rpc_server_recruit_wish_list(recruitId, wishList);
  }

  @c2s(calls) static rpc_server_recruit_wish_list: Send<typeof calls.rpc_server_recruit_wish_list>;

  @s2c(calls) static rpc_client_recruit_wish_list(result: number): void {
    const [recruitId = 0, wishList = []] =
      PendingCall.answeredArgs(RecruitPto.rpc_server_recruit_wish_list) ?? [];
    const pool = RecruitPto.getRecuitInfo(recruitId);
    if (result === 1 && pool) {
      pool.wishList = wishList;
      if (wishList.length >= WISHES) showTips("心愿成功启用");
    }
    EventManager.Instance.emit(EventConfig.RECRUIT_WISH_UPDATE);
  }

  // ---- red dots ----------------------------------------------------------------------------------------------------

  /** Dot of a pool's button for 1 or 10 draws. */
  static getRedConfig(recruitId: number, count: number): string {
    return `${RedDotConfig.RECRUIT}|${recruitId}|${count}`;
  }

  /** Lights the dots of a pool's draws that are free or can be paid. */
  static checkRecruitRed(recruitId: number): void {
    RecruitPto.checkRecruitRed1(recruitId);
    RecruitPto.checkRecruitRed10(recruitId);
  }

  /** Lights the dot of a pool's single draw if it is free or can be paid. */
  static checkRecruitRed1 = (recruitId: number) => lightDraw(recruitId, 1);
  /** Lights the dot of a pool's ten draws if they can be paid. */
  static checkRecruitRed10 = (recruitId: number) => lightDraw(recruitId, 10);

  /** Lights the dots of draws that these new items pay for. */
  static updateIncrease(itemIds: number[]): void {
    for (const { recruitId } of RecruitPto._recuitInfos ?? [])
      if (itemIds.includes(RecruitPto.getCost(recruitId)?.id ?? 0)) RecruitPto.checkRecruitRed(recruitId);
  }

  /** Lights the dot while the reward for drawing often waits. */
  static updateAwardRed(pool: RecruitPoolInfo): void {
    const stage = RecruitPto.getCountStage(pool);
    if (stage) insertAndLight(RedDotConfig.RECRUIT_AWARD, pool.recruitCount >= stage.recruitCount);
  }

  /** Lights the dot while the wish list is not in force. */
  static updateWishRed({ wishList }: RecruitPoolInfo): void {
    insertAndLight(RedDotConfig.RECRUIT_WISH, wishList.length < WISHES);
  }

  /** Lights the dot while an advertisement can bring a draw. */
  static updateAdRed(): void {
    if (ClientConfig.isSupportAds)
      insertAndLight(RedDotConfig.RECRUIT_AD, RewardAdHandler.checkAdCanPlay(RECRUIT_AD));
  }
}

function lightDraw(recruitId: number, count: number) {
  if (openLock(UnLockConfig.DJ) || !RecruitPto.getPoolTable(recruitId)) return;
  insertAndLight(RecruitPto.getRedConfig(recruitId, count), RecruitPto.canDraw(recruitId, count, false));
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.RECRUIT_SUCCESS_MISSION]: [count: number];
  }
}
