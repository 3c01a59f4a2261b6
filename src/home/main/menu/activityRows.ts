/*
 * Holds the table from which the home menu builds its entries, and the small helpers that its rows
 * share. On each refresh the menu keeps the rows whose `isShown` holds, in table order, and only
 * then calls their `time` and `end`. The events in `news` trigger a refresh, and so does the clock
 * once a listed `end` has passed. `time` goes to the cell, while `end` is for the menu's own
 * watch, so a row may have either, both or neither. State lives in the imported models; the rows
 * merely read it when asked.
 */
import { ActivityFengjinPto } from "@/activities/fengjin/ActivityFengjinPto";
import { ActivityHorsePto } from "@/activities/horse/ActivityHorsePto";
import { MillionForgePto } from "@/activities/millionForge/MillionForgePto";
import { ActTalentPto } from "@/activities/prayer/ActTalentPto";
import { ThreeKingdomsTokenPto } from "@/activities/token/ThreeKingdomsTokenPto";
import { WeeklyActPto } from "@/activities/weekly/WeeklyActPto";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig as Dot } from "@/foundation/config/RedDotConfig";
import { UnLockConfig as Lock } from "@/foundation/config/UnLockConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { ServerTime } from "@/foundation/service/ServerTime";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { LegionBattleSeasonPto } from "@/legion/battle/LegionBattleSeasonPto";
import { LegionBrawlPto } from "@/legion/brawl/LegionBrawlPto";
import { FightAlienPto } from "@/pve/crusade/FightAlienPto";
import { PveAdventureRankPto } from "@/pve/road/PveAdventureRankPto";
import { ChargeAmountPto } from "@/shop/charge/ChargeAmountPto";
import { ChargeDaysPto } from "@/shop/charge/ChargeDaysPto";
import { ActivityDailyRewardPto } from "@/shop/gifts/ActivityDailyRewardPto";
import { GiftNewbiePto } from "@/shop/gifts/GiftNewbiePto";
import { XsGiftPto } from "@/shop/gifts/XsGiftPto";
import { GiftRcmdPto } from "@/shop/pushed/GiftRcmdPto";
import { ActivityTargetPto } from "@/shop/targets/ActivityTargetPto";
import { StartupTargetPto } from "@/shop/targets/StartupTargetPto";
import { ClientConfig } from "@/startup/config/ClientConfig";
import type { ActivityRow } from "./ActivityEntry";

/**
 * `openLock` answers with the reason for a refusal, which the menu shows as a tip; no reason means
 * open, hence the negation.
 */
const isOpen = (unlockId: string) => !openLock(unlockId);
/**
 * Strictly later, to agree with the menu's watch, which refreshes once an end is at or before now.
 * With an end of 100, the refresh at second 100 already finds this false and drops the entry.
 */
const isAhead = (time: number) => time > ServerTime.now();

/** The weekly activities come and go together. */
const weeklyNews = [EventConfig.ACT_INFO_UPDATE, EventConfig.ACT_END];

/**
 * A function, as are the ends below, so that the model is read at each call; a plain constant
 * would keep the value from when the module was loaded.
 */
const openingEnd = () => StartupTargetPto.startUpInfo.finishTick;
const discountEnd = () => XsGiftPto.endTime;
const tokenEnd = () => ThreeKingdomsTokenPto.endTime;
/**
 * Gives 0 while `lbt` is absent, so that the caller gets a number either way.
 */
const brawlEnd = () => LegionBrawlPto.lbt?.settleTs.endTs ?? 0;
const offerEnd = () => GiftRcmdPto.expireTime;

/** Of the two awards for topping up, the end of the one that ends first. */
export function chargeEnd(): number {
  // Closed awards go first, since one may still carry an end time. With ends at 900 and 1000 the
  // result is 900; if the award ending at 900 is closed, it is 1000.
  const ends = [ChargeAmountPto.award, ChargeDaysPto.award]
    .filter((one) => one.isOpen)
    .map((one) => one.endTs);
  // With no award open this is Infinity, the minimum of nothing. The menu does not meet that,
  // because it asks for the end only after the row's `isShown` has found an open award.
  return Math.min(...ends);
}

