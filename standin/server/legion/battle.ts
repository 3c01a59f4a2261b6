/*
 * Runs a legion's part in a battle season: signing up, challenges in two turns, reports, results
 * and rewards. Requests first find the player's legion and its round for the turn; a round is made
 * when it is first needed and then kept with the season's contest. An attack opens a challenge in
 * that round and the end of the fight fills it in. Scores, the winner and the reward due are
 * worked out from the challenges, so a change to them shows in the next overview sent.
 */
import { BattleType } from "@/battle/BattleType";
import { DefenderState, SeasonState, TurnOutcome } from "@/legion/battle/LegionBattleData";
import { calls } from "@/legion/battle/protocol";
import { type BattleRewardRow, REWARD_KEYS } from "@/legion/battle/rows";
import { isOfficer, RewardState } from "@/legion/LegionConst";
import { isFighting, startFight } from "../../battle/startFight";
import { feature, resultOf } from "../../feature";
import { kept } from "../../kept";
import type { Player } from "../../Player";
import { playersOnline } from "../../players";
import { table } from "../../tables";
import { gain } from "../home/items";
import { cardWith } from "../home/profile";
import type { Run } from "./Cycle";
import { type Legion, leaderOf, legions, placeOf, playersIn } from "./legions";
import { battleMisc, Round, sideOf } from "./Round";
import { armyOfSomeone, lineOf, totalForceOf } from "./roster";
import { moveSeasonTo, PAUSE, seasonNow, seasonRecord, startOf } from "./season";

type Client = Player<typeof calls>;

const rewards = table<BattleRewardRow>("info_legion_battle_reward");
/** The phase in which each turn is fought. */
const FIGHTS: Record<number, SeasonState> = { 1: SeasonState.Fight, 2: SeasonState.Fight2 };
/** The phases as the console names them. */
const PHASE_NAMES = ["sign", "group", "fight", "group2", "fight2", "over"];

/** What each legion does in each season; the old ones have signed up for the first, and later unless a player leads them. */
const contests = kept((season: Run) =>
  kept((legion: Legion) => ({
    isSigned: legion.isOld && (season.number === 1 || !leaderOf(legion)?.player),
    rounds: new Map<number, Round>(),
    /** "uid turn" of the rewards that have been taken. */
    claimed: new Set<string>(),
  })),
);
/**
 * Looked up by the season's run and then by the legion, so a new run begins with fresh sign-ups,
 * rounds and claims. Hold no contest across requests, or it may belong to a past season.
 */
const contestOf = (legion: Legion) => contests(seasonNow().season)(legion);
/**
 * Signing up, both groupings and the first fight count as turn 1; from the second fight on it is
 * turn 2.
 */
const turnNow = () => (seasonNow().phase < SeasonState.Fight2 ? 1 : 2);
/**
 * A turn is over only once its fight phase has been left. During the second grouping turnNow() is
 * still 1 while isOver(1) already holds, so nobody can attack then.
 */
const isOver = (turn: number) => seasonNow().phase > FIGHTS[turn];

/** A turn that has begun for a legion that has signed up; its opponent is another old legion each time. */
function roundOf(legion: Legion, turn: number): Round | undefined {
  const { isSigned, rounds } = contestOf(legion);
  // The index is 1 in turn 1 and 0 in turn 2, which makes the two opponents differ. With only one
  // other old legion, turn 1 has no opponent and therefore no round.
  const enemy = legions.filter((one) => one.isOld && one !== legion)[2 - turn];
  if (!isSigned || !enemy || seasonNow().phase < FIGHTS[turn]) return undefined;
  // Kept, because the round holds the challenges: a new one would replay the early fights and lose
  // what players have done. The start of the fight phase decides which members joined too late.
  if (!rounds.has(turn)) rounds.set(turn, new Round(legion, enemy, startOf(FIGHTS[turn])));
  return rounds.get(turn);
}

/** The player's legion, the player in it, and a turn of its contest. */
function situationOf(player: Player, turn = turnNow()) {
  // Without a legion both stay undefined, round is undefined too and takesPart is false; callers
  // check for this.
  const { legion, me } = placeOf(player) ?? {};
  const round = legion && roundOf(legion, turn);
  // Compares by identity, so me must be the very object in the legion's list of members. Somebody
  // who joined after the fight phase began is a member but takes no part.
  const takesPart = !!me && !!round?.fightersOf(legion!).includes(me);
  return { legion, me, round, takesPart };
}

/**
 * A tie goes to the round's own legion: 250 against 250 is won.
 */
const hasWon = (round: Round) => round.scoreOf(round.my) >= round.scoreOf(round.enemy);

function rewardStateOf(player: Player, turn: number) {
  const { legion, takesPart } = situationOf(player, turn);
  // Late joiners get nothing for the turn, and nothing is ready before its fight phase has ended.
  if (!legion || !takesPart || !isOver(turn)) return RewardState.None;
  return contestOf(legion).claimed.has(`${player.uid} ${turn}`) ? RewardState.Claimed : RewardState.Ready;
}

