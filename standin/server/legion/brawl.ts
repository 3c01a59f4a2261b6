import { BattleType } from "@/battle/BattleType";
import { getFloorValue } from "@/foundation/text/MapTools";
import { calls } from "@/legion/brawl/protocol";
import { BrawlLadder, BrawlState } from "@/legion/brawl/rows";
import { RewardState } from "@/legion/LegionConst";
import { Rank_Type } from "@/pvp/Rank_Type";
import { isFighting, startFight } from "../../battle/startFight";
import { rankBy, standings } from "../../boards";
import { HOUR } from "../../calendar";
import { anyOf } from "../../chance";
import { clock } from "../../clock";
import { feature } from "../../feature";
import { forceOf } from "../../force";
import { kept } from "../../kept";
import type { Player } from "../../Player";
import { playersOnline } from "../../players";
import type { Rewards } from "../../rewards";
import { table } from "../../tables";
import { gain, pay } from "../home/items";
import { isVeteran } from "../home/player";
import { Attack, brawlMisc, worthOf } from "./Attack";
import { HOSTS, hostOf, moveTurnTo, turnNow, turnRecord } from "./brawlTurn";
import type { Run } from "./Cycle";
import { type Legion, legions, type Member, placeOf, playersIn } from "./legions";
import { armyOfSomeone, lineOf } from "./roster";

type Client = Player<typeof calls>;

/** The level from which members take part, and how many members a legion needs. */
const LEAST_GRADE = 76;
const LEAST_MEMBERS = 10;
/** Seconds in which a match comes back. */
const RECOVERY = 2 * HOUR;
const LADDERS: Record<number, string> = {
  [BrawlLadder.Person]: "info_legion_brawl_person_rank_reward",
  [BrawlLadder.Legion]: "info_legion_brawl_legion_rank_reward",
};

/** What a player does in a turn. */
interface Brawler {
  score: number;
  fightCnt: number;
  /** Server time in seconds at which all matches are back. */
  restedAt: number;
  attack?: Attack;
  claimed: Set<number>;
}

/** Veterans have begun the first turn. */
const brawlers = kept((turn: Run) =>
  kept((player: Player): Brawler => {
    const begun = { score: 120, fightCnt: brawlMisc.skipBattle, restedAt: clock.now() + RECOVERY / 2 };
    const fresh = { score: 0, fightCnt: 0, restedAt: 0 };
    return { ...(turn.number === 1 && isVeteran(player) ? begun : fresh), claimed: new Set() };
  }),
);
const brawlerOf = (player: Player) => brawlers(turnNow().turn)(player);
const isBattle = () => turnNow().phase.state === BrawlState.Battle;
const attackOf = (player: Player) => (isBattle() && placeOf(player) ? brawlerOf(player).attack : undefined);

/** The player's score in this turn, on which the brawl's shop opens its goods. */
export const brawlScoreOf = (player: Player) => brawlerOf(player).score;

rankBy(Rank_Type.LEGION_BRAWL_PERSON, { best: 1_600, score: brawlScoreOf });

/** Members of a large enough legion who were in it before the battle began. */
function canJoin(player: Player) {
  const { legion, me } = placeOf(player) ?? {};
  const isInTime = !!me && me.since <= turnRecord().battleTs.startTs;
  return isInTime && player.grade >= LEAST_GRADE && legion!.members.length >= LEAST_MEMBERS;
}

function staminaOf(player: Player) {
  const { restedAt } = brawlerOf(player);
  const missing = Math.max(0, Math.ceil((restedAt - clock.now()) / RECOVERY));
  return {
    tili: brawlMisc.tiliNum - missing,
    tlRecoverTs: missing ? restedAt - (missing - 1) * RECOVERY : 0,
  };
}

function legionBoard(player: Player) {
  const scoreOf = (legion: Legion) =>
    playersIn(legion).reduce(
      (sum, one) => sum + brawlScoreOf(one),
      legion.isOld ? 20 * legion.lv * legion.members.length : 0,
    );
  const board = legions
    .map((legion) => ({
      legionId: legion.id,
      name: legion.name,
      icon: legion.icon,
      host: hostOf(legion),
      score: scoreOf(legion),
    }))
    .filter(({ score }) => score > 0)
    .sort((a, b) => b.score - a.score)
    .map((row, i) => ({ ...row, rankOrder: i + 1 }));
  const unranked = { legionId: "", name: "", icon: "", host: HOSTS[0], score: 0, rankOrder: -1 };
  return { board, mine: board.find(({ legionId }) => legionId === placeOf(player)?.legion.id) ?? unranked };
}

/** The place of the player, or of the player's legion; below 1 for none. */
function placeOn(player: Player, ladder: BrawlLadder) {
  const { mine } =
    ladder === BrawlLadder.Person ? standings(player, Rank_Type.LEGION_BRAWL_PERSON) : legionBoard(player);
  return mine.rankOrder;
}

function rewardStateOf(player: Player, ladder: BrawlLadder) {
  if (brawlerOf(player).claimed.has(ladder)) return RewardState.Claimed;
  const isSettled = turnNow().phase.state === BrawlState.Settlement;
  return isSettled && canJoin(player) && placeOn(player, ladder) > 0 ? RewardState.Ready : RewardState.None;
}

