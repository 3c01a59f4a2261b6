import {
  MainType,
  ViewConfig,
  type ViewEntry,
  type ViewInfo,
  type ViewParams,
} from "@/foundation/config/ViewConfig";
import { LegionBossPto } from "@/legion/boss/LegionBossPto";
import { LegionPto } from "@/legion/LegionPto";
import { FightAlienPto } from "@/pve/crusade/FightAlienPto";
import { PvePto } from "@/pve/road/PvePto";
import { BattleType } from "../BattleType";

/** A view that opens again after a fight, with what it was open with. */
export interface ViewAfterFight {
  view: ViewEntry;
  param?: unknown;
}

/** Stars that win the stage of the chapter road that was fought last. */
export const passStar = () => PvePto.getPassTable(PvePto.pveInfo?.curId ?? 0)?.pass_star ?? 1;

/** The part of the home screen that a fight with so many stars returns to. */
export function homePageAfter(type: BattleType, star: number): MainType {
  if (type === BattleType.Mine || type === BattleType.Friend) return MainType.GENERAL;
  if (type !== BattleType.PvEUnify) return MainType.COPY;
  const endsChapter =
    PvePto.pvePassId === PvePto.pveMiscInfo.max_lv || PvePto.getPassTable(PvePto.nowPassId)?.lid === 1;
  return star >= passStar() && endsChapter ? MainType.PASS : MainType.GENERAL;
}

/** The views that open again after a fight, in their order. */
export function viewsAfter(type: BattleType, page: MainType): ViewAfterFight[] {
  const when = <Entry extends ViewEntry>(isWanted: boolean, view: Entry, ...[param]: ViewParams<Entry>) =>
    isWanted ? [{ view, param }] : [];
  const always = (...views: ViewInfo<[]>[]) => views.map((view) => ({ view }));
  const views: Partial<Record<BattleType, ViewAfterFight[]>> = {
    [BattleType.PvPSiege]: always(ViewConfig.CAPTURE),
    [BattleType.PvEUnify]: when(page === MainType.PASS, ViewConfig.PASS),
    [BattleType.PvPMatch]: always(ViewConfig.PVP_MATCH),
    [BattleType.Mine]: always(ViewConfig.MINE_VIEW),
    [BattleType.Trial]: always(ViewConfig.TRIAL),
    [BattleType.FightSelf]: always(ViewConfig.MILITARY_VIEW, ViewConfig.DEFENCE_FORMAT_EDITOR),
    [BattleType.LegionBoss]: when(LegionBossPto.isOpen && LegionPto.inLegion(), ViewConfig.LEGION_MENU, {
      selectType: 3,
    }),
    [BattleType.LegionBattle]: when(LegionPto.inLegion(), ViewConfig.LEGION_BATTLE_MAIN, { selectedId: 1 }),
    [BattleType.DefensePavilion]: always(ViewConfig.DEFENSE_PAVILION_VIEW),
    [BattleType.FightAlien]: when(FightAlienPto.isOpen, ViewConfig.YZ_PASS),
    [BattleType.AlienInvade]: always(ViewConfig.ALIEN_INVADE),
    [BattleType.Maneuver]: always(ViewConfig.MANEUVER_VIEW),
    [BattleType.Trial_MJ]: always(ViewConfig.TRIAL_MINGJIANG),
  };
  return views[type] ?? [];
}
