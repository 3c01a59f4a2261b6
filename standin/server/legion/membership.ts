import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { getInt64, int64ToNumArr } from "@/foundation/text/NumberText";
import { Mission_Type } from "@/home/missions/MissionConst";
import { isOfficer, Legion_Op, Legion_Position, ONLINE } from "@/legion/LegionConst";
import { calls } from "@/legion/protocol";
import { DAY } from "../../calendar";
import { clock } from "../../clock";
import { countDeed } from "../../deeds";
import { feature, resultOf } from "../../feature";
import { keptToday } from "../../kept";
import type { Player } from "../../Player";
import { table } from "../../tables";
import { tell } from "../chat";
import { setTip } from "../commonTips";
import { gain, pay } from "../items";
import { sendMissions } from "../missions";
import { sendOverview } from "./battle";
import { sendBoss } from "./boss";
import { sendDaily } from "./daily";
import {
  isFull,
  type Legion,
  leaderOf,
  legions,
  levels,
  type Member,
  misc,
  outlineOf,
  placeOf,
  playersIn,
  type Someone,
} from "./legions";
import { lineOf, strengthOf, totalForceOf } from "./roster";

type Client = Player<typeof calls>;

const { Leader, Deputy, Member: Common } = Legion_Position;
/** Experience that a sign-in brings the legion. */
const SIGN_EXP = 20;
/** Seconds that a leader must have been away for a member to take over. */
const ABANDONED = 3 * DAY;
/** Milliseconds that a leader of this world takes to accept. */
const THINKING = 2_000;

const signs = keptToday((_: Player) => ({ count: 0 }));
const offlineTimeOf = ({ player, offlineTime }: Member) => (player?.peer ? ONLINE : offlineTime);
const isBanner = (icon: string) =>
  Object.values(table<{ icon: string }>("info_legion_icon")).some((row) => row.icon === icon);
const fits = (words: string, most: number) => [...words].length <= most;

function entryOf(legion: Legion, player: Player) {
  const lsi = { legionId: legion.id, ...outlineOf(legion), totalForce: int64ToNumArr(totalForceOf(legion)) };
  return { lsi, applied: Number(legion.applicants.some((one) => one.player === player)) };
}

function sendStatus(player: Client) {
  const { legion, me } = placeOf(player) ?? {};
  const status = { legionId: legion?.id ?? "", pos: me?.position ?? 0, icon: legion?.icon ?? "" };
  player.send("rpc_client_legion_my_status", { ...status, signCnt: signs(player).count });
}

/** Tells a player who has just joined or left all that hangs on the legion. */
function sendMembership(player: Player) {
  sendStatus(player);
  for (const kind of [Mission_Type.LEGION_TASK, Mission_Type.LEGION_BOSS]) sendMissions(player, kind);
  setTip(player, CommonTipsConfig.LEGION_INTRO_CHANGE, 0);
  for (const send of [sendDaily, sendBoss, sendOverview]) send(player);
}

function announce(legion: Legion, op: Legion_Op, to: Client[] = playersIn(legion)) {
  for (const player of to) player.send("rpc_client_legion_operate_notice", legion.id, op, 0);
}

const tellLeader = (legion: Legion, op: Legion_Op) =>
  announce(
    legion,
    op,
    playersIn(legion).filter((player) => player === leaderOf(legion)?.player),
  );

/** Takes somebody in, and his applications out of all legions. */
function admit(legion: Legion, { uid, player }: Someone, position = Common) {
  for (const other of legions) {
    const place = other.applicants.findIndex((one) => one.uid === uid);
    if (place < 0) continue;
    other.applicants.splice(place, 1);
    if (other !== legion) tellLeader(other, Legion_Op.JoinAnother);
  }
  legion.members.push({ uid, player, position, since: clock.now(), offlineTime: clock.now() });
  if (player) sendMembership(player);
}

function appoint(member: Member, position: Legion_Position) {
  member.position = position;
  if (member.player) sendStatus(member.player);
}

