import { FastBuyConfig } from "@/equipment/FastBuyConfig";
import { TreasureMainPto } from "@/equipment/treasures/TreasureMainPto";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ShopType, ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { keepDots } from "@/foundation/unlock/keepDots";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { openView, showTips } from "@/foundation/view/habits";
import { dailyRequests } from "@/home/checkin/dailyRequests";
import type { FastBuyParams } from "@/home/items/dialogs/ItemFastBuyView";
import { LegionPto } from "@/legion/LegionPto";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { RewardAdPto } from "@/startup/ads/RewardAdPto";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { firstRequests } from "@/startup/requestQueue";
import { isUnderWay } from "@/startup/rpc/isUnderWay";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { isFree, isGift, type ShopOffer } from "./goods";
import { calls, type Goods, type GoodsRefresh } from "./protocol";

/** A shop's goods. */
export interface Market {
  type: ShopType;
  /** Names this offer in purchases. */
  ver: number;
  mps: Goods[];
  mu: GoodsRefresh;
}

/** The place of the advertisements for the shop's free gifts. */
const GIFT_AD = 2;
/** Draws that go on after a quick purchase. */
const DRAWS: Record<string, number> = {
  [FastBuyConfig.TREASURE_RECRUIT_1]: 1,
  [FastBuyConfig.TREASURE_RECRUIT_5]: 5,
};

/** The shops. */
export class MarketPto {
  private static readonly markets = new Map<ShopType, Market>();
  private static _marketList: number[] = [];

  static {
    const fetchSecret = () => MarketPto.fetch(ShopType.SECRET_ID);
    const isOpen = () => !openLock(UnLockConfig.SD);
    firstRequests.register({ rank: 11, when: isOpen, fun: fetchSecret });
    dailyRequests.register({
      rank: 24,
      when: () => LegionPto.inLegion(),
      fun: () => MarketPto.fetch(ShopType.LEGION_ID),
    });
    dailyRequests.register({ rank: 30, when: isOpen, fun: fetchSecret });
    keepDots(UnLockConfig.SD, MarketPto.chcekRed);
    FuncOpenManager.ins.whenOpened(UnLockConfig.SD, fetchSecret);
    MarketPto.init();
    FeatureLinks.canPay = () => ClientConfig.isSupportPayment && !ClientConfig.isVerify;
  }

  /** The kinds of shop that the server has named. */
  static get marketList(): number[] {
    return MarketPto._marketList;
  }

  /** The advertisements that bring a gift. */
  static get giftAds(): number[] {
    return Object.entries(RewardAdPto.adTable).flatMap(([id, { type }]) =>
      type === GIFT_AD ? Number(id) : [],
    );
  }

  /** A shop's goods as they came last, or nothing. */
  static getMarketInfo(type: ShopType): Market | undefined {
    return MarketPto.markets.get(type);
  }

  /** Forgets all goods. */
  static clearMarketInfo(): void {
    MarketPto.markets.clear();
  }

  /** Asks for a shop's goods. */
  static fetch(type: ShopType): void {
    MarketPto.rpc_server_market_info(type);
  }

  /**
   * Takes free goods whole, or one at a time where they have no limit; asks how many of any others, unless some of them are
   * being bought already.
   */
  static choose(offer: ShopOffer): void {
    const [goods, type, ver] = offer;
    if (isUnderWay(MarketPto.rpc_server_market_buy, type, goods.pid)) return;
    if (isFree(goods)) MarketPto.sendBuy(type, goods.pid, Math.max(1, goods.amount), ver);
    else openView(ViewConfig.SHOP_BUY, offer);
  }

  /** Offers to buy an item at once, unless some are being bought already. */
  static offerFastBuy(wanted: FastBuyParams): void {
    if (!PendingCall.holdsUp(MarketPto.rpc_server_market_fast_buy))
      openView(ViewConfig.ITEM_FAST_BUY, wanted);
  }

  /** Buys goods of the offer `ver`; false while the same purchase is on its way. */
  static sendBuy(type: ShopType, pid: number, count: number, ver: number): boolean {
    return MarketPto.rpc_server_market_buy(type, pid, count, ver);
  }

