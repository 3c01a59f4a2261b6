/*
 * Plays fingers on small scenes through the engine's one `TouchScreen` and compares what the nodes
 * heard, in order, as one line of text. Squares write each event that reaches them into a shared
 * log, and reading the log empties it. The engine and its touches outlive each test, so a fresh
 * scene, a settled ground and an empty log are set up before every one.
 */
import { beforeEach, expect, test } from "vitest";
import { Button } from "../components/Button";
import { InputBlocker } from "../components/InputBlocker";
import { engine } from "../Engine";
import { Node } from "../Node";
import type { TouchKind } from "./Touchable";

const { touches } = engine;
const log: string[] = [];
const said = () => log.splice(0).join(", ");

/** A square of 100 around the scene's centre that notes what it hears. */
function square(name: string, parent = engine.scene) {
  const made = parent.addChild(new Node(name));
  made.resize(100, 100);
  // Listens without capturing, so a square hears only touches of which it is the target, not those
  // of its children.
  for (const kind of ["start", "move", "end", "cancel"] satisfies TouchKind[])
    made.touch.on(kind, () => log.push(`${name} ${kind}`));
  return made;
}

beforeEach(() => {
  // A test may leave finger 1 down. Taking it off can still make its old node log a "cancel", so
  // the log is emptied last.
  touches.cancel(1);
  engine.run(new Node("scene"));
  touches.ground.settle();
  log.length = 0;
});

test("a touch goes to the topmost node, and below it when that one lets this touch through", () => {
  square("low");
  const high = square("high");
  let open = false;
  high.touch.on("start", (touch) => open && touch.pass());
  touches.begin(1, { x: 10, y: 0 });
  touches.end(1, { x: 10, y: 0 });
  expect(said()).toBe("high start, high end");
  open = true;
  // The upper square hears the start before it passes the touch on, so both log one. The move to
  // 300 is far outside the lower square, which keeps the touch all the same.
  touches.begin(1, { x: 10, y: 0 });
  touches.move(1, { x: 300, y: 0 });
  touches.end(1, { x: 300, y: 0 });
  expect(said()).toBe("high start, low start, low move, low end");
});

test("the end reaches the node that took the start, although something opened above it meanwhile", () => {
  square("button");
  touches.begin(1, { x: 0, y: 0 });
  square("dialog");
  touches.end(1, { x: 0, y: 0 });
  expect(said()).toBe("button start, button end");
});

test("a finger that was down before something else came there presses nothing; a drag goes on to its end", () => {
  const button = square("button").addComponent(Button);
  square("slider").x = 200;
  touches.ground.settle();
  button.onClick(() => log.push("click"));
  const press = (happen: () => void) => {
    touches.begin(1, { x: 0, y: 0 });
    happen();
    // Half a second, while a change is fresh for only a quarter: `isOutdated` stays set once it
    // is, so the late lift is still a "cancel".
    for (let i = 0; i < 30; i++) engine.step(1 / 60);
    touches.end(1, { x: 0, y: 0 });
    return said();
  };
  expect(press(() => {})).toBe("button start, button end, click");
  expect(press(() => touches.ground.change(button.node.worldBox))).toBe("button start, button cancel");
  touches.begin(1, { x: 200, y: 0 });
  // Without a box the change concerns every point. A move is told regardless; only the lift looks
  // at the ground and turns "end" into "cancel".
  touches.ground.change();
  touches.move(1, { x: 210, y: 0 });
  touches.end(1, { x: 210, y: 0 });
  expect(said()).toBe("slider start, slider move, slider cancel");
});

test("what changes below something else concerns no finger on that", () => {
  const low = square("low");
  const button = square("high").addChild(new Node("button")).addComponent(Button);
  button.node.resize(100, 100);
  touches.ground.settle();
  const isFirm = (node: Node) => {
    touches.ground.renew(node);
    const answer = touches.ground.isFirmAt({ x: 0, y: 0 });
    // Forgets this renewal, which would otherwise make the answer for the next node false as well.
    touches.ground.settle();
    return answer;
  };
  // The finger meets the button, whose line holds its parent too, so renewing either one unsettles
  // the place. The low square is not in that line.
  expect([low, button.node, button.node.parent!].map(isFirm)).toEqual([true, false, false]);
});

test("a node hidden under the finger hears one cancel, a destroyed one nothing", () => {
  const node = square("node");
  touches.begin(1, { x: 0, y: 0 });
  node.active = false;
  touches.move(1, { x: 1, y: 0 });
  touches.end(1, { x: 1, y: 0 });
  // The cancel removes the touch, so what the finger does later finds none. A destroyed node is no
  // longer valid and is not told.
  expect(said()).toBe("node start, node cancel");
  node.active = true;
  touches.begin(1, { x: 0, y: 0 });
  node.destroy();
  touches.end(1, { x: 0, y: 0 });
  expect(said()).toBe("node start");
});

test("a capture listener hears what happens below it first, and can take the touch away", () => {
  const list = square("list");
  square("row", list);
  // Asks to take the touch at 40 again, but by then the list is the target itself, and that
  // changes nothing.
  list.touch.on("move", (touch) => touch.point.x > 20 && touch.take(list), undefined, true);
  touches.begin(1, { x: 0, y: 0 });
  touches.move(1, { x: 10, y: 0 });
  touches.move(1, { x: 30, y: 0 });
  touches.move(1, { x: 40, y: 0 });
  touches.end(1, { x: 40, y: 0 });
  // The move to 30 is spent on the handover: the row hears "cancel" instead, and the list hears
  // its first move at 40.
  expect(said()).toBe("row start, row move, row cancel, list move, list end");
});

test("fingers are apart: each has its own node, and a button counts one of them", () => {
  const button = square("button").addComponent(Button);
  square("other").x = 200;
  touches.ground.settle();
  button.onClick(() => log.push("click"));
  touches.begin(1, { x: 0, y: 0 });
  touches.begin(2, { x: 200, y: 0 });
  touches.begin(3, { x: 5, y: 0 });
  touches.end(3, { x: 5, y: 0 });
  // Lifts over the button, yet the end goes to the node where this finger began.
  touches.end(2, { x: 0, y: 0 });
  expect(said()).toBe("button start, other start, button start, button end, other end");
  // Its last unit counts, although the pressed button has given way.
  for (let i = 0; i < 10; i++) engine.step(1 / 60);
  touches.end(1, { x: 50, y: 0 });
  expect(said()).toBe("button end, click");
});

test("a button that cannot be pressed lets the row below have the touch; a blocker lets nothing through", () => {
  const row = square("row");
  // Button and cover are plain nodes that log nothing, so whatever is said comes from the row.
  const button = new Node("button");
  button.resize(100, 100);
  row.addChild(button).addComponent(Button, { interactable: false });
  const cover = new Node("cover");
  cover.resize(100, 100);
  const blocker = engine.scene.addChild(cover).addComponent(InputBlocker);
  touches.begin(1, { x: 0, y: 0 });
  expect(said()).toBe("");
  blocker.enabled = false;
  touches.ground.settle();
  // No lift is needed in between: `begin` first cancels a touch with the same id.
  touches.begin(1, { x: 0, y: 0 });
  expect(said()).toBe("row start");
});
