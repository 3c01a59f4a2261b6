/*
 * Keeps the layout of each player's base, checks changes to it and recommends one. The entries are
 * sent at login; a save is tested as a whole by isSound, and only then replaces them and is sent
 * back. The allowance that grows with the base camp limits both the check and the recommendation.
 * Through muster.base the same entries, with their grades added, take the field in battle.
 */
import { BuildingType, OuterBuildingMinBid } from "@/battle/map/GameObjConst";
import { MapConst } from "@/battle/map/MapConst";
import { getFloorValue } from "@/foundation/text/MapTools";
import { BASECAMP_ID } from "@/military/MilitaryConst";
import { calls, type DefenseEntry } from "@/military/protocol";
import type { BuildingAmountRow } from "@/military/rows";
import { muster } from "../../battle/armies";
import { countDeed } from "../../deeds";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { table } from "../../tables";
import { isVeteran } from "../home/player";
import { buildingRows, gradeOf } from "./buildings";
import { build, HOMEMADE, OUTWORKS, RECOMMENDED } from "./plans";

const { MAP_COL, MAP_ROW, DEFENSE_PLACE_BUILIDNG_MIN_ROW: FIRST_ROW } = MapConst;

/**
 * A veteran starts with a layout of four towers and 42 walls, others with the recommended plan
 * without towers or walls.
 */
const base = state((player) => ({
  entries: isVeteran(player) ? build(HOMEMADE, [1003, 1007, 1002, 1002], 42) : build(RECOMMENDED, [], 0),
}));

/** `buildingType` → how many the player's base may hold. */
function allowanceOf(player: Player): Record<number, number> {
  const rows = table<BuildingAmountRow>("info_building_amount");
  // With no fitting row the record is empty. A limit read from it is then undefined, the
  // comparison in isSound fails, and the layout is refused.
  return getFloorValue(gradeOf(player, BASECAMP_ID), rows)?.building_amount ?? {};
}

/** One of each unlocked tower, the rarest first, and then as many more of each as may stand. */
function bestTowers(player: Player): number[] {
  const kinds = Object.entries(buildingRows)
    .filter(([id, row]) => row.buildingType === BuildingType.Tower && gradeOf(player, Number(id)))
    .sort(([, a], [, b]) => b.order - a.order);
  // Each round takes every kind that may still have one more. With A allowed once and B three
  // times, the result is A, B, B, B; a kind without maxAmount is left out.
  return [0, 1, 2, 3, 4, 5].flatMap((had) =>
    kinds.filter(([, { maxAmount = 0 }]) => had < maxAmount).map(([id]) => Number(id)),
  );
}

/** Whether these buildings are the player's, not too many, within the yard and clear of one another. */
function isSound(player: Player, buildings: DefenseEntry[]): boolean {
  // Must come first: gradeOf gives 0 for an unknown template as well as a locked one, and the
  // lines below read its row unguarded.
  if (!buildings.every(({ tmpId, pos }) => gradeOf(player, tmpId) && pos.length === 2)) return false;
  const allowance = allowanceOf(player);
  const count = (matches: (tmpId: number) => boolean) =>
    buildings.filter(({ tmpId }) => matches(tmpId)).length;
  const areFewEnough = buildings.every(({ tmpId }) => {
    // A kind without its own maxAmount may fill the whole allowance of its type.
    const { buildingType, maxAmount = allowance[buildingType] } = buildingRows[tmpId];
    const ofItsType = count((other) => buildingRows[other].buildingType === buildingType);
    return count((other) => other === tmpId) <= maxAmount && ofItsType <= allowance[buildingType];
  });
  // Lists each tile covered, counting from pos: a building of 2 by 2 at column 10, row 33 covers
  // 10,33 and 11,33 and 10,34 and 11,34.
  const tiles = buildings.flatMap(({ tmpId, pos: [col, row] }) => {
    const [width, height] = buildingRows[tmpId].size;
    return Array.from({ length: width * height }, (_, i) => [col + (i % width), row + Math.floor(i / width)]);
  });
  // Tiles become strings because a Set compares arrays by identity. A tile covered twice makes the
  // set smaller than the list, which reveals an overlap.
  return (
    areFewEnough &&
    count((tmpId) => tmpId === BASECAMP_ID) === 1 &&
    tiles.every(([col, row]) => col >= 0 && col < MAP_COL && row >= FIRST_ROW && row < MAP_ROW) &&
    new Set(tiles.map(String)).size === tiles.length
  );
}

function sendBase(player: Player<typeof calls>) {
  player.send("rpc_client_defense_info", player.get(base).entries);
}

// Entries for which gradeOf gives 0 fight at grade 1.
muster.base = (player) =>
  player.get(base).entries.map((entry) => ({ ...entry, grade: gradeOf(player, entry.tmpId) || 1 }));

feature(calls, {
  login: sendBase,

  deeds: ["DefenseUpdateTemplate"],

  answers: {
    rpc_server_defense_save(player, entries) {
      // The outworks are not the player's to change.
      const own = entries.filter(({ bid }) => bid < OuterBuildingMinBid);
      const isKept = isSound(
        player,
        own.filter(({ bid }) => bid > 0),
      );
      if (isKept) {
        // The client's outworks were filtered out above, so the server's own are put back with
        // each save.
        player.get(base).entries = [...own, ...OUTWORKS];
        countDeed(player, "DefenseUpdateTemplate");
        sendBase(player);
      }
      player.send("rpc_client_defense_save", resultOf(isKept));
    },

    rpc_server_fetch_cur_recommend_defense(player) {
      const allowance = allowanceOf(player);
      // bestTowers heeds the limit of each kind, the slice that of all towers together; the rarest
      // stay because they come first.
      const towers = bestTowers(player).slice(0, allowance[BuildingType.Tower]);
      player.send(
        "rpc_client_fetch_cur_recommend_defense",
        build(RECOMMENDED, towers, allowance[BuildingType.Wall]),
      );
    },
  },
});
