/** What members do with one another and for their legion: accepting, promoting, dismissing, signing in. */
import { Legion_Op, Legion_Position, ONLINE } from "@/legion/LegionConst";
import { calls } from "@/legion/protocol";
import { DAY } from "../../calendar";
import { clock } from "../../clock";
import { feature, resultOf } from "../../feature";
import type { Player } from "../../Player";
import { tell } from "../home/chat";
import { gain } from "../home/items";
import { isFull, type Legion, levels, type Member, misc, placeOf, type Someone } from "./legions";
import { admit, announce, appoint, dismiss, entryOf, offlineTimeOf, sendStatus, signs } from "./members";

const { Leader, Deputy, Member: Common } = Legion_Position;

/** Experience that a sign-in brings the legion. */
const SIGN_EXP = 20;
/** Seconds that a leader must have been away for a member to take over. */
const ABANDONED = 3 * DAY;

function addExp(legion: Legion, amount: number) {
  const { costExp } = levels[legion.lv];
  // A level without costExp gathers nothing more, and nobody is told.
  if (!costExp) return;
  legion.exp += amount;
  // One level at most per call, with the rest carried over: at a costExp of 500, a legion with 490
  // that gains 20 reaches the next level with 10.
  if (legion.exp >= costExp) Object.assign(legion, { lv: legion.lv + 1, exp: legion.exp - costExp });
  announce(legion, Legion_Op.AddExp);
}

/** What an operation does; nothing when this member may not do it to this target. */
function deedOf(player: Player, op: Legion_Op, uid: number): (() => void) | undefined | false {
  const place = placeOf(player);
  if (!place) return undefined;
  const { legion, me } = place;
  // Excludes the member himself, so nobody can promote, dismiss or hand the lead to himself.
  const target = legion.members.find((one) => one.uid === uid && one !== me);
  const applicant = legion.applicants.find((one) => one.uid === uid);
  const leads = me.position === Leader;
  const hasDeputy = legion.members.some(({ position }) => position === Deputy);
  // Only builds the deed; the ranks change when the caller runs it. The old leader becomes a
  // common member, even if the new one was deputy.
  const handOver = (from: Member, to: Member) => () => {
    appoint(from, Common);
    appoint(to, Leader);
  };
  // Each case gives a falsy value or a function not yet run, so the answer can go out before
  // anything changes.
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
      // A smaller position is the higher rank, so equals cannot dismiss one another.
      return target && me.position < target.position && (() => dismiss(legion, target));
    case Legion_Op.Leave:
      // No condition here: dismiss finds a successor for a leader, and ends the legion with its
      // last member.
      return () => dismiss(legion, me);
    case Legion_Op.Sign:
      return signs(player).count < misc.dailySignCnt && (() => sign(player, legion));
    default:
      return undefined;
  }
}

/** The client shows nothing of a refusal, so the server says why. */
function refusalOf(legion: Legion | undefined, op: Legion_Op) {
  if (!legion) return "您已不在军团中";
  if (op === Legion_Op.Seize) return `军团长离线满${ABANDONED / DAY}天才可抢占`;
  return op === Legion_Op.Agree && isFull(legion) ? "军团已满员" : "当前无法进行该操作";
}

function isAbandoning(leader: Member) {
  // The ONLINE test is needed because a connected leader still carries an old offlineTime, which
  // alone could look like a long absence.
  return offlineTimeOf(leader) !== ONLINE && clock.now() - leader.offlineTime >= ABANDONED;
}

function reject(legion: Legion, applicant: Someone) {
  legion.applicants = legion.applicants.filter((one) => one !== applicant);
  const client: Player<typeof calls> | undefined = applicant.player;
  // Built after the removal, so the row shows him as no longer applied; an applicant without a
  // player is sent nothing.
  client?.send("rpc_client_legion_update_item", [entryOf(legion, client)]);
}

function sign(player: Player, legion: Legion) {
  // Counted first, since sendStatus reports the count.
  signs(player).count++;
  sendStatus(player);
  gain(player, "legion.sign", misc.signReward);
  addExp(legion, SIGN_EXP);
}

feature(calls, {
  answers: {
    rpc_server_legion_operate(player, op, uid, pos) {
      // Looked up before the deed, as a member who leaves has no place afterwards.
      const legion = placeOf(player)?.legion;
      const deed = deedOf(player, op, uid);
      player.send("rpc_client_legion_operate", resultOf(deed), op, uid, pos);
      if (!legion || !deed) return tell(player, refusalOf(legion, op));
      deed();
      // Goes to those who are in the legion now: one just admitted hears of it, one who left or
      // was dismissed does not.
      announce(legion, op);
    },
  },
});
