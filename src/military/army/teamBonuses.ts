import { TableConfig } from "@/foundation/config/TableConfig";
import { wholeTable } from "@/foundation/service/tables";
import { attrName } from "@/foundation/text/attrText";
import { BuildingPto } from "../BuildingPto";
import { sumBonuses } from "../bonuses";
import { MilitaryShowType, UnlockState } from "../MilitaryConst";
import { SoldierPto } from "../SoldierPto";

/** Values of `belong` in `info_buff_desc`. */
const BELONG = { [MilitaryShowType.Building]: 1, [MilitaryShowType.Soldier]: 2 };

const ofBuildings = () =>
  sumBonuses(
    BuildingPto.getBuildingList(true).map(({ tmpId, grade }) => [
      grade,
      BuildingPto.getTable(tmpId)?.cmderProps,
    ]),
  );

const ofSoldiers = () =>
  sumBonuses(
    SoldierPto.soldierInfos
      .filter(({ unlockState }) => unlockState === UnlockState.Unlocked)
      .map(({ sid, grade }) => [grade, SoldierPto.getSoldierTable(sid)?.buff]),
  );

/**
 * Every attribute that buildings, or soldiers, can add to the team, with what the unlocked ones add together. Two of one
 * name that add the same are one to the player.
 */
export function teamBonuses(type: MilitaryShowType): [key: string, value: number][] {
  const sums = type === MilitaryShowType.Building ? ofBuildings() : ofSoldiers();
  const attributes = wholeTable<{ belong?: number }>(TableConfig.INFO_BUFF_DESC);
  const bonuses = Object.keys(attributes)
    .filter((key) => attributes[key].belong === BELONG[type])
    .sort()
    .map((key): [key: string, value: number] => [key, sums[key] ?? 0]);
  return [...new Map(bonuses.map((bonus) => [`${attrName(bonus[0])}${bonus[1]}`, bonus])).values()];
}
