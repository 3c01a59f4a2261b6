/*
 * Checks the placing of nodes in two ways: specs that are measured once, when a layout is written,
 * and components that place live nodes again whenever something changes. The live tests hang their
 * nodes into the scene that is set up anew before each test, and read positions straight after
 * each change. Positions count from the parent's anchor, with y pointing up.
 */
import { beforeEach, expect, test } from "vitest";
import { column, grid, row } from "./arrange";
import { Column } from "./components/Column";
import { Edges } from "./components/Edges";
import { Grid } from "./components/Grid";
import { Row } from "./components/Row";
import { engine } from "./Engine";
import { type NodeSpec, node } from "./layout";
import { Node } from "./Node";

const places = (nodes: readonly { x?: number; y?: number }[]) => nodes.map(({ x, y }) => [x, y]);
const ofSpec = (spec: NodeSpec) => places(spec.children.map((child) => child.settings));
const box = (width: number, height: number, more = {}) => node("box", { width, height, ...more });

beforeEach(() => engine.run(new Node("scene")));

// In the row, 20 + 10 + 40 makes 70. The container's anchor 0 puts its left edge at 0, so the
// first box has its centre at 10, while the second is placed by its own left edge, at 30. The
// container's x of 5 does not move the children within it.
test.each<[string, NodeSpec, size: number[], children: number[][]]>([
  [
    "a row, its container placed by its anchor",
    row({ gap: 10, x: 5, anchorX: 0 }, box(20, 20), box(40, 60, { anchorX: 0 })),
    [70, 60],
    [
      [10, 0],
      [30, 0],
    ],
  ],
  [
    "a column along its left edge, one child scaled",
    column({ gap: 10, align: "start" }, box(20, 20), box(100, 40, { scale: 0.5 })),
    [50, 50],
    [
      [-15, 15],
      [0, -15],
    ],
  ],
  [
    "a grid with a line that is not full",
    grid({ columns: 2, gap: [10, 20] }, box(20, 20), box(20, 20), box(20, 20)),
    [50, 60],
    [
      [-15, 20],
      [15, 20],
      [-15, -20],
    ],
  ],
])("a layout places %s", (_, spec, size, children) => {
  expect([spec.settings.width, spec.settings.height]).toEqual(size);
  expect(ofSpec(spec)).toEqual(children);
});

test("a layout cannot place what has no size, and names it", () => {
  expect(() => row({}, node("icon", { height: 20 }))).toThrow('"icon" needs a width');
});

const child = (parent: Node, width: number, height: number) => {
  const made = new Node();
  made.resize(width, height);
  return parent.addChild(made);
};

test("a row follows its children as they come, grow, hide and go, and its node follows it", () => {
  const strip = engine.scene.addChild(new Node());
  strip.anchorX = 0;
  strip.addComponent(Row, { gap: 10, padding: 5, hug: true });
  const [a, b] = [child(strip, 20, 20), child(strip, 20, 20)];
  // Padding counts at both ends: 5 + 20 + 10 + 20 + 5 = 60.
  expect({ width: strip.width, a: a.x, b: b.x }).toEqual({ width: 60, a: 15, b: 45 });
  a.width = 40;
  expect({ width: strip.width, a: a.x, b: b.x }).toEqual({ width: 80, a: 25, b: 65 });
  a.active = false;
  // A hidden child gives up its gap as well as its width: 5 + 20 + 5 = 30.
  expect({ width: strip.width, b: b.x }).toEqual({ width: 30, b: 15 });
  b.destroy();
  expect(strip.width).toBe(10);
});

test("a column around a grid grows with it; a column begins where its node's anchor is", () => {
  const page = engine.scene.addChild(new Node());
  page.resize(100, 0);
  page.anchorY = 1;
  page.addComponent(Column, { gap: 4, hug: true });
  const cells = page.addChild(new Node());
  cells.addComponent(Grid, { columns: 2, gapX: 10, gapY: 10, hug: true });
  const foot = child(page, 50, 20);
  // These come after the foot is in place, so it has to move down as the grid grows.
  for (let i = 0; i < 3; i++) child(cells, 20, 20);
  expect([cells.width, cells.height]).toEqual([50, 50]);
  // Two lines make the grid 20 + 10 + 20 = 50 high, and the column 50 + 4 + 20 = 74. Its width
  // stays 100, wider than its children.
  expect({ width: page.width, height: page.height, cells: cells.y, foot: foot.y }).toEqual({
    width: 100,
    height: 74,
    cells: -25,
    foot: -64,
  });
});

test("edges hold while the parent grows, and two of them stretch the node", () => {
  const { scene } = engine;
  scene.resize(750, 1340);
  const footer = child(scene, 100, 140);
  const edges = footer.addComponent(Edges, { bottom: 10, left: 0, right: 50 });
  // Width is 750 - 50 = 700, and the centre lies at -375 + 350 = -25. Upwards it is -670 + 10 + 70
  // = -590.
  expect({ width: footer.width, x: footer.x, y: footer.y }).toEqual({ width: 700, x: -25, y: -590 });
  scene.height = 1600;
  expect(footer.y).toBe(-720);
  edges.bottom = undefined;
  edges.top = 0;
  // Now the top edge holds it: 800 - 70 = 730, and 800 - 20 = 780 once it is lower.
  expect(footer.y).toBe(730);
  footer.height = 40;
  expect(footer.y).toBe(780);
});
