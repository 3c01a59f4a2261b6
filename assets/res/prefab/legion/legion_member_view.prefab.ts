/*
 * Lays out the page of a legion's members, with a menu of operations that lies hidden over it.
 * LegionMemberView holds the page, and memberRow gives each member a LegionInfoItem. The menu has
 * its own LegionOpView and fills its list from operationRow, one LegionOpItem for each line.
 */
import { Button } from "@/engine/components/Button";
import { node, prefab, use } from "@/engine/layout";
import { button, image, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { everywhere, PAGE_FOOTER, PAGE_HEADER, WHOLE, withEdges } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { stagedPage } from "@/foundation/kit/stages";
import { menuPage } from "@/foundation/kit/windows";
import { LegionInfoItem } from "@/legion/members/LegionInfoItem";
import { LegionMemberView } from "@/legion/members/LegionMemberView";
import { LegionOpItem } from "@/legion/members/LegionOpItem";
import { LegionOpView } from "@/legion/members/LegionOpView";
import { cardRow, PAGE_ROW, person, rows, words } from "./pieces";
import { campScene, landmark } from "./scenes";

/**
 * The person takes 330 from -343 and so ends at -13, before btnPos begins at 15. imgOnline and
 * lblTime overlap around x 100, and the layout hides neither.
 */
const memberRow = cardRow(
  LegionInfoItem,
  "legion_info_item",
  { width: PAGE_ROW, height: 112 },
  person("person", { x: -343 }),
  node("btnPos", { x: 70, y: 20, width: 110, height: 64 }, use(Button), image("imgPos", "")),
  image("imgState", "", { x: 30, y: -22, anchorX: 0, scale: 0.92 }),
  image("imgOnline", "online", { x: 100, y: -22 }),
  words("lblTime", "", 92, -22, { size: 22, color: onPaper.minor }),
  button("btnHelp", "协助", { x: 226, y: 12, width: 104, height: 64, kind: "jade" }),
  node(
    "btnCheck",
    { x: 318, width: 72, height: 96 },
    use(Button),
    image("arrow", "next", { angle: -90, scale: 0.8 }),
  ),
);

/**
 * Size of one operation, used both for the row and for the list's starting size, so the list
 * begins one row high.
 */
const OPERATION = { width: 260, height: 72 };
const operationRow = prefab(() =>
  node(
    "legion_op_item",
    OPERATION,
    use(LegionOpItem),
    button(
      "btnOp",
      "",
      { width: 252, height: 64, kind: "jade", label: "lblOp", inset: 44 },
      image("imgOp", "", { x: -90, width: 38, height: 38 }),
    ),
  ),
);

/**
 * nodeBg is a button over the whole area and must come before nodeContent, or it would cover the
 * operations. The edges keep the menu between the page's header and footer.
 */
const operationMenu = () =>
  withEdges(
    node(
      "opView",
      { ...WHOLE, active: false },
      use(LegionOpView),
      node("nodeBg", WHOLE, use(Button), everywhere()),
      node(
        "nodeContent",
        { x: 130 },
        image("bgSp", "panel_message", { width: 292, height: 100 }),
        scrollList("listOp", { ...OPERATION, lineGap: 4, fade: false, tmpPrefab: operationRow }),
      ),
    ),
    { top: PAGE_HEADER, bottom: PAGE_FOOTER },
  );

/**
 * PAGE_ROW has to be passed to rows, whose default width of 642 is narrower than these rows of
 * 718.
 */
export default prefab(() =>
  menuPage(
    LegionMemberView,
    "legion_member_view",
    stagedPage({
      stage: campScene(0, landmark("command_tent", 0, 14, 0.72)),
      desk: {
        height: 64,
        children: [
          words("lblCount", "", -350, 0, { size: 26 }),
          text("lblTotal", "", { x: 350, anchorX: 1, size: 26, color: onInk.title }),
        ],
      },
      paper: { height: 810, children: [rows(memberRow, "", { top: 6, bottom: 4 }, PAGE_ROW)] },
    }),
    operationMenu(),
  ),
);
