/*
 * Plays a clip of two one-second rounds on a node and its child, and compares the poses at chosen
 * moments with values worked out from the keys.
 */
import { expect, test } from "vitest";
import { engine } from "../Engine";
import { build, node, use } from "../layout";
import { Node } from "../Node";
import { pass } from "../testing";
import { ClipAnimation } from "./ClipAnimation";

test("moves children along their keys, ends once, and goes back to its first pose", () => {
  engine.run(new Node("scene"));
  const root = engine.scene.addChild(
    build(
      node(
        "root",
        {},
        use(ClipAnimation, {
          rounds: 2,
          tracks: [
            {
              x: [
                [0, 10],
                [1, 20],
              ],
            },
            {
              path: "light",
              opacity: [
                [0.5, 0],
                [1, 100],
              ],
              active: [
                [0, false],
                [0.5, true],
              ],
            },
          ],
        }),
        node("light", {}),
      ),
    ),
  );
  const clip = root.getComponent(ClipAnimation)!;
  const light = root.find("light")!;
  let ends = 0;
  clip.play(() => ends++);
  expect({ x: root.x, isLit: light.active }).toEqual({ x: 10, isLit: false });
  pass(0.75);
  // Three quarters into the round x is 10 + 10 * 0.75 = 17.5; the light's keys begin at 0.5, so it
  // is halfway from 0 to 100.
  expect({ x: root.x, light: light.opacity, isLit: light.active }).toEqual({
    x: expect.closeTo(17.5),
    light: expect.closeTo(50),
    isLit: true,
  });
  // After 1.75 seconds the first round is over, but the end is told only after the last.
  pass(1);
  expect({ isPlaying: clip.isPlaying, ends }).toEqual({ isPlaying: true, ends: 0 });
  pass(1);
  expect({ isPlaying: clip.isPlaying, ends, x: root.x }).toEqual({ isPlaying: false, ends: 1, x: 20 });
  // Setting the time poses the nodes even though nothing plays any more.
  clip.time = 0;
  expect({ x: root.x, isLit: light.active }).toEqual({ x: 10, isLit: false });
});
