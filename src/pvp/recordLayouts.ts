import type { Component, ComponentClass } from "@/engine/Component";
import { Column } from "@/engine/components/Column";
import { type NodeSpec, node, type Prefab, prefab, use } from "@/engine/layout";
import { button, image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { playerHead } from "@/foundation/kit/items";
import { letteredTab, scrollList, tabStrip } from "@/foundation/kit/lists";
import { card, emptyState } from "@/foundation/kit/panels";
import { HEAD_TABS, paintedHead, tabsBelow } from "@/foundation/kit/stages";
import type { FightRecordItem } from "./FightRecordItem";
import { TAB_WIDTH } from "./TwoTabsView";

// What the dialogs of the arena and of the sieges are made of.

/** Width of their rows. */
export const ROW_WIDTH = 642;

/** Size of a row's buttons. */
export const SMALL = { width: 128, height: 64 } as const;

const HEIGHT = 1120;

interface TwoTabs {
  caption: string;
  /** The painting below the title, and its line that lies on the head's lower edge. */
  scene: { picture: string; foot: number; height?: number };
  row: Prefab;
  /** Units at the foot that the list leaves to the dialog's other children. */
  foot?: number;
}

/** A dialog for a `TwoTabsView`. */
export function twoTabsView<T extends Component>(
  view: ComponentClass<T>,
  name: string,
  { caption, scene, row, foot = 16 }: TwoTabs,
  ...children: NodeSpec[]
): NodeSpec {
  const head = { height: 230, ...scene };
  const [top, bottom] = [HEIGHT / 2 - 104 - head.height - HEAD_TABS, 12 + foot - HEIGHT / 2];
  const list = { y: (top + bottom) / 2, width: ROW_WIDTH, height: top - bottom, lineGap: 8, topGap: 8 };
  return popupView(
    view,
    name,
    caption,
    { height: HEIGHT },
    paintedHead(head),
    tabsBelow(
      head.height,
      tabStrip("itemTap", { width: 2 * TAB_WIDTH + 8, tab: letteredTab, tabWidth: TAB_WIDTH }),
    ),
    scrollList("listRecord", { ...list, tmpPrefab: row }),
    emptyState("nodeEmpty", "暂无记录", { y: -120, active: false }),
    ...children,
  );
}

/** Row layout for a `FightRecordItem`; of its buttons those that show stand in the middle of its right end. */
export function recordRow(
  type: ComponentClass<FightRecordItem>,
  buttons: NodeSpec[],
  ...parts: NodeSpec[]
): Prefab {
  const size = { width: ROW_WIDTH, height: 150 };
  return prefab(() =>
    node(
      "record_item",
      size,
      use(type),
      card("card", size),
      image("iconRet", "", { x: -268, width: 64, height: 64 }),
      playerHead("headImg", { x: -176, size: 96 }),
      text("lblName", "", {
        x: -114,
        y: 42,
        anchorX: 0,
        size: 28,
        bold: true,
        color: onPaper.title,
        fit: 270,
      }),
      text("lblTime", "", { x: -114, y: -44, anchorX: 0, size: 22, color: onPaper.minor }),
      node(
        "buttons",
        { x: 240 },
        use(Column, { gap: 4 }),
        ...buttons,
        button("btnReplay", "回放", { ...SMALL, kind: "jade" }),
      ),
      ...parts,
    ),
  );
}
