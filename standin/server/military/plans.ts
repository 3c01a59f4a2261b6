import { MapConst } from "@/battle/map/MapConst";
import { BASE_CAMP_PLACE, GENERAL_PLACES } from "@/military/fixedPlaces";
import { BASECAMP_ID, WALL_ID } from "@/military/MilitaryConst";
import type { DefenseEntry } from "@/military/protocol";
import { outwork } from "../../battle/bases";

type Tile = [col: number, row: number];

/** Where walls and towers go in the left half of a base, the most needed first; the right half mirrors it. */
export interface Plan {
  walls: [from: Tile, to: Tile][];
  towers: Tile[];
}

/** A ring round the base camp, then a line before it. */
export const RECOMMENDED: Plan = {
  walls: [
    [
      [5, 35],
      [5, 29],
    ],
    [
      [6, 29],
      [10, 29],
    ],
    [
      [10, 26],
      [0, 26],
    ],
    [
      [4, 29],
      [0, 29],
    ],
    [
      [0, 28],
      [0, 27],
    ],
  ],
  towers: [
    [6, 30],
    [7, 27],
    [2, 31],
  ],
};

/** What a veteran has built, with room for more. */
export const HOMEMADE: Plan = {
  walls: [
    [
      [4, 34],
      [4, 29],
    ],
    [
      [2, 28],
      [8, 28],
    ],
    [
      [8, 27],
      [8, 26],
    ],
    [
      [9, 26],
      [10, 26],
    ],
  ],
  towers: [
    [6, 30],
    [1, 30],
  ],
};

const mirrored = (tiles: Tile[], width: number) =>
  tiles.flatMap(([col, row]): Tile[] => [
    [col, row],
    [MapConst.MAP_COL - width - col, row],
  ]);

function line([[col, row], [toCol, toRow]]: [Tile, Tile]): Tile[] {
  const length = Math.abs(toCol - col) + Math.abs(toRow - row) + 1;
  return Array.from({ length }, (_, i) => [
    col + i * Math.sign(toCol - col),
    row + i * Math.sign(toRow - row),
  ]);
}

/** The rampart with its gate, just before the yard. */
export const OUTWORKS: DefenseEntry[] = [0, 3, 6, 9, 13, 16, 19].map((col, i) =>
  outwork(i, [col, MapConst.DEFENSE_PLACE_BUILIDNG_MIN_ROW - 1], col === 9),
);

/** A base built to a plan with these towers and so many wall pieces, as far as the plan has places for them. */
export function build(plan: Plan, towers: number[], walls: number): DefenseEntry[] {
  const buildings = [
    { tmpId: BASECAMP_ID, pos: [BASE_CAMP_PLACE.col, BASE_CAMP_PLACE.row] },
    ...mirrored(plan.towers, 2)
      .slice(0, towers.length)
      .map((pos, i) => ({ tmpId: towers[i], pos })),
    ...mirrored(plan.walls.flatMap(line), 1)
      .slice(0, walls)
      .map((pos) => ({ tmpId: WALL_ID, pos })),
  ];
  return [
    ...buildings.map((one, i) => ({ ...one, bid: i + 1, extraInfo: "" })),
    ...OUTWORKS,
    ...GENERAL_PLACES.map(({ col, row }, i) => ({ bid: -1 - i, tmpId: 0, pos: [col, row], extraInfo: "" })),
  ];
}
