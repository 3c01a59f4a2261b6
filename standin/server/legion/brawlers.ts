/** Where each player and each legion stands in a turn of the brawl: matches left, boards and their rewards. */
import { getFloorValue } from "@/foundation/text/MapTools";
import { calls } from "@/legion/brawl/protocol";
import { BrawlLadder, BrawlState } from "@/legion/brawl/rows";
import { RewardState } from "@/legion/LegionConst";
import { Rank_Type } from "@/pvp/Rank_Type";
import { rankBy, standings } from "../../boards";
import { HOUR } from "../../calendar";
import { clock } from "../../clock";
import { feature } from "../../feature";
import { kept } from "../../kept";
import type { Player } from "../../Player";
import { playerWith } from "../../players";
import type { Rewards } from "../../rewards";
import { table } from "../../tables";
import { gain } from "../home/items";
import { isVeteran } from "../home/player";
import { type Attack, brawlMisc } from "./Attack";
import { HOSTS, hostOf, turnNow, turnRecord } from "./brawlTurn";
import type { Run } from "./Cycle";
import { type Legion, legions, placeOf, playersIn } from "./legions";

type Client = Player<typeof calls>;

/** The level from which members take part, and how many members a legion needs. */
const LEAST_GRADE = 76;
const LEAST_MEMBERS = 10;
/** Seconds in which a match comes back. */
export const RECOVERY = 2 * HOUR;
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

/** What the player has done in the turn that runs. */
export const brawlerOf = (player: Player) => brawlers(turnNow().turn)(player);

/** Whether attacks can be made. */
export const isBattle = () => turnNow().phase.state === BrawlState.Battle;

/** The player's attack, while one is under way. */
export const attackOf = (player: Player) =>
  isBattle() && placeOf(player) ? brawlerOf(player).attack : undefined;

/** The player's score in this turn, on which the brawl's shop opens its goods. */
export const brawlScoreOf = (player: Player) => brawlerOf(player).score;

rankBy(Rank_Type.LEGION_BRAWL_PERSON, { best: 1_600, score: brawlScoreOf });

/** Members of a large enough legion who were in it before the battle began. */
export function canJoin(player: Player) {
  const { legion, me } = placeOf(player) ?? {};
  const isInTime = !!me && me.since <= turnRecord().battleTs.startTs;
  return isInTime && player.grade >= LEAST_GRADE && legion!.members.length >= LEAST_MEMBERS;
}

/** Matches that the player has left, and when the next comes back. */
export function staminaOf(player: Player) {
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

/** Tells the player the own score, matches, places and rewards. */
export function sendUser(player: Client, flag = 0) {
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

feature(calls, {
  answers: {
    rpc_server_legion_brawl_user_info: sendUser,
    rpc_server_legion_brawl_person_rank(player) {
      const { board, mine } = standings(player, Rank_Type.LEGION_BRAWL_PERSON);
      const rowOf = (place: typeof mine) => {
        const host = HOSTS[playerWith(place.uid) ? 0 : place.uid % HOSTS.length];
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
});
