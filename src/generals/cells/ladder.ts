/*
 * Builds the scrolling list in which each level is one row, laid out with the nodes that
 * `LadderRow` binds by name. The caller passes the row class, so a subclass can fill the same
 * layout.
 */
import type { ComponentClass } from "@/engine/Component";
import { type NodeSettings, type NodeSpec, node, prefab, use } from "@/engine/layout";
import { image, text, title } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { scrollList } from "@/foundation/kit/lists";
import { badge } from "@/foundation/kit/panels";
import type { LadderRow } from "./LadderRow";

/**
 * Shared by the row, its ground and the list's width. Counted from the middle, the sign at x -250
 * with width 112 ends at -194, which leaves 20 before the texts at -174.
 */
const ROW = { width: 642, height: 96 };

/** A list of levels, whose rows are of this kind of `LadderRow`. */
export const ladder = (
  name: string,
  row: ComponentClass<LadderRow>,
  place: NodeSettings & { height: number },
): NodeSpec =>
  scrollList(name, {
    ...place,
    width: ROW.width,
    lineGap: 8,
    tmpPrefab: prefab(() =>
      node(
        "ladder_row",
        ROW,
        use(row),
        image("ground", "card", ROW),
        image(
          "sign",
          "wooden_sign",
          { x: -250, width: 112, height: 60 },
          title("lblLevel", "", { size: 28, fit: 96 }),
        ),
        text("lblGain", "", { x: -174, y: 18, anchorX: 0, size: 28, bold: true }),
        text("lblNeed", "", { x: -174, y: -18, anchorX: 0, size: 22, color: onPaper.minor }),
        badge("reached", "已激活", { x: 206, kind: "jade" }),
      ),
    ),
  });
