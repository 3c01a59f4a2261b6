/*
 * Keeps the level and claimed rewards of each player's buildings and lets them rise for a price.
 * The base camp's level decides through gradeOf which others are open, so raising it may also send
 * the client records of other buildings. Upgrades, rewards and the test command change the one
 * state map, from which force, attributes and mission progress are reckoned anew when asked for.
 */
import { getFloorValue } from "@/foundation/text/MapTools";
import { ArchiveStatus, archiveStatus, BASECAMP_ID } from "@/military/MilitaryConst";
import { type BuildingRecord, calls } from "@/military/protocol";
import type { BuildingRow } from "@/military/rows";
import { feature } from "../../feature";
import { type Player, state } from "../../Player";
import type { Rewards } from "../../rewards";
import { table } from "../../tables";
import { gain, pay, startWith } from "../home/items";
import { isNewcomer, isVeteran } from "../home/player";

export const buildingRows = table<BuildingRow>("info_building");

/** Template → grade of a veteran's buildings; all others begin at 1. */
const VETERAN: Record<number, number> = { 1000: 25, 1001: 41, 1002: 40, 1003: 18, 1007: 9 };

/** Force that each level of a building adds to each place of the team. */
const FORCE_PER_LEVEL = 30;

/** Template → level and claimed rewards; a veteran has left the last reward of each building. */
const buildings = state(
  (player) =>
    new Map(
      Object.entries(buildingRows)
        .filter(([, row]) => row.maxLV)
        .map(([id, { achievement = {} }]) => {
          const grade = (isVeteran(player) && VETERAN[Number(id)]) || 1;
          // Integer keys come in ascending order, so the slice below leaves out the highest level
          // reached. With rewards at 10, 20 and 30 and a grade of 25, level 10 counts as claimed
          // and 20 can still be fetched.
          const reached = Object.keys(achievement)
            .map(Number)
            .filter((level) => level <= grade);
          return [Number(id), { grade, achRec: reached.slice(0, -1) }];
        }),
    ),
);

/** The level of one of the player's buildings; 0 while it is locked. */
export function gradeOf(player: Player, tmpId: number): number {
  const own = player.get(buildings);
  // An unknown template has no openCond; the comparison with undefined is false, and the result is
  // 0.
  const isOpen = (own.get(BASECAMP_ID)?.grade ?? 0) >= buildingRows[tmpId]?.openCond;
  return isOpen ? (own.get(tmpId)?.grade ?? 0) : 0;
}

/**
 * At grade 10, with quality 2 and a width of 2, hp is (400 + 600) * 2 * 2 = 4000 and attack (30 +
 * 60) * 2 = 180. A building without attackRange has attack 0.
 */
function valuesOf(tmpId: number, grade: number) {
  const { quality, attackRange, size } = buildingRows[tmpId];
  const hp = (400 + 60 * grade) * quality * size[0];
  return JSON.stringify({ hp, attack: attackRange ? (30 + 6 * grade) * quality : 0 });
}

function recordsOf(player: Player): BuildingRecord[] {
  // The record carries the stored grade, which is at least 1 at the start even for a locked
  // building; canUpGrade is 0 while it is locked and 1 once it is open.
  return Array.from(player.get(buildings), ([tmpId, { grade, achRec }]) => ({
    tmpId,
    grade,
    canUpGrade: Math.sign(gradeOf(player, tmpId)),
    upCompleteTime: 0,
    extra: valuesOf(tmpId, grade),
    achRec,
  }));
}

/** Sends this building, and after the base camp those that its new level unlocks. */
function sendChanged(player: Player<typeof calls>, tmpId: number) {
  // Equality picks just the buildings that open at this very level. It relies on the camp rising
  // one level at a time and on the new level being stored already.
  const opens = (id: number) => tmpId === BASECAMP_ID && buildingRows[id].openCond === gradeOf(player, tmpId);
  for (const record of recordsOf(player))
    if (record.tmpId === tmpId || opens(record.tmpId)) player.send("rpc_client_building_single", record);
}

function upgrade(player: Player, tmpId: number) {
  const own = player.get(buildings).get(tmpId);
  const row = buildingRows[tmpId];
  // A building without maxLV has no entry in the map, and a locked one has grade 0; both are
  // refused here.
  if (!own || !gradeOf(player, tmpId) || own.grade >= row.maxLV) return false;
  // The condition is looked up by the building's present level and compared with the player's
  // level. It stands before pay, which takes the price as soon as it succeeds.
  if (player.grade < (getFloorValue(own.grade, row.upGradeCond) ?? 0)) return false;
  // Reckoned twice: here and in src/military/BuildingPto.ts.
  if (!pay(player, { [row.costItemId]: getFloorValue(own.grade, row.costItemNum) ?? 0 })) return false;
  // Raised only after paying, since the price belongs to the level being left.
  own.grade++;
  sendChanged(player, tmpId);
  return true;
}

// The stone for the level that the guide builds.
startWith((player): Rewards => (isNewcomer(player) ? { [buildingRows[BASECAMP_ID].costItemId]: 3 } : {}));

feature(calls, {
  login(player) {
    player.send("rpc_client_building_list", recordsOf(player));
  },

  // Level 1 adds nothing, so locked buildings do not count: level 25 gives 24 * 30 = 720.
  force: (player) =>
    [...player.get(buildings).values()].reduce((sum, { grade }) => sum + FORCE_PER_LEVEL * (grade - 1), 0),

  // Where a building has two, both have one name, and mean the same.
  attributes: (player) =>
    Object.entries(buildingRows).flatMap(([id, { cmderProps }]) =>
      Object.entries(getFloorValue(gradeOf(player, Number(id)), cmderProps) ?? {}).slice(0, 1),
    ),

  standing: {
    // A mission that names no building means the base camp.
    BuildingUpgradeTemplate: (player, { extraData }) =>
      gradeOf(player, Number(extraData.type ?? BASECAMP_ID)),
  },

  answers: {
    rpc_server_building_upgrade(player, tmpId) {
      player.send("rpc_client_building_upgrade", tmpId, Number(upgrade(player, tmpId)));
    },

    rpc_server_building_preview_next_prop(player, tmpId) {
      const grade = gradeOf(player, tmpId);
      // A locked building has grade 0 and gets no answer.
      if (grade) player.send("rpc_client_building_preview_next_prop", tmpId, valuesOf(tmpId, grade + 1));
    },

    rpc_server_building_get_achievement_reward(player, tmpId, level) {
      const own = player.get(buildings).get(tmpId);
      const reward = buildingRows[tmpId]?.achievement?.[level];
      // UnLock is the state of a reward whose level is reached and which is not yet claimed; an
      // unknown template or level yields no reward.
      const isDue = own && reward && archiveStatus(level, own.grade, own.achRec) === ArchiveStatus.UnLock;
      if (isDue) {
        // Recorded before the building is sent, so the client sees the reward as claimed, and a
        // second request finds it no longer due.
        own.achRec.push(level);
        sendChanged(player, tmpId);
        gain(player, "building.achievement", reward);
      }
      player.send("rpc_client_building_get_achievement_reward", tmpId, level, isDue ? 1 : 0);
    },
  },

  commands: {
    "set building"(player, tmpId, grade) {
      const own = player.get(buildings).get(Number(tmpId));
      if (own) own.grade = Number(grade);
      // The whole list goes out because a new base camp level may open or lock any other building.
      player.send("rpc_client_building_list", recordsOf(player));
    },
  },
});