/** A leader who goes is followed by the next in rank; a legion without members is no more. */
function dismiss(legion: Legion, member: Member) {
  legion.members = legion.members.filter((one) => one !== member);
  if (member.player) sendMembership(member.player);
  const [next] = legion.members.toSorted((a, b) => a.position - b.position);
  if (!next) legions.splice(legions.indexOf(legion), 1);
  else if (member.position === Leader) appoint(next, Leader);
}

function addExp(legion: Legion, amount: number) {
  const { costExp } = levels[legion.lv];
  if (!costExp) return;
  legion.exp += amount;
  if (legion.exp >= costExp) Object.assign(legion, { lv: legion.lv + 1, exp: legion.exp - costExp });
  announce(legion, Legion_Op.AddExp);
}

/** What an operation does; nothing when this member may not do it to this target. */
function deedOf(player: Player, op: Legion_Op, uid: number): (() => void) | undefined | false {
  const place = placeOf(player);
  if (!place) return undefined;
  const { legion, me } = place;
  const target = legion.members.find((one) => one.uid === uid && one !== me);
  const applicant = legion.applicants.find((one) => one.uid === uid);
  const leads = me.position === Leader;
  const hasDeputy = legion.members.some(({ position }) => position === Deputy);
  const handOver = (from: Member, to: Member) => () => {
    appoint(from, Common);
    appoint(to, Leader);
  };
  switch (op) {
    case Legion_Op.Agree:
      return leads && applicant && !isFull(legion) && (() => admit(legion, applicant));
    case Legion_Op.Reject:
      return leads && applicant && (() => reject(legion, applicant));
    case Legion_Op.Promotion:
      return leads && target && !hasDeputy && (() => appoint(target, Deputy));
    case Legion_Op.Demoted:
      return leads && target?.position === Deputy && (() => appoint(target, Common));
    case Legion_Op.Transfer:
      return leads && target && handOver(me, target);
    case Legion_Op.Seize:
      return target?.position === Leader && isAbandoning(target) && handOver(target, me);
    case Legion_Op.KickOut:
      return target && me.position < target.position && (() => dismiss(legion, target));
    case Legion_Op.Leave:
      return () => dismiss(legion, me);
    case Legion_Op.Sign:
      return signs(player).count < misc.dailySignCnt && (() => sign(player, legion));
    default:
      return undefined;
  }
}

/** The client shows nothing of a refusal, so the server says why. */
function refusalOf(legion: Legion, op: Legion_Op) {
  if (op === Legion_Op.Seize) return `军团长离线满${ABANDONED / DAY}天才可抢占`;
  return op === Legion_Op.Agree && isFull(legion) ? "军团已满员" : "当前无法进行该操作";
}

function isAbandoning(leader: Member) {
  return offlineTimeOf(leader) !== ONLINE && clock.now() - leader.offlineTime >= ABANDONED;
}

function reject(legion: Legion, applicant: Someone) {
  legion.applicants = legion.applicants.filter((one) => one !== applicant);
  const client: Client | undefined = applicant.player;
  client?.send("rpc_client_legion_update_item", [entryOf(legion, client)]);
}

function sign(player: Player, legion: Legion) {
  signs(player).count++;
  sendStatus(player);
  gain(player, "legion.sign", misc.signReward);
  addExp(legion, SIGN_EXP);
}

/** Lays an application before the leader; one of this world accepts after a moment. */
function apply(legion: Legion, applicant: Someone) {
  legion.applicants.push(applicant);
  tellLeader(legion, Legion_Op.Apply);
  if (leaderOf(legion)?.player) return;
  setTimeout(() => {
    if (!legion.applicants.includes(applicant) || isFull(legion)) return;
    admit(legion, applicant);
    announce(legion, Legion_Op.Agree);
  }, THINKING).unref();
}

let founded = 0;

