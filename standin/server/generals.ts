/*
 * Gives each player a fixed set of generals with stars, four of whom form the team, and tells the
 * client about them at login. The roster is chosen by the player's grade and keeps only templates
 * and stars; full records are built from it on demand, so grade and force follow the player.
 */
import { int64ToNumArr } from "@/foundation/text/NumberText";
import { AtlasType } from "@/generals/AtlasType";
import { calls, type GeneralRecord } from "@/generals/protocol";
import { feature } from "../feature";
import { type Player, state } from "../Player";

/** Shield, sword, bow and fan of a player who has just begun: 许褚, 徐晃, 韩当, 荀彧. */
const BEGINNERS = [201001, 202001, 203001, 204001];
/** Of everybody else: 张飞, 关羽, 黄忠, 诸葛亮. */
const HEROES = [201012, 202012, 203010, 204008];

/**
 * Star 25 at grade 10 gives (10 + 700) * 75 = 53250.
 */
const forceAt = (star: number, grade: number) => int64ToNumArr((10 + 7 * grade * grade) * (50 + star));

/** The player's generals by template; those of `team` fight. */
const roster = state((player) => {
  const team = player.grade > 1 ? HEROES : BEGINNERS;
  const all = player.grade > 1 ? [...HEROES, ...BEGINNERS] : BEGINNERS;
  // Stars fall along the list: the heroes have 25, 23, 21 and 19, the beginners after them 17 down
  // to 11. At grade 1 all have 0.
  return { team, stars: new Map(all.map((gTmpId, i) => [gTmpId, player.grade > 1 ? 25 - 2 * i : 0])) };
});

function recordOf(player: Player, gTmpId: number): GeneralRecord {
  const star = player.get(roster).stars.get(gTmpId) ?? 0;
  return {
    gid: `g${gTmpId}`,
    gTmpId,
    name: "",
    grade: player.grade,
    star,
    headSkinId: 0,
    force: forceAt(star, player.grade),
  };
}

/** The player's team of four. */
export function teamOfPlayer(player: Player): GeneralRecord[] {
  return player.get(roster).team.map((gTmpId) => recordOf(player, gTmpId));
}

feature(calls, {
  order: 50,
  login(player) {
    const { stars } = player.get(roster);
    player.send(
      "rpc_client_general_list",
      Array.from(stars.keys(), (gTmpId) => recordOf(player, gTmpId)),
    );
    player.send("rpc_client_general_formation_info", teamOfPlayer(player));
    player.send("rpc_client_card_honor_info", [
      { type: AtlasType.GENERAL, curHonor: 10 * stars.size, lastAttrHonor: 10 * stars.size },
    ]);
  },
  answers: {
    // Reckons for any star and grade asked, without looking at the roster. The star changes only
    // the force; attack and hp follow the grade.
    rpc_server_general_property_custom(player, gTmpId, star, grade) {
      const extra = JSON.stringify({ attack: 40 * grade, hp: 400 * grade, atkSpeed: 100, critRate: 500 });
      player.send("rpc_client_general_property_custom", gTmpId, forceAt(star, grade), { extra });
    },
  },
});