function sendUser(player: Client, flag = 0) {
  player.send("rpc_client_legion_brawl_user_info", flag, {
    score: brawlScoreOf(player),
    ...staminaOf(player),
    enemyLid: attackOf(player)?.enemy.id ?? "",
    ownerReward: rewardStateOf(player, BrawlLadder.Person),
    legionReward: rewardStateOf(player, BrawlLadder.Legion),
  });
  player.send("rpc_client_legion_brawl_user_rank", flag, {
    canJoin: Number(canJoin(player)),
    rankNo: placeOn(player, BrawlLadder.Person),
    legionScore: legionBoard(player).mine.score,
    legionRankNo: placeOn(player, BrawlLadder.Legion),
  });
}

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
  const own = brawlerOf(player);
  const score = attack.settle(rival, isWon);
  own.score += score;
  own.fightCnt++;
  const [me, other] = [lineOf({ uid: player.uid, player }), lineOf(rival)];
  const lost = Math.floor(score / 2);
  const enemy = { ...other, score: -lost, totalScore: 10 * worthOf(rival) - lost };
  player.send("rpc_client_legion_brawl_battle_result", { ...me, score, totalScore: own.score }, enemy);
  player.send("rpc_client_legion_brawl_battle_score", score);
  if (!attack.isOver) return;
  own.attack = undefined;
  player.send("rpc_client_legion_brawl_match_end", attack.record);
}

const maySkip = (player: Player) => brawlerOf(player).fightCnt >= brawlMisc.skipBattle;

/** Begins an attack for one of the player's matches; false when none can begin. */
function match(player: Client) {
  const own = brawlerOf(player);
  const isMatched = isBattle() && canJoin(player) && !own.attack && staminaOf(player).tili > 0;
  if (isMatched) {
    const others = legions.filter((one) => one.isOld && one !== placeOf(player)?.legion);
    own.restedAt = Math.max(own.restedAt, clock.now()) + RECOVERY;
    own.attack = new Attack(player, anyOf(player, others));
    sendUser(player);
    sendEnemy(player);
  }
  return isMatched;
}

function fightToTheEnd(player: Client) {
  const attack = attackOf(player);
  if (!attack || !maySkip(player) || isFighting(player)) return;
  while (!attack.isOver) {
    const [weakest] = attack.rivals.toSorted((a, b) => attack.forceOf(a) - attack.forceOf(b));
    settleFight(player, attack, weakest, forceOf(player) >= attack.forceOf(weakest));
  }
  sendUser(player);
}

feature(calls, {
  answers: {
    rpc_server_legion_brawl_turn_info: (player) =>
      player.send("rpc_client_legion_brawl_turn_info", turnRecord()),
    rpc_server_legion_brawl_user_info: sendUser,
    rpc_server_legion_brawl_enemy_info: sendEnemy,
    rpc_server_legion_brawl_match_enemy: (player) =>
      player.send("rpc_client_legion_brawl_match_enemy", Number(match(player))),
    rpc_server_legion_brawl_select_prop(player, propIdx) {
      const attack = attackOf(player);
      const prop = brawlMisc.props[propIdx - 1];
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
      const rival = attack?.rivals.find((one) => one.uid === uid);
      const mayFight = attack && rival && !isFighting(player);
      const skip = !!mayFight && skipFight === 1 && maySkip(player);
      player.send("rpc_client_legion_brawl_fight", Number(!!mayFight), uid, Number(skip), attack?.vigor ?? 0);
      if (!mayFight) return;
      startFight(player, {
        type: BattleType.LegionBrawl,
        opponent: { ...armyOfSomeone(rival), force: attack.forceOf(rival) },
        skip,
        onEnd({ star }) {
          settleFight(player, attack, rival, star === 3);
          return { reason: "lbrawl.fightEnd" };
        },
      });
    },
    rpc_server_legion_brawl_one_key_fight: fightToTheEnd,

    rpc_server_legion_brawl_person_rank(player) {
      const { board, mine } = standings(player, Rank_Type.LEGION_BRAWL_PERSON);
      const rowOf = (place: typeof mine) => {
        const host = HOSTS[place.uid === player.uid ? 0 : place.uid % HOSTS.length];
        return { ...place, score: place.points, host };
      };
      player.send("rpc_client_legion_brawl_person_rank", board.map(rowOf), rowOf(mine));
    },
    rpc_server_legion_brawl_legion_rank(player) {
      const { board, mine } = legionBoard(player);
      player.send("rpc_client_legion_brawl_legion_rank", board, mine);
    },
    rpc_server_legion_brawl_get_reward(player, ladder) {
      const isDue = ladder in LADDERS && rewardStateOf(player, ladder) === RewardState.Ready;
      player.send("rpc_client_legion_brawl_get_reward", ladder, Number(isDue));
      if (!isDue) return;
      brawlerOf(player).claimed.add(ladder);
      sendUser(player);
      const row = getFloorValue(placeOn(player, ladder), table<{ reward: Rewards }>(LADDERS[ladder]));
      gain(player, "lbrawl.reward", row?.reward ?? {});
    },
  },
  commands: {
    "brawl match": match,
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
      for (const one of new Set<Client>([player, ...playersOnline()])) {
        one.send("rpc_client_legion_brawl_turn_info", turnRecord());
        sendUser(one);
      }
    },
  },
});
