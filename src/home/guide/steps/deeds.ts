import { TreasureMainPto } from "@/equipment/treasures/TreasureMainPto";
import { GeneralPto } from "@/generals/GeneralPto";
import { RecruitPto } from "@/generals/recruit/RecruitPto";
import { HorsePto } from "@/horses/HorsePto";
import type { GuideRow } from "../rows";

const total = (counts: number[] = []) => counts.reduce((sum, count) => sum + count, 0);

/** What only a press of the step's button changes, by the names that the tables use. */
const deeds = new Map<string, () => number>([
  ["stars", () => total(GeneralPto.generalInfos?.map(({ star }) => star))],
  ["draws", () => total(RecruitPto.recuitInfos?.map(({ recruitCount }) => recruitCount))],
  ["treasures", () => total(TreasureMainPto.treasureList.map(({ star }) => star))],
  ["horses", () => HorsePto.getAllHorse().length],
]);

/** How the server's records count what the step's press is to do; another number tells that it is done. */
export const countOf = ({ deed = "" }: GuideRow): number | undefined => deeds.get(deed)?.();
