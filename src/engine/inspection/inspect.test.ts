/*
 * Runs small scenes in the engine and checks which nodes count as visible, where they land on the
 * page, and which texts count as cut.
 */
import { expect, test } from "vitest";
import { Button } from "../components/Button";
import { Label } from "../components/Label";
import { engine } from "../Engine";
import { build, type NodeSettings, node, use } from "../layout";
import { measureWithoutBrowser } from "../testing";
import { visibleNodes } from "./inspect";
import { cutTexts } from "./textFaults";

test("a player sees what is on the screen, shown, and inside its mask", () => {
  const box = (name: string, more: NodeSettings = {}) => node(name, { width: 100, height: 100, ...more });
  const scene = build(
    node(
      "scene",
      {},
      box("hidden", { active: false }),
      box("faded", { opacity: 0 }),
      box("beside", { x: 500 }),
      node(
        "group",
        {},
        node("button", { width: 100, height: 60, y: 100 }, use(Button, { interactable: false })),
      ),
      node("list", { width: 200, height: 100 }, box("cut", { y: 60 }), box("outside", { y: 120 })),
    ),
  );
  // Without clipping, "cut" would keep its full height and "outside" would be listed too.
  scene.find("list")!.clips = true;
  engine.run(scene);
  // Nodes lie around the middle with y up, pages count down from the top: the button's top is 670
  // - 100 - 30 = 540. Of "cut", spanning 10 to 110 in a list that ends at 50, 40 remain. The group
  // has neither size nor components, so it is left out.
  expect(visibleNodes().map(({ path, rect }) => [path, ...rect])).toEqual([
    ["scene", 0, 0, 750, 1340],
    ["scene/group/button", 325, 540, 100, 60],
    ["scene/list", 275, 620, 200, 100],
    ["scene/list/cut", 325, 620, 100, 40],
  ]);
  expect(visibleNodes()[1]).toMatchObject({ components: ["Button"], enabled: false, text: "" });
});

test("a text is cut when its box or its window is narrower", () => {
  measureWithoutBrowser();
  const words = (name: string, width: number) => node(name, { width }, use(Label, { text: "a hundred!" }));
  // "long" exceeds its own box; "masked" has width 0, so it takes its letters' width and is
  // measured against the list's 60.
  const scene = build(
    node(
      "scene",
      {},
      words("fits", 150),
      words("long", 50),
      node("list", { width: 60, height: 90 }, words("masked", 0)),
    ),
  );
  scene.find("list")!.clips = true;
  engine.run(scene);
  expect(cutTexts()).toEqual(['scene/long "a hundred!"', 'scene/list/masked "a hundred!"']);
});
