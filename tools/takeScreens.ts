import { mkdirSync } from "node:fs";
import { basename, resolve } from "node:path";
import type { Page } from "playwright-core";
import type { VisibleNode } from "@/engine/inspection/inspect";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { windowOf } from "../tests/setup/pages";
import { Play, pictureOf } from "../tests/setup/play";
import { commandOf, sampleOf, type ViewKey } from "../tests/setup/samples";
import { UNUSED_VIEWS } from "../tests/setup/unusedViews";
import { contentFaults } from "./contentFaults";
import { drawSheet, type Screen } from "./drawSheet";
import { layoutFaults } from "./layoutFaults";

/** A phone of the design's shape, a tall one, and a small window on a desk, whose letters are the hardest to read. */
const PLAIN = { width: 750, height: 1340 };
const OTHERS: Record<string, typeof PLAIN> = {
  tall: { width: 750, height: 1624 },
  small: { width: 375, height: 670 },
};
/** The most that a screen may take, with the home screen below it. */
const DRAW_CALLS = 30;
/** Frames in which an opening view comes to rest. */
const SETTLE = 10;
/** Milliseconds after which a view that does not open is given up. */
const PATIENCE = 60_000;
/** Players who look at the views side by side, and the views for which one more logs in. */
const PLAYERS = 4;
const VIEWS_EACH = 12;

/**
 * The login is there before the others can be opened; home and covers lie below or above them all; the legion's frame is
 * seen in its two menus.
 */
const NOT_OPENED = new Set<ViewKey>(["LOGIN", "MAIN", "LOADING", "LEGION"]);

/** What a player touches to go on from views that come back when something else closes them before they can be read. */
const WAYS_ON: Partial<Record<ViewKey, string>> = { FUNC_OPEN_TIPS: "btnNext" };
/** One of them goes by itself, on a busy machine before anybody could touch it. */
const GOES: ViewKey = "ITEM_GET_VIEW";

/**
 * Takes pictures of these views, or of all, with "tall" or "small" among them on that screen; answers what is wrong.
 * Without pictures it only looks, which costs a quarter less.
 */
export async function takeScreens(words: string[], withPictures = true): Promise<string[]> {
  const other = words.find((word) => word in OTHERS);
  const { width, height } = other ? OTHERS[other] : PLAIN;
  const folder = withPictures ? resolve(import.meta.dirname, "../screens", other ?? "") : undefined;
  const names = words.filter((word) => word !== other);
  const known = Object.keys(ViewConfig) as ViewKey[];
  const wanted = known.filter((key) => (names.length ? names.includes(key) : !UNUSED_VIEWS.has(key)));
  if (folder) mkdirSync(folder, { recursive: true });

  const play = await Play.start();
  const screens: Screen[] = [];
  try {
    // All of them come at half the size, or it would take too long.
    const scale = names.length ? 1 : 0.5;
    await play.page.setViewportSize({ width: width * scale, height: height * scale });
    await play.find("server_item");
    if (wanted.includes("LOGIN")) screens.push(await look(play, "LOGIN", folder, async () => {}));
    const queue = wanted.filter((key) => !NOT_OPENED.has(key));
    const players = [play];
    while (players.length < Math.min(PLAYERS, queue.length / VIEWS_EACH)) players.push(await play.another());
    await Promise.all(
      players.map(async (player, i) => {
        await player.login(`screens${i}`);
        if (i === 0 && wanted.includes("MAIN"))
          screens.push(await look(player, "MAIN", folder, async () => {}));
        for (let key = queue.shift(); key; key = queue.shift())
          screens.push(await openView(player, key, folder));
      }),
    );
    screens.sort((a, b) => known.indexOf(a.key) - known.indexOf(b.key));
    if (folder) await drawSheet(play.page, folder, screens, height / width);
  } finally {
    await play.end();
  }
  if (folder) console.log(`${screens.length} screens in ${folder}`);
  const unknown = names.filter((name) => !(name in ViewConfig)).map((name) => `there is no view ${name}`);
  return [...unknown, ...screens.flatMap(({ key, faults }) => faults.map((fault) => `${key}: ${fault}`))];
}

