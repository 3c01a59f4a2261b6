import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { GeneralFightType } from "@/foundation/config/ToolConst";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import {
  ShopType,
  ViewConfig,
  type ViewEntry,
  type ViewInfo,
  type ViewParams,
} from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import type { ItemRow, JumpRow, TermRow } from "@/foundation/service/rows";
import { tableRow } from "@/foundation/service/tables";
import { openView, showTips } from "@/foundation/view/habits";
import { ViewManager } from "@/foundation/view/ViewManager";
import { closeViews } from "./closeViews";
import { FeatureLinks } from "./FeatureLinks";
import { openLock } from "./UnlockRules";

/** Goes somewhere; true when the destination opened. */
interface Jump {
  (): boolean | undefined;
  /** The view to which it leads, if that is always the same. */
  destination?: ViewInfo;
}

/** Categories of items that have a view of their own. */
const GENERAL = 10;
const HORSE = 13;
const WEAPON = 14;

function refuse(reason: string) {
  showTips(reason);
  return false;
}

/** Leads to another feature. From a fight there is one way: out of it, and there from home. */
function travel(arrive: () => void) {
  if (FeatureLinks.isInBattle()) return FeatureLinks.leaveFight(arrive);
  arrive();
  return true;
}

/** A view that is open already keeps its place, so what lies over it has to go. */
function open<Entry extends ViewEntry>(view: Entry, ...params: ViewParams<Entry>) {
  return travel(() => {
    ViewManager.Instance.uncover(view);
    openView(view, ...params);
    view.isElsewhere = true;
  });
}

/** A jump that tells the player when its feature is still locked. */
const behind =
  (lock: string, jump: Jump): Jump =>
  () => {
    const reason = openLock(lock);
    return reason ? refuse(reason) : jump();
  };

/** A jump to a view, perhaps behind a lock. */
const to = <Entry extends ViewEntry>(view: Entry, lock = "", ...params: ViewParams<Entry>): Jump =>
  Object.assign(
    behind(lock, () => open(view, ...params)),
    { destination: view },
  );

/** A jump to something for sale; silent where nothing may be sold. */
const toOffer = (jump: Jump): Jump =>
  Object.assign(() => FeatureLinks.canPay() && jump(), { destination: jump.destination });

/** The jump with this id. */
function jumpOf(jumpId: number): Jump | undefined {
  const row = tableRow<JumpRow>(TableConfig.INFO_JUMP, jumpId);
  const jump = row && Reflect.get(JumpViewUtils, row.funName);
  return typeof jump === "function" ? jump : undefined;
}

/** Takes the player to any feature. The design table of jumps names these members. */
export class JumpViewUtils {
  /** Takes the jump with this id. */
  static gotoView(jumpId: number): boolean | undefined {
    const jump = jumpOf(jumpId);
    return jump ? jump() : false;
  }

  /** The view to which the jump with this id leads, if that is always the same. */
  static destinationOf(jumpId: number): ViewInfo | undefined {
    return jumpOf(jumpId)?.destination;
  }

  // Generals, horses and recruiting
  static gotoGeneral = to(ViewConfig.GENERAL, "", { selectType: 0, fightType: GeneralFightType.SHIELD });
  static gotoHorseStrength = to(ViewConfig.GENERAL, UnLockConfig.HORSE, { selectType: 1 });
  static gotoHorseCatch = to(ViewConfig.HORSE_CATCH, UnLockConfig.HORSE);
  static gotoHorseOnhook = to(ViewConfig.HORSE_ONHOOK, UnLockConfig.HORSE);
  static goToRecurit = to(ViewConfig.RECRUIT_VIEW);

  // Chapter road and side modes
  static gotoPass = to(ViewConfig.PASS, UnLockConfig.YTTX);
  static gotoMine = to(ViewConfig.MINE_VIEW, UnLockConfig.KQ);
  static gotoTrial = to(ViewConfig.TRIAL, UnLockConfig.BFSL);
  static gotoTrialMJ = to(ViewConfig.TRIAL_MINGJIANG, UnLockConfig.MJSL);
  static gotoManeuver = to(ViewConfig.MANEUVER_VIEW, UnLockConfig.YW);
  static gotoAlienInvade = to(ViewConfig.ALIEN_INVADE, UnLockConfig.MZRQ);

  /** Only while there is idle income to collect. */
  static gotoPassOnhook = behind(UnLockConfig.GJ, () =>
    FeatureLinks.hasIdleIncome() ? open(ViewConfig.PASS_ONHOOK) : refuse("功能未开启"),
  );

  // Fights against players
  static goToCapture = to(ViewConfig.CAPTURE, UnLockConfig.GCLD);
  static gotoDefense = to(ViewConfig.DEFENSE_PAVILION_VIEW, UnLockConfig.SWJG);

  /** Only while a season runs; keeps silent as long as that is unknown. */
  static goToPvpMatch = behind(UnLockConfig.QXZB, () => {
    const season = FeatureLinks.matchSeason();
    if (!season) return undefined;
    return season.isAct ? open(ViewConfig.PVP_MATCH) : refuse("赛季未开启");
  });

  /** The rank board of this kind. */
  static gotoRank = (rankType: number) => to(ViewConfig.RANK, UnLockConfig.RANK, rankType)();

