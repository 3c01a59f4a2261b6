import type { GameHandle } from "@/startup/game/GameHandle";
import type { ViewKey } from "./samples";

/** What each of several views says: its texts by their places, in no order, since rows take turns. */
type Words = Map<ViewKey, string[]>;

/** Times, spans and ages run on by themselves. */
const RUNNING = /\d+(:\d\d)+|(\d+(天|小时|分钟|时|分|秒))+前?|刚刚/g;

/** What an open view says, in the order of its nodes. */
export const wordsOf = (game: GameHandle, key: ViewKey): string[] =>
  game.texts(key).map((text) => text.replace(RUNNING, "…"));

/** Reads the open ones of these views, also where others cover them. */
export function read(game: GameHandle, keys: ViewKey[]): Words {
  const open = game.views();
  return new Map(keys.filter((key) => open.includes(key)).map((key) => [key, wordsOf(game, key).sort()]));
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
