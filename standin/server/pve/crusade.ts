/*
 * Plays the server's side of a timed event in which a player beats enemies in a room, gathers
 * score and is mailed rewards for the places reached. One state per player holds the window, the
 * room, the score and the pause before the next fight, so the room is the player's own. Requests
 * read it through roomOf, which builds it and revives enemies on the way. A fight goes through
 * startFight and comes back in finishFight, which changes enemy and score. Once the window is
 * over, sendCrusade pays out and sets the next one, and openCrusade clears the score for it.
 */
import { BattleType } from "@/battle/BattleType";
import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { int64ToNumArr } from "@/foundation/text/NumberText";
import { calls, FULL_LIFE, type YzMonsterInfo } from "@/pve/crusade/protocol";
import type { CrusadeRewardRow, EnemyRow } from "@/pve/crusade/rows";
import { Rank_Type } from "@/pvp/Rank_Type";
import { robotArmy } from "../../battle/armies";
import type { Outcome } from "../../battle/Fight";
import { isFighting, startFight } from "../../battle/startFight";
import { answerBoard, type Place, rankBy, rewardAt, standings } from "../../boards";
import { endOfDay, HOUR } from "../../calendar";
import { clock } from "../../clock";
import { feature, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { legionOf, strangerOf } from "../../people";
import { table } from "../../tables";
import { setTip } from "../home/commonTips";
import { postPlaceRewards } from "../home/mail";
import { cardOf } from "../home/profile";
import { legions, playersIn } from "../legion/legions";

type Crusader = Player<typeof calls>;

/**
 * Beside EnemyRow these are the columns that only the server's reckoning needs: killScore for the
 * points, type for the enemy's strength, robotId for the army.
 */
const enemies = table<EnemyRow & { killScore: number; type: number; robotId: number }>("info_yz_enemy");
/**
 * Seconds that a player must wait after a fight that did not beat the enemy; a victory sets no
 * wait.
 */
const { failColdTime } = table<{ failColdTime: number }>("info_yz_misc")[1];

/** Seconds after which a beaten enemy is back. */
const RECOVERY = 90;
/** Seconds after which another player follows this one into the room. */
const LATECOMER = 4;
/** Legions of this world. */
const LEGIONS = [1, 2, 3, 4];

/**
 * A new object on each call, so an enemy that comes back shares nothing with the beaten one it
 * replaces.
 */
const fresh = (idx: number): YzMonsterInfo => ({
  idx,
  hpPercent: FULL_LIFE,
  isDead: 0,
  isFight: 0,
  recoverTime: 0,
});
/**
 * Beaten at 1000, the enemy gets a recoverTime of 1090, and the first look at the room from then
 * on finds it fresh.
 */
const beaten = (idx: number) => ({
  ...fresh(idx),
  hpPercent: 0,
  isDead: 1,
  recoverTime: clock.now() + RECOVERY,
});

/** Others have been at work: one enemy is beaten, one under attack, and the leaders are hurt. */
function newRoom(): YzMonsterInfo[] {
  // Integer-like keys come in ascending order, so with rows numbered from 1 without a gap enemy
  // idx stands at room[idx - 1]. The handlers below count on that, and the lines that follow need
  // at least ten rows.
  const room = Object.keys(enemies).map((idx) => fresh(Number(idx)));
  room[2] = beaten(3);
  // Nothing in this module lowers isFight again, so this enemy can be looked at but not fought
  // until the room is built anew.
  Object.assign(room[5], { isFight: 1, hpPercent: 4_200 });
  room[8].hpPercent = 6_500;
  room[9].hpPercent = 8_800;
  return room;
}

/** A window of six hours that opens in so many seconds. */
const windowIn = (seconds: number) => ({
  actStartTime: clock.now() + seconds,
  actEndTime: clock.now() + seconds + 6 * HOUR,
});

/**
 * The first window began an hour ago, which leaves five of its six hours. An empty room means that
 * none has been built yet; roomOf does it at the first look.
 */
const crusade = state(() => ({
  ...windowIn(-HOUR),
  nextFightTime: 0,
  score: 0,
  /** The window's rewards are on their way. */
  isPaid: false,
  room: [] as YzMonsterInfo[],
  arrival: undefined as NodeJS.Timeout | undefined,
}));

/**
 * Both ends count as open. sendCrusade closes the window only when the clock is past actEndTime,
 * so the two agree on the last second.
 */
function isOpen(player: Player) {
  const { actStartTime, actEndTime } = player.get(crusade);
  return actStartTime <= clock.now() && clock.now() <= actEndTime;
}

/** What the players of a legion have scored together. */
const scoreOf = (legionId: string) =>
  legions
    .filter(({ id }) => id === legionId)
    .flatMap(playersIn)
    .reduce((sum, one) => sum + one.get(crusade).score, 0);

/**
 * The places are the fixed order of LEGIONS and are not sorted by score. A player whose legion is
 * not among them gets a board without an own row, and mine is then undefined.
 */
function legionBoard(player: Player) {
  const { legionId } = cardOf(player);
  const board = LEGIONS.map((rankOrder) => {
    const legion = legionOf(rankOrder);
    const isOwn = legion.legionId === legionId;
    // Every member counts for 2,400 points, and what real players have scored comes on top: 10
    // members and 500 scored points make 24,500.
    const totalScore = int64ToNumArr(legion.legionMemCnt * 2_400 + scoreOf(legion.legionId));
    return { isOwn, rankOrder, name: legion.legionName, icon: legion.legionIcon, totalScore };
  });
  return { board, mine: board.find(({ isOwn }) => isOwn) };
}

/** The player's place, and that of the player's legion; 0 for none. */
const placesOf = (player: Player) => ({
  playerRank: Math.max(0, standings(player, Rank_Type.YZ_PLAYER).mine.rankOrder),
  legionRank: legionBoard(player).mine?.rankOrder ?? 0,
});

/** Mails whoever has fought what the places have brought, once for each window. */
function mailRewards(player: Player) {
  const own = player.get(crusade);
  // Both sendCrusade and openCrusade may call this for the same window. The flag is set before the
  // mails go out, so the second call stops here, and a player without score gets none.
  if (!own.score || own.isPaid) return;
  own.isPaid = true;
  const { playerRank, legionRank } = placesOf(player);
  const mail = (side: string, place: number, rows: Record<string, CrusadeRewardRow>) => {
    const reward = rewardAt(place, rows, ({ rankScope }) => rankScope);
    postPlaceRewards(player, `讨伐异族${side}排名`, place, rewardsToArray(reward));
  };
  mail("个人", playerRank, table("info_yz_player"));
  mail("军团", legionRank, table("info_yz_legion"));
}

function sendCrusade(player: Crusader) {
  const own = player.get(crusade);
  // This is noticed only when something sends the state: a login, a request, the end of a fight or
  // a command. The new window ends in the future, so the branch is not taken again at once. Score
  // and isPaid stay as they are until openCrusade, so the places can still be seen and are not
  // paid twice.
  if (clock.now() > own.actEndTime) {
    mailRewards(player);
    // The next day opens it anew.
    Object.assign(own, windowIn(endOfDay() - clock.now()), { room: [] });
  }
  const { actStartTime, actEndTime, nextFightTime } = own;
  const info = { actStartTime, actEndTime, nextFightTime, ...placesOf(player) };
  player.send("rpc_client_fight_alien_info", info);
}

/** The room, with those back whose time has come. */
function roomOf(player: Player) {
  const own = player.get(crusade);
  // No timer revives the enemies: each look at the room does it. Enemies that do not come back
  // stay the same objects, which lets a running fight hold on to its enemy and change it in the
  // room when it ends.
  own.room = (own.room.length ? own.room : newRoom()).map((enemy) =>
    enemy.isDead && enemy.recoverTime <= clock.now() ? fresh(enemy.idx) : enemy,
  );
  return own.room;
}

/** An enemy as strong as his rank and his wounds make him beside the player. */
function enemyArmy(player: Player, { idx, hpPercent }: YzMonsterInfo) {
  const { robotId, name, type } = enemies[idx];
  // For a player of grade 50 an enemy of type 1 has grade 50 * 0.7 = 35, and one of type 2 has
  // grade 50.
  const army = robotArmy(robotId, name, Math.ceil(player.grade * (0.4 + 0.3 * type)));
  // Wounds weaken the whole army in proportion: at half of FULL_LIFE it fights with half its
  // force, rounded up.
  return { ...army, force: Math.ceil((army.force * hpPercent) / FULL_LIFE) };
}

/** Leaves the enemy as the fight has left him; answers the score gained. */
function finishFight(player: Crusader, enemy: YzMonsterInfo, { star, percent }: Outcome) {
  const own = player.get(crusade);
  // A victory brings the full killScore, anything else half of the share done: with a killScore of
  // 200 and 40 percent, 200 * 20 / 100 = 40 points.
  const gained = Math.round((enemies[enemy.idx].killScore * (star ? 100 : percent / 2)) / 100);
  // The enemy is overwritten in place rather than replaced, because the room holds this very
  // object.
  if (star) Object.assign(enemy, beaten(enemy.idx));
  else {
    // The damage takes a share of the life that is left, not of the full life: 6,500 less 40
    // percent leaves 3,900. At least 1 stays, since only a victory may mark an enemy as beaten.
    enemy.hpPercent = Math.max(1, Math.round((enemy.hpPercent * (100 - percent)) / 100));
    own.nextFightTime = clock.now() + failColdTime;
  }
  // The score has to grow before sendCrusade, which sends the places and, if the window ran out
  // during the fight, mails the rewards by them.
  own.score += gained;
  sendCrusade(player);
  return gained;
}

rankBy(Rank_Type.YZ_PLAYER, { best: 2_000, score: (player) => player.get(crusade).score });
answerBoard(Rank_Type.YZ_PLAYER, (player: Crusader) => {
  const { board, mine } = standings(player, Rank_Type.YZ_PLAYER);
  const rowOf = (place: Place) => ({ ...place, totalScore: int64ToNumArr(place.points) });
  player.send("rpc_client_rank_fight_alien_player_info", board.map(rowOf), rowOf(mine));
});
answerBoard(Rank_Type.YZ_LEGION, (player: Crusader) => {
  const { board, mine } = legionBoard(player);
  player.send("rpc_client_rank_fight_alien_legion_info", board, mine);
});

/** Opens a new window in so many seconds. */
function openCrusade(player: Crusader, seconds = 0) {
  // The old window is settled first: mailRewards reads the score and isPaid that the next lines
  // clear.
  mailRewards(player);
  const begin = { room: [], score: 0, isPaid: false, nextFightTime: 0 };
  Object.assign(player.get(crusade), windowIn(seconds), begin);
  sendCrusade(player);
  setTip(player, CommonTipsConfig.FA_OPEN, 1);
}

feature(calls, {
  login: sendCrusade,
  nextDay: (player) => openCrusade(player),
  answers: {
    rpc_server_fight_alien_info: sendCrusade,

    rpc_server_fight_alien_room(player) {
      // Outside the window the request goes unanswered.
      if (!isOpen(player)) return;
      player.send("rpc_client_fight_alien_room_info", { monsterInfos: roomOf(player), nextWaveTime: 0 });
      const players = [cardOf(player), ...[1, 4].map(strangerOf)];
      player.send("rpc_client_fight_alien_room_player_info", players);
      const own = player.get(crusade);
      // Whoever enters again without leaving would otherwise have two timers and see the latecomer
      // arrive twice.
      clearTimeout(own.arrival);
      own.arrival = setTimeout(
        () => player.send("rpc_client_fight_alien_room_player_add", strangerOf(12)),
        1000 * LATECOMER,
      );
    },
    rpc_server_fight_alien_leave_room: (player) => clearTimeout(player.get(crusade).arrival),

    rpc_server_fight_alien_room_update_info(player, idx) {
      // The client counts enemies from 1, the array from 0. An idx without an enemy gives
      // undefined and gets no answer.
      const enemy = roomOf(player)[idx - 1];
      if (enemy) player.send("rpc_client_fight_alien_room_update_info", enemy);
    },

    rpc_server_fight_alien_monster_detail(player, idx) {
      const enemy = roomOf(player)[idx - 1];
      if (!enemy) return;
      // The army carries one grade and the enemy one measure of life, so all of its generals are
      // shown with the same two values.
      const { force, grade, generals = [] } = enemyArmy(player, enemy);
      player.send("rpc_client_fight_alien_monster_detail", {
        idx,
        force: int64ToNumArr(force),
        generals: generals.map(({ gTmpId }) => ({ gTmpId, grade, hpPercent: enemy.hpPercent })),
      });
    },

    rpc_server_fight_alien_fight(player, idx) {
      const enemy = roomOf(player)[idx - 1];
      const isRested = player.get(crusade).nextFightTime <= clock.now() && !isFighting(player);
      // isFight and isDead shut out enemies that are taken or beaten. The client learns the result
      // either way, before the fight starts.
      const mayFight = isOpen(player) && isRested && enemy && !enemy.isDead && !enemy.isFight;
      player.send("rpc_client_fight_alien_fight", resultOf(mayFight));
      if (!mayFight) return;
      startFight(player, {
        type: BattleType.FightAlien,
        opponent: enemyArmy(player, enemy),
        // finishFight runs while the answer is put together, so the client has the new score and
        // places before the result of the fight is handed over.
        onEnd: (outcome) => ({
          ext: { totalDamage: outcome.damage, totalAddScore: finishFight(player, enemy, outcome) },
        }),
      });
    },

    rpc_server_fetch_fight_alien_player_small_rank(player) {
      const { board } = standings(player, Rank_Type.YZ_PLAYER);
      player.send("rpc_client_rank_fight_alien_player_small_info", board.slice(0, 3));
    },
  },

  commands: {
    "open crusade": (player, seconds = "0") => openCrusade(player, Number(seconds)),
    /** Closes the window in so many seconds. */
    "end crusade"(player, seconds = "0") {
      // Only the end moves; the payout follows at the first sendCrusade after that time.
      player.get(crusade).actEndTime = clock.now() + Number(seconds);
      sendCrusade(player);
    },
  },
});
