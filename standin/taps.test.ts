import { beforeAll, expect, test, vi } from "vitest";
import { engine } from "@/engine/Engine";
import type { Point } from "@/engine/geometry";
import type { Node } from "@/engine/Node";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { ViewManager } from "@/foundation/view/ViewManager";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { fixedIdsOf, isOrder, type Procedures } from "@/startup/rpc/vocabulary";
import { commandOf, type ViewKey } from "../tests/setup/samples";
import { severalViews } from "../tests/setup/severalViews";
import { WholeGame } from "../tests/setup/WholeGame";
import { protocolFiles } from "./schema";

/** Seconds that a finger lies on a button, and from its lifting to the next one. */
const PRESS = 0.1;
const PAUSE = 0.05;
/** Who says yes to the question here leaves what the other views need. */
const FAREWELL: ViewKey = "LEGION_MEMBER";

// Some thousand fingers come down, also on a busy machine.
vi.setConfig({ hookTimeout: 600_000, testTimeout: 600_000 });

const requests = Object.values(protocolFiles)
  .flatMap((file) => Object.values(file))
  .filter(fixedIdsOf)
  .flatMap((calls) => Object.entries(calls as Procedures));
/** What must not leave twice. A choice may: who taps again takes it back. */
const orders = new Set(
  requests.filter(([, one]) => "args" in one && isOrder(one) && !one.isChoice).map(([name]) => name),
);

let game: WholeGame;
/** All requests that have left, the last one last. */
let sent: string[];
beforeAll(async () => {
  for (const kind of ["log", "warn", "error"] as const) vi.spyOn(console, kind).mockReturnValue();
  game = await WholeGame.start("limits");
  sent = game.hearRequests();
});

/** What hears a tap in this node and below. */
const buttonsIn = (node: Node): Node[] =>
  node.active ? [...(node.touch.hears("end") ? [node] : []), ...node.children.flatMap(buttonsIn)] : [];

const middleOf = ({ worldBox: { x, y, width, height } }: Node) => ({ x: x + width / 2, y: y + height / 2 });

/** Whether a finger on the middle of the node meets it, and not what lies over it. */
function isReachable(node: Node) {
  const { x, y } = middleOf(node);
  const { width, height } = engine.screen.size;
  return Math.abs(x) < width / 2 && Math.abs(y) < height / 2 && engine.touches.under({ x, y })[0] === node;
}

/** Taps twice, and lifts the second finger as soon as the first one's order is answered; names what has left twice. */
async function doubleTap(point: Point): Promise<string[]> {
  const before = sent.length;
  engine.touches.begin(1, point);
  await game.pass(PRESS);
  engine.touches.end(1, point);
  await game.pass(PAUSE);
  engine.touches.begin(1, point);
  for (let wait = 0; wait < 10 && PendingCall.isAwaited; wait++) await game.pass(PAUSE);
  engine.touches.end(1, point);
  // Some orders follow an answer.
  await game.pass(0.3);
  return sent.slice(before).filter((name, i, all) => orders.has(name) && all.indexOf(name) !== i);
}

/** Double taps every button of a view, and the yes of each question that this brings. */
async function tapAll(key: ViewKey): Promise<string[]> {
  const twice: string[] = [];
  const known = new Set<string>();
  const open = async () => {
    await game.goHome();
    if (key !== "MAIN") await game.show(key);
    await game.pass(0.5);
  };
  const command = commandOf(key);
  if (command) game.tell(command);
  for (;;) {
    if (game.views()[0] !== key) await open();
    const view = ViewManager.Instance.getView(ViewConfig[key]);
    const button = view && buttonsIn(view.node).find((one) => !known.has(one.path) && isReachable(one));
    if (!button) return twice;
    const { path } = button;
    known.add(path);
    twice.push(...(await doubleTap(middleOf(button))).map((name) => `${key} ${path}: ${name}`));
    // One who cannot pay is asked on.
    for (let asked = 0; asked < 2 && game.views()[0] === "SURE_TIP" && key !== FAREWELL; asked++) {
      const yes = ViewManager.Instance.getView(ViewConfig.SURE_TIP)!.node.seek("btnSure")!;
      twice.push(
        ...(await doubleTap(middleOf(yes))).map((name) => `the question after ${key} ${path}: ${name}`),
      );
      await game.pass(0.2);
    }
  }
}

test("an order leaves once, also when its button is tapped again before the answer and let go after it", async () => {
  game.tell("lag 100");
  const twice: string[] = [];
  for (const key of ["MAIN", ...severalViews()] satisfies ViewKey[]) twice.push(...(await tapAll(key)));
  game.tell("lag");
  expect([...orders].filter((name) => sent.includes(name)).length).toBeGreaterThan(0.6 * orders.size);
  expect(twice).toEqual([]);
});
