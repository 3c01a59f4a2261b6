import { GeneralQuality } from "@/foundation/config/ToolConst";
import { int64ToNumArr } from "@/foundation/text/NumberText";
import { framesFor } from "@/generals/headFrames";
import { calls, type GeneralProperty, type GeneralRecord } from "@/generals/protocol";
import type { GeneralMiscRow, GeneralRow, GeneralStarRow, HeadFrameRow, TeamBuffRow } from "@/generals/rows";
import { starCost } from "@/generals/starCost";
import { ItemCategory } from "@/home/items/ItemCategory";
import { type Gain, gainsAt, raise } from "../../attributes";
import { anyOf } from "../../chance";
import { feature, resultOf } from "../../feature";
import { slotForcesOf } from "../../force";
import { type Player, state } from "../../Player";
import type { Rewards } from "../../rewards";
import { table } from "../../tables";
import { gain, give, pay, startWith, whenGiven } from "../home/items";

type Stars = Record<number, number>;

/** A general as far as he has come. */
type Stage = Pick<GeneralRecord, "gTmpId" | "star" | "grade">;

/** All generals of the design table, with what they fight with. */
export const generalRows = table<GeneralRow & { attack: number; hp: number; attackRange: number }>(
  "info_generals",
);
const misc = table<GeneralMiscRow>("info_general_misc")[1];

/** Shield, sword, bow and fan of a player who has just begun: 许褚, 徐晃, 韩当, 荀彧. */
const BEGINNERS: Stars = { 201001: 0, 202001: 0, 203001: 0, 204001: 0 };
/** Of everybody else: 张飞, 关羽, 黄忠, 诸葛亮. */
const HEROES: Stars = { 201012: 25, 202012: 18, 203010: 21, 204008: 9 };
/** Who else has joined them over time. */
const COMPANIONS: Stars = {
  ...{ 201001: 17, 201005: 12, 201008: 6, 202001: 15, 202003: 4, 202006: 7, 202009: 3, 203001: 13 },
  ...{ 203003: 2, 203005: 5, 204001: 11, 204003: 8, 204005: 1, 204009: 0 },
};

/** The player's generals by template; those of `team` fight. */
export const roster = state((player) => {
  const isNew = player.grade <= 1;
  const stars: Stars = isNew ? BEGINNERS : { ...HEROES, ...COMPANIONS };
  // A designer may have taken one of them out of the table: then another one of his kind fights.
  const wanted = [isNew ? BEGINNERS : HEROES, stars, generalRows].flatMap((ids) => Object.keys(ids));
  const team = [1, 2, 3, 4].map((kind) => Number(wanted.find((id) => generalRows[id]?.fightType === kind)));
  const own = Object.keys(stars)
    .map(Number)
    .filter((id) => generalRows[id]);
  return {
    team,
    stars: new Map(
      [...own, ...team].map((id) => [id, Math.floor(((stars[id] ?? 0) * Math.min(100, player.grade)) / 100)]),
    ),
    heads: new Map<number, number>(),
    /** Their level as the client knows it. */
    toldGrade: player.grade,
  };
});

// Everybody can raise a first general at once; 诸葛亮 needs universal fragments for it.
startWith(
  ({ grade }): Rewards =>
    grade > 1 ? { 212012: 126, 211012: 40, 214008: 12, 211008: 60, 103011: 150 } : { 211001: 80 },
);

/** How many times stronger than its row says a general is. */
const growth = (star: number, grade: number) => (1 + (grade * grade) / 200) * (1 + star / 10);

/** The force of a general without anything that it wears. */
export function forceAt({ gTmpId, star, grade }: Stage) {
  const { attack, hp } = generalRows[gTmpId];
  return Math.round((attack + hp / 20) * growth(star, grade));
}

/** The attributes of a general, with these gains if a player has any for him. */
export function attributesOf({ gTmpId, star, grade }: Stage, gains: Gain[] = []): GeneralProperty {
  const { attack = 0, hp = 0, attackRange = 1, quality = 1 } = generalRows[gTmpId] ?? {};
  const times = growth(star, grade);
  const base = { attack: Math.round(attack * times), hp: Math.round(hp * times), atkSpeed: 100 + 2 * star };
  const rates = {
    critRate: 100 * quality + 25 * star,
    antiHitRate: 20 * star,
    antiCritRate: 30 * star,
    hurtUp: 50 * star,
  };
  const own = { ...base, atkRange: attackRange, moveSpeed: 3, anger: 20, ...rates };
  return { extra: JSON.stringify(raise(own, gains)) };
}

