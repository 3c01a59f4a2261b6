import { GeneralPto } from "./GeneralPto";
import { GeneralTables } from "./GeneralTables";
import type { GeneralRecord } from "./protocol";

/** For tests: a general of the player, whose `gid` is "g" and its template. */
export function generalOf(gTmpId: number, star = 0): GeneralRecord {
  return { gid: `g${gTmpId}`, gTmpId, name: "", grade: 1, star, headSkinId: 0, force: [0, 10] };
}

/** For tests: gives the player a team, each general in the place of its fight type, and others beside it. */
export function own(team: GeneralRecord[], others: GeneralRecord[] = []): void {
  const slots = [1, 2, 3, 4].map(
    (type) =>
      team.find(({ gTmpId }) => GeneralTables.getGenTable(gTmpId)?.fightType === type) ?? {
        ...generalOf(0),
        gid: "",
      },
  );
  GeneralPto.rpc_client_general_list([...team, ...others]);
  GeneralPto.rpc_client_general_formation_info(slots);
}
