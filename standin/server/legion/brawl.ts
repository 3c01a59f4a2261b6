/** The attacks of the brawl: finding a legion, boosts, and the challenges of its members. */
import { BattleType } from "@/battle/BattleType";
import { calls } from "@/legion/brawl/protocol";
import { isFighting, startFight } from "../../battle/startFight";
import { anyOf } from "../../chance";
import { clock } from "../../clock";
import { feature } from "../../feature";
import { forceOf } from "../../force";
import type { Player } from "../../Player";
import { playersOnline } from "../../players";
import { pay } from "../home/items";
import { Attack, brawlMisc, worthOf } from "./Attack";
import { attackOf, brawlerOf, canJoin, isBattle, RECOVERY, sendUser, staminaOf } from "./brawlers";
import { moveTurnTo, turnRecord } from "./brawlTurn";
import { legions, type Member, placeOf } from "./legions";
import { armyOfSomeone, lineOf } from "./roster";

type Client = Player<typeof calls>;

/**
 * Sends nothing when attackOf gives none, which is also the case outside the battle phase or
 * without a legion. Otherwise two messages go out: the attack itself, then its rivals with what
 * they are worth.
 */
function sendEnemy(player: Client) {
  const attack = attackOf(player);
  if (!attack) return;
  const { vigor, propIdx, record, rivals } = attack;
  player.send("rpc_client_legion_brawl_enemy_info", {
    ...record,
    vigor,
    propIdx,
    fightCnt: brawlerOf(player).fightCnt,
  });
  player.send(
    "rpc_client_legion_brawl_battle_list",
    rivals.map((rival) => ({ ...lineOf(rival), score: worthOf(rival) })),
  );
}

/** Counts a challenge for the player; one that ends the attack says so. */
function settleFight(player: Client, attack: Attack, rival: Member, isWon: boolean) {
  // The attack settles first: the score, the rival's worth and isOver below are all read after
  // that step.
  const own = brawlerOf(player);
  const score = attack.settle(rival, isWon);
  own.score += score;
  own.fightCnt++;
  const [me, other] = [lineOf({ uid: player.uid, player }), lineOf(rival)];
  // The rival is shown losing half of what the player gains, rounded down: a score of 25 shows as
  // -12, with a total of ten times the worth less 12.
  const lost = Math.floor(score / 2);
  const enemy = { ...other, score: -lost, totalScore: 10 * worthOf(rival) - lost };
  player.send("rpc_client_legion_brawl_battle_result", { ...me, score, totalScore: own.score }, enemy);
  player.send("rpc_client_legion_brawl_battle_score", score);
  if (!attack.isOver) return;
  // Cleared so that match can begin another attack; the last message still reads the record from
  // the parameter.
  own.attack = undefined;
  player.send("rpc_client_legion_brawl_match_end", attack.record);
}

const maySkip = (player: Player) => brawlerOf(player).fightCnt >= brawlMisc.skipBattle;

/** Begins an attack for one of the player's matches; false when none can begin. */
function match(player: Client) {
  // A match is refused while own.attack is set, so an attack under way is neither replaced nor
  // charged again.
  const own = brawlerOf(player);
  const isMatched = isBattle() && canJoin(player) && !own.attack && staminaOf(player).tili > 0;
  if (isMatched) {
    const others = legions.filter((one) => one.isOld && one !== placeOf(player)?.legion);
    // A match costs 7200 seconds, added to now or to a later restedAt. At now = 1000 with nothing
    // owed it becomes 8200, one match missing; another at the same moment would make it 15400, two
    // missing.
    own.restedAt = Math.max(own.restedAt, clock.now()) + RECOVERY;
    own.attack = new Attack(player, anyOf(player, others));
    // Both messages read the brawler's state, so they come after restedAt and attack are set.
    sendUser(player);
    sendEnemy(player);
  }
  return isMatched;
}

