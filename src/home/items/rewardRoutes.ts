import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { TipsManager } from "@/foundation/dialog/TipsManager";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { Stage } from "@/foundation/unlock/Stage";
import { MinePto } from "@/pve/mine/MinePto";
import { GameConst } from "@/startup/config/GameConst";
import { ItemPto } from "./ItemPto";
import type { ItemInfo, ItemTipExtra } from "./protocol";

/** One thing that happens when items have been gained. */
type Step = (items: ItemInfo[], extra: ItemTipExtra[]) => void;

const tell =
  (event: string): Step =>
  (items) =>
    EventManager.Instance.emit(event, items);

const open =
  (view: ViewInfo): Step =>
  (items) =>
    Stage.views.showView(view, items);

const float: Step = (items) => TipsManager.Instance.showItemTips(items);

const sound: Step = () => AudioManager.ins.playSound(AudioConfig.GET_ITEM_AWARD);

const keepForMine: Step = (items) => {
  if (Stage.views.isOpen(ViewConfig.MINE_VIEW.viewName) || ItemPto.isInMineFight()) float(items, []);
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
  "weekly_act.guy_hunt": [],
  "player.bornReward": [],
  "dw.fightEnd": [],
  "maneuver.fightEnd": [],
  "alienInvade.fightResult": [],
  "trialMJ.fight": [],
  "adv.adventure": [],
  "lbrawl.fightEnd": [],

  "mbox.sell": [tell(EventConfig.BOX_SELL_JINBI_MISSION)],
  "mbox.sellRandReward": [(items) => GameConst.IS_IN_BATTLE || float(items, [])],
  "mission.mainComplete": [float],
  "item.sysOpen": [float],
  "recruit.fixedReward": [float, sound],
  "recruit.general": [tell(EventConfig.UPDATE_RECRUIT_RESULT)],
  "talent.sell": [tell(EventConfig.TALENT_SELL_AWARD)],
  "mine.getSettle": [keepForMine, () => MinePto.onHaul()],
  "horse.getHookReward": [tell(EventConfig.HORSE_HOOK_REWARD_MISSION), open(ViewConfig.ITEM_GET_VIEW)],
  "horse.fusion": [float],
  "horse.break": [(items) => ItemPto.floatTips(items, "放生获得 ")],
  "treasure.recruit": [open(ViewConfig.TREASURE_RECRUIT_RESULT)],
  "zhanfa.draw": [open(ViewConfig.WAR_GET)],
  "lr.open": [
    sound,
    (items, extra) => Stage.views.showView(ViewConfig.LEGION_RED_PACKET_RESULT, { items, extra }),
    float,
  ],
  "weekly_act.treaHunt_pick": [tell(EventConfig.TREA_HUNT_RESULT_UPDATE)],
  "weekly_act.warSimul_simu": [tell(EventConfig.TREA_HUNT_RESULT_UPDATE)],
  "activityHorse.pickHorse": [tell(EventConfig.ACT_HORSE_RESULT)],
  "drawAct.draw": [tell(EventConfig.ACT_TALENT_ITEM_RESULT)],
};

const COMMON = [sound, open(ViewConfig.ITEM_GET_VIEW)];

/** Shows gained items where their reason says; without a word of its own it is the reward popup. */
export function showReward(reason: string, items: ItemInfo[], extra: ItemTipExtra[]): void {
  for (const step of ROUTES[reason] ?? COMMON) step(items, extra);
}
