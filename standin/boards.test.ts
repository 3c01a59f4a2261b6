/*
 * Checks how the players' scores merge with the strangers' evenly falling points.
 */
import { expect, test } from "vitest";
import { Rank_Type } from "@/pvp/Rank_Type";
import { rankBy, standings } from "./boards";
import { playerOf } from "./players";

test("equal players share a place, and nobody loses his because others are better", () => {
  // The strangers have 20 points, 19, and so on.
  rankBy(Rank_Type.LEGION, { best: 20, score: ({ account }) => Number(account.at(-1)) });
  const players = ["liubei2", "guanyu2", "zhangfei2", "zhaoyun1", "liushan0"].map((account) =>
    playerOf(account, 1),
  );
  const places = players.map((one) => standings(one, Rank_Type.LEGION).mine.rankOrder);
  // Eighteen strangers have 20 to 3 points. Three players and a stranger share 2 points and place
  // 19, so 1 point is place 23; 0 is below every stranger.
  expect(places).toEqual([19, 19, 19, 23, -1]);
  const { board } = standings(players[0], Rank_Type.LEGION);
  expect(board.slice(18).map(({ name }) => name)).toEqual([
    "liubei2",
    "guanyu2",
    "zhangfei2",
    expect.any(String),
  ]);
});
