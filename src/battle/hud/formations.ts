import type { WireTile } from "../map/MapConst";

/** Stands for the soldiers among the generals' fight types 1 to 4. */
export const SOLDIERS = -1;

/** How an army stands when it is deployed all at once. */
export interface Formation {
  /** Fight types in the order in which they march out. */
  order: number[];
  /** The places of shield, sword, bow and fan. */
  generals: WireTile[];
  /** The row of the soldiers. */
  soldierRow: number;
}

/** Soldiers who strike lead the way. */
const SOLDIERS_AHEAD: Formation = {
  order: [SOLDIERS, 1, 2, 3, 4],
  generals: [
    [8, 5],
    [13, 5],
    [8, 1],
    [13, 1],
  ],
  soldierRow: 8,
};

/** Soldiers who shoot follow the generals. */
const SOLDIERS_BEHIND: Formation = {
  order: [1, 2, 3, 4, SOLDIERS],
  generals: [
    [8, 8],
    [13, 8],
    [8, 4],
    [13, 4],
  ],
  soldierRow: 1,
};

/** The formation of an army whose first soldiers have this `atkType`. */
export const formationFor = (atkType = 1): Formation => (atkType === 1 ? SOLDIERS_AHEAD : SOLDIERS_BEHIND);

/** The place of a soldier, counted from 0: from right to left, and all after the tenth with the tenth. */
export const soldierTile = ({ soldierRow }: Formation, place: number): WireTile => [
  15 - Math.min(place, 9),
  soldierRow,
];