/** Tells the player the season, and a member all of the legion's part in it. */
export function sendOverview(player: Client): void {
  // Sent before the check for a legion, since players without one are shown the season too.
  player.send("rpc_client_legion_battle_turn", seasonRecord());
  const { legion, round } = situationOf(player);
  if (!legion) return;
  const records = (side: Legion) =>
    round?.fightersOf(side).map((one) => round.recordOf(one, player.uid)) ?? [];
  // Stays undefined until somebody has a score above 0; among equals the earlier member comes
  // first.
  const [myMVP] = records(legion)
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score);
  const enemy = round && sideOf(round.enemy, round);
  player.send("rpc_client_legion_battle_legion_pair", { my: sideOf(legion, round), enemy, myMVP });
  // The reports of the first turn still name its opponents in the second.
  const met = [legion, ...[1, 2].flatMap((turn) => roundOf(legion, turn)?.enemy ?? [])];
  const players = met.flatMap(({ id, members }) => members.map((one) => ({ ...lineOf(one), lid: id })));
  player.send("rpc_client_legion_battle_player_info", players);
  player.send("rpc_client_legion_battle_member_info", round ? [legion, round.enemy].flatMap(records) : []);
  // Battle is possible only during a fight phase: before it there is no round, and after it the
  // turn is over.
  player.send("rpc_client_legion_battle_legion_status", {
    isSigned: Number(contestOf(legion).isSigned),
    isCanBattle: Number(!!round && !isOver(turnNow())),
    rewardStatus: [1, 2].map((turn) => rewardStateOf(player, turn)),
  });
}

feature(calls, {
  answers: {
    rpc_server_legion_battle_overview: sendOverview,
    rpc_server_legion_battle_sign(player) {
      const { legion, me } = situationOf(player);
      const { sign_member_amount, sign_force } = battleMisc.signCondition;
      const isFit =
        legion && legion.members.length >= sign_member_amount && totalForceOf(legion) >= sign_force;
      // A legion signs up once, and only in the sign-up phase; the next step also demands an
      // officer.
      const isDue = isFit && seasonNow().phase === SeasonState.SignUp && !contestOf(legion).isSigned;
      const isSigned = isDue && isOfficer(me?.position);
      player.send("rpc_client_legion_battle_sign", resultOf(isSigned));
      if (!isSigned) return;
      contestOf(legion).isSigned = true;
      playersIn(legion).forEach(sendOverview);
    },
    rpc_server_legion_battle_attack(player, uid) {
      const { me, round, takesPart } = situationOf(player);
      const target = round?.fightersOf(round.enemy).find((one) => one.uid === uid);
      // Seen by this player, so myAtkCnt counts only their own attacks: each target can be
      // challenged once per player and turn. A target who is being fought or has fallen is not
      // open.
      const seen = target && round?.recordOf(target, player.uid);
      const isOpen = seen?.status === DefenderState.Open && seen.myAtkCnt === 0;
      // Unfinished challenges count as well, so an attempt is spent as soon as the fight begins.
      const hasTurn =
        me && round && takesPart && !isOver(turnNow()) && round.recordOf(me).atkCnt < battleMisc.atkCnt;
      const mayFight = target && isOpen && hasTurn && !isFighting(player);
      player.send("rpc_client_legion_battle_attack", resultOf(mayFight));
      if (!mayFight) return;
      // Opened before the fight starts: from now on the target counts as engaged, which keeps
      // others from attacking until onEnd closes the challenge.
      const challenge = round.challenge(me, target);
      const comrades: Client[] = playersIn(round.my);
      for (const comrade of comrades)
        for (const member of [me, target])
          comrade.send("rpc_client_legion_battle_update_member", round.recordOf(member, comrade.uid));
      startFight(player, {
        type: BattleType.LegionBattle,
        opponent: armyOfSomeone(target),
        onEnd({ star, percent }) {
          // Writes into the object that the round holds, so it must come before the overviews,
          // which read score and state from there.
          Object.assign(challenge, { star, percent, isOpen: false });
          comrades.forEach(sendOverview);
          return { rewards: rewards[REWARD_KEYS.noShield + star].reward, reason: "legionBattle.endFight" };
        },
      });
    },
    rpc_server_legion_battle_report(player, turn) {
      const { round } = situationOf(player, turn);
      player.send(
        "rpc_client_legion_battle_report",
        turn,
        round?.reportsOf(round.my) ?? [],
        round?.reportsOf(round.enemy) ?? [],
      );
    },
    rpc_server_legion_battle_fight_result(player, turn) {
      const { legion, round } = situationOf(player, turn);
      if (!legion) return;
      // Undefined or false while the turn has not ended, which becomes None below, although the
      // scores are sent already.
      const decided = round && isOver(turn) && (hasWon(round) ? TurnOutcome.Won : TurnOutcome.Lost);
      const result = {
        outcome: decided || TurnOutcome.None,
        my: sideOf(legion, round),
        enemy: round && sideOf(round.enemy, round),
      };
      const rows = round
        ?.fightersOf(legion)
        .map((one) => ({ ...cardWith(one.uid), score: round.recordOf(one).score }));
      player.send("rpc_client_legion_battle_fight_result", turn, result, rows ?? []);
    },
    rpc_server_legion_battle_get_reward(player, turn) {
      const { round } = situationOf(player, turn);
      const isDue = round && rewardStateOf(player, turn) === RewardState.Ready;
      player.send("rpc_client_legion_battle_get_reward", turn, resultOf(isDue));
      if (!isDue) return;
      // Noted under uid and turn, so a second request finds the reward claimed and is refused.
      contestOf(round.my).claimed.add(`${player.uid} ${turn}`);
      gain(player, "legionBattle.reward", rewards[hasWon(round) ? REWARD_KEYS.won : REWARD_KEYS.lost].reward);
    },
  },
  commands: {
    /** Moves the season to a phase: sign, group, fight, group2, fight2 or over. */
    "legion battle"(player, name) {
      // Names count from 1: "sign" gives 1 and "over" 6. An unknown name gives -1 + 1 = 0 and so
      // falls back to PAUSE.
      moveSeasonTo(PHASE_NAMES.indexOf(name) + 1 || PAUSE);
      // The set keeps the caller from being told twice when also among those online.
      new Set([player, ...playersOnline()]).forEach(sendOverview);
    },
  },
});
