// Reward maps, level maps and rows, all of them keyed by text. Walked, they give whole numbers first, ascending.

type TextMap<T> = Record<string, T> | null | undefined;

/** An item and how many of it. */
export interface ItemAmount {
  id: number;
  amount: number;
}

/** Item id → amount. */
export type Rewards = Record<string, number>;

/** The items of a reward map, by ascending id. */
export function rewardsToArray(rewards: TextMap<number>): ItemAmount[] {
  return Object.entries(rewards ?? {}).map(([id, amount]) => ({ id: Number(id), amount }));
}

/** The pairs of a map; a key that begins with digits comes as a number. */
export function dic2Arr<T>(map: TextMap<T>): { key: number | string; value: T }[] {
  return Object.entries(map ?? {}).map(([key, value]) => ({
    key: /^\d/.test(key) ? Number.parseInt(key, 10) : key,
    value,
  }));
}

/** The values of a map. */
export function dic2Arr2<T>(map: TextMap<T>): T[] {
  return Object.values(map ?? {});
}

/** What a level map says for this level: its own value, else that of the next level below. */
export function getFloorValue<T>(level: number, map: TextMap<T>): T | undefined {
  return map?.[Math.max(...levels(map).filter((one) => one <= level))];
}

/** What a level map says for this level: its own value, else that of the next level above. */
export function getCeilValue<T>(level: number, map: TextMap<T>): T | undefined {
  return map?.[Math.min(...levels(map).filter((one) => one >= level))];
}

function levels(map: object) {
  return Object.keys(map).map(Number);
}

/** The value under this key; nothing when it is 0 or empty. */
export function getMapValue<T>(map: TextMap<T>, key: string | number): T | undefined {
  return map?.[key] || undefined;
}

/** Reads the extras of an item tip, which travel as JSON. */
export function itemTipExtraToObj(extras?: { key: string; val: string }[]): Record<string, unknown> {
  return Object.fromEntries((extras ?? []).map(({ key, val }) => [key, JSON.parse(val)]));
}

/** Copies settings, with all that lies in them, so that a dialog can change them and be left. */
export function deepClone<T extends object>(source: T, target: object = Array.isArray(source) ? [] : {}): T {
  return Object.assign(target, structuredClone(source));
}
