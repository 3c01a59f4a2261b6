import type { Component, ComponentClass } from "@/engine/Component";
import { Button } from "@/engine/components/Button";
import { type NodeSpec, node, type Prefab, prefab, use } from "@/engine/layout";
import { text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { POPUP_HEADER, popupView, withEdges } from "@/foundation/kit/frames";
import { rankBadge } from "@/foundation/kit/marks";
import type { LegionRankItem } from "@/legion/camp/LegionRankItem";
import type { RankedPlayerItem } from "@/legion/parts/RankedPlayerItem";
import { rankBoard, rankRowStart } from "@/pvp/cells/layouts";
import { banner, cardRow, words } from "./pieces";

// The boards of the legion and of its contests.

/** Layout of a legion's row on a board, for `LegionRankItem` or a class derived from it. */
export function legionRankRow(type: ComponentClass<LegionRankItem>): Prefab {
  const size = { width: 646, height: 96 };
  return cardRow(
    type,
    "legion_rank_item",
    size,
    rankBadge("place", { x: -259 }),
    banner("imgBanner", 80, { x: -157 }),
    words("lblName", "", -105, 17, { size: 28, bold: true, color: onPaper.title, fit: 230 }),
    ...rankRowEnd(),
    node("btnRow", size, use(Button)),
  );
}

/** Layout of a player's row on a board, for a class derived from `RankedPlayerItem`. */
export function playerRankRow(type: ComponentClass<RankedPlayerItem>): Prefab {
  return prefab(() =>
    node("rank_item", { width: 646, height: 96 }, use(type), ...rankRowStart(646), ...rankRowEnd()),
  );
}

const rankRowEnd = () => [
  words("lblTitle", "", -105, -17, { size: 22, color: onPaper.minor }),
  text("lblProgress", "", { x: 223, size: 28, bold: true, color: onPaper.title, fit: 150 }),
];

/** A popup that a board "board" fills, above whatever takes `foot` units at its lower end. */
export function boardPopup<T extends Component>(
  view: ComponentClass<T>,
  name: string,
  caption: string,
  row: Prefab,
  foot = 0,
  ...children: NodeSpec[]
): NodeSpec {
  const height = 1240;
  const board = rankBoard("board", { height: height - POPUP_HEADER - 24 - foot, row });
  return popupView(view, name, caption, { height }, withEdges(board, { top: POPUP_HEADER + 1 }), ...children);
}
