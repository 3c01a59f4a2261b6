/** Who comes into a legion, rises in it and leaves it, and who hears of that. */
import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { int64ToNumArr } from "@/foundation/text/NumberText";
import { Mission_Type } from "@/home/missions/MissionConst";
import { Legion_Op, Legion_Position, ONLINE } from "@/legion/LegionConst";
import type { calls } from "@/legion/protocol";
import { clock } from "../../clock";
import { keptToday } from "../../kept";
import type { Player } from "../../Player";
import { sendLegionChat } from "../home/chat";
import { setTip } from "../home/commonTips";
import { sendMissions } from "../home/missions";
import { sendOverview } from "./battle";
import { sendBoss } from "./boss";
import { sendDaily } from "./daily";
import {
  type Legion,
  leaderOf,
  legions,
  type Member,
  outlineOf,
  placeOf,
  playersIn,
  type Someone,
} from "./legions";
import { totalForceOf } from "./roster";

type Client = Player<typeof calls>;

const { Leader, Member: Common } = Legion_Position;

/** How often a player has signed in with the legion today. */
export const signs = keptToday((_: Player) => ({ count: 0 }));

/** Server time in seconds at which a member left the game, or `ONLINE`. */
export const offlineTimeOf = ({ player, offlineTime }: Member) => (player?.peer ? ONLINE : offlineTime);

/** A legion's row in the list of all, as this player sees it. */
export function entryOf(legion: Legion, player: Player) {
  const lsi = { legionId: legion.id, ...outlineOf(legion), totalForce: int64ToNumArr(totalForceOf(legion)) };
  return { lsi, applied: Number(legion.applicants.some((one) => one.player === player)) };
}

/** Tells the player the own legion and rank. */
export function sendStatus(player: Client) {
  const { legion, me } = placeOf(player) ?? {};
  const status = { legionId: legion?.id ?? "", pos: me?.position ?? 0, icon: legion?.icon ?? "" };
  player.send("rpc_client_legion_my_status", { ...status, signCnt: signs(player).count });
}

/** Tells a player who has just joined or left all that hangs on the legion. */
function sendMembership(player: Player) {
  sendStatus(player);
  for (const kind of [Mission_Type.LEGION_TASK, Mission_Type.LEGION_BOSS]) sendMissions(player, kind);
  setTip(player, CommonTipsConfig.LEGION_INTRO_CHANGE, 0);
  for (const send of [sendDaily, sendBoss, sendOverview, sendLegionChat]) send(player);
}

/** Tells the members, or these players, that something has happened in the legion. */
export function announce(legion: Legion, op: Legion_Op, to: Client[] = playersIn(legion)) {
  for (const player of to) player.send("rpc_client_legion_operate_notice", legion.id, op, 0);
}

/** Tells the legion's leader alone that something has happened. */
export const tellLeader = (legion: Legion, op: Legion_Op) =>
  announce(
    legion,
    op,
    playersIn(legion).filter((player) => player === leaderOf(legion)?.player),
  );

/** Takes somebody in, and his applications out of all legions. */
export function admit(legion: Legion, { uid, player }: Someone, position = Common) {
  for (const other of legions) {
    const place = other.applicants.findIndex((one) => one.uid === uid);
    if (place < 0) continue;
    other.applicants.splice(place, 1);
    if (other !== legion) tellLeader(other, Legion_Op.JoinAnother);
  }
  legion.members.push({ uid, player, position, since: clock.now(), offlineTime: clock.now() });
  if (player) sendMembership(player);
}

/** Gives a member another rank. */
export function appoint(member: Member, position: Legion_Position) {
  member.position = position;
  if (member.player) sendStatus(member.player);
}

/** A leader who goes is followed by the next in rank; a legion without members is no more. */
export function dismiss(legion: Legion, member: Member) {
  legion.members = legion.members.filter((one) => one !== member);
  if (member.player) sendMembership(member.player);
  const [next] = legion.members.toSorted((a, b) => a.position - b.position);
  if (!next) legions.splice(legions.indexOf(legion), 1);
  else if (member.position === Leader) appoint(next, Leader);
}
