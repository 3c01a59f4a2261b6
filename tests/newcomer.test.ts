import { afterAll, beforeAll, expect, test } from "vitest";
import type { VisibleNode } from "@/engine/inspection/inspect";
import { Play } from "./setup/play";

/** The strip's words once the first ten missions are claimed. */
const ELEVENTH = "打造17件神兵";

let play: Play;
const faults: string[] = [];
let isThere = false;
beforeAll(async () => {
  play = await Play.start();
  play.page.on("pageerror", (error) => faults.push(String(error)));
  await play.login("newcomer");
  await play.hurry(4);
});
afterAll(() => play.end());

/** What a player touches next: what the guide shows, else the plain button of the screen, at home the mission strip. */
async function nextTouch(): Promise<VisibleNode | undefined> {
  const [nodes, [top]] = await play.page.evaluate(
    () => [window.game!.nodes(), window.game!.views()] as const,
  );
  // Looked for at each step: the eleventh may be done as soon as it comes.
  isThere ||= nodes.some(({ name, text }) => name === "lblProgress" && text.includes(ELEVENTH));
  const first = (...names: string[]) =>
    names.map((name) => nodes.findLast((node) => node.name === name)).find(Boolean);
  if (!nodes.every(({ settled }) => settled)) return undefined;
  const shown = first("finger", "btnExit", "btnNext");
  if (shown) return shown;
  if (top === "MAIN") return first("missionBg");
  if (top.startsWith("BATTLE")) return first("btnDropAll");
  // The stronger magical is worn, the weaker one sold.
  if (top === "BOX_VS") return first("better") ? first("btnChange") : first("btnOut", "btnChange");
  return first("btnClose");
}

/** Touches what comes next, if it stands still; answers where the player has come to. */
async function goOn(): Promise<string> {
  const before = await nextTouch();
  await play.frames(5);
  const node = await nextTouch();
  if (isThere) return ELEVENTH;
  if (node && node.rect.join() === before?.rect.join()) await play.touch(node);
  return `${await play.views()}, touching ${node?.path}`;
}

test("a new player plays the first ten missions by finger and strip", async () => {
  await expect.poll(goOn, { timeout: 600_000 }).toBe(ELEVENTH);
  expect(faults).toEqual([]);
});