/** What the camp of a team brings, if enough of the four are of one. */
const campOf = (team: number[]) =>
  Object.values(table<TeamBuffRow>("info_general_team_buff")).find(
    ({ homeCond, homeCondNum }) =>
      team.filter((id) => generalRows[id].home === homeCond).length === homeCondNum,
  );

/** The player's team, with this general in the place of his kind. */
const teamWith = (player: Player, gTmpId: number) =>
  player.get(roster).team.with(generalRows[gTmpId].fightType - 1, gTmpId);

const stageOf = (player: Player, gTmpId: number): Stage => ({
  gTmpId,
  star: player.get(roster).stars.get(gTmpId) ?? 0,
  grade: player.grade,
});

/** What a general adds to the force of his place. A team of one camp fights better: a twentieth for three, a tenth for four. */
function shareOf(player: Player, gTmpId: number) {
  const { homeCondNum = 2 } = campOf(teamWith(player, gTmpId)) ?? {};
  return forceAt(stageOf(player, gTmpId)) * (1 + (homeCondNum - 2) / 20);
}

/** A general as he is in the team: in the place of his kind a horse, weapons and more wait for whoever takes it. */
function recordOf(player: Player, gTmpId: number): GeneralRecord {
  const { team, heads } = player.get(roster);
  const place = generalRows[gTmpId].fightType - 1;
  const force = slotForcesOf(player)[place] - shareOf(player, team[place]) + shareOf(player, gTmpId);
  return {
    ...stageOf(player, gTmpId),
    gid: `g${gTmpId}`,
    name: "",
    headSkinId: heads.get(gTmpId) ?? 0,
    force: int64ToNumArr(Math.round(force)),
  };
}

/** What the player adds to a general's attributes there. */
export function gainsFor(player: Player, { gTmpId }: GeneralRecord): Gain[] {
  const camp = Object.entries(campOf(teamWith(player, gTmpId))?.buff ?? {});
  const byCamp = camp.map(([key, args]): Gain => [key, args[args.length - 1]]);
  return [...gainsAt(player, generalRows[gTmpId].fightType), ...byCamp];
}

function find(player: Player, gid: string) {
  const gTmpId = [...player.get(roster).stars.keys()].find((id) => gid === `g${id}`);
  return gTmpId === undefined ? undefined : recordOf(player, gTmpId);
}

/** The player's team of four. */
export function teamOfPlayer(player: Player): GeneralRecord[] {
  return player.get(roster).team.map((gTmpId) => recordOf(player, gTmpId));
}

/** Lets a general join, or gives its fragments to a player who has it; answers what the player got. */
export function addGeneral(player: Player<typeof calls>, gTmpId: number): { id: number; amount: number } {
  const { stars } = player.get(roster);
  if (stars.has(gTmpId)) {
    give(player, generalRows[gTmpId].fragment, misc.fragmentNum);
    return { id: generalRows[gTmpId].fragment, amount: misc.fragmentNum };
  }
  stars.set(gTmpId, 0);
  player.send("rpc_client_general_add", [recordOf(player, gTmpId)]);
  return { id: gTmpId, amount: 1 };
}

whenGiven(ItemCategory.general, (player, gTmpId, amount) => {
  for (let i = 0; i < amount; i++) addGeneral(player, gTmpId);
});

/** Lets one of the plainer generals come with a forging. */
export function meetAtForge(player: Player<typeof calls>): void {
  const plain = Object.keys(generalRows).filter(
    (id) => generalRows[id].isAtlas && generalRows[id].quality === GeneralQuality.PURPLE,
  );
  const gTmpId = Number(anyOf(player, plain));
  player.send("rpc_client_general_extra_gain", gTmpId, 1);
  // As the forge's other finds, which float: a popup would lie below the comparison that opens now.
  gain(player, "mbox.sellRandReward", { [gTmpId]: 1 });
}

