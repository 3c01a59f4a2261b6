import { int64ToNumArr } from "@/foundation/text/NumberText";
import type { GeneralRecord } from "@/generals/protocol";
import type { PlayerCard, PlayerMagicals } from "@/home/lord/protocol";
import { chance } from "./chance";
import { table } from "./tables";

const NAMES = [
  "青梅煮酒",
  "卧龙听雨",
  "白马银枪",
  "江东小虎",
  "西凉铁骑",
  "赤壁东风",
  "虎牢关主",
  "荆州旧梦",
];
/** The legions of this world, the first one with the number 1: name, level, members. */
const LEGIONS: [name: string, level: number, members: number][] = [
  ["桃园义军", 8, 19],
  ["虎豹营", 6, 17],
  ["白帝城", 5, 12],
  ["江左水师", 3, 9],
  ["陷阵营", 9, 20],
  ["无当飞军", 4, 18],
  ["白马义从", 5, 14],
  ["青州兵", 4, 11],
  ["解烦卫", 3, 13],
  ["丹阳精锐", 2, 8],
  ["先登死士", 2, 10],
  ["西凉马帮", 1, 6],
];

/** How many legions this world begins with. */
export const LEGION_COUNT = LEGIONS.length;

const pick = <T>(from: readonly T[], next: () => number) => from[Math.floor(next() * from.length)];

/** What a player's card says of the legion with this number; 0 is none. */
export function legionOf(
  number: number,
): Pick<PlayerCard, "legionId" | "legionName" | "legionLv" | "legionMemCnt" | "legionIcon"> {
  const [legionName, legionLv, legionMemCnt] = LEGIONS[number - 1] ?? ["", 0, 0];
  return {
    legionId: number ? `legion${number}` : "",
    legionName,
    legionLv,
    legionMemCnt,
    legionIcon: number ? `img_juntuanqz${number}` : "",
  };
}

/** Robot id → its level, for the robots that a feature has placed. */
export const robotGrades = new Map<number, number>();

/** Robot id → key of the general who leads its team, for the robots that are somebody. */
export const robotChiefs = new Map<number, number>();

/** Another player of this world: the same uid is always the same person. */
export function personOf(uid: number): PlayerCard {
  const next = chance(uid);
  const anyGrade = 10 + Math.floor(next() * 90);
  const grade = robotGrades.get(uid) ?? anyGrade;
  const legion = Math.floor(next() * (LEGIONS.length + 1));
  const ranks = Object.entries(table<{ maxLv: number }>("info_zhugong_lv"));
  return {
    uid,
    name: `${pick(NAMES, next)}${uid % 100}`,
    avatar: pick(Object.keys(table("info_player_avatar")), next),
    grade,
    lordLv: Number(ranks.find(([, { maxLv }]) => grade <= maxLv)?.[0]),
    force: int64ToNumArr(2_000 + 150 * grade * grade),
    serverName: "桃园结义",
    ...legionOf(legion),
  };
}

/** People whom the player may meet, by number from 0 on. Neighbours by uid are much alike: these live apart. */
export const strangerOf = (number: number): PlayerCard => personOf(20_001 + 977 * number);

/** The team of four that fights for a player or a robot: one general for each fight type. */
export function teamOf(id: number, grade: number): GeneralRecord[] {
  const next = chance(id + 1);
  const generals = Object.entries(table<{ fightType: number; isAtlas?: number }>("info_generals"));
  return [1, 2, 3, 4].map((fightType) => {
    const [gTmpId] = pick(
      generals.filter(([, row]) => row.isAtlas && row.fightType === fightType),
      next,
    );
    return {
      gid: `${id}-${fightType}`,
      gTmpId: (fightType === 1 && robotChiefs.get(id)) || Number(gTmpId),
      name: "",
      grade,
      star: Math.floor(next() * 20),
      headSkinId: 0,
      force: int64ToNumArr(500 + 35 * grade * grade),
    };
  });
}

/** What that team carries: each general one magical of each kind. */
export function magicalsOf(id: number, grade: number): PlayerMagicals {
  const next = chance(id + 2);
  const rows = Object.entries(table<{ fightType: number; kind: number }>("info_magicals"));
  const mis = [1, 2, 3].flatMap((kind) =>
    [1, 2, 3, 4].map((fightType) => {
      const [sbTmpId] = pick(
        rows.filter(([, row]) => row.kind === kind && row.fightType === fightType),
        next,
      );
      const power = 30 * grade;
      return {
        sbid: `${id}-${kind}-${fightType}`,
        sbTmpId: Number(sbTmpId),
        qua: 2 + Math.floor(next() * 7),
        grade,
        force: int64ToNumArr(10 * power),
        extra: JSON.stringify({ attack: power, hp: 12 * power }),
        isSkills: [],
      };
    }),
  );
  const ids = mis.map(({ sbid }) => sbid);
  return { mis, atkSbs: ids.slice(0, 4), defSbs: ids.slice(4, 8), decSbs: ids.slice(8) };
}
