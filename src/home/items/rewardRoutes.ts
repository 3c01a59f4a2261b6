import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { TipsManager } from "@/foundation/dialog/TipsManager";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager, type EventName, type EventWith } from "@/foundation/service/EventManager";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { ShowQueue } from "@/foundation/unlock/ShowQueue";
import { ViewManager } from "@/foundation/view/ViewManager";
import { RecruitPto } from "@/generals/recruit/RecruitPto";
import { MineLogbookPto } from "@/pve/mine/MineLogbookPto";
import { GameConst } from "@/startup/config/GameConst";
import { ItemPto } from "./ItemPto";
import type { ItemInfo, ItemTipExtra } from "./protocol";
import { popUp, showDrawn, showGain } from "./rewardPopup";

/** One thing that happens when items have been gained. */
type Step = (items: ItemInfo[], extra: ItemTipExtra[]) => void;

const tell =
  (event: EventWith<[items: ItemInfo[]]>): Step =>
  (items) =>
    EventManager.Instance.emit(event, items);

const open =
  (view: ViewInfo<[items: ItemInfo[]]>): Step =>
  (items) =>
    ShowQueue.show(view, items);

const gain: Step = (items) => showGain(items);
const drawn: Step = (items) => showDrawn(items);
const recruits: Step = (items) => RecruitPto.showCards(items);

/** The page that has drawn them shows them when it hears this event; a popup does when the player has left that page. */
const unlessHeard =
  (event: EventName): Step =>
  (items, extra) => {
    if (!EventManager.Instance.hears(event)) drawn(items, extra);
  };

/** The page that hears this event gets the items with it; a popup shows them when there is none, or a fight before it. */
const toPage =
  (event: EventWith<[items: ItemInfo[]]>, popup = drawn): Step =>
  (items, extra) => {
    const isThere = EventManager.Instance.hears(event) && !FeatureLinks.isInBattle();
    (isThere ? tell(event) : popup)(items, extra);
  };

/**
 * What is claimed at the result of a fight shows over it. While one is fought, late rewards and payments wait for its end, and
 * so do those that come back with the connection, under whose cover nobody would see them.
 */
const reward: Step = (items, extra) =>
  FeatureLinks.showsResult() && !ViewManager.Instance.isCovered ? popUp(items) : gain(items, extra);

const float: Step = (items) => TipsManager.Instance.showItemTips(items);

const sound: Step = () => AudioManager.ins.playSound(AudioConfig.GET_ITEM_AWARD);

const keepForMine: Step = (items) => {
  if (ViewManager.Instance.isOpen(ViewConfig.MINE_VIEW) || ItemPto.isInMineFight()) float(items, []);
  else ItemPto.mineRwardsTag = true;
};

/** Why items were gained → what the player sees and who hears of it. */
const ROUTES: Record<string, Step[]> = {
  // The feature shows these itself.
  firstLogin: [],
  "pvp.fight": [],
  "match.fightNormalEnd": [],
  "match.fightVisitEnd": [],
  "pve.fightEnd": [],
  "horse.catch": [],
  "trial.challengeReward": [],
  payYuekaZhongshenka: [],
  payPveHookTime: [],
  "market.fastBuy": [],
  "legionBoss.fightResult": [],
  "legionBattle.endFight": [],
  "player.bornReward": [],
  "dw.fightEnd": [],
  "maneuver.fightEnd": [],
  "alienInvade.fightResult": [],
  "trialMJ.fight": [],
  "lbrawl.fightEnd": [],

  "mbox.sell": [tell(EventConfig.BOX_SELL_JINBI_MISSION)],
  "mbox.sellRandReward": [(items) => GameConst.IS_IN_BATTLE || float(items, [])],
  "mission.mainComplete": [float],
  "item.sysOpen": [float],
  "recruit.fixedReward": [float, sound],
  "recruit.general": [toPage(EventConfig.UPDATE_RECRUIT_RESULT, recruits)],
  "talent.sell": [tell(EventConfig.TALENT_SELL_AWARD)],
  "mine.getSettle": [keepForMine, () => MineLogbookPto.onHaul()],
  "horse.getHookReward": [tell(EventConfig.HORSE_HOOK_REWARD_MISSION), reward],
  "horse.fusion": [float],
  "horse.break": [(items) => ItemPto.floatTips(items, "放生获得 ")],
  "treasure.recruit": [open(ViewConfig.TREASURE_RECRUIT_RESULT)],
  "zhanfa.draw": [open(ViewConfig.WAR_GET)],
  "lr.open": [
    sound,
    (items, extra) => ShowQueue.show(ViewConfig.LEGION_RED_PACKET_RESULT, { items, extra }),
    float,
  ],
  "adv.adventure": [unlessHeard(EventConfig.ADVENTURE_RESULT)],
  "weekly_act.guy_hunt": [unlessHeard(EventConfig.GUY_HUNT_HUNT_BACK)],
  "weekly_act.treaHunt_pick": [toPage(EventConfig.TREA_HUNT_RESULT_UPDATE)],
  "weekly_act.warSimul_simu": [toPage(EventConfig.TREA_HUNT_RESULT_UPDATE)],
  "activityHorse.pickHorse": [toPage(EventConfig.ACT_HORSE_RESULT)],
  "drawAct.draw": [toPage(EventConfig.ACT_TALENT_ITEM_RESULT)],
};

const COMMON: Step[] = [sound, reward];

/** Shows gained items where their reason says; without a word of its own it is the reward popup. */
export function showReward(reason: string, items: ItemInfo[], extra: ItemTipExtra[]): void {
  const steps = Object.hasOwn(ROUTES, reason) ? ROUTES[reason] : COMMON;
  for (const step of steps) step(items, extra);
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.BOX_SELL_JINBI_MISSION]: [items: ItemInfo[]];
    [EventConfig.UPDATE_RECRUIT_RESULT]: [items: ItemInfo[]];
    [EventConfig.TALENT_SELL_AWARD]: [items: ItemInfo[]];
    [EventConfig.HORSE_HOOK_REWARD_MISSION]: [items: ItemInfo[]];
    [EventConfig.TREA_HUNT_RESULT_UPDATE]: [items: ItemInfo[]];
    [EventConfig.ACT_HORSE_RESULT]: [items: ItemInfo[]];
    [EventConfig.ACT_TALENT_ITEM_RESULT]: [items: ItemInfo[]];
  }
}
