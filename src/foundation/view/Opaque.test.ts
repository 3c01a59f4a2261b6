/*
 * Checks which screens of one layer stay `renderable` while `Opaque` screens come, go, slide and
 * fade. Each test gets a new scene with a plain "home" at the bottom, opens screens over it, lets
 * time pass and compares the names of those still drawn, listed from the bottom up.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Sprite } from "@/engine/components/Sprite";
import { engine } from "@/engine/Engine";
import { Node } from "@/engine/Node";
import { Opaque } from "./Opaque";
import { pass } from "./testing";
import { fill } from "./ViewLayers";

let layer: Node;
const screens = new Map<string, Node>();

function open(name: string, isOpaque = true) {
  const screen = fill(layer, name);
  if (isOpaque) screen.addComponent(Opaque);
  screens.set(name, screen);
  return screen;
}

/** The full screens that are drawn, once their parts have faded in. */
function drawn(seconds = 0.3) {
  pass(seconds);
  return layer.children.filter(({ renderable }) => renderable).map(({ name }) => name);
}

beforeEach(() => {
  engine.run(new Node("scene"));
  layer = fill(engine.scene, "content");
  open("home", false);
});

test("only the uppermost of several full screens is drawn, whichever closes or comes back", () => {
  const camp = open("camp");
  const legion = open("legion");
  expect(drawn()).toEqual(["legion"]);
  camp.detach();
  expect(drawn()).toEqual(["legion"]);
  layer.addChild(camp);
  expect(drawn()).toEqual(["camp"]);
  camp.destroy();
  expect(drawn()).toEqual(["legion"]);
  legion.destroy();
  expect(drawn()).toEqual(["home"]);
});

test("what lies below shows while the screen slides or fades, and until its pictures have come", () => {
  const camp = open("camp");
  const isComing = vi.spyOn(camp.addComponent(Sprite), "isComing", "get").mockReturnValue(true);
  expect(drawn()).toEqual(["home", "camp"]);
  isComing.mockReturnValue(false);
  // The 0.25 seconds of `ENTRY` count only from when the picture has come: 0.2 leave "home" drawn,
  // and the 0.3 of the next call go past the limit.
  expect(drawn(0.2)).toEqual(["home", "camp"]);
  expect(drawn()).toEqual(["camp"]);
  camp.y = 20;
  expect(drawn()).toEqual(["home", "camp"]);
  // Back in its place but at 254 of 255, the screen still lets "home" through.
  Object.assign(camp, { y: 0, opacity: 254 });
  expect(drawn()).toEqual(["home", "camp"]);
  camp.opacity = 255;
  expect(drawn()).toEqual(["camp"]);
});
