import type { Player } from "./Player";

/** One of these by chance, each as likely as its weight says. */
export function draw<T>(player: Player, choices: T[], weightOf: (choice: T, index: number) => number): T {
  let left = player.random() * choices.reduce((sum, one, i) => sum + weightOf(one, i), 0);
  const isDrawn = (one: T, i: number) => {
    left -= weightOf(one, i);
    return left < 0;
  };
  return choices.find(isDrawn) ?? choices[0];
}

/** The place of one row, drawn by the weight that each row begins with. */
export function drawLot(player: Player, lots: [weight: number, prize: unknown][]): number {
  return draw(player, [...lots.keys()], (place) => lots[place][0]);
}

/** The prize of a row drawn in the same way. */
export function drawPrize<T>(player: Player, lots: [weight: number, prize: T][]): T {
  return lots[drawLot(player, lots)][1];
}
