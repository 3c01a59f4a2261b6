import { int64ToNumArr } from "@/foundation/text/NumberText";
import type { PlayerCard } from "@/home/lord/protocol";
import { Legion_Position, ONLINE } from "@/legion/LegionConst";
import type { LegionLevelRow, LegionMiscRow } from "@/legion/rows";
import { DAY, HOUR } from "../../calendar";
import { clock } from "../../clock";
import { type Player, state } from "../../Player";
import { LEGION_COUNT, legionOf, strangerOf } from "../../people";
import { table } from "../../tables";
import { isVeteran } from "../home/player";

export const misc = table<LegionMiscRow>("info_legion_misc")[1];
export const levels = table<LegionLevelRow>("info_legion_lv");

/** A person of this world, or a player who is really here. */
export interface Someone {
  uid: number;
  player?: Player;
}

/** Somebody in a legion. */
export interface Member extends Someone {
  position: Legion_Position;
  /** Server times in seconds of joining, and of leaving the game. */
  since: number;
  offlineTime: number;
}

/** A legion of this world. */
export interface Legion {
  id: string;
  name: string;
  icon: string;
  intro: string;
  lv: number;
  exp: number;
  joinForce: number;
  members: Member[];
  applicants: Someone[];
  /** Whether it was there before any player. */
  isOld: boolean;
}

const NOTICES = [
  "今晚八点军团竞赛集合，请各位提前布好城防。每日记得签到，红包人人有份！",
  "招贤纳士，活跃者优先，三日不至者请另谋高就。",
  "同心戮力，共图大业！",
];
/** Seconds for which the members have been away, in turn; the first are in the game. */
const ABSENCES = [0, 0, 20 * 60, 0, 5 * HOUR, 2 * DAY, 0, 45 * DAY];
/** The legion that takes only the strongest. */
const CHOOSY = 5;

/** So many people of this world whose card names this legion; "" for those without one. */
function peopleOf(legionId: string, count: number): PlayerCard[] {
  const found: PlayerCard[] = [];
  for (let number = 0; found.length < count; number++) {
    const person = strangerOf(number);
    if (person.legionId === legionId) found.push(person);
  }
  return found;
}

function oldLegion(number: number): Legion {
  const { legionId, legionName, legionIcon, legionLv, legionMemCnt } = legionOf(number);
  const members = peopleOf(legionId, legionMemCnt).map(({ uid }, i) => {
    const absence = ABSENCES[i % ABSENCES.length];
    const position = Math.min(i + 1, Legion_Position.Member);
    return { uid, position, since: 0, offlineTime: absence ? clock.now() - absence : ONLINE };
  });
  return {
    id: legionId,
    name: legionName,
    icon: legionIcon,
    intro: NOTICES[(number - 1) % NOTICES.length],
    lv: legionLv,
    exp: Math.floor(0.64 * (levels[legionLv].costExp ?? 0)),
    joinForce: number === CHOOSY ? 50_000_000 : 0,
    members,
    applicants: peopleOf("", 2).map(({ uid }) => ({ uid })),
    isOld: true,
  };
}

/** All legions; the first is 桃园义军. */
export const legions = Array.from({ length: LEGION_COUNT }, (_, i) => oldLegion(i + 1));

/** Whether a legion has as many members as its level allows. */
export const isFull = ({ members, lv }: Legion) => members.length >= levels[lv].memberAmount;

/** Veterans begin in the first legion: the first one leads it, and people of this world make room for the others. */
const arrival = state((player) => {
  if (!isVeteran(player)) return;
  const [legion] = legions;
  const leads = !legion.members.some((member) => member.player);
  if (leads) for (const member of legion.members) member.position = Legion_Position.Member;
  const spare = legion.members.findLastIndex((member) => !member.player);
  if (spare >= 0) legion.members.splice(spare, 1);
  const position = leads ? Legion_Position.Leader : Legion_Position.Member;
  legion.members.push({ uid: player.uid, player, position, since: 0, offlineTime: clock.now() });
});

/** The player's legion and the player in it; nothing for who is in none. */
export function placeOf(player: Player): { legion: Legion; me: Member } | undefined {
  player.get(arrival);
  for (const legion of legions) {
    const me = legion.members.find((member) => member.player === player);
    if (me) return { legion, me };
  }
  return undefined;
}

/** Who leads a legion. */
export const leaderOf = ({ members }: Legion) =>
  members.find(({ position }) => position === Legion_Position.Leader);

/** The members who are real players. */
export const playersIn = ({ members }: Legion): Player[] => members.flatMap(({ player }) => player ?? []);

/** What a player's card says of the legion. */
export function legionCardOf(player: Player): ReturnType<typeof legionOf> {
  const legion = placeOf(player)?.legion;
  if (!legion) return legionOf(0);
  const { id, name, lv, members, icon } = legion;
  return { legionId: id, legionName: name, legionLv: lv, legionMemCnt: members.length, legionIcon: icon };
}

/** What lists and home page both say of a legion. */
export function outlineOf({ name, icon, lv, members, joinForce }: Legion) {
  return { name, icon, lv, totalMember: members.length, joinForce: int64ToNumArr(joinForce) };
}