feature(calls, {
  // A visit shows in what its first page asks for: the own legion, or the list of all.
  deeds: ["LegionOpenTemplate"],
  settle(player) {
    const me = placeOf(player)?.me;
    if (me) me.offlineTime = clock.now();
  },
  answers: {
    rpc_server_legion_my_status: sendStatus,
    rpc_server_legion_detail(player, id) {
      countDeed(player, "LegionOpenTemplate");
      const legion = legions.find((one) => one.id === id);
      if (legion)
        player.send("rpc_client_legion_detail", id, {
          ...outlineOf(legion),
          intro: legion.intro,
          exp: legion.exp,
        });
    },
    rpc_server_legion_member(player, id) {
      const members = legions.find((one) => one.id === id)?.members ?? [];
      const rows = members.map((one) => ({
        ...lineOf(one),
        position: one.position,
        offlineTime: offlineTimeOf(one),
      }));
      player.send("rpc_client_legion_member", id, rows);
    },
    rpc_server_legion_search(player, query) {
      countDeed(player, "LegionOpenTemplate");
      const found = legions.filter(({ name }) => name.includes(query.name));
      player.send(
        "rpc_client_legion_search",
        query,
        found.map((legion) => entryOf(legion, player)),
      );
    },
    rpc_server_legion_request_list(player) {
      const { legion, me } = placeOf(player) ?? {};
      player.send(
        "rpc_client_legion_request_list",
        legion && me?.position === Leader ? legion.applicants.map(lineOf) : [],
      );
    },

    rpc_server_legion_create(player, name, icon, intro) {
      const isNamed =
        name.trim() !== "" && fits(name, misc.maxNameLen) && legions.every((one) => one.name !== name);
      const isGood = !placeOf(player) && isNamed && isBanner(icon) && fits(intro, misc.maxIntroLen);
      const isFounded = isGood && pay(player, misc.createCost);
      player.send("rpc_client_legion_create", resultOf(isFounded));
      if (!isNamed) tell(player, "该军团名称无法使用");
      if (!isFounded) return;
      const start = { lv: 1, exp: 0, joinForce: 0, members: [], applicants: [], isOld: false };
      const legion = { id: `founded${++founded}`, name, icon, intro, ...start };
      legions.push(legion);
      admit(legion, { uid: player.uid, player }, Leader);
    },
    rpc_server_legion_request_join(player, ids) {
      const me = { uid: player.uid, player };
      const takes = (legion: Legion) =>
        ids.includes(legion.id) &&
        !isFull(legion) &&
        legion.joinForce <= strengthOf(me) &&
        !entryOf(legion, player).applied;
      const asked = placeOf(player) ? [] : legions.filter(takes);
      for (const legion of asked) apply(legion, me);
      player.send(
        "rpc_client_legion_request_join",
        resultOf(asked.length),
        asked.map(({ id }) => id),
      );
      player.send(
        "rpc_client_legion_update_item",
        asked.map((legion) => entryOf(legion, player)),
      );
    },
    rpc_server_legion_operate(player, op, uid, pos) {
      const legion = placeOf(player)?.legion;
      const deed = deedOf(player, op, uid);
      player.send("rpc_client_legion_operate", resultOf(deed), op, uid, pos);
      if (!legion) return;
      if (!deed) return tell(player, refusalOf(legion, op));
      deed();
      announce(legion, op);
    },
    rpc_server_legion_edit(player, icon, intro, joinForce) {
      const { legion, me } = placeOf(player) ?? {};
      const isGood = legion && isOfficer(me?.position) && isBanner(icon) && fits(intro, misc.maxIntroLen);
      player.send("rpc_client_legion_edit", resultOf(isGood));
      if (!isGood) return;
      const readers = intro === legion.intro ? [] : playersIn(legion).filter((one) => one !== player);
      for (const reader of readers) setTip(reader, CommonTipsConfig.LEGION_INTRO_CHANGE, 1);
      Object.assign(legion, { icon, intro, joinForce: getInt64(joinForce) });
      announce(legion, Legion_Op.Edit);
    },
  },
});
