/*
 * Raises bonds between collected members, one level at a time, and turns their levels into force
 * and attributes. It does not know how members are kept: for each kind a reader is registered
 * through bondMembers, and an upgrade asks it for the members' levels. The reader for generals is
 * registered here and answers with the star.
 */
import { type BondRow, canRise } from "@/generals/bonds/bondRules";
import { CollectType } from "@/generals/bonds/CollectType";
import { calls } from "@/generals/bonds/protocol";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { table } from "../../tables";
import { roster } from "./generals";

/** A member's star, stage or level; nothing for one that the player has not collected. */
type MemberLevel = (player: Player, memberId: number) => number | undefined;

const rows = table<BondRow>("info_collect");
const KINDS = [CollectType.General, CollectType.Horse, CollectType.Treasure, CollectType.War];

const memberLevels = new Map<CollectType, MemberLevel>();

/** Lets the feature that keeps a kind of members tell their levels. */
export function bondMembers(type: CollectType, levelOf: MemberLevel): void {
  // One reader for each kind; a later registration replaces the earlier.
  memberLevels.set(type, levelOf);
}

bondMembers(CollectType.General, (player, gTmpId) => player.get(roster).stars.get(gTmpId));

/** Bond → level. Whoever has played for long has raised 桃园结义. */
const levels = state(({ grade }) => new Map<number, number>(grade >= 100 ? [[102, 4]] : []));

feature(calls, {
  login(player) {
    for (const type of KINDS) {
      const ids = Object.keys(rows).filter((id) => rows[id].sys === type);
      const bonds = ids.map(Number).map((bondId) => ({ bondId, lv: player.get(levels).get(bondId) ?? 0 }));
      player.send("rpc_client_bond_list", type, bonds);
    }
  },
  // Level 4 with a factor of 50 adds 200, and attributes gives the same number under the row's
  // buffId.
  force: (player) => [...player.get(levels)].reduce((sum, [id, lv]) => sum + rows[id].buffValFactor * lv, 0),
  attributes: (player) =>
    Array.from(player.get(levels), ([id, lv]) => [rows[id].buffId, rows[id].buffValFactor * lv]),

  answers: {
    rpc_server_bond_upgrade(player, bondId) {
      const row = rows[bondId];
      const own = player.get(levels);
      const lv = own.get(bondId) ?? 0;
      // An unknown bond is refused before its row is read. A kind without a reader yields
      // undefined, the same as a member not collected.
      const rises = row !== undefined && canRise(row, lv, (id) => memberLevels.get(row.sys)?.(player, id));
      if (rises) own.set(bondId, lv + 1);
      player.send("rpc_client_bond_upgrade", { bondId, lv: lv + Number(rises) }, resultOf(rises));
    },
  },
});
