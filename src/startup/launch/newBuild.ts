import { giveUpLostFiles, pause } from "@/engine/persist";
import { GameConst } from "@/startup/config/GameConst";
import { isBusy } from "./leaving";

/**
 * Milliseconds in which the game begins anew once for the same build: behind a balancer the old and the new one may take
 * turns, for as long as a release takes.
 */
const TERM = 300_000;
/** Milliseconds that the server has for its page. */
const PATIENCE = 10_000;

/** The file with which a page begins; each build has one of its own. */
const entryOf = (page: Document) => page.querySelector("script[type=module]")?.getAttribute("src");

/** The entry of the build that has taken the place of this one on the server, if there is one. */
async function findNewBuild(): Promise<string | undefined> {
  const signal = AbortSignal.timeout(PATIENCE);
  const answer = await fetch(location.href, { cache: "no-store", redirect: "manual", signal });
  const page = new DOMParser().parseFromString(await answer.text(), "text/html");
  // A network that wants a login, a proxy and a maintenance answer with pages of their own, which have other scripts.
  const isGame = answer.ok && page.getElementById("notice") !== null;
  const entry = entryOf(page);
  if (!isGame || !entry || entry === entryOf(document)) return undefined;
  return Date.now() - Number(sessionStorage.getItem(entry)) < TERM ? undefined : entry;
}

/**
 * Whether the file can be had now, with all that it needs: a bad network has lost it, while those of earlier builds are
 * still there. Some browsers do not name it.
 */
async function isBack({ payload }: VitePreloadErrorEvent): Promise<boolean> {
  const address = /https?:\S+/.exec(payload.message)?.[0];
  if (!address) return false;
  return import(/* @vite-ignore */ address).then(
    () => true,
    () => false,
  );
}

let isLooking = false;

/** Begins the game anew if the file that was not to be had has gone with its build. A lost one is tried again elsewhere. */
async function onMissingFile(missing: VitePreloadErrorEvent) {
  if (isLooking) return;
  isLooking = true;
  try {
    const entry = await findNewBuild();
    if (!entry || (await isBack(missing))) return;
    console.warn("a new build has taken the place of this one:", entry);
    while (isBusy()) {
      // One whose own files have gone cannot begin, and ends at once.
      if (GameConst.IS_IN_BATTLE) giveUpLostFiles();
      await pause(1);
    }
    sessionStorage.setItem(entry, String(Date.now()));
    window.tellFault("游戏已更新，正在重新进入...");
    window.beginAnew();
  } catch {
    // Without a network nothing is known of builds, and without a memory the game would begin anew over and over.
  } finally {
    isLooking = false;
  }
}

/** From now on a new build on the server does not leave the player before screens that never open. */
export function watchForNewBuild(): void {
  addEventListener("vite:preloadError", onMissingFile);
}
