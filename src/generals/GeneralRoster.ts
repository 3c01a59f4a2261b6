import { GeneralTables } from "./GeneralTables";
import type { GeneralRecord } from "./protocol";

/** The player's generals and the team of four, as the server has told them; reached as `GeneralPto`. */
export class GeneralRoster extends GeneralTables {
  protected static _generalInfos: GeneralRecord[] | undefined;
  protected static _teamGenerals: GeneralRecord[] = [];

  /** All generals of the player, in the server's order; nothing before it has sent them. */
  static get generalInfos(): GeneralRecord[] | undefined {
    return GeneralRoster._generalInfos;
  }

  /** The team: one place for each fight type, in their order; a free place has no `gid`. */
  static get teamGenerals(): GeneralRecord[] {
    return GeneralRoster._teamGenerals;
  }

  /** A general of the player. */
  static getGeneralInfoById(gid: string): GeneralRecord | null {
    return GeneralRoster._generalInfos?.find((general) => general.gid === gid) ?? null;
  }

  /** The player's general of this template. */
  static getGeneralInfoByTmpId(gTmpId: number): GeneralRecord | null {
    return GeneralRoster._generalInfos?.find((general) => general.gTmpId === gTmpId) ?? null;
  }

  /** Whether the general of this template fights in the team. */
  static isInTeam(gTmpId: number): boolean {
    return GeneralRoster._teamGenerals.some((slot) => slot.gid && slot.gTmpId === gTmpId);
  }

  /** How many of the team are of 魏, 蜀, 吴 and 群. */
  static getBuffInfo(): number[] {
    const homes = GeneralRoster._teamGenerals.map(
      ({ gid, gTmpId }) => gid && GeneralRoster.getGenTable(gTmpId)?.home,
    );
    return [1, 2, 3, 4].map((home) => homes.filter((one) => one === home).length);
  }
}
