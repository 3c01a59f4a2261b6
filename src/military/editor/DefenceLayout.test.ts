/*
 * Drives `DefenceLayout` without nodes: each test loads entries, lifts, moves or adds pieces, then
 * reads the working copy and the marks on the grid. Lifting takes a piece's marks away but leaves
 * its entry, so the two differ until `putDown`. The last test mixes such steps at random and
 * checks that both still agree.
 */
import { expect, test } from "vitest";
import { MapUtil } from "@/battle/map/MapUtil";
import { randomNumbers } from "@/startup/rpc/testing";
import { countPlaced } from "../placeCounts";
import type { DefenseEntry } from "../protocol";
import { DefenceLayout, isGeneral, isInside, isOuter, tilesOf } from "./DefenceLayout";

/**
 * WALL and CAMP have to equal `WALL_ID` and `BASECAMP_ID`, which the layout compares with when it
 * joins walls or resets.
 */
const WALL = 1000;
const CAMP = 1001;
const TOWER = 1002;
const GATE = 9001;
const SIZES: Record<number, number[]> = { [WALL]: [1, 1], [CAMP]: [4, 4], [TOWER]: [2, 2], [GATE]: [4, 1] };

/**
 * An entry's `pos` is column first, while tiles are named by `row` and `col`.
 */
const entry = (bid: number, tmpId: number, col: number, row: number): DefenseEntry => ({
  bid,
  tmpId,
  pos: [col, row],
  extraInfo: "",
});
const gate = { ...entry(100_000, GATE, 9, 14), extraInfo: '{"res":"gate"}' };

/**
 * Without slots no general stands on the grid, yet `load` still gives all four an entry.
 */
function layoutOf(entries: DefenseEntry[], slots: number[] = []) {
  const layout = new DefenceLayout(
    (tmpId) => SIZES[tmpId] && { width: SIZES[tmpId][0], height: SIZES[tmpId][1] },
  );
  layout.load(entries, slots);
  return layout;
}

const lift = (layout: DefenceLayout, bid: number) => layout.select(layout.pieces.get(bid)!);
const ownerOf = ({ grid }: DefenceLayout, col: number, row: number) =>
  grid.tileStatus.get(MapUtil.tileKey(row, col));
/**
 * Reads the working copy: a lifted piece answers with its last place, a new one with undefined.
 */
const placeOf = (layout: DefenceLayout, bid: number) => layout.entries.find((one) => one.bid === bid)?.pos;

test("a general keeps others off four tiles by four, and needs three by three himself", () => {
  const layout = layoutOf([], [1, 2]);
  expect(
    [
      [5, 18],
      [8, 21],
      [4, 18],
      [9, 21],
      [8, 22],
    ].map(([col, row]) => ownerOf(layout, col, row)),
  ).toEqual([-1, -1, undefined, undefined, undefined]);
  // General 2 starts at column 14. At 9 his core covers columns 8 to 10, and 8 is the fringe of
  // general 1; at 10 it begins at 9 and fits.
  lift(layout, -2);
  layout.move(-5, 0);
  expect({ fits: layout.fits, isDown: layout.putDown() }).toEqual({ fits: false, isDown: false });
  layout.move(1, 0);
  layout.putDown();
  expect(layout.entries).toContainEqual({ bid: -2, tmpId: -2, pos: [10, 19], extraInfo: "" });
});

test("a new tower takes the first free place, and belongs to the layout only once it is put down", () => {
  const layout = layoutOf([gate]);
  const tower = layout.add(TOWER)!;
  // The gate's high `bid` does not count towards the next number, so the tower gets 1. Row 33 is
  // the farthest offered, as 34 + 2 would reach the last of 36 rows.
  expect({ bid: tower.bid, tile: tower.tile, revision: layout.revision, place: placeOf(layout, 1) }).toEqual({
    bid: 1,
    tile: { row: 33, col: 0 },
    revision: 0,
    place: undefined,
  });
  // From column 20 the tower covers 20 and 21, the last one. The refused step leaves it there, so
  // it can still be put down.
  expect([layout.move(20, 0), layout.move(1, 0), layout.putDown()]).toEqual([true, false, true]);
  expect(placeOf(layout, 1)).toEqual([20, 33]);
});

