/*
 * Ties the name of a mission template to the event that moves it and to the function that turns
 * this event into a number. Entries made with adds say what one event contributes; those made with
 * reaches give a standing total and take nothing from what the event carries. Where such a total
 * is read from a Pto object, that object has to be up to date before the event is raised, or the
 * old number is told. Nothing is stored here: summing up and comparing with the goal are left to
 * the caller, which learns the direction from progressTypeOf.
 */
import { MillionForgePto } from "@/activities/millionForge/MillionForgePto";
import { BattleType } from "@/battle/BattleType";
import { JiangyinPto } from "@/equipment/seals/JiangyinPto";
import { TreasureMainPto } from "@/equipment/treasures/TreasureMainPto";
import { ForgeUpgradesPto } from "@/forge/drum/ForgeUpgradesPto";
import { MagicBoxPto } from "@/forge/drum/MagicBoxPto";
import { MagicalPto } from "@/forge/magicals/MagicalPto";
import { TalentPto } from "@/forge/talent/TalentPto";
import { EventConfig as On } from "@/foundation/config/EventConfig";
import { FIGHT_TYPES } from "@/foundation/config/ToolConst";
import type { Carried, EventName } from "@/foundation/service/EventManager";
import { GameForcePto } from "@/generals/GameForcePto";
import { GeneralPto } from "@/generals/GeneralPto";
import type { ItemInfo } from "@/home/items/protocol";
import { LordPto } from "@/home/lord/LordPto";
import { BasicPto } from "@/home/player/BasicPto";
import { HorsePto } from "@/horses/HorsePto";
import { HorsePatrolPto } from "@/horses/patrol/HorsePatrolPto";
import { BASECAMP_ID, BuildingPto } from "@/military/BuildingPto";
import { DefenceWarPto } from "@/military/pavilion/DefenceWarPto";
import { SoldierPto } from "@/military/SoldierPto";
import { MinePto } from "@/pve/mine/MinePto";
import { PvePto } from "@/pve/road/PvePto";
import { TrialMingjiangPto } from "@/pve/trial/TrialMingjiangPto";
import { TrialPto } from "@/pve/trial/TrialPto";
import { MatchPto } from "@/pvp/match/MatchPto";
import { MISSION_PROGRESS_TYPE, Mission_Type } from "./MissionConst";
import { MissionPto } from "./MissionPto";
import type { MissionGoal } from "./missionRow";

/** The steps that an event stands for, by the mission's goal and what the event carries. */
type Steps<Name extends EventName> = (goal: MissionGoal, ...params: Carried<Name>) => number;

/** How the missions of one template count. */
export interface Template {
  /** The event that tells of progress. */
  eventType: EventName;
  /** Whether steps add up; otherwise they tell how far the player has come in all. */
  accumulateMission: boolean;
  /**
   * Taking the type from a method makes TypeScript compare parameters loosely, so a function that
   * wants a number or a list of items fits in here. Written as a plain function type, strict
   * checking would refuse it because of unknown[]. In return, nobody who calls steps is warned
   * about wrong arguments; the check happens in adds and reaches, where the event is known.
   */
  steps: { call(goal: MissionGoal, ...params: unknown[]): number }["call"];
}

/**
 * Under adds this means one more for each event. Under reaches, as for BoxSettingTemplate, it
 * means that a total of 1 is reached, however often the event comes.
 */
const once = () => 1;
/**
 * Passes on the count that the event carries: one event telling of 10 draws gives 10 steps, not 1.
 */
const asTold = (_goal: MissionGoal, count: number) => count;
/**
 * An item may stand in the list several times, and all its amounts count. For itemId 5, a list of
 * 3 of item 5, 2 of item 7 and 4 of item 5 gives 7. Without a match the answer is 0.
 */
const ofItem = ({ itemId }: MissionGoal, items: ItemInfo[]) =>
  items.reduce((sum, { id, amount }) => (id === itemId ? sum + amount : sum), 0);
/**
 * The kind of fight comes from the goal in the design table, so one template serves several kinds.
 * The comparison is strict and converts nothing: a goal without a type counts no fight.
 */
