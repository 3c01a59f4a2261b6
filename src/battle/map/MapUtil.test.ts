/*
 * Pins down the tile geometry, the occupancy grid and two picture helpers with small worked cases,
 * all on plain values without a scene.
 */
import { expect, test } from "vitest";
import { MapGrid } from "./MapGrid";
import { MapUtil } from "./MapUtil";
import { artTier, outerLook } from "./pictures";

test("a server's tile has its column first", () => {
  const { x, y } = MapUtil.wire2xy([3, 7]);
  expect(MapUtil.xy2rowCol(x, y)).toEqual({ row: 7, col: 3 });
});

test.each([
  [1, 1],
  [2, 2],
  [4, 4],
  [4, 1],
  [3, 1],
  [2, 1],
])("a footprint of %i × %i is found again from its centre", (width, height) => {
  // For 4 × 1 the centre is (60, 435); going back 45 pixels gives x = 15, mid-tile, so rounding
  // down is unambiguous.
  const { x, y } = MapUtil.getObjectCenterPosByTile(14, 0, width, height);
  expect(MapUtil.getObjectLBTileByPos(x, y, width, height)).toEqual({ row: 14, col: 0 });
});

test.each([
  ["ahead", 0, 120, true],
  ["too far ahead", 0, 131, false],
  ["beside an edge", 70, 40, true],
  ["well beside it", 90, 20, false],
  ["behind the apex", 0, -31, false],
])("a sector of 90° and 100 pixels, and a fighter of one tile %s", (_, x, y, touches) => {
  const apex = { x: 0, y: 0 };
  // The fighter's radius is 30 pixels. At (70, 40) it lies about 15° outside the edge, some 21
  // pixels across, so it touches; at (90, 20) about 49 pixels, so it doesn't.
  expect(MapUtil.isCircleSectorCross({ x, y }, 1, apex, { x: 0, y: 100 }, 100, Math.PI / 2)).toBe(touches);
});

test("far rows are drawn first, and a wall knows its neighbours", () => {
  const grid = new MapGrid();
  for (const col of [4, 5, 6]) grid.setWall({ row: 20, col }, col);
  grid.mark(1, { row: 20, col: 0 }, { width: 2, height: 2 });
  grid.mark(2, { row: 21, col: 8 }, { width: 4, height: 4 });
  expect(grid.nearWalls({ row: 20, col: 5 })).toEqual([0, 0, 1, 1]);
  // Both footprints share row 21, but the scan meets 2 first on row 24. Walls entered only through
  // `setWall` don't appear.
  expect(grid.drawOrder()).toEqual([2, 1]);
});

test("ten levels share a tier, up to the tenth", () => {
  expect([1, 10, 11, 35, 100, 160].map(artTier)).toEqual([1, 1, 2, 4, 10, 10]);
});

// Unparsable JSON and unsuitable fields must both give undefined, not throw.
test.each([
  "",
  "{",
  "null",
  '{"res":"a"}',
  '{"visible":true,"res":"../../common/a"}',
  '{"visible":true,"res":7}',
])("another player's outer building %s draws nothing", (extra) => expect(outerLook(extra)).toBeUndefined());
