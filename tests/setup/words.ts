import type { Play } from "./play";
import type { ViewKey } from "./samples";

/** What each of several views says: its texts by their places, in no order, since rows take turns. */
type Words = Map<ViewKey, string[]>;

/** How often a view may ask on after an answer, and the frames in which it does. */
const ROUNDS = 3;
const FRAMES = 3;
/** Milliseconds after which an answer counts as lost with its connection, and is asked for again. */
const PATIENCE = 10_000;

/** Times, spans and ages run on by themselves. */
const RUNNING = /\d+(:\d\d)+|(\d+(天|小时|分钟|时|分|秒))+前?|刚刚/g;

/** Waits until the server has answered all that was asked, and the views have drawn it and asked for nothing more. */
export const answered = ({ page }: Play) =>
  page.evaluate(
    async ([rounds, frames, patience]) => {
      const ask = () => window.game!.execute("lag");
      const giveUp = () => new Promise<undefined>((done) => setTimeout(done, patience));
      for (let round = 0; round < rounds; round++) {
        while (!(await Promise.race([ask(), giveUp()])));
        for (let i = 0; i < frames; i++) await new Promise(requestAnimationFrame);
      }
    },
    [ROUNDS, FRAMES, PATIENCE],
  );

/** Reads those of these views that are open, also where others cover them. */
export async function read({ page }: Play, keys: ViewKey[]): Promise<Words> {
  const texts = await page.evaluate((keys) => keys.map((key) => window.game!.texts(key)), keys);
  const timeless = texts.map((texts) => texts.map((text) => text.replace(RUNNING, "…")).sort());
  return new Map(keys.map((key, i) => [key, timeless[i]] as const).filter(([, words]) => words.length));
}

/** Names the views that say something else than when they were opened anew, and what. */
export function outdated(open: Words, anew: Words): string[] {
  return [...open].flatMap(([key, before]) => {
    const now = anew.get(key) ?? before;
    const wrong = before.filter((text) => !now.includes(text));
    const lacking = now.filter((text) => !before.includes(text));
    return wrong.length || lacking.length ? `${key} says ${wrong}, and opened anew ${lacking}` : [];
  });
}
