/*
 * Lays out a page with two tabs, one for buildings and one for soldiers. The two lists share one
 * place on the paper and use the same cell prefab, and two panels share the stage and desk above;
 * all four are in the tree from the start, with MilitaryView bound to the page around them. Below
 * the lists runs a single strip of bonuses. DESK and PAPER set the page's own bands as well as the
 * offset of the panels, which is what keeps them aligned.
 */
import { column, grid } from "@/engine/arrange";
import { Button } from "@/engine/components/Button";
import { Row } from "@/engine/components/Row";
import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { image, levelLabel, quietDot, text, title } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { menuButton } from "@/foundation/kit/controls";
import { ACROSS, PAGE_FOOTER, pageView, withEdges } from "@/foundation/kit/frames";
import { attribute, counter } from "@/foundation/kit/items";
import { buttonTabs, scrollList } from "@/foundation/kit/lists";
import { bobbing, breathing, moving } from "@/foundation/kit/motion";
import { badge, card } from "@/foundation/kit/panels";
import { cellRack } from "@/foundation/kit/rows";
import { stagedPage } from "@/foundation/kit/stages";
import { BaseCampPanel } from "@/military/army/BaseCampPanel";
import { ChosenSoldierPanel } from "@/military/army/ChosenSoldierPanel";
import { MilitaryItem } from "@/military/army/MilitaryItem";
import { MilitaryPropItem } from "@/military/army/MilitaryPropItem";
import { MilitaryView } from "@/military/army/MilitaryView";
import { militaryPicture, upgradeControl } from "@/military/cells/layouts";

/**
 * panel lifts its content by PAGE_FOOTER + 548 + 150, which is the upper edge of the desk. Parts
 * with a positive y therefore stand on the stage, and -DESK / 2 = -75 is the middle line of the
 * desk.
 */
const DESK = 150;
/**
 * The list (478) and the bonus strip (72) together fill this height: the list reaches from 274,
 * half of 548, down to -204, about where the strip begins. A new height needs new places for both.
 */
const PAPER = 548;
/**
 * The lists are cut to fit this size: 4 + 4 × 174 + 3 × 10 = 730 of 734 gives four columns, and 6
 * + 2 × 232 + 8 = 478 gives exactly two full rows.
 */
const CELL = { width: 174, height: 232 };
/** The part of a cell in which a tower or soldier stands. */
const FRAME = { y: 33, width: 158, height: 150 };

/**
 * imgQuality and the veil nodeBlock both take FRAME, so the veil covers the picture and leaves the
 * name and the bonus below it readable. The level is anchored by its right edge at x 72, so it
 * grows to the left and stays within the frame, which ends at 79.
 */
const cell = prefab(() =>
  node(
    "military_item",
    CELL,
    use(MilitaryItem),
    card("card", CELL),
    image("imgQuality", "", FRAME),
    militaryPicture("picture", { y: 34, scale: 0.86 }),
    text("lblLv", "", { x: 72, y: -26, anchorX: 1, size: 22, bold: true, outline: 5 }),
    text("lblName", "", { y: -62, size: 26, serif: true, color: onPaper.title }),
    text("lblProp", "", { y: -92, size: 22, color: onPaper.gain, fit: 160 }),
    image(
      "nodeBlock",
      "res/ui/military/cell_veil",
      FRAME,
      text("lblCond", "", { size: 22, bold: true, outline: 4, wrap: 150 }),
      title("imgCanUnlock", "可解锁", { size: 32 }),
    ),
    badge("imgUse", "出战中", { x: -84, y: 88, kind: "jade" }),
    quietDot("red", { x: 76, y: 106 }),
  ),
);

/** A bonus as a column of the one line below the list. */
const prop = prefab(() =>
  node(
    "prop_item",
    { height: 52 },
    use(MilitaryPropItem),
    text("lblName", "", { y: 13, size: 22, color: onInk.minor }),
    text("lblNum", "", { y: -13, size: 22, bold: true }),
  ),
);

/**
 * Called once per tab with the list's name. The same place and size make the lists
 * interchangeable, but they overlap if both are shown.
 */
const cells = (name: string) =>
  scrollList(name, {
    y: 35,
    width: 734,
    height: 478,
    leftGap: 4,
    topGap: 6,
    columnGap: 10,
    lineGap: 8,
    fade: false,
    tmpPrefab: cell,
  });

/** What one tab shows on stage and desk; its children count from the line between the two. */
const panel = (name: string, ...parts: Parameters<typeof node>[2][]) =>
  withEdges(node(name, { anchorY: 0 }, ...parts), { bottom: PAGE_FOOTER + PAPER + DESK });

