import { GeneralPto } from "./GeneralPto";
import { GeneralTables } from "./GeneralTables";
import type { GeneralRecord } from "./protocol";

const qualityOf = (gTmpId: number) => GeneralTables.getGenTable(gTmpId)?.quality ?? 0;

/** The player's generals who could take the place of this fight type: higher quality first, then more stars. */
export function substitutesFor(fightType: number): GeneralRecord[] {
  return (GeneralPto.generalInfos ?? [])
    .filter(
      ({ gTmpId }) =>
        GeneralTables.getGenTable(gTmpId)?.fightType === fightType && !GeneralPto.isInTeam(gTmpId),
    )
    .sort((a, b) => qualityOf(b.gTmpId) - qualityOf(a.gTmpId) || b.star - a.star);
}

/** All generals that can be collected, higher quality first. */
export function byQuality(): number[] {
  return GeneralTables.atlasGenerals.sort((a, b) => qualityOf(b) - qualityOf(a));
}

/** The generals of one camp, or of all for 0: first the team, then the player's others, then those still to be won. */
export function rosterOf(home: number): number[] {
  const nearness = (id: number) =>
    Number(GeneralPto.isInTeam(id)) + Number(!!GeneralPto.getGeneralInfoByTmpId(id));
  return byQuality()
    .filter((id) => !home || GeneralTables.getGenTable(id)?.home === home)
    .sort((a, b) => nearness(b) - nearness(a));
}