/** All that the activity menu can list, in its order. */
export const activityRows: ActivityRow[] = [
  {
    btnName: "点将",
    btnImg: "btn_recharge05",
    toView: ViewConfig.RECRUIT_VIEW,
    unLock: Lock.DJ,
    red: Dot.RECRUIT,
    stays: true,
    news: [],
    // The row has no news of its own: the menu listens for `FUNC_OPEN` in any case, and an event
    // of any other row refreshes the whole list too.
    isShown: () => isOpen(Lock.DJ),
  },
  {
    btnName: "超值礼包",
    btnImg: "btn_recharge15",
    toView: ViewConfig.ACTIVITY,
    unLock: Lock.HD,
    red: Dot.ACTIVITY,
    stays: true,
    news: [],
    isShown: () => ClientConfig.isSupportPayment && isOpen(Lock.HD),
  },
  {
    btnName: "新人礼包",
    btnImg: "btn_recharge01",
    toView: ViewConfig.NEW_PEOPLE,
    unLock: Lock.XRLB,
    red: Dot.ACTIVITY_NEW,
    stays: true,
    news: [EventConfig.NEW_PEOPLE_GIFT],
    // All four must hold. Buying the gift takes the entry away at the next refresh, for which
    // `NEW_PEOPLE_GIFT` is the row's own signal.
    isShown: () =>
      ClientConfig.isSupportPayment &&
      !ClientConfig.isVerify &&
      isOpen(Lock.XRLB) &&
      !GiftNewbiePto.isBuyNewGift,
  },
  {
    btnName: "商店",
    btnImg: "btn_array_shop02",
    toView: ViewConfig.SHOP,
    unLock: Lock.SD,
    red: Dot.SHOP,
    stays: true,
    news: [],
    isShown: () => isOpen(Lock.SD),
  },
  {
    btnName: "诸侯之始",
    btnImg: "btn_recharge04",
    toView: ViewConfig.START_UP,
    unLock: Lock.ZHZS,
    red: Dot.ACTIVITY_ZHZS,
    end: openingEnd,
    news: [EventConfig.START_UP_UPDATE],
    // The end is tested here as well as given in `end`: the watch only causes a refresh, and it is
    // this test that removes the entry. Without it a past end would stay on the watch list and
    // refresh the menu every second.
    isShown: () => ClientConfig.isSupportPayment && isOpen(Lock.ZHZS) && isAhead(openingEnd()),
  },
  {
    btnName: "签到",
    btnImg: "btn_array_signin02",
    toView: ViewConfig.SIGN_IN,
    unLock: Lock.CHECKIN,
    red: Dot.ACTIVITY_SIGN,
    stays: true,
    news: [],
    isShown: () => isOpen(Lock.CHECKIN),
  },
  {
    btnName: "新手礼遇",
    btnImg: "btn_recharge18",
    toView: ViewConfig.ACT_DISCOUNT,
    unLock: Lock.XSLY,
    red: Dot.DISCOUNT,
    time: discountEnd,
    end: discountEnd,
    news: [EventConfig.DISCOUNT_MAIN_UPDATE],
    // One end serves three uses: the time handed to the cell, the moment of the refresh, and this
    // test that lets the entry go.
    isShown: () => isOpen(Lock.XSLY) && isAhead(discountEnd()),
  },
  {
    btnName: "达标活动",
    btnImg: "btn_recharge19",
    toView: ViewConfig.ACT_COMPLIANCE,
    unLock: Lock.DB,
    red: Dot.COMLIANCE,
    // Wrapped in a function so that each refresh reads the present end, not the one known when the
    // table was built.
    end: () => ActivityTargetPto.endTime,
    news: [EventConfig.DABIAO_ACT_UPDATE],
    isShown: () => isOpen(Lock.DB) && ActivityTargetPto.isOpen,
  },
  {
    btnName: "冒险冲榜",
    btnImg: "btn_recharge17",
    toView: ViewConfig.ADVENTURE_RANK,
    unLock: Lock.MXCB,
    // The race itself decides, whatever the player's level.
    checkOpen: () => "",
    news: [EventConfig.PVE_ADVENTURE_RANK],
    // Leaves the lock out, in keeping with the row's `checkOpen`, which replaces the menu's
    // default `openLock`. With that default, a player whose lock is closed would see the entry but
    // be refused on tapping it.
    isShown: () => PveAdventureRankPto.isOpen(),
  },
  {
    btnName: "讨伐异族",
    btnImg: "btn_recharge10",
    toView: ViewConfig.YIZHU,
    unLock: Lock.YZ,
    red: Dot.YZ,
    // The entry stays listed between events, so a closed one gives 0 here and hands no leftover
    // end time to the cell.
    time: () => (FightAlienPto.isOpen ? FightAlienPto.endTime : 0),
    news: [EventConfig.YZ_OPEN],
    // The lock alone decides on listing. Membership of a legion is asked by the menu on the tap,
    // so a player without one sees the entry and gets a tip in place of the view.
    isShown: () => isOpen(Lock.YZ),
  },
  {
    btnName: "名士寻访",
    btnImg: "btn_recharge06",
    toView: ViewConfig.GUY_HUNT_MENU,
    unLock: Lock.MSXF,
    red: Dot.GUY_HUNT,
    news: weeklyNews,
    // The row asks only the weekly model. The menu still checks `unLock` by itself for the locked
    // look, the red dot and the tap.
    isShown: () => WeeklyActPto.checkGuyHuntIsOpen(),
  },
  {
    btnName: "洛阳寻宝",
    btnImg: "btn_recharge07",
    toView: ViewConfig.TREA_HUNT_MENU,
    unLock: Lock.LYTB,
    red: Dot.TREA_HUNT,
    news: weeklyNews,
    isShown: () => WeeklyActPto.checkTreaHuntIsOpen(),
  },
  {
    btnName: "沙盘演武",
    btnImg: "btn_recharge08",
    toView: ViewConfig.WAR_SIMULATE_MENU,
    unLock: Lock.SPYW,
    red: Dot.WAR_SIM,
    news: weeklyNews,
    isShown: () => WeeklyActPto.checkWarSimulateIsOpen(),
  },
  {
    btnName: "百炼成兵",
    btnImg: "btn_recharge09",
    toView: ViewConfig.MILLION_FORGE_MENU,
    unLock: Lock.BLCB,
    red: Dot.MILLION_FORGE,
    news: weeklyNews,
    // Another model decides here, yet the same weekly events refresh the row.
    isShown: () => MillionForgePto.checkMillionForgeIsOpen(),
  },
  {
    btnName: "封金",
    btnImg: "btn_recharge13",
    toView: ViewConfig.FENGJIN,
    unLock: Lock.FJGS,
    red: Dot.FENGJIN,
    end: () => ActivityFengjinPto.info.endTime,
    news: [EventConfig.FENGJIN_TIME_UPDATE],
    isShown: () => ActivityFengjinPto.isOpen && isOpen(Lock.FJGS),
  },
  {
    btnName: "累充",
    btnImg: "btn_recharge11",
    toView: ViewConfig.CHARGE,
    unLock: Lock.LC,
    red: Dot.ACTIVITY_CHARGE,
    time: chargeEnd,
    end: chargeEnd,
    news: [EventConfig.CHARGE_MAIN_UPDATE],
    // One open award is enough, and this is also what guarantees `chargeEnd` at least one end to
    // choose from.
    isShown: () => (ChargeAmountPto.award.isOpen || ChargeDaysPto.award.isOpen) && isOpen(Lock.LC),
  },
  {
    btnName: "抽签活动",
    btnImg: "btn_recharge12",
    toView: ViewConfig.ACT_TALENT_MENU,
    unLock: Lock.CQHD,
    red: Dot.ACT_TALENT,
    news: [EventConfig.ACT_TALENT_TIME_UPDATE],
    isShown: () => ActTalentPto.checkIsOpen(),
  },
  {
    btnName: "伯乐相马",
    btnImg: "btn_recharge14",
    toView: ViewConfig.ACT_HORSE_MENU,
    unLock: Lock.BLXM,
    red: Dot.ACT_HORSE,
    news: [EventConfig.ACT_HORSE_TIME_UPDATE],
    isShown: () => ActivityHorsePto.checkIsOpen(),
  },
  {
    btnName: "三国令",
    btnImg: "btn_recharge16",
    toView: ViewConfig.ACT_TKT_MENU,
    unLock: Lock.SGL,
    red: Dot.ACT_TKT,
    time: tokenEnd,
    end: tokenEnd,
    news: [EventConfig.ACT_TKT_UPDATE],
    isShown: () => ThreeKingdomsTokenPto.checkIsOpen(),
  },
  {
    btnName: "每日礼包",
    btnImg: "btn_array_day01",
    toView: ViewConfig.FL,
    unLock: Lock.MRJL,
    // Meant for the cell alone: without an `end` the menu's watch does not follow this time, and
    // the entry goes when a refresh finds the activity closed.
    time: () => ActivityDailyRewardPto.time,
    news: [EventConfig.ACT_DAILY_UPDATE],
    isShown: () => ActivityDailyRewardPto.isOpen,
  },
  {
    btnName: "军团乱斗",
    btnImg: "btn_recharge21",
    // With no `toView`, a tap runs this callback directly, without the menu asking `checkOpen`
    // first; the lock still governs the locked look and the red dot.
    clickCallback: () => JumpViewUtils.gotoLegionBrawl(),
    unLock: Lock.LEGION_BRAWL,
    red: Dot.LEGION_BRAWL,
    time: brawlEnd,
    end: brawlEnd,
    news: [EventConfig.LEGION_BRAWL_SHOW_UPDATE],
    isShown: () => LegionBrawlPto.isShow(),
  },
  {
    btnName: "军团竞赛",
    btnImg: "btn_recharge20",
    toView: ViewConfig.LEGION_BATTLE_MAIN,
    unLock: Lock.JTJS,
    red: Dot.LEGION_BATTLE,
    time: () => LegionBattleSeasonPto.endTime,
    news: [EventConfig.LEGION_BATTLE_SHOW],
    isShown: () => LegionBattleSeasonPto.isShow(),
  },
  {
    btnName: "推送礼包",
    btnImg: "btn_recharge02",
    toView: ViewConfig.RCMD_VIEW,
    unLock: Lock.XSTSLB,
    red: Dot.ACTIVITY_REC,
    time: offerEnd,
    end: offerEnd,
    stays: true,
    news: [EventConfig.GIFT_REC_UPDATE],
    // Last in the table and so below the other activities, but `stays` keeps it in view when the
    // menu is folded.
    isShown: () => ClientConfig.isSupportPayment && GiftRcmdPto.isOpen,
  },
];
