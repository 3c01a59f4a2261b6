import { calls } from "@/pvp/protocol";
import { Rank_Type } from "@/pvp/Rank_Type";
import { clock } from "../clock";
import { feature } from "../feature";
import type { Player } from "../Player";
import { personOf } from "../people";

const PLACES = 20;

/** The best of other players, each with a score that falls from place to place. */
const best = () =>
  Array.from({ length: PLACES }, (_, i) => {
    const { uid, name, avatar, grade, lordLv } = personOf(20_001 + i);
    return { rankOrder: i + 1, uid, name, avatar, grade, lordLv, points: 3000 - 120 * i };
  });

/** The player, on no board yet. */
const unranked = ({ uid, name, grade }: Player) => ({
  rankOrder: -1,
  uid,
  name,
  avatar: "",
  grade,
  lordLv: 1,
  points: 0,
});

const score = ({ points, ...who }: ReturnType<typeof unranked>) => ({ ...who, score: points });
const activity = ({ points, lordLv, ...who }: ReturnType<typeof unranked>) => ({ ...who, actVal: points });

const ACTIVITY_BOARDS = {
  [Rank_Type.TREA_HUNT]: "rpc_client_rank_trea_hunt_info",
  [Rank_Type.WAR_SIMULATE]: "rpc_client_rank_war_simul_info",
  [Rank_Type.MILLION_FORGE]: "rpc_client_rank_million_forge_info",
} as const;

feature(calls, {
  answers: {
    rpc_server_match_info(player) {
      const endTime = new Date(clock.now() * 1000).setHours(23, 0, 0, 0) / 1000;
      player.send("rpc_client_match_season_info", { endTime, isAct: 1 });
    },

    rpc_server_fetch_rank_info(player, rankType) {
      const mine = unranked(player);
      if (rankType === Rank_Type.MANEUVER)
        player.send("rpc_client_rank_maneuver_info", best().map(score), score(mine));
      const board = ACTIVITY_BOARDS[rankType as keyof typeof ACTIVITY_BOARDS];
      if (board) player.send(board, best().map(activity), activity(mine));
    },
  },
});
