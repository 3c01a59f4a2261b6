/*
 * Lays out the bonds as a popup with a painted head and one scrolling list. A row of that list
 * shows a bond's title, its members in lines, and below them its attribute, its lock text and a
 * button. The measures of the member lines come from `BOND_ROW`, which the row's own class
 * exports, so that layout and class count with the same numbers.
 */
import { Edges } from "@/engine/components/Edges";
import { node, prefab, use } from "@/engine/layout";
import { button, image, pictureButton, richText, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { withEdges } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { headedPopup } from "@/foundation/kit/stages";
import { CollectItem } from "@/generals/bonds/CollectItem";
import { CollectView } from "@/generals/bonds/CollectView";
import { BOND_ROW, GeneralCollectItem } from "@/generals/bonds/GeneralCollectItem";
import { GENERAL_ART } from "@/generals/cells/GeneralCard";

/**
 * Width of a row, its ground and the list, which have to agree.
 */
const WIDTH = 642;
/** The most members that a bond has. */
const MOST = 8;
/**
 * `line` is the step from one line of members to the next, `around` the height of a row without
 * its lines.
 */
const { columns, line, around } = BOND_ROW;

/**
 * Slot i goes to column i % columns, with the columns centred on x = 0. With six columns, for
 * instance, slot 0 would stand at -2.5 * 102 = -255, slot 5 at 255, and slot 6 would begin the
 * second line. The first parameter is the unused element that `Array.from` passes.
 */
const member = (_: unknown, i: number) =>
  node(
    "collect_item",
    { x: ((i % columns) - (columns - 1) / 2) * 102, y: -Math.floor(i / columns) * line },
    use(CollectItem),
    image("imgQuality", "", { width: 92, height: 92 }),
    image("imgMember", "", { width: 72, height: 72 }),
    text("lblLevel", "", { x: 40, y: -28, anchorX: 1, size: 22, bold: true, outline: 5 }),
    text("lblName", "", { y: -62, size: 22, color: onPaper.body, fit: 100 }),
  );

const bond = prefab(() =>
  node(
    "general_collect_item",
    { width: WIDTH, height: around + line },
    use(GeneralCollectItem),
    withEdges(image("ground", "card", { width: WIDTH, height: around + line }), { top: 0, bottom: 0 }),
    node(
      "top",
      {},
      use(Edges, { top: 36 }),
      image("diamond", "diamond", { x: -291 }),
      richText("lblTitle", "", { x: -272, anchorX: 0, size: 28, bold: true }),
      pictureButton("btnInfo", `${GENERAL_ART}/sign_look`, { x: 280, width: 36, height: 36 }),
      node("members", { y: -78 }, ...Array.from({ length: MOST }, member)),
    ),
    node(
      "bottom",
      {},
      use(Edges, { bottom: 52 }),
      image("rule", "rule", { y: 44, width: 600, height: 4 }),
      text("lblAttr", "", { x: -300, y: 16, anchorX: 0, size: 26, bold: true }),
      richText("lblLock", "", { x: -300, y: -18, anchorX: 0, size: 22 }),
      button("btnUp", "", { x: 229, width: 144, height: 72, label: "lblUp", red: "upRed" }),
    ),
  ),
);

/**
 * The list is as wide as a row, and its gap of 10 separates the bonds.
 */
export default prefab(() =>
  headedPopup(
    CollectView,
    "collect_view",
    "羁 绊",
    { height: 1020, head: { picture: "res/ui/head/garden", height: 210 } },
    scrollList("list", { y: -46, width: WIDTH, height: 876, lineGap: 10, tmpPrefab: bond }),
  ),
);