  /** Asks for other goods before their time; false while they are on their way. */
  static sendRefresh(type: ShopType): boolean {
    return MarketPto.rpc_server_market_update(type);
  }

  /** Reports the purchase or the refresh that a shop's new record answers. */
  private static conclude(type: ShopType) {
    if (PendingCall.answeredArgs(MarketPto.rpc_server_market_update)) {
      showTips("刷新成功");
      EventManager.Instance.emit(EventConfig.MARKET_REFRESH_MISSION);
    } else if (type === ShopType.SECRET_ID && PendingCall.answeredArgs(MarketPto.rpc_server_market_buy))
      EventManager.Instance.emit(EventConfig.MARKET_BUY_MISSION);
  }

  /** Begins to follow the advertisements. */
  static init(): void {
    EventManager.Instance.on(EventConfig.RPC_CLIENT_ADS_INFO, MarketPto.checkAdRed, MarketPto);
  }

  /** Looks at the dots of all shops. */
  static chcekRed(): void {
    for (const type of [ShopType.SECRET_ID, ShopType.RES_ID, ShopType.LEGION_ID])
      MarketPto.checkShopRed(type);
    MarketPto.checkAdRed();
  }

  /** Lights a shop's dot while something in it is free. */
  static checkShopRed(type: ShopType): void {
    const market = MarketPto.markets.get(type);
    // The legion brawl looks after its own shop.
    if (!market || type === ShopType.LEGION_BRAWL || openLock(UnLockConfig.SD)) return;
    const isLegions = type === ShopType.LEGION_ID;
    const path = isLegions ? RedDotConfig.LEGION_SHOP : `${RedDotConfig.SHOP}|${type}`;
    RedDotManager.Instance.insertNode(path);
    // Only members get into the legion's shop.
    light(path, market.mps.some(isGift) && (!isLegions || LegionPto.inLegion()));
  }

  /** Lights the dot while an advertisement for a free gift is left. */
  static checkAdRed(): void {
    if (!ClientConfig.isSupportAds || openLock(UnLockConfig.SD)) return;
    light(
      RedDotConfig.SHOP_AD,
      MarketPto.giftAds.some((id) => RewardAdHandler.getAdLeftPlayCnt(id) > 0),
    );
  }

  @c2s(calls) static rpc_server_market_info: Send<typeof calls.rpc_server_market_info>;
  @c2s(calls) static rpc_server_market_list: Send<typeof calls.rpc_server_market_list>;
  @c2s(calls)
  static rpc_server_market_buy: Send<typeof calls.rpc_server_market_buy>;
  @c2s(calls)
  static rpc_server_market_update: Send<typeof calls.rpc_server_market_update>;
  @c2s(calls)
  static rpc_server_market_fast_buy: Send<typeof calls.rpc_server_market_fast_buy>;

  @s2c(calls) static rpc_client_market_list(shopTypes: number[]): void {
    MarketPto._marketList = shopTypes;
    EventManager.Instance.emit(EventConfig.MARKET_LIST_UPDATE);
  }

  /** A purchase or a refresh was refused: the goods may be others by now, or sold out. */
  @s2c(calls) static rpc_client_market_tips(type: number): void {
    const isRefresh = PendingCall.answeredArgs(MarketPto.rpc_server_market_update);
    showTips(isRefresh ? "刷新失败" : "购买失败，商品已变化或售罄");
    MarketPto.fetch(type);
  }

  @s2c(calls) static rpc_client_market_info(type: number, ver: number, mps: Goods[], mu: GoodsRefresh): void {
    MarketPto.markets.set(type, { type, ver, mps, mu });
    EventManager.Instance.emit(EventConfig.MARKET_INFO_UPDATE, type);
    MarketPto.conclude(type);
    MarketPto.checkShopRed(type);
  }

  @s2c(calls) static rpc_client_market_fast_buy(result: number, fastBuyKey: string): void {
    if (result !== 1) return;
    const draws = DRAWS[fastBuyKey];
    if (draws) TreasureMainPto.rpc_server_treasure_recruit(draws);
    else showTips("购买成功");
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.MARKET_INFO_UPDATE]: [type: ShopType];
  }
}
