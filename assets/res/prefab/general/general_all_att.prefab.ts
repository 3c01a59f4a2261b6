/*
 * Builds the dialog that lists a general's attributes, with the force on an ink panel above four
 * headed groups. `GROUPS` drives both the headings and the lines, so a new row there adds both.
 */
import { Button } from "@/engine/components/Button";
import { node, prefab, use } from "@/engine/layout";
import { image, pictureButton, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { inkPanel, section } from "@/foundation/kit/panels";
import { AttLabelItem } from "@/generals/details/AttLabelItem";
import { GeneralAllAtt } from "@/generals/details/GeneralAllAtt";

/**
 * Three of these with gaps of 8 take 640.
 */
const LINE = { width: 208, height: 64 };
/** Name of each group, how many attributes it has, and the middle of its heading. */
const GROUPS = [
  ["基础属性", 6, 326],
  ["战斗属性", 6, 138],
  ["抵抗属性", 6, -50],
  ["特殊属性", 8, -238],
] as const;

/**
 * Places line `i` in a grid of three columns, counted from the group's first row. For example, `i`
 * = 7 gives column 1 and row 2, so x is 0 and y is -128.
 */
const line = (_: unknown, i: number) =>
  node(
    "att_label_item",
    { ...LINE, x: ((i % 3) - 1) * (LINE.width + 8), y: -Math.floor(i / 3) * LINE.height },
    use(AttLabelItem),
    node(
      "btnLine",
      LINE,
      use(Button),
      image("ground", "strip_ink", { width: LINE.width, height: 54, opacity: 26 }),
      text("lblName", "", { x: -94, anchorX: 0, size: 24 }),
      text("lblNum", "", { x: 94, anchorX: 1, size: 24, bold: true, color: onPaper.title }),
    ),
  );

/**
 * Headings stay outside `groups`, so its children are exactly the groups in the order of `GROUPS`;
 * they all share one name, so order tells them apart. Headings of two-row groups stand 188 apart:
 * 62 to the first row, 64 to the second, 62 to the next heading.
 */
export default prefab(() =>
  popupView(
    GeneralAllAtt,
    "general_all_att",
    "武将属性",
    { height: 1100 },
    inkPanel(
      "forcePanel",
      { y: 400, width: 642, height: 80 },
      image("imgFight", "", { x: -274, width: 48, height: 48 }),
      text("lblCaption", "战力", { x: -236, anchorX: 0, size: 26, color: onInk.minor }),
      text("lblForce", "", { x: -172, anchorX: 0, size: 34, bold: true, color: onInk.title }),
      pictureButton("btnInfo", "rules", { x: 274, width: 48, height: 48 }),
    ),
    ...GROUPS.map(([name, , y]) => section("heading", name, { y })),
    node(
      "groups",
      {},
      ...GROUPS.map(([, length, y]) => node("group", { y: y - 62 }, ...Array.from({ length }, line))),
    ),
  ),
);