test("walls part where a piece is lifted, and join again", () => {
  const layout = layoutOf([1, 2, 3].map((bid) => entry(bid, WALL, 4 + bid, 20)));
  const ends = () => [5, 7].map((col) => layout.grid.nearWalls({ row: 20, col }).join(""));
  lift(layout, 2);
  expect(ends()).toEqual(["0000", "0000"]);
  layout.putDown();
  // The last digit stands for a wall one column to the right, the third for one to the left.
  expect(ends()).toEqual(["0001", "0010"]);
});

test("a reset leaves base camp, outworks and generals, at their fixed places", () => {
  const layout = layoutOf(
    [entry(3, CAMP, 0, 30), entry(4, TOWER, 9, 32), gate, entry(-1, 0, 10, 28)],
    [1, 2, 3, 4],
  );
  // A reset must also cope with a lifted piece, which `load` simply forgets.
  lift(layout, -1);
  layout.reset();
  expect(layout.entries.map(({ pos }) => pos.join())).toEqual([
    "9,32",
    "9,14",
    "6,19",
    "14,19",
    "3,23",
    "17,23",
  ]);
  expect({ selected: layout.selected, revision: layout.revision, entry: layout.entries[1] }).toEqual({
    selected: undefined,
    revision: 1,
    entry: gate,
  });
});

test("a general who joins the team takes his tiles, beside what was built on his place; one who leaves frees them", () => {
  const layout = layoutOf([entry(1, TOWER, 6, 19)]);
  layout.setTeam([1, 2]);
  // The tower covers columns 6 and 7, so general 1 moves two columns left to clear it. Among
  // equally near places the farther row wins.
  expect([placeOf(layout, -1), placeOf(layout, -2)]).toEqual([
    [4, 19],
    [14, 19],
  ]);
  expect(layout.add(TOWER, { row: 19, col: 14 })).toBeUndefined();
  layout.setTeam([1]);
  expect(layout.add(TOWER, { row: 19, col: 14 })).toBeDefined();
});

test("after any moves nothing overlaps, the counts agree with the map, and a save loads as it was", () => {
  const next = randomNumbers(7);
  const slots = [1, 2, 3, 4];
  const layout = layoutOf([entry(1, CAMP, 9, 32), gate], slots);
  // The gate is the one outer piece, hence `size - 1` for the choice. Removal and reset run only
  // on a 0, which lets the yard fill up.
  const moves = [
    () =>
      layout.select(
        [...layout.pieces.values()].filter((piece) => !isOuter(piece)).at(next(layout.pieces.size - 1))!,
      ),
    () => layout.move(next(9) - 4, next(9) - 4),
    () => layout.move(next(3) - 1, next(3) - 1),
    () => layout.putDown() && layout.add(TOWER),
    () => layout.putDown() && layout.add(WALL, { row: 15 + next(21), col: next(22) }),
    () => next(3) || layout.remove(),
    () => next(150) || layout.reset(),
  ];
  let most = 0;
  for (let step = 0; step < 3000; step++) {
    moves[next(moves.length)]();
    // A lifted piece has no marks, so the checks wait until nothing is lifted.
    if (next(10) || !layout.putDown()) continue;
    const own = [...layout.pieces.values()].filter((piece) => !isOuter(piece));
    const tiles = own.flatMap((piece) => tilesOf(piece).map((tile) => ({ ...tile, bid: piece.bid })));
    // A tile has one owner, so if two pieces overlapped, one of them would miss its own `bid`
    // here.
    expect(
      tiles.filter((tile) => !isInside(tile) || ownerOf(layout, tile.col, tile.row) !== tile.bid),
    ).toEqual([]);
    const { walls, towers } = countPlaced(layout.entries);
    const built = [...layout.grid.tileStatus.values()].filter((bid) => !isGeneral({ bid }));
    // The camp marks 16 tiles and the gate 4; generals are left out.
    expect({ built: built.length, walls: [...layout.grid.wallMap.values()].filter(Boolean).length }).toEqual({
      built: 16 + 4 + walls + 4 * towers,
      walls,
    });
    // Revision 0 shows that no general had to make way while loading, since `makeRoomFor` would
    // have counted it.
    const again = layoutOf(layout.entries, slots);
    expect({ entries: again.entries, revision: again.revision }).toEqual({
      entries: layout.entries,
      revision: 0,
    });
    most = Math.max(most, walls + towers);
  }
  // Guards against a run that only ever checked a nearly empty yard.
  expect(most).toBeGreaterThan(30);
});
