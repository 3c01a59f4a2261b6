import { CommonTipsConfig as Tips } from "@/foundation/config/CommonTipsConfig";
import { RedDotConfig as Dot } from "@/foundation/config/RedDotConfig";
import { UnLockConfig as Feature } from "@/foundation/config/UnLockConfig";

/** A red dot that follows one of the marks which the server keeps for the player. */
export interface TipDot {
  /** Unlock id of the feature that it belongs to. */
  feature: string;
  /** The mark's key. */
  tip: string;
  /** Path of the dot. */
  dot: string;
  /** Whether it shows while the server has not sent the mark yet. */
  isOnAtFirst: boolean;
  /** Whether it belongs to something for sale. */
  isOffer: boolean;
}

const offer = (feature: string, tip: string, dot: string, isOnAtFirst = true): TipDot => ({
  feature,
  tip,
  dot,
  isOnAtFirst,
  isOffer: true,
});

const plain = (feature: string, tip: string, dot: string): TipDot => ({
  ...offer(feature, tip, dot),
  isOffer: false,
});

/** Every red dot that follows a mark of the server. */
export const TIP_DOTS: TipDot[] = [
  offer(Feature.XRLB, Tips.NEW_RED, Dot.ACTIVITY_NEW, false),
  offer(Feature.YK, Tips.MONTH_CARD, Dot.ACTIVITY_MOUTH_TIP),
  offer(Feature.YKZSK, Tips.FOREVER_RED, Dot.ACTIVITY_FOREVER_TIP),
  offer(Feature.JSCZLB, Tips.JS_RED, Dot.ACTIVITY_DEVELOP0_TIP),
  offer(Feature.DJTCZLB, Tips.DJT_RED, Dot.ACTIVITY_DEVELOP1_TIP),
  offer(Feature.ZGTSLB, Tips.ZG_RED, Dot.ACTIVITY_DEVELOP2_TIP),
  offer(Feature.ZXCZLB, Tips.ZX_RED, Dot.ACTIVITY_DEVELOP3_TIP),
  offer(Feature.CZHKLB, Tips.FLJJ_RED, Dot.ACTIVITY_FLJJ_TIP),
  plain(Feature.HY, Tips.FRIEND_APPLY, Dot.FRIEND_APPLY),
  plain(Feature.HY, Tips.FRIEND_REWARD, Dot.FRIEND_REWARD),
];

/** Marks without a dot of their own that make a feature look at its dots again: key → unlock id. */
export const RENEWING_TIPS: Record<string, string> = {
  [Tips.GIFT_NEWBIE]: Feature.XRLB,
  [Tips.FA_OPEN]: Feature.YZ,
};