/** Opens a view over the home screen, looks at it and closes it with all that it has opened. */
async function openView(player: Play, key: ViewKey, folder?: string): Promise<Screen> {
  const { page } = player;
  const command = commandOf(key);
  if (command) {
    await page.evaluate((line) => window.game?.execute(line), command);
    await player.frames(SETTLE);
    // The server's "done" is not to lie over the picture.
    await page.waitForFunction(() => !window.game?.nodes().some(({ text }) => text?.endsWith(": done")));
  }
  const screen = await look(player, key, folder, () =>
    page.evaluate(([key, params]) => window.game?.open(key, params), wayTo(key)),
  );
  const wayOn = WAYS_ON[key];
  if (wayOn && !screen.faults.length) await player.click(wayOn);
  if (key === GOES && !screen.faults.length)
    await page
      .waitForFunction((key) => !window.game?.views().includes(key), key)
      .catch(() => screen.faults.push("does not go by itself"));
  await page.evaluate(() => {
    for (const key of window.game?.views() ?? []) if (key !== "MAIN") window.game?.close(key);
  });
  return screen;
}

/** What is opened to show a view, and with what: a page is seen in its window. */
function wayTo(key: ViewKey): [ViewKey, unknown] {
  const tab = windowOf(key);
  if (!tab) return [key, sampleOf(key)];
  return [tab.window, Object.assign({}, sampleOf(tab.window), { selectType: tab.selectType })];
}

/** Takes the picture of a view and finds what is wrong with it; errors count from its opening on. */
async function look(
  player: Play,
  key: ViewKey,
  folder: string | undefined,
  open: () => Promise<void>,
): Promise<Screen> {
  const { page } = player;
  const faults: string[] = [];
  const onError = (error: Error) => faults.push(error.message);
  const onMessage = (message: { type(): string; text(): string }) => {
    if (message.type() === "error") faults.push(message.text());
  };
  page.on("pageerror", onError).on("console", onMessage);
  await within(open()).catch(onError);
  await player.frames(SETTLE);
  // What moves is wrong only when it stays so: a number that flies over a name, a burst of light, an answer on its way.
  let found = await viewFaults(page, key);
  for (let again = 0; again < 2 && found.length; again++) {
    await player.frames(SETTLE);
    found = await viewFaults(page, key);
  }
  if (folder) await pictureOf(page, resolve(folder, `${key}.png`));
  const nodes = (await page.evaluate(() => window.game?.nodes())) ?? [];
  const shows = (name: string) => nodes.some(({ components }) => components.includes(name));
  const { path } = ViewConfig[key];
  if (shows("PlaceholderView")) faults.push(`has no layout ${path}`);
  if (sampleOf(key) === undefined && faults.some((fault) => fault.includes("initView failed")))
    faults.push(`got no arguments: they would stand in ${basename(path)}.sample.ts`);
  if (windowOf(key) && !shows(ViewConfig[key].tsScript)) faults.push("is not in its window");
  page.off("pageerror", onError).off("console", onMessage);
  return { key, faults: [...faults, ...found] };
}

/** What is wrong with the view as it stands there now. */
async function viewFaults(page: Page, key: ViewKey): Promise<string[]> {
  const root = basename(ViewConfig[windowOf(key)?.window ?? key].path);
  const before = await page.evaluate(async () => {
    const nodes = window.game!.nodes();
    await new Promise(requestAnimationFrame);
    return nodes;
  });
  const { nodes, drawCalls, cut, colliding } = await page.evaluate((root) => {
    const { game, textFaults } = window;
    const seen = { nodes: game!.nodes(), drawCalls: game!.stats().drawCalls, cut: textFaults!.cutTexts() };
    // Only pixels can tell whether letters collide.
    window.drawOnce();
    return { ...seen, colliding: textFaults!.collidingTexts(root) };
  }, root);
  const own = nodes.filter(({ path }) => path.includes(`/${root}/`));
  // A notice that runs by is meant to leave the screen.
  const stands = ({ path, rect }: VisibleNode) =>
    before.some((one) => one.path === path && one.rect[0] === rect[0]);
  return [
    ...contentFaults(own),
    ...layoutFaults(
      own.filter((node) => !node.text || stands(node)),
      page.viewportSize()!,
    ),
    ...cut.filter((text) => text.includes(`/${root}/`)).map((text) => `${text} is cut`),
    ...colliding.map((texts) => `${texts} overlap`),
    ...(drawCalls > DRAW_CALLS ? [`takes ${drawCalls} draw calls, more than ${DRAW_CALLS}`] : []),
  ];
}

/** Fails when the work takes longer than anybody would wait. */
function within(work: Promise<unknown>): Promise<unknown> {
  const late = new Promise((_, reject) => setTimeout(() => reject(new Error("does not open")), PATIENCE));
  return Promise.race([work, late]);
}