/** Tells of a changed general, and of its place if it has one. */
function sendGeneral(player: Player<typeof calls>, gTmpId: number) {
  const general = recordOf(player, gTmpId);
  const place = player.get(roster).team.indexOf(gTmpId);
  player.send("rpc_client_general_update", general);
  if (place >= 0) player.send("rpc_client_general_single_formation_info", place + 1, general);
  return general;
}

/** Takes the fragments for the next star, universal ones for what is missing. */
function payStar(player: Player, { gTmpId, star }: GeneralRecord) {
  const { quality, fragment } = generalRows[gTmpId];
  const cost = starCost(quality, table<GeneralStarRow>("info_general_star")[star]);
  const own = Math.min(cost, player.items.get(fragment) ?? 0);
  if (own === cost) return pay(player, { [fragment]: cost });
  return (
    misc.fragmentConvert.includes(quality) &&
    pay(player, { [fragment]: own, [misc.superFragmentId]: cost - own })
  );
}

feature(calls, {
  order: 50,
  login(player) {
    const own = [...player.get(roster).stars.keys()].map((gTmpId) => recordOf(player, gTmpId));
    player.send("rpc_client_general_list", own);
    player.send("rpc_client_general_formation_info", teamOfPlayer(player));
  },
  settle(player) {
    const own = player.get(roster);
    if (own.toldGrade === player.grade) return;
    // Generals have the player's level.
    own.toldGrade = player.grade;
    for (const gTmpId of own.stars.keys()) sendGeneral(player, gTmpId);
  },
  force: (player, fightType) => shareOf(player, player.get(roster).team[fightType - 1]),
  standing: {
    GeneralAddTemplate: (player) => player.get(roster).stars.size,
    GeneralInBattleTemplate: (player) => player.get(roster).team.length,
    GeneralLevelCntTemplate: (player, { extraData: { level = 0 } }) =>
      player.grade >= level ? player.get(roster).stars.size : 0,
  },

  answers: {
    rpc_server_general_property(player, gid) {
      const general = find(player, gid);
      if (general)
        player.send(
          "rpc_client_general_property",
          gid,
          general.force,
          attributesOf(general, gainsFor(player, general)),
        );
    },

    rpc_server_general_property_custom(player, gTmpId, star, grade) {
      const general = { gTmpId, star, grade };
      if (generalRows[gTmpId])
        player.send(
          "rpc_client_general_property_custom",
          gTmpId,
          int64ToNumArr(forceAt(general)),
          attributesOf(general),
        );
    },

    rpc_server_general_set(player, fightType, gid) {
      const general = find(player, gid);
      const fits = general !== undefined && generalRows[general.gTmpId].fightType === fightType;
      if (fits) {
        player.get(roster).team[fightType - 1] = general.gTmpId;
        player.send("rpc_client_general_single_formation_info", fightType, general);
      }
      player.send("rpc_client_general_set", resultOf(fits), fightType);
    },

    rpc_server_general_up_star(player, gid) {
      const old = find(player, gid);
      if (!old) return;
      if (!payStar(player, old)) return player.send("rpc_client_general_up_star", 0, old, old);
      player.get(roster).stars.set(old.gTmpId, old.star + 1);
      player.send("rpc_client_general_up_star", 1, old, sendGeneral(player, old.gTmpId));
    },

    rpc_server_general_set_head(player, gid, headSkinId) {
      const general = find(player, gid);
      const frames =
        general &&
        framesFor(
          table<HeadFrameRow>("info_general_head"),
          generalRows[general.gTmpId].fightType,
          general.star,
        );
      const isEarned = frames?.some(({ id, isEarned }) => id === headSkinId && isEarned);
      if (general && isEarned) {
        player.get(roster).heads.set(general.gTmpId, headSkinId);
        sendGeneral(player, general.gTmpId);
      }
      player.send("rpc_client_general_set_head", resultOf(isEarned));
    },
  },

  commands: {
    "set star"(player, gTmpId, star) {
      if (!player.get(roster).stars.has(Number(gTmpId))) return;
      player.get(roster).stars.set(Number(gTmpId), Math.min(misc.maxStar, Number(star) || 0));
      sendGeneral(player, Number(gTmpId));
    },
  },
});