const inFights = ({ type }: MissionGoal, fight: BattleType) => Number(fight === type);
/**
 * Here the kind is fixed when the table below is built, and the goal is ignored. It returns the
 * steps function, so it has to be called in the entry, while inFights is handed over as it is.
 */
const inFight = (fight: BattleType) => (_goal: MissionGoal, type: BattleType) => Number(type === fight);

/**
 * Name links the two arguments: a function that expects something else than its event carries does
 * not compile. Two events that give 3 and 2 steps make 5 in all.
 */
const adds = <Name extends EventName>(eventType: Name, steps: Steps<Name>): Template => ({
  eventType,
  accumulateMission: true,
  steps,
});
/**
 * Each result stands for the whole progress: 3 and then 5 means 5, not 8. Raising the event again
 * while nothing has changed therefore tells the same number. An entry that counts single events
 * must not be built with this, since it would never get beyond one event's worth.
 */
const reaches = <Name extends EventName>(eventType: Name, steps: Steps<Name>): Template => ({
  eventType,
  accumulateMission: false,
  steps,
});

/** Template name → how it counts. Whatever is not here is counted by the server alone. */
export const templates: Partial<Record<string, Template>> = {
  // The player
  LvUpTemplate: reaches(On.PLAYER_GRADE_UP, () => BasicPto.playerInfo?.grade ?? 0),
  LordLvTemplate: reaches(On.PLAYER_UP_UPDATE, () => LordPto.info.lv),
  ForceUpTemplate: reaches(On.FORCE_UPDATE, () => GameForcePto.total),
  SignTemplate: adds(On.SIGN_SUCCESS_MISSION, once),
  ItemCollectTemplate: adds(On.ITEM_COLLECT_MISSION, ofItem),
  FriendAddTemplate: adds(On.FRIEND_REQUEST_MISSION, once),
  RankSeeTemplate: adds(On.OPEN_RANK_MISSION, once),
  LegionOpenTemplate: adds(On.OPEN_LEGION_MISSION, once),
  DailyMissionCompeteCntTemplate: reaches(
    On.MISSION_CNT_MISSION,
    () => MissionPto.getCountList(Mission_Type.DAILY_TASK)?.count ?? 0,
  ),

  // Forge, talents and equipment
  OpenBoxTemplate: adds(On.BOX_OPEN_MISSION, asTold),
  BoxLvUpTemplate: reaches(On.BOX_LV_UPDATE, () => ForgeUpgradesPto.boxGrade?.grade ?? 0),
  BoxSettingTemplate: reaches(On.BOX_SETTING_MISSION, once),
  SellMagicalTemplate: adds(On.SELL_MAGICAL_MISSION, asTold),
  SellGoldTemplate: adds(On.BOX_SELL_JINBI_MISSION, ofItem),
  MagicalAddTemplate: adds(On.MAGICAL_ADD_MISSION, asTold),
  MagicBoxBuyTemplate: reaches(On.BOX_LV_UPDATE, paidForgeLevels),
  GetMagicalOrGeneralTemplate: reaches(On.GET_GENERAL_MAGICAL_MISSION, forgedMagicals),
  MagicalOrGeneralTemplate: reaches(On.MAGICAL_GENERAL_UPDATE, wornMagicals),
  TalentTotalGradeTemplate: reaches(On.TALENT_UPDATE, () =>
    FIGHT_TYPES.reduce((sum, type) => sum + TalentPto.getLv(type), 0),
  ),
  MagicalInBattleTemplate: reaches(On.MAGICAL_GENERAL_UPDATE, wornMagicals),
  TalentDrawTemplate: adds(On.TALENT_DRAW_SUCCESS_MISSION, asTold),
  TalentDrawTotalTemplate: adds(On.TALENT_DRAW_SUCCESS_MISSION, asTold),
  ZhanfaDrawTemplate: adds(On.ZHANFA_DRAW_SUCCESS_MISSION, asTold),
  ZhanfaDrawTotalTemplate: adds(On.ZHANFA_DRAW_SUCCESS_MISSION, asTold),
  JiangyinUpgradeTemplate: reaches(On.JIANGYIN_UPGRADE_MISSION, () => JiangyinPto.totalLevel),
  TreasureComposeTemplate: reaches(On.TREASURE_UP_BACK, () => TreasureMainPto.treasureList.length),
  TreasureLvCntTemplate: reaches(
    On.TREASURE_UP_BACK,
    ({ level = 0 }) => TreasureMainPto.treasureList.filter(({ star }) => star >= level).length,
  ),
  TreasureRecruitTemplate: adds(On.TREASURE_RECRUIT_SUCESS, asTold),
  TreasureRecruitTotalTemplate: adds(On.TREASURE_RECRUIT_SUCESS, asTold),
  JiangyinOpenRuneTemplate: adds(On.JIANGYIN_STATUS_CHANGE_MISSION, once),

  // Generals and horses
  RecruitCntTemplate: adds(On.RECRUIT_SUCCESS_MISSION, asTold),
  GeneralAddTemplate: reaches(On.GENERAL_ADD_MISSION, () => GeneralPto.generalInfos?.length ?? 0),
  GeneralLevelCntTemplate: reaches(
    On.GENERAL_STAR_UP,
    ({ level = 0 }) => GeneralPto.generalInfos?.filter(({ grade }) => grade >= level).length ?? 0,
  ),
  GeneralInBattleTemplate: reaches(
    On.GENERAL_UPDATE,
    () => GeneralPto.teamGenerals.filter(({ gid }) => gid).length,
  ),
  HorseCatchTemplate: adds(On.HORSE_CATCH_SUCCESS_MISSION, asTold),
  HorseRefreshTemplate: adds(On.HORSE_REFRESH_BACK_MISSION, once),
  HorseRefreshTotalTemplate: reaches(On.UPDATE_HORSE_MISSION, () => HorsePto.refreshCnt),
  HorseAccquireTemplate: adds(On.HORSE_ACCQUIRE_BACK, once),
  HorseAccquireTotalTemplate: reaches(On.UPDATE_HORSE_MISSION, () => HorsePto.accquireCnt),
  HorseApplyTemplate: adds(On.HORSE_APPLY_BACK, once),
  HorseFusionTemplate: adds(On.HORSE_FUSION_BACK, once),
  HorseFusionTotalTemplate: reaches(On.UPDATE_HORSE_MISSION, () => HorsePto.fusionCnt),
  HorseOnhookTemplate: reaches(On.HORSE_ONHOOK_UPDATE_LIST, () => HorsePatrolPto.getOnHookList()[0].length),
  HorseHookRewardTemplate: adds(On.HORSE_HOOK_REWARD_MISSION, once),
  HorseUpgradeTemplate: reaches(On.HORSE_UPDATE_INFO, () =>
    Math.max(0, ...HorsePto.getAllHorse().map(({ lv }) => lv)),
  ),

  // Fights
  FightCountsTemplate: adds(On.BATTLE_END_NORMAL_MISSION, inFights),
  PvpChallengeCntTemplate: adds(On.BATTLE_END_NORMAL_MISSION, inFight(BattleType.PvPMatch)),
  TrialChallengeTemplate: adds(On.BATTLE_END_NORMAL_MISSION, inFight(BattleType.Trial)),
  TrialRewardTemplate: reaches(On.TRIAL_INFO_UPDATE, () => TrialPto.trialInfo?.curLevel ?? 0),
  TrialFightNumTemplate: adds(On.BATTLE_END_NORMAL_MISSION, inFight(BattleType.Trial)),
  TrialDailyRewardTemplate: adds(On.TRIAL_DAILY_REWARD_MISSION, once),
  PvePassTemplate: reaches(On.PASS_UPDATE, () => PvePto.pvePassId),
  PveRewardCountsTemplate: adds(On.PASS_REWARD_MISSION, once),
  PveHookCntTemplate: adds(On.PASS_REWARD_MISSION, once),
  TrialMJLevelTemplate: reaches(On.TRIAL_MJ_INFO_UPDATE, () => TrialMingjiangPto.curLevel - 1),
  MineColletCntTemplate: adds(On.MINE_HAUL_MISSION, (_goal, isRobbed: boolean) => Number(!isRobbed)),
  MineRobCntTemplate: adds(On.MINE_HAUL_MISSION, (_goal, isRobbed: boolean) => Number(isRobbed)),
  MineCollectOrRobCompeteTemplate: adds(On.MINE_HAUL_MISSION, once),
  MineBuyCntTemplate: reaches(On.MINE_INFO_UPDATE, () => MinePto.getMineInfo()?.buyMinerNum ?? 0),
  PveQuickRewardCountsTemplate: adds(On.PASS_QUICK_REWARD_MISSION, once),
  DefenceMaxLayerTemplate: reaches(
    On.DEFENSE_WAR_INFO,
    () => DefenceWarPto.getDefenseInfo()?.maxPassLayerId ?? 0,
  ),
  PvpMatchTotalRankTemplate: reaches(On.UPATE_MATCH_FIGHT_LIST, () => MatchPto.rankNo ?? 0),
  BuildingUpgradeTemplate: reaches(
    On.BUILDING_INFO_UPDATE,
    ({ type = BASECAMP_ID }) => BuildingPto.getBuildingById(Number(type))?.grade ?? 0,
  ),
  SoldierLvTemplate: reaches(On.SOLDIER_INFO_UPDATE, () => SoldierPto.highestGrade),
  DefenseUpdateTemplate: adds(On.DEFENSE_UPDATE_MISSION, once),
  SoldierSelectTemplate: adds(On.SOLDIER_SELECT_MISSION, once),

  // Shop and activities
  ShopBuyTemplate: adds(On.MARKET_BUY_MISSION, once),
  ShopRefreshTemplate: adds(On.MARKET_REFRESH_MISSION, once),
  GuyHuntCntTemplate: adds(On.GUY_HUNT_HUNT_MISSION, asTold),
  TreaHuntCntTemplate: adds(On.TREA_HUNT_HUNT_MISSION, asTold),
  MillionForgeCntTemplate: reaches(On.MILLION_FORGE_INFO_UPDATE, () => MillionForgePto.score),
  WarSimulateCntTemplate: adds(On.WAR_SIMULATE_MISSION, asTold),
};

