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
export const grown = (before: Held, now: Held): string[] =>
  COUNTED.filter((kind) => now[kind] > before[kind]).map((kind) => `${kind} ${before[kind]} → ${now[kind]}`);
