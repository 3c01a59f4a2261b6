/*
 * Stores the goods of each shop as the server sends them, requests some shops at set occasions,
 * and keeps the shop dots in step. A reply replaces the stored shop, tells listeners and then
 * checks that shop's dot. The dot for advertisements is worked out apart from the goods, and the
 * answer to a quick purchase either goes on to a draw or shows a tip.
 */
import { FastBuyConfig } from "@/equipment/FastBuyConfig";
import { TreasureMainPto } from "@/equipment/TreasureMainPto";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ShopType, ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { Stage } from "@/foundation/unlock/Stage";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { dailyRequests } from "@/home/checkin/dailyRequests";
import { LegionPto } from "@/legion/LegionPto";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { RewardAdPto } from "@/startup/ads/RewardAdPto";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { firstRequests } from "@/startup/requestQueue";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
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
  /**
   * A shop has no entry until its first message, and `checkShopRed` then leaves its dot alone.
   */
  private static readonly _markets = new Map<ShopType, Market>();

  static {
    const fetchSecret = () => MarketPto.rpc_server_market_info(ShopType.SECRET_ID);
    // Handed over as a function, so the lock can be read when a request is due and not just once
    // while the class loads.
    const isOpen = () => !openLock(UnLockConfig.SD);
    firstRequests.register({ rank: 11, when: isOpen, fun: fetchSecret });
    dailyRequests.register({
      rank: 24,
      when: () => LegionPto.inLegion(),
      fun: () => MarketPto.rpc_server_market_info(ShopType.LEGION_ID),
    });
    dailyRequests.register({ rank: 30, when: isOpen, fun: fetchSecret });
    // The dots are first worked out from goods already stored; the reply to the request then
    // checks the secret shop again.
    FuncOpenManager.ins.whenOpened(UnLockConfig.SD, () => {
      MarketPto.chcekRed();
      fetchSecret();
    });
    FeatureLinks.canPay = () => ClientConfig.isSupportPayment && !ClientConfig.isVerify;
  }

  /** A shop's goods as they came last, or nothing. */
  static getMarketInfo(type: ShopType): Market | undefined {
    return MarketPto._markets.get(type);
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
    const market = MarketPto._markets.get(type);
    // The legion brawl looks after its own shop.
    if (!market || type === ShopType.LEGION_BRAWL || openLock(UnLockConfig.SD)) return;
    // A `totalAmount` of 0 means no cap. At cost 0, goods with `totalAmount` 3 and `amount` 0 are
    // not free to take, while with `totalAmount` 0 they are, whatever `amount` says.
    const isFree = ({ cost, amount, totalAmount }: Goods) => cost.amount <= 0 && (!totalAmount || amount > 0);
    // The legion shop has a path of its own; the others get a child of the shop path, joined with
    // "|" and the type.
    const path = type === ShopType.LEGION_ID ? RedDotConfig.LEGION_SHOP : `${RedDotConfig.SHOP}|${type}`;
    // This path is put together at run time, so its node is inserted before a count is set on it.
    RedDotManager.Instance.insertNode(path);
    RedDotManager.Instance.setRedPointCnt(path, Number(market.mps.some(isFree)));
  }

  /** Lights the dot while an advertisement for a free gift is left. */
  static checkAdRed(): void {
    if (!ClientConfig.isSupportAds || openLock(UnLockConfig.SD)) return;
    // One advertisement of the gift place with a play left is enough. Object keys are strings,
    // hence the conversion of the id.
    const isLeft = Object.entries(RewardAdPto.adTable).some(
      ([id, { type }]) => type === GIFT_AD && RewardAdHandler.getAdLeftPlayCnt(Number(id)) > 0,
    );
    RedDotManager.Instance.setRedPointCnt(RedDotConfig.SHOP_AD, Number(isLeft));
  }

  @c2s(calls) static rpc_server_market_info: Send<typeof calls.rpc_server_market_info>;
  @c2s(calls) static rpc_server_market_fast_buy: Send<typeof calls.rpc_server_market_fast_buy>;

  @s2c(calls) static rpc_client_market_info(type: number, ver: number, mps: Goods[], mu: GoodsRefresh): void {
    // Stored before the event goes out, so a listener that calls `getMarketInfo` gets the new
    // goods.
    MarketPto._markets.set(type, { type, ver, mps, mu });
    EventManager.Instance.emit(EventConfig.MARKET_INFO_UPDATE, type);
    MarketPto.checkShopRed(type);
  }

  @s2c(calls) static rpc_client_market_fast_buy(result: number, fastBuyKey: string): void {
    // On any result but 1 nothing is drawn and the purchase view stays open.
    if (result !== 1) return;
    // The key for five draws gives 5 and sends a recruit request for 5; a key not in the table
    // gives undefined and leads to the tip. The view closes either way.
    const draws = DRAWS[fastBuyKey];
    if (draws) TreasureMainPto.rpc_server_treasure_recruit(draws);
    else Stage.tips.showTips("购买成功");
    Stage.views.closeView(ViewConfig.ITEM_FAST_BUY);
  }
}