function fightToTheEnd(player: Client) {
  const attack = attackOf(player);
  // A battle still being fought settles its rival in onEnd, so the attack is not played out
  // beneath it.
  if (!attack || !maySkip(player) || isFighting(player)) return;
  while (!attack.isOver) {
    // Rivals and their forces are read anew in each pass, after the settlement before it. toSorted
    // copies, so the attack's own list keeps its order.
    const [weakest] = attack.rivals.toSorted((a, b) => attack.forceOf(a) - attack.forceOf(b));
    // No battle is played: the forces alone decide, and a tie counts as a win.
    settleFight(player, attack, weakest, forceOf(player) >= attack.forceOf(weakest));
  }
  sendUser(player);
}

feature(calls, {
  answers: {
    rpc_server_legion_brawl_turn_info: (player) =>
      player.send("rpc_client_legion_brawl_turn_info", turnRecord()),
    rpc_server_legion_brawl_enemy_info: sendEnemy,
    rpc_server_legion_brawl_match_enemy: (player) =>
      player.send("rpc_client_legion_brawl_match_enemy", Number(match(player))),
    rpc_server_legion_brawl_select_prop(player, propIdx) {
      const attack = attackOf(player);
      // propIdx counts from 1, so 1 picks props[0] and 0 finds no prop.
      const prop = brawlMisc.props[propIdx - 1];
      // pay stands last, so nothing is taken when there is no attack, no such prop or one chosen
      // before.
      const isChosen = attack && prop && !attack.propIdx && pay(player, prop[1] || {});
      if (isChosen) attack.propIdx = propIdx;
      sendEnemy(player);
      player.send("rpc_client_legion_brawl_select_prop", propIdx, Number(!!isChosen));
    },
    rpc_server_legion_brawl_property(player) {
      const value = attackOf(player)?.boost ?? 0;
      player.send(
        "rpc_client_legion_brawl_property",
        brawlMisc.propIds.map((id) => ({ id, value })),
      );
    },
    rpc_server_legion_brawl_fight(player, uid, skipFight) {
      const attack = attackOf(player);
      // The rival must belong to the attack under way; another uid finds nothing and is answered
      // with 0.
      const rival = attack?.rivals.find((one) => one.uid === uid);
      const mayFight = attack && rival && !isFighting(player);
      const skip = !!mayFight && skipFight === 1 && maySkip(player);
      player.send("rpc_client_legion_brawl_fight", Number(!!mayFight), uid, Number(skip), attack?.vigor ?? 0);
      if (!mayFight) return;
      startFight(player, {
        type: BattleType.LegionBrawl,
        opponent: { ...armyOfSomeone(rival), force: attack.forceOf(rival) },
        skip,
        // The closure holds the attack and rival of the start until the battle ends. Three stars
        // count as a win, fewer as a loss.
        onEnd({ star }) {
          settleFight(player, attack, rival, star === 3);
          return { reason: "lbrawl.fightEnd" };
        },
      });
    },
    rpc_server_legion_brawl_one_key_fight: fightToTheEnd,
  },
  commands: {
    "brawl match": match,
    /** Begins an attack and wins its first challenge, unwatched. */
    "brawl challenge"(player) {
      // The result is not needed: when match refuses because an attack is under way, that attack
      // goes on.
      match(player);
      const attack = attackOf(player);
      if (attack) settleFight(player, attack, attack.rivals[0], true);
    },
    /** A whole attack at one stroke. */
    "brawl attack"(player) {
      match(player);
      fightToTheEnd(player);
    },
    /** Takes the result of an attack as seen. */
    "brawl confirm": (player) => player.send("rpc_client_legion_brawl_confire_match_end", 1),
    /** Moves the turn to a phase: wait, battle, settle or over. */
    "legion brawl"(player, name) {
      moveTurnTo(name);
      // The Set tells the caller once, whether or not playersOnline lists the same player.
      for (const one of new Set<Client>([player, ...playersOnline()])) {
        one.send("rpc_client_legion_brawl_turn_info", turnRecord());
        sendUser(one);
      }
    },
  },
});
