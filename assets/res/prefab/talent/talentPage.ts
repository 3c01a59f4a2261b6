/*
 * Builds the page where talents are drawn: a turning sphere on the stage, four rows of stars with
 * their totals hung from the top edge, and the level bar and buttons in front. Most pieces are
 * functions without arguments that are called once while `talentPage` gathers its children, so
 * their order there decides what lies on top. The drawn talent and the strip for automatic drawing
 * exist from the start but are inactive.
 */
import { Button } from "@/engine/components/Button";
import { type NodeSpec, node, use } from "@/engine/layout";
import { Constellation } from "@/forge/talent/Constellation";
import { TalentView } from "@/forge/talent/TalentView";
import { button, image, pictureButton, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { menuButton, progressBar } from "@/foundation/kit/controls";
import { everywhere, WHOLE, withEdges } from "@/foundation/kit/frames";
import { counter } from "@/foundation/kit/items";
import { bobbing, breathing, entering, glide, moving, turning } from "@/foundation/kit/motion";
import { inkPanel } from "@/foundation/kit/panels";
import { stagedPage } from "@/foundation/kit/stages";
import { menuPage } from "@/foundation/kit/windows";
import { armillary } from "./armillary";
import { talentItem } from "./talentParts";

const ART = "res/ui/forge";
/** The sphere's heart, from the stage's lower edge. */
const HEART = 378;

/**
 * Fills two columns by three rows: 0 is at (-137, 34), 1 at (9, 34), 5 at (9, -34). The value ends
 * 128 to the right of the name's start, so the right column ends at 137, mirroring the left
 * column's -137.
 */
const total = (i: number) =>
  node(
    "total",
    { x: -137 + (i % 2) * 146, y: 34 - Math.floor(i / 2) * 34 },
    text("name", "", { anchorX: 0, size: 22, color: onInk.minor }),
    text("value", "", { x: 128, anchorX: 1, size: 23, bold: true, fit: 80 }),
  );

/** The stars of every second fight type zigzag the other way. */
function constellation(fightType: number): NodeSpec {
  // For type 1 the three stars sit at y 10, -6, 10; for type 2 at -6, 10, -6. The picture of the
  // lines is flipped by the same factor, so that it still joins them.
  const turn = fightType % 2 ? 1 : -1;
  const row = node(
    `type${fightType}`,
    { width: 750, height: 124 },
    use(Constellation, { fightType }),
    image("light", `${ART}/constellation`, { x: -155, scaleY: turn }),
    node(
      "typeIcon",
      { x: -311, width: 96, height: 96 },
      use(Button),
      image("frame", "", { width: 100, height: 100 }),
      image("sign", `class_white_${fightType}`, { tint: 0xf6cf7c }),
      moving(image("quaImg", "glint", { y: 46 }), breathing),
    ),
    node(
      "slots",
      {},
      ...[-205, -103, -1].map((x, i) => talentItem("slot", { x, y: 2 + turn * (i % 2 ? -8 : 8) })),
    ),
    inkPanel("panel", { x: 210, width: 306, height: 124 }),
    node("totals", { x: 210 }, ...[0, 1, 2, 3, 4, 5].map(total)),
  );
  // Rows hang 16, 152, 288 and 424 below the top. The step of 136 leaves 12 between rows 124 high.
  // Types must count from 1.
  return withEdges(row, { top: 16 + (fightType - 1) * 136 });
}

/**
 * The drawn talent's button starts inactive. Its motions are split over two nodes: `pop` grows
 * from 0.3 to 1 while `drawItem` inside keeps its own scale of 1.3 and bobs, so the star is seen
 * growing from 0.39 to 1.3. On one node the entrance would override that scale.
 */
const sphere = () =>
  node(
    "sphere",
    { y: HEART },
    ...armillary(),
    moving(image("clickAct", "glint", { width: 120, height: 120 }), breathing, turning(12)),
    node(
      "btnItem",
      { y: 12, width: 140, height: 140, active: false },
      use(Button),
      entering(node("pop", {}, moving(talentItem("drawItem", { scale: 1.3 }), bobbing(-4))), {
        scale: glide(0, 0.25, 0.3, 1, "backOut"),
      }),
    ),
    node("actNode", { width: 280, height: 280 }),
  );

function layer(): NodeSpec {
  const bar = progressBar("pro", { x: 60, width: 286, kind: "jade" });
  // The bar's text is renamed to `proNum`, by copying, so the bar's spec is not changed in place.
  // The match is by the exact name "label"; if the kit renamed it, the text would silently keep
  // its new name.
  const children = bar.children.map((child) =>
    child.name === "label" ? { ...child, name: "proNum" } : child,
  );
  // The bar's left end is at 60 - 143 = -83; the plaque comes after it and so overlaps that end.
  return node(
    "layer",
    { y: 144 },
    { ...bar, children },
    image(
      "plaque",
      `${ART}/plaque`,
      { x: -137 },
      text("lvLabel", "", { size: 28, serif: true, color: onInk.title, fit: 120 }),
    ),
  );
}

/**
 * The tag covers -156 to -22 of a button that reaches from -170 to 170, and the inset of 146 keeps
 * the caption out of that part. The amount is anchored at its left, so longer numbers grow away
 * from the icon.
 */
const drawButton = () =>
  button(
    "btnDraw",
    "领悟",
    { y: 62, width: 340, inset: 146, red: "red1" },
    image(
      "tag",
      "price_tag",
      { x: -89, width: 134, height: 40 },
      image("resIcon", "", { x: -45, width: 30, height: 30 }),
      text("resNum", "", { x: -24, anchorX: 0, size: 26, bold: true, fit: 86 }),
    ),
  );

/**
 * Starts inactive; the text and the stop button are its children, so they appear and vanish with
 * it.
 */
const running = () =>
  image(
    "setAction",
    `${ART}/running`,
    { x: 263, y: 200, active: false },
    text("lblAutomatic", "", { x: -24, size: 23, bold: true, color: onInk.gain }),
    pictureButton("btnCloseSeting", `${ART}/stop`, { x: 70 }),
  );

/** The page of the talents, for the hub. */
export const talentPage = (): NodeSpec =>
  menuPage(
    TalentView,
    "talent_view",
    stagedPage({
      stage: {
        picture: `${ART}/terrace`,
        children: [
          sphere(),
          node("talentNode", WHOLE, everywhere(), ...[1, 2, 3, 4].map(constellation)),
          layer(),
          drawButton(),
          menuButton("btnLevel", `${ART}/potential`, "潜能", { x: -303, y: 84 }),
          menuButton("btnAuto", `${ART}/automatic`, "自动", { x: 309, y: 84, red: "autoRed" }),
          running(),
        ],
      },
    }),
    withEdges(counter("res", { x: -278 }), { top: 24 }),
  );