/**
 * Both panels carry this plate with the same node names, plate, lblName and lblLv, so a renaming
 * here concerns the camp and the soldier alike.
 */
const namePlate = (words: string) =>
  image(
    "plate",
    "name_plate",
    { y: 34, width: 320, height: 56 },
    title("lblName", words, { x: -52, size: 32 }),
    levelLabel("lblLv", { x: 88, size: 28, outline: 4 }),
  );

/**
 * btnCamp wraps the picture in a node of 280 × 300 with a Button, so the camp itself can be
 * pressed. The three attributes get the names hp, towers and walls and form a column around the
 * desk's middle line, with the upgrade control to their right.
 */
const camp = () =>
  panel(
    "campPanel",
    use(BaseCampPanel),
    moving(image("glow", "glow", { y: 230, scale: 2.6 }), breathing),
    node(
      "btnCamp",
      { y: 222, width: 280, height: 300 },
      use(Button),
      militaryPicture("camp", { scale: 1.08 }),
    ),
    namePlate("中军大营"),
    menuButton("btnEditor", "res/ui/main/atlas/main/icon_military", "城防设置", {
      x: 310,
      y: 84,
      red: "redEditor",
    }),
    text("lblNeeds", "", { x: -268, y: 26, size: 22, bold: true, color: onInk.price, outline: 5 }),
    column(
      { x: -140, y: -DESK / 2, gap: 4 },
      ...["hp", "towers", "walls"].map((name) => attribute(name, { width: 420 })),
    ),
    upgradeControl("upgrade", { x: 232, y: -DESK / 2 - 2 }),
  );

/**
 * nodeKind holds what belongs to the chosen soldier, and nodeEmpty the hint for when there is
 * none. They take up the same space, so the layout relies on one of them being hidden.
 */
function soldiers(): NodeSpec {
  // Each entry is x, y and scale. The figures run from back to front: the outer pair is the
  // smallest and highest, and the one in the middle, full size at y 44, comes last so that it is
  // drawn over the others.
  const ranks = [
    [-250, 110, 0.55],
    [250, 110, 0.55],
    [-140, 80, 0.7],
    [140, 80, 0.7],
    [0, 44, 1],
  ];
  // The five images bear the same name, so a name alone does not tell them apart. The last
  // argument of bobbing rises by 0.2 per figure, from 1.6 to 2.4, which keeps the squad from
  // moving in step; y is passed again as the base of the motion.
  const squad = ranks.map(([x, y, scale], i) =>
    moving(
      image("soldier", "", { x, y, scale, anchorY: 0, width: 224, height: 320 }),
      bobbing(y, 5, 1.6 + i / 5),
    ),
  );
  // Two columns of 346 with a gap of 10 make 702, and the four facts fill two rows of the grid.
  const facts = ["hp", "attack", "range", "speed"].map((name) => attribute(name, { width: 346 }));
  return panel(
    "soldierPanel",
    use(ChosenSoldierPanel),
    node(
      "nodeKind",
      {},
      node("squad", {}, ...squad),
      namePlate(""),
      grid({ y: -56, columns: 2, gap: [10, 4] }, ...facts),
      text("lblDesc", "", { y: -124, color: onInk.minor, fit: 700 }),
    ),
    node(
      "nodeEmpty",
      {},
      title("lblEmpty", "暂无出战兵种", { y: 76 }),
      text("lblHow", "解锁一支兵种并令其出战，即可随军征战", { y: -DESK / 2, size: 26, color: onInk.minor }),
    ),
  );
}

/**
 * camp and soldiers are siblings of the staged page, not children of its stage, and find their
 * place through withEdges, measured from the bottom. The third entry of each tab names its red
 * dot, redBuilding or redSoldier. propList gets its spacing of 15 from the Row handed to cellRack.
 */
export default prefab(() =>
  pageView(
    MilitaryView,
    "military_view",
    "军 事",
    {
      header: [counter("res", { x: 278 })],
      footer: [
        buttonTabs(
          { x: 54, width: 614, height: 88, ground: "paper" },
          ["btnBuilding", "城防", "redBuilding"],
          ["btnSoldier", "兵营", "redSoldier"],
        ),
      ],
    },
    stagedPage({
      stage: { picture: "res/ui/military/camp" },
      desk: { height: DESK },
      paper: {
        height: PAPER,
        children: [
          cells("buildingList"),
          cells("soldierList"),
          image(
            "props",
            "desk",
            { y: -239, width: ACROSS, height: 72 },
            cellRack("propList", { y: -3, cell: prop }, use(Row, { gap: 15 })),
          ),
        ],
      },
    }),
    camp(),
    soldiers(),
  ),
);
