import type { GameHandle } from "@/startup/game/GameHandle";
import type { Play } from "./play";
import { sampleOf, type ViewKey } from "./samples";

/** Opens these views over one another; answers how many of them were seen to stand. */
export function open({ page }: Play, ...keys: ViewKey[]): Promise<number> {
  const views = keys.map((key) => [key, sampleOf(key)] as const);
  return page.evaluate(async (views) => {
    let shown = 0;
    for (const [key, params] of views) {
      await window.game?.open(key, params).catch(() => {});
      if (window.game?.views().includes(key)) shown++;
    }
    // They have to be drawn as well.
    for (let i = 0; i < 2; i++) await new Promise(requestAnimationFrame);
    return shown;
  }, views);
}

/** Closes every view above the home screen, also those that the others have opened. */
export const closeAll = ({ page }: Play) =>
  page.evaluate(() => {
    for (const key of window.game!.views()) if (key !== "MAIN") window.game!.close(key);
  });

/** The engine makes up for no more than this many seconds in one frame. */
const MOST_A_FRAME = 8 / 60;

/** Lets this many seconds of the game pass, which take longer on a slow machine. */
export const pass = ({ page }: Play, seconds: number) =>
  page.evaluate(
    async ([seconds, most]) => {
      let last = performance.now();
      for (let left = seconds; left > 0 && window.game; ) {
        await new Promise(requestAnimationFrame);
        const now = performance.now();
        left -= Math.min(most, (now - last) / 1000);
        last = now;
      }
    },
    [seconds, MOST_A_FRAME],
  );

/** How much there is of everything that costs. */
type Held = ReturnType<GameHandle["stats"]>;

/** What views and fights have to leave as it was. */
const COUNTED = [
  "nodes",
  "textures",
  "pictures",
  "textTextures",
  "listeners",
  "subscriptions",
  "timers",
  "globalTimers",
  "tweens",
] as const;

/** Names what there is more of now than before. */
export const grown = (
  before: Held,
  now: Held,
  kinds: readonly (typeof COUNTED)[number][] = COUNTED,
): string[] =>
  kinds.filter((kind) => now[kind] > before[kind]).map((kind) => `${kind} ${before[kind]} → ${now[kind]}`);
