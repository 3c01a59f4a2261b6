/*
 * Describes the doors of the hub: where each leads, what locks it, which red dot it carries and
 * how its state reads. CopyActivityView makes one banner per entry, and CopyItem calls state()
 * each time it draws, so the text follows the data held by the modes' own classes. An entry whose
 * data has not come yet may give undefined instead of a text.
 */
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import type { HubDoor } from "@/foundation/widget/frames/HubBanner";
import { ItemPto } from "@/home/items/ItemPto";
import { DefenceWarPto } from "@/military/pavilion/DefenceWarPto";
import { AlienInvadePto } from "@/pve/invasion/AlienInvadePto";
import { ManeuverPto } from "@/pve/maneuver/ManeuverPto";
import { TrialMingjiangPto } from "@/pve/trial/TrialMingjiangPto";
import { MatchPto } from "@/pvp/match/MatchPto";

/** A door of the hub of the side modes. */
export interface CopyEntry {
  /** Its painting. */
  btnName: string;
  /**
   * The parameter is optional because the hub passes it for the match ladder alone.
   */
  toView: ViewInfo<[params?: { fromCopy: boolean }]>;
  /** Unlock id. */
  lock: string;
  /** Path of its red dot. */
  red: string;
  name: string;
  motto: string;
  /** How things stand there, as far as it is known. */
  state(): HubDoor["state"];
}

/**
 * The order is that of the banners, and the hub finds a chosen entry by its index.
 */
export const copyEntries: CopyEntry[] = [
  {
    btnName: "btn_copy_practicing",
    toView: ViewConfig.MANEUVER_VIEW,
    lock: UnLockConfig.YW,
    red: RedDotConfig.MANEUVER,
    name: "演武",
    motto: "与各路主公切磋武艺",
    state: () => ["战书：", `${ItemPto.getItemCounts(ManeuverPto.misc.itemId)}`],
  },
  {
    btnName: "btn_copy_mj",
    toView: ViewConfig.TRIAL_MINGJIANG,
    lock: UnLockConfig.MJSL,
    red: RedDotConfig.Trial_MJ,
    name: "名将试炼",
    motto: "挑战三国名将",
    // The level before the current one is the last one cleared: curLevel 5 shows 4. The floor
    // keeps a curLevel of 0 from showing -1.
    state: () => ["已通关：", `${Math.max(0, TrialMingjiangPto.curLevel - 1)}关`],
  },
  {
    btnName: "btn_copy_crusade",
    toView: ViewConfig.ALIEN_INVADE,
    lock: UnLockConfig.MZRQ,
    red: RedDotConfig.ALIEN_INVADE,
    name: "蛮族入侵",
    motto: "讨伐蛮族保卫疆土",
    // Shows attempts left, not used: with 3 a day and 1 used it reads 2/3. Before the server has
    // told, there is no state, rather than a full count that may be wrong.
    state: () =>
      AlienInvadePto.alienInvade && [
        "今日次数：",
        `${AlienInvadePto.leftTimes}/${AlienInvadePto.misc.fightTimes}`,
      ],
  },
  {
    btnName: "btn_copy_swjg",
    toView: ViewConfig.DEFENSE_PAVILION_VIEW,
    lock: UnLockConfig.SWJG,
    red: RedDotConfig.DEFENSE_PAVILION,
    name: "守卫剑阁",
    motto: "坚守关隘抵御来敌",
    state() {
      const info = DefenceWarPto.getDefenseInfo();
      return info && ["已守住：", `${info.maxPassLayerId}层`];
    },
  },
  {
    btnName: "btn_copy_qxzb",
    toView: ViewConfig.PVP_MATCH,
    lock: UnLockConfig.QXZB,
    red: RedDotConfig.MATCH_LOG,
    name: "群雄争霸",
    motto: "与天下豪杰一决高下",
    // An unknown season gives no state, while a known one with isAct 0 is shown as not open.
    state: () => MatchPto.seasonInfo && ["赛季：", MatchPto.seasonInfo.isAct ? "进行中" : "未开启"],
  },
];
