import { CommonTipsConfig as Tips } from "@/foundation/config/CommonTipsConfig";
import { RedDotConfig as Dot } from "@/foundation/config/RedDotConfig";
import { UnLockConfig as Lock } from "@/foundation/config/UnLockConfig";

/** What tells one growth gift from the others. */
interface GrowthKind {
  unlockId: string;
  /** Dots of a reward that waits, and of a gift not yet seen, with the server's flag for that. */
  getDot: string;
  tipDot: string;
  seenFlag: string;
  /** Frames of its name and its painting. */
  title: string;
  painting: string;
  /** What it climbs by, and the word for one step of that. */
  measure: string;
  unit: string;
}

/** The growth gifts by their types. */
// biome-ignore format: a table
export const GROWTH_KINDS: Record<number, GrowthKind> = {
  1: { unlockId: Lock.JSCZLB, getDot: Dot.ACTIVITY_DEVELOP0_GET, tipDot: Dot.ACTIVITY_DEVELOP0_TIP, seenFlag: Tips.JS_RED, title: "text_gift_02", painting: "img_gift_01", measure: "主公等级", unit: "级" },
  2: { unlockId: Lock.DJTCZLB, getDot: Dot.ACTIVITY_DEVELOP1_GET, tipDot: Dot.ACTIVITY_DEVELOP1_TIP, seenFlag: Tips.DJT_RED, title: "text_gift_01", painting: "img_gift_04", measure: "锻造台等级", unit: "级" },
  3: { unlockId: Lock.ZGTSLB, getDot: Dot.ACTIVITY_DEVELOP2_GET, tipDot: Dot.ACTIVITY_DEVELOP2_TIP, seenFlag: Tips.ZG_RED, title: "text_gift_03", painting: "img_gift_03", measure: "已守住", unit: "层" },
  4: { unlockId: Lock.ZXCZLB, getDot: Dot.ACTIVITY_DEVELOP3_GET, tipDot: Dot.ACTIVITY_DEVELOP3_TIP, seenFlag: Tips.ZX_RED, title: "text_gift_04", painting: "img_gift_05", measure: "已通关", unit: "关" },
};
