/** Sums of thirds and tenths never meet a half exactly. */
const HAIR = 1e-9;

type Mortals = readonly { isDie: boolean }[];

const shareDead = (all: Mortals) => (all.length ? all.filter(({ isDie }) => isDie).length / all.length : 0);

/**
 * The result so far, as the client estimates it from the defender's inner buildings and generals. The flags stand for
 * the stars: the base camp, everything, a half.
 */
export function estimateOf(buildings: Mortals, generals: Mortals, hasDestroyBaseCamp: boolean) {
  const fallen = 0.3 * shareDead(buildings) + 0.5 * shareDead(generals);
  const isAllDown = shareDead([...buildings, ...generals]) === 1;
  const flags = [hasDestroyBaseCamp, isAllDown, fallen + HAIR >= 0.5].map(Number);
  const percent = Math.round(1e6 * (fallen + 0.2 * flags[0])) / 1e4;
  return { percent, stars: flags[0] + flags[1] + flags[2], flags };
}
