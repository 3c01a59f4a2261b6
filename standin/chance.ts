import type { Player } from "./Player";

/** A whole number from 0 up to this one, by chance. */
export const anyBelow = (player: Player, limit: number) => Math.floor(player.random() * limit);

/** One of these, each as likely as the others. */
export const anyOf = <T>(player: Player, things: T[]): T => things[anyBelow(player, things.length)];

/** Takes any one out of the list. */
export const takeAny = <T>(player: Player, things: T[]): T =>
  things.splice(anyBelow(player, things.length), 1)[0];

type Weight<T> = (choice: T, index: number) => number;

function drawOutOf<T>(player: Player, total: number, choices: T[], weightOf: Weight<T>): T {
  let left = player.random() * total;
  const isDrawn = (one: T, i: number) => {
    left -= weightOf(one, i);
    return left < 0;
  };
  return choices.find(isDrawn) ?? choices[0];
}

/** One of these by chance, each as likely as its weight says. */
export function draw<T>(player: Player, choices: T[], weightOf: Weight<T>): T {
  const total = choices.reduce((sum, one, i) => sum + weightOf(one, i), 0);
  return drawOutOf(player, total, choices, weightOf);
}

/** A quality by the odds of each in ten-thousandths; what they leave goes to the lowest. */
export function drawQuality(player: Player, odds: [quality: number | string, odds: number][]): number {
  return Number(drawOutOf(player, 10_000, odds, ([, share]) => share)[0]);
}

/** The prize of one row, drawn by the weight that each row begins with. */
export function drawPrize<T>(player: Player, lots: [weight: number, prize: T][]): T {
  return draw(player, lots, ([weight]) => weight)[1];
}

/** A row of numbers from 0 up to 1 that this id always gives. */
export function chance(id: number) {
  let seed = id % 2_147_483_646;
  return () => {
    seed = ((seed + 1) * 48_271) % 2_147_483_647;
    return seed / 2_147_483_647;
  };
}
