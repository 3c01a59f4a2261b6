import { expect, test } from "vitest";
import { engine } from "../Engine";
import { build, node, use } from "../layout";
import { Node } from "../Node";
import { ClipAnimation } from "./ClipAnimation";

const pass = (seconds: number) => {
  for (let i = 0; i < Math.round(seconds * 60); i++) engine.step(1 / 60);
};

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
  expect([root.x, light.active]).toEqual([10, false]);
  pass(0.75);
  expect([root.x, light.opacity, light.active]).toEqual([expect.closeTo(17.5), expect.closeTo(50), true]);
  pass(1);
  expect([clip.isPlaying, ends]).toEqual([true, 0]);
  pass(1);
  expect([clip.isPlaying, ends, root.x]).toEqual([false, 1, 20]);
  clip.time = 0;
  expect([root.x, light.active]).toEqual([10, false]);
});
