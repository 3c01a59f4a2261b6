/*
 * Answers a client's request for a ranking with the matching reply. The request handler first
 * counts the look as a deed where it is one, then sendBoard takes the standings, shapes each place
 * with one of the small row functions and sends the board together with the player's own place.
 * The row functions differ in the name they give to the points, which mean something else on each
 * board.
 */
import { int64ToNumArr } from "@/foundation/text/NumberText";
import { calls } from "@/pvp/protocol";
import { Rank_Type } from "@/pvp/Rank_Type";
import { boardAnswers, type Place, rankBy, standings } from "../../boards";
import { countDeed } from "../../deeds";
import { feature } from "../../feature";
import { forceOf } from "../../force";
import type { Player } from "../../Player";

/** Levels in a chapter of the trial. */
const TRIAL_LEVELS = 10;

/**
 * Picks the fields by name, so that the raw points of a place don't reach the client under a name
 * it doesn't expect.
 */
const person = ({ rankOrder, uid, name, avatar, grade }: Place) => ({ rankOrder, uid, name, avatar, grade });
const lord = (place: Place) => ({ ...person(place), lordLv: place.lordLv });

// What the points of a place are called on each board.
const byForce = (place: Place) => ({ ...lord(place), force: int64ToNumArr(place.points) });
const byLevel = (place: Place) => ({ ...lord(place), levelId: place.points });
const byScore = (place: Place) => ({ ...lord(place), score: place.points });
const byLayer = (place: Place) => ({ ...lord(place), layerId: place.points });
const byDamage = (place: Place) => ({ ...lord(place), totalDamage: int64ToNumArr(place.points) });
const byActivity = (place: Place) => ({ ...person(place), actVal: place.points });
/**
 * Splits a running level number into chapter and level. Points of 23 give chapter 3, level 3;
 * points of 20 give chapter 2, level 10, as the shift by one keeps the tenth level in its chapter.
 * Points of 0 give 0 for both.
 */
const byTrial = (place: Place) => ({
  ...lord(place),
  force: place.force,
  chapterId: Math.ceil(place.points / TRIAL_LEVELS),
  levelId: ((place.points - 1) % TRIAL_LEVELS) + 1,
});

/** Sends a board as it stands now. */
function sendBoard(player: Player<typeof calls>, type: Rank_Type): void {
  const { board, mine } = standings(player, type);
  // Shapes the player's own place like the others and pairs it with them, so that the pair can be
  // spread as the two arguments of a reply.
  const rows = <Row>(rowOf: (place: Place) => Row) => [board.map(rowOf), rowOf(mine)] as const;
  // The entries are functions, so just the chosen reply gets built and sent.
  const replies: { [T in Rank_Type]?: () => void } = {
    [Rank_Type.FORCE]: () => player.send("rpc_client_rank_force_info", ...rows(byForce)),
    [Rank_Type.PVE]: () => player.send("rpc_client_rank_pve_info", ...rows(byLevel)),
    [Rank_Type.PVE_ADVENTURE]: () => player.send("rpc_client_rank_pve_adventure_info", ...rows(byLevel)),
    [Rank_Type.PVP]: () => player.send("rpc_client_rank_pvp_info", ...rows(byScore)),
    [Rank_Type.TRIAL]: () => player.send("rpc_client_rank_trial_info", ...rows(byTrial)),
    [Rank_Type.TREA_HUNT]: () => player.send("rpc_client_rank_trea_hunt_info", ...rows(byActivity)),
    [Rank_Type.WAR_SIMULATE]: () => player.send("rpc_client_rank_war_simul_info", ...rows(byActivity)),
    [Rank_Type.MILLION_FORGE]: () => player.send("rpc_client_rank_million_forge_info", ...rows(byActivity)),
    [Rank_Type.DEFENSE_PAVILION]: () => player.send("rpc_client_rank_defence_war_info", ...rows(byLayer)),
    [Rank_Type.MANEUVER]: () => player.send("rpc_client_rank_maneuver_info", ...rows(byScore)),
    [Rank_Type.ALIEN_INVADE]: () => player.send("rpc_client_rank_alien_invade_info", ...rows(byDamage)),
  };
  // An answer registered in boardAnswers goes before the one listed here. A type that has neither
  // is passed over without a reply.
  (boardAnswers.get(type) ?? replies[type])?.(player);
}

rankBy(Rank_Type.FORCE, { best: 2_400_000, score: (player) => forceOf(player) });

/** The boards that the client fetches by itself, which is no look at them. */
const FETCHED_AHEAD = [
  Rank_Type.MANEUVER,
  Rank_Type.TREA_HUNT,
  Rank_Type.WAR_SIMULATE,
  Rank_Type.MILLION_FORGE,
];

feature(calls, {
  deeds: ["RankSeeTemplate"],
  answers: {
    rpc_server_fetch_rank_info(player, type) {
      if (!FETCHED_AHEAD.includes(type)) countDeed(player, "RankSeeTemplate");
      sendBoard(player, type);
    },
  },
});
