import { JiangyinPto } from "@/equipment/seals/JiangyinPto";
import { expNeeded } from "@/equipment/seals/track";
import { TreasureMainPto } from "@/equipment/treasures/TreasureMainPto";
import { GeneralPto } from "@/generals/GeneralPto";
import { RecruitPto } from "@/generals/recruit/RecruitPto";
import { HorsePto } from "@/horses/HorsePto";
import type { GuideRow } from "../rows";

const total = (counts: number[] = []) => counts.reduce((sum, count) => sum + count, 0);

function sealLevels() {
  const { jiangyinDevInfo: dev, totalLevel } = JiangyinPto;
  return dev ? totalLevel + dev.exp / expNeeded(dev) : 0;
}

/** What only a press of the step's button changes, by the names that the tables use. */
const deeds = new Map<string, () => number>([
  ["stars", () => total(GeneralPto.generalInfos?.map(({ star }) => star))],
  ["draws", () => total(RecruitPto.recuitInfos?.map(({ recruitCount }) => recruitCount))],
  ["treasures", () => total(TreasureMainPto.treasureList.map(({ star }) => star))],
  ["horses", () => HorsePto.getAllHorse().length],
  ["seals", sealLevels],
]);

/**
 * How the server's records count what the step's press is to do: another whole number tells that it is done, another
 * fraction that it has come nearer.
 */
export const countOf = ({ deed = "" }: GuideRow): number | undefined => deeds.get(deed)?.();
