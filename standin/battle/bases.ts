import { OuterBuildingMinBid } from "@/battle/map/GameObjConst";
import { MapConst } from "@/battle/map/MapConst";
import { table } from "../tables";
import type { BaseEntry } from "./Fight";

export const WALL = 1000;
export const BASE_CAMP = 1001;
const GATE = 9001;
const OUTER_WALL = 9002;
const TOWERS = [1002, 1003, 1007, 1006, 1005, 1004];

/**
 * Bases from the top row down. A sign marks the lower left tile of a wall (#), the camp (C), the gate (G) or a tower
 * (a to h, built in this order); 1 to 4 are the generals.
 */
const PLANS = [
  `...#..............#...
   ...#..............#...
   ...#..............#...
   ...#.e...C.....f..#...
   ...#..............#...
   ...#..............#...
   ...#....3....4....#...
   ...#.c.........d..#...
   ...#..............#...
   ...#..............#...
   ...#....1....2....#...
   ...#g...........h.#...
   ...#..............#...
   ...######G...######...
   ......................
   ......................
   .....a.........b......`,
  `......#........#......
   ......#........#......
   ...e..#........#.f....
   ......#..C.....#......
   ......#........#......
   .######........######.
   .#......3....4......#.
   .#.c.............d..#.
   .#..................#.
   .#........g.........#.
   .#..................#.
   .#..a...1....2..b...#.
   .#..................#.
   .########....########.
   ......................
   ..........h...........`,
  `.......#......#.......
   .......#......#.......
   .......#......#.......
   ....c..#.C....#.d.....
   .......#......#.......
   .......##G...##.......
   ......................
   ..g..3..........4.h...
   ..........e...........
   ..#####........#####..
   ..#................#..
   ..#.a...1....2..b..#..
   ..#................#..
   ..#####...f....#####..`,
];

/** A piece of the rampart or a gate, which no player builds; `number` tells it from the others. */
export const outwork = (number: number, pos: number[], isGate = false) => ({
  bid: OuterBuildingMinBid + number,
  tmpId: isGate ? GATE : OUTER_WALL,
  pos,
  extraInfo: JSON.stringify({ visible: true, res: isGate ? "img_outer_gate" : "img_outer_wall" }),
});

/** From this level on a rampart lies before the yard, open where the road comes in. */
const RAMPART_FROM = 20;
const RAMPART: BaseEntry[] = [0, 3, 6, 13, 16, 19].map((col) =>
  outwork(1 + col, [col, MapConst.DEFENSE_PLACE_BUILIDNG_MIN_ROW - 1]),
);

/** Where generals stand who have no base: shield, sword, bow and fan. */
export const OPEN_FIELD = [
  [8, 22],
  [13, 22],
  [7, 26],
  [14, 26],
];

/** A base that a lord of this level might have built: more and better towers, the higher he is. */
export function baseFor(grade: number, random: () => number): BaseEntry[] {
  const known = TOWERS.filter(
    (id, i) => !i || table<{ openCond: number }>("info_building")[id].openCond <= grade,
  );
  const towerCount = 2 + Math.floor(grade / 12);
  const lines = PLANS[Math.floor(random() * PLANS.length)].split("\n");
  const signs = lines.flatMap((line, i) =>
    [...line.trim()].map((sign, col) => ({ sign, pos: [col, MapConst.MAP_ROW - 1 - i] })),
  );
  const camp = signs.flatMap(({ sign, pos }, i): BaseEntry[] => {
    const bid = i + 1;
    if (sign === "#") return [{ bid, tmpId: WALL, pos }];
    if (sign === "C") return [{ bid, tmpId: BASE_CAMP, pos }];
    if (Number(sign)) return [{ bid: -Number(sign), tmpId: 0, pos }];
    if (sign === "G") return [outwork(0, pos, true)];
    const tower = "abcdefgh".indexOf(sign);
    if (tower < 0 || tower >= towerCount) return [];
    // The first two are bow towers.
    return [{ bid, tmpId: known[Math.max(0, tower - 1) % known.length], pos }];
  });
  return grade < RAMPART_FROM ? camp : [...camp, ...RAMPART];
}
