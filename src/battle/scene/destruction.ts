/** Sums of thirds and tenths never meet a half exactly. */
const HAIR = 1e-9;

type Mortals = readonly { isDie: boolean }[];

/** How many have fallen, and how many there were. */
const losses = (all: Mortals) => [all.filter(({ isDie }) => isDie).length, all.length];

/**
 * The result so far, as the client estimates it from the defender's inner buildings and generals. The flags stand for
 * the stars: the base camp, everything, a half.
 */
export function estimateOf(buildings: Mortals, generals: Mortals, hasDestroyBaseCamp: boolean) {
  const [destoryBuildingCount, totalBuildingCount] = losses(buildings);
  const [dieDefenceGeneralCount, totalDefenceGeneralCount] = losses(generals);
  const fallen =
    0.3 * (destoryBuildingCount / totalBuildingCount || 0) +
    0.5 * (dieDefenceGeneralCount / totalDefenceGeneralCount || 0);
  const isAllDown = fallen > 0 && [...buildings, ...generals].every(({ isDie }) => isDie);
  const flags = [hasDestroyBaseCamp, isAllDown, fallen + HAIR >= 0.5].map(Number);
  const percent = Math.round(1e6 * (fallen + 0.2 * flags[0])) / 1e4;
  return { percent, stars: flags[0] + flags[1] + flags[2], flags };
}
