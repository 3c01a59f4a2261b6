import { getFloorValue } from "@/foundation/text/MapTools";
import type { LordRow } from "@/home/lord/lordRank";
import { Mission_Type, MissionConst } from "@/home/missions/MissionConst";
import type { MissionRow } from "@/home/missions/missionRow";
import { calls, type MissionInfo } from "@/home/missions/protocol";
import type { MissionScoreRow } from "@/home/missions/scoreBoxes";
import { countDeed, doneSoFar, mainMissionAt, progressOf } from "../../deeds";
import { feature } from "../../feature";
import { type Player, state } from "../../Player";
import { together } from "../../rewards";
import { table } from "../../tables";
import { placeOf } from "../legion/legions";
import { gain } from "./items";
import { career } from "./player";
import { worldDay } from "./worldDay";

const { MAIN_TASK, DAILY_TASK, WEEK_TASK, ZHZS_TASK, ZHUGONG_TASK, LEGION_TASK, LEGION_BOSS } = Mission_Type;
const { STATE_PROGRESS, STATE_COMPLETED } = MissionConst;

const rows = table<MissionRow>("info_mission");

/** Kind of missions → which of its rows a player has. */
const choices = new Map<Mission_Type, (player: Player, row: MissionRow) => boolean>();

/** Lets a feature whose missions differ from time to time choose those that the player has now. */
export function chooseMissions(kind: Mission_Type, fits: (player: Player, row: MissionRow) => boolean): void {
  choices.set(kind, fits);
}

/** The missions that the player has of a kind. */
function idsOf(player: Player, kind: Mission_Type): string[] {
  const { mainMission, lordRank } = player.get(career);
  if (kind === MAIN_TASK) return [mainMissionAt(mainMission)].filter(Boolean);
  if (kind === ZHUGONG_TASK) return table<LordRow>("info_zhugong_lv")[lordRank].missions;
  if ((kind === LEGION_TASK || kind === LEGION_BOSS) && !placeOf(player)) return [];
  const fits = choices.get(kind) ?? (() => true);
  return Object.keys(rows).filter((id) => rows[id].type === kind && fits(player, rows[id]));
}

const log = state((player) => {
  const isNew = player.get(career).mainMission <= 1;
  const score = (type: Mission_Type, value: number, took: number[]) =>
    isNew ? { type, grade: 1, value: 0, took: [] } : { type, grade: player.grade, value, took };
  return {
    /** Missions whose reward has been taken. */
    completed: new Set<string>(),
    /** What the player had done before the day, or the week, began. */
    before: new Map<string, number>(),
    scores: [score(DAILY_TASK, 75, [30]), score(WEEK_TASK, 60, []), score(ZHZS_TASK, 30, [20])],
    /** Missions of the day that were completed in this week. */
    count: 0,
    /** The last day of the world on which the player was here. */
    visited: 0,
  };
});

function recordOf(player: Player, id: string): MissionInfo {
  const { completed, before } = player.get(log);
  const state = completed.has(id) ? STATE_COMPLETED : STATE_PROGRESS;
  return { id, state, progress: progressOf(player, id, before.get(id) ?? 0) };
}

/** Tells the client the player's missions of one kind anew. */
export function sendMissions(player: Player<typeof calls>, kind: Mission_Type): void {
  const missions = idsOf(player, kind).map((id) => recordOf(player, id));
  player.send("rpc_client_mission_extern_list", kind, missions, player.get(career).mainMission);
}

function sendScores(player: Player<typeof calls>) {
  player.send("rpc_client_mission_active_info", player.get(log).scores);
}

function sendCount(player: Player<typeof calls>) {
  player.send("rpc_client_mission_complete_count", [{ type: DAILY_TASK, count: player.get(log).count }]);
}

/** Counts the day's first visit, and tells the client all missions. */
function greet(player: Player<typeof calls>) {
  const own = player.get(log);
  if (own.visited !== worldDay()) countDeed(player, "LoginCntTemplate");
  own.visited = worldDay();
  sendScores(player);
  sendCount(player);
  const kinds = Object.values(Mission_Type).filter((kind) => typeof kind === "number");
  const missions = kinds.flatMap((kind) => idsOf(player, kind)).map((id) => recordOf(player, id));
  player.send("rpc_client_mission_list", missions, player.get(career).mainMission);
}

/** Begins the missions of a day, a week or an activity anew. */
export function restartMissions(player: Player<typeof calls>, kind: Mission_Type) {
  const own = player.get(log);
  for (const id of idsOf(player, kind)) {
    own.completed.delete(id);
    own.before.set(id, doneSoFar(player, id));
  }
  own.scores = own.scores.map((score) =>
    score.type === kind ? { ...score, grade: player.grade, value: 0, took: [] } : score,
  );
  sendMissions(player, kind);
}

/** Whether the player has claimed a mission. */
export const isCompleted = (player: Player, id: string) => player.get(log).completed.has(id);

/** How many missions of a kind the player has claimed. */
export function completedOf(player: Player, kind: Mission_Type): number {
  return [...player.get(log).completed].filter((id) => rows[id].type === kind).length;
}

/** Takes a mission's reward; false when the player has not done what it asks for. */
function complete(player: Player, id: string): boolean {
  const own = player.get(log);
  const row = rows[id];
  if (!row || own.completed.has(id) || !idsOf(player, row.type).includes(id)) return false;
  if (recordOf(player, id).progress < row.extraData.amount) return false;
  own.completed.add(id);
  const score = own.scores.find(({ type }) => type === row.type);
  if (score) score.value += row.power ?? 0;
  if (row.type === MAIN_TASK) player.get(career).mainMission++;
  if (row.type === DAILY_TASK) {
    own.count++;
    countDeed(player, "DailyMissionCompeteCntTemplate");
  }
  return true;
}

feature(calls, {
  order: 70,
  deeds: ["LoginCntTemplate", "DailyMissionCompeteCntTemplate"],
  login: greet,
  nextDay(player) {
    restartMissions(player, DAILY_TASK);
    restartMissions(player, LEGION_TASK);
    greet(player);
  },
  nextWeek(player) {
    player.get(log).count = 0;
    restartMissions(player, WEEK_TASK);
  },

  answers: {
    rpc_server_mission_complete(player, ids) {
      const claimed = ids.filter((id) => complete(player, id));
      const failed = ids.filter((id) => !claimed.includes(id));
      player.send("rpc_client_mission_complete", claimed, failed);
      if (!claimed.length) return;
      const isMain = rows[claimed[0]].type === MAIN_TASK;
      gain(
        player,
        isMain ? "mission.mainComplete" : "mission.complete",
        together(claimed.map((id) => rows[id].reward)),
      );
      if (isMain) sendMissions(player, MAIN_TASK);
      sendScores(player);
      sendCount(player);
    },

    rpc_server_mission_active_reward(player, kind, score) {
      const own = player.get(log).scores.find(({ type }) => type === kind);
      const levels = table<MissionScoreRow>("info_mission_misc")[kind]?.target_reward;
      const reward = own && getFloorValue(own.grade, levels)?.[score];
      if (!reward || own.value < score || own.took.includes(score)) return;
      own.took.push(score);
      sendScores(player);
      gain(player, "mission.active", reward);
    },

    rpc_server_spec_mission_list: sendMissions,
  },

  commands: {
    /** Puts the player at this place of the main line, which opens what its mission opens. */
    "set mission"(player, place) {
      if (!mainMissionAt(Number(place))) return;
      player.get(career).mainMission = Number(place);
      sendMissions(player, MAIN_TASK);
    },
  },
});
