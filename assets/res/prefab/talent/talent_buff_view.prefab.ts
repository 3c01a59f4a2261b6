/*
 * Lays out the popup that lists the levels of a talent skill below a head with three stars and a
 * total. Each level is a row made from the `level` prefab, and a column stacks the rows and grows
 * with them. A row holds two grounds, paper and ink, under the same texts, so that its look can be
 * switched without moving anything.
 */
import { Column } from "@/engine/components/Column";
import { node, prefab, use } from "@/engine/layout";
import { TalentBuffItem } from "@/forge/talent/TalentBuffItem";
import { TalentBuffView } from "@/forge/talent/TalentBuffView";
import { image, richText, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { everywhere } from "@/foundation/kit/frames";
import { badge } from "@/foundation/kit/panels";
import { cellRack } from "@/foundation/kit/rows";
import { fittedPopup } from "@/foundation/kit/stages";
import { talentItem } from "./talentParts";

const WIDTH = 642;
/**
 * Comes to -297, which is 24 inside the left edge. `-LEFT` gives the same margin on the right, and
 * the description's wrap of `WIDTH - 48` fills the space between.
 */
const LEFT = 24 - WIDTH / 2;

/**
 * The height of 96 is only a start: the added component ties the ground to the whole row, so it
 * follows when a long description makes the row taller. It is pushed onto the spec's own component
 * list, so `image` has to return a new list for each call.
 */
const ground = (name: string, picture: string) => {
  const spec = image(name, picture, { width: WIDTH, height: 96 });
  spec.components.push(everywhere());
  return spec;
};

/** The level that works lies on ink; the grey letters of the others need paper. */
const level = prefab(() =>
  node(
    "level",
    { width: WIDTH, height: 96, anchorY: 1 },
    use(TalentBuffItem),
    ground("paper", "card"),
    ground("ink", "panel_message"),
    text("lblName", "", { x: LEFT, y: -30, anchorX: 0, size: 26, bold: true, outline: 5 }),
    text("lblLevel", "", { x: LEFT + 116, y: -30, anchorX: 0, bold: true, color: onInk.title, outline: 5 }),
    badge("lock", "已激活", { x: 214, y: -30, kind: "jade" }),
    text("lblLock", "", { x: -LEFT, y: -30, anchorX: 1, size: 22 }),
    richText("desc", "", { x: LEFT, y: -48, anchorX: 0, anchorY: 1, align: "left", wrap: WIDTH - 48 }),
  ),
);

/**
 * `hug` lets the column take the height of its rows, which the fitted popup needs because their
 * number is not known here.
 */
export default prefab(() =>
  fittedPopup(
    TalentBuffView,
    "talent_buff_view",
    "天赋技能",
    {
      head: {
        picture: "res/ui/forge/stars",
        height: 200,
        children: [
          node("slots", { y: 124 }, ...[-130, 0, 130].map((x) => talentItem("slot", { x, scale: 1.1 }))),
          text("lblTotal", "", { y: 34, size: 26, bold: true, color: onInk.title, outline: 5 }),
        ],
      },
    },
    cellRack("list", { cell: level, width: WIDTH }, use(Column, { gap: 8, hug: true })),
  ),
);