/** How a template's progress is held against the goal: all want more, but a place in a ranking. */
export function progressTypeOf(template = ""): MISSION_PROGRESS_TYPE {
  // A better place is a smaller number: place 40 meets a goal of 50, and place 60 does not. Any
  // other name, whether templates knows it or not, is held as wanting more. A further ranking
  // template has to be added here as well as to the table.
  const isPlace = template === "PvpMatchTotalRankTemplate";
  return isPlace ? MISSION_PROGRESS_TYPE.LESS_THEN : MISSION_PROGRESS_TYPE.GREATER_THEN;
}

/**
 * Counts worn pieces of at least the wanted quality over all fight types; without a quality in the
 * goal the bar is 0. Qualities 3, 5 and 5 with a wanted 5 give 2. The table above can name this
 * function and the two below because function declarations are hoisted; as constants they would
 * have to stand before it.
 */
function wornMagicals({ quality = 0 }: MissionGoal) {
  // getWorn is handed over without its object, so it must not depend on being called as a method,
  // and flatMap also gives it the index and the array. Empty places are dropped before their
  // quality is read.
  return FIGHT_TYPES.flatMap(MagicalPto.getWorn).filter((magical) => magical && magical.qua >= quality)
    .length;
}

/**
 * Adds up amounts, not entries: 10 of quality 4, 3 of quality 5 and 1 of quality 6 give 4 when 5
 * is wanted. Without a quality in the goal the bar is 0.
 */
function forgedMagicals({ quality = 0 }: MissionGoal) {
  return MagicBoxPto.getQuaItemAmountList().reduce(
    (sum, { qua, amount }) => sum + (qua >= quality ? amount : 0),
    0,
  );
}

function paidForgeLevels() {
  // As long as there is no boxGrade, the defaults stand for the very start, and the result is 1 -
  // 1 + 0 = 0.
  const { grade = 1, stage = 0 } = ForgeUpgradesPto.boxGrade ?? {};
  // The first grade is where everyone begins, so it is taken off: grade 3 at stage 2 gives 3 - 1 +
  // 2 = 4.
  return grade - 1 + stage;
}