  // Legion
  static gotoLegionRedPack = to(ViewConfig.LEGION_RED_PACKET, UnLockConfig.LEGION);

  /** The player's legion, or the choice of one. */
  static gotoLegion = behind(UnLockConfig.LEGION, () => {
    EventManager.Instance.emit(EventConfig.OPEN_LEGION_MISSION);
    const legion = FeatureLinks.legion();
    // The server has still to say which.
    if (!legion) return refuse("请稍候");
    return open(legion.legionId ? ViewConfig.LEGION_MENU : ViewConfig.LEGION_CREATE_MENU);
  });

  /** Opens when the server has answered. */
  static gotoLegionBrawl: Jump = () => {
    travel(() => FeatureLinks.enterLegionBrawl());
    return undefined;
  };

  // Buildings, forge and equipment
  static goToBuilding = to(ViewConfig.MILITARY_VIEW, UnLockConfig.JS);
  static gotoBoxLv = to(ViewConfig.BOX_LV);
  static gotoPrintUp = to(ViewConfig.SEAL_VIEW, UnLockConfig.JY, 1);
  static gotoTreasure = to(ViewConfig.TREASURE_MENU, UnLockConfig.BW);
  static gotoTreasureRecruit = to(ViewConfig.TREASURE_MENU, UnLockConfig.BW, { selectType: 2 });
  static goToTreasureAffairs: Jump = () => false;
  /** The tactics draw, third page of the talents. */
  static gotoZhanFa = to(ViewConfig.TALENT, UnLockConfig.ZF, 2);

  /** The talents; leaves the tactics draw, which lies over them. */
  static gotoTalent = behind(UnLockConfig.TALENT, () => {
    closeViews(ViewConfig.WAR_DRAW);
    return open(ViewConfig.TALENT);
  });

  /** The forge stands on the home screen. */
  static gotoForge: Jump = () => travel(() => ViewManager.Instance.closeAllViewExceptMain());

  // Missions
  static gotoSign = to(ViewConfig.SIGN_IN);
  static gotoMission = to(ViewConfig.MISSION_VIEW, UnLockConfig.RCRW);

  // Shop and paid offers
  static gotoShop = to(ViewConfig.SHOP, UnLockConfig.SD);
  static gotoResShop = to(ViewConfig.SHOP, UnLockConfig.SD, ShopType.RES_ID);
  static gotoResHeiShi = to(ViewConfig.SHOP, UnLockConfig.SD, ShopType.SECRET_ID);
  static gotoRecharge = to(ViewConfig.ACTIVITY, UnLockConfig.SD, ShopType.PAY_VIEW_ID);
  static gotoVoucher = to(ViewConfig.ACTIVITY, UnLockConfig.SD, ShopType.RECHANGE_ID);
  static gotoActivity = to(ViewConfig.ACTIVITY, UnLockConfig.HD, ShopType.ACTIVITY_ID);
  static gotoGift = to(ViewConfig.RCMD_VIEW, UnLockConfig.XSTSLB);
  static gotoNewPeople = toOffer(to(ViewConfig.NEW_PEOPLE, UnLockConfig.XRLB));
  static gotoCZGift = toOffer(to(ViewConfig.CZ_GIFT, UnLockConfig.CZLB));
  static gotoMonthCard = toOffer(to(ViewConfig.MONTH_CARD, UnLockConfig.YK, 1));
  static gotoZsCard = toOffer(to(ViewConfig.MONTH_CARD, UnLockConfig.YKZSK, 2));

  /** Shows what an item is, in the view that suits it; the node is the one that was touched. */
  static clickItemShowView(itemId: number, count: number, node: Node) {
    const item = tableRow<ItemRow>(TableConfig.INFO_ITEMS, itemId);
    if (!item) return;
    const { category, extraData = {} } = item;
    if (category === GENERAL)
      FeatureLinks.showGeneral(itemId, extraData.star, extraData.grade, node.components.at(0));
    else if (category === WEAPON) showWeapon(extraData);
    else if (category === HORSE) openView(ViewConfig.HORSE_DESC, { itemId, star: 0, lv: 1 });
    else {
      const counts = count < 0 ? 1 : count;
      const place = { pos: node.parent?.toWorld(node.position), itemH: node.height * node.scaleY };
      openView(ViewConfig.ITEM_COMMON_TIPS, { id: itemId, counts, ...place });
    }
  }

  /** Explains a term of the game beside the place that was touched, in the space of the tips layer. */
  static clickTextView(termId: number, pos: { x: number; y: number }) {
    const term = tableRow<TermRow>(TableConfig.INFO_JUMP_TEXT, termId);
    if (!term) return;
    openView(ViewConfig.BUFF_TIP, { desc: `${term.name}:\n${term.desc}`, pos, x: -30, y: 10 });
  }
}

function showWeapon(general: NonNullable<ItemRow["extraData"]>) {
  const { sbTmpId = 0 } = general;
  const weapon = tableRow<{ kind: number }>(TableConfig.INFO_MAGICALS, sbTmpId);
  openView(ViewConfig.ATLAS_WEAPON, { id: "", type: weapon?.kind, general, isTabel: true });
}
