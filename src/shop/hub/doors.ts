/*
 * Holds a fixed table of the hub's offer buttons and filters it down to those usable now. A door
 * stays when openLock gives nothing truthy for its unlock and its isShown, if it has one, returns
 * true. The filter runs afresh on each call of openDoors and keeps the table's order.
 */
import { RedDotConfig as Dot } from "@/foundation/config/RedDotConfig";
import { UnLockConfig as Lock } from "@/foundation/config/UnLockConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { GiftGrowPto } from "../growth/GiftGrowPto";

/** A button of the hub that leads to an offer. */
export interface OfferDoor {
  image: string;
  unlock: string;
  toView: ViewInfo<[param?: number]>;
  /**
   * Tells apart doors that share a view: the two to MONTH_CARD carry 1 and 2.
   */
  param?: number;
  dot: string;
  /** What it needs besides its unlock. */
  isShown?(): boolean;
}

/**
 * The type serves both as the view's param and as the gift that isShown asks about, so both speak
 * of the same one.
 */
const growth = (image: string, unlock: string, type: number, dot: string): OfferDoor => ({
  image,
  unlock,
  toView: ViewConfig.DEVELOP,
  param: type,
  dot,
  isShown: () => GiftGrowPto.isGiftShow(type),
});

// biome-ignore format: a table
const DOORS: OfferDoor[] = [
  { image: "btn_activities_czlb", unlock: Lock.CZLB, toView: ViewConfig.CZ_GIFT, param: 1, dot: Dot.ACTIVITY_CZ },
  { image: "btn_activities_yk", unlock: Lock.YK, toView: ViewConfig.MONTH_CARD, param: 1, dot: Dot.ACTIVITY_MOUTH },
  { image: "btn_activities_zsk", unlock: Lock.YKZSK, toView: ViewConfig.MONTH_CARD, param: 2, dot: Dot.ACTIVITY_FOREVER },
  growth("btn_activities_cz", Lock.JSCZLB, 1, Dot.ACTIVITY_DEVELOP0),
  growth("btn_activities_zx", Lock.ZXCZLB, 4, Dot.ACTIVITY_DEVELOP3),
  growth("btn_activities_djt", Lock.DJTCZLB, 2, Dot.ACTIVITY_DEVELOP1),
  growth("btn_activities_swjg", Lock.ZGTSLB, 3, Dot.ACTIVITY_DEVELOP2),
  { image: "btn_activities_fl", unlock: Lock.CZHKLB, toView: ViewConfig.GIFT_FEEDBACK, dot: Dot.ACTIVITY_FLJJ, isShown: () => ClientConfig.isSupportPayment },
];

/** The offers that the player can visit now. */
export const openDoors = () =>
  DOORS.filter(({ unlock, isShown }) => !openLock(unlock) && (isShown?.() ?? true));
