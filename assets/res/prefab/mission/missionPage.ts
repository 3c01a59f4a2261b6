import type { Component, ComponentClass } from "@/engine/Component";
import { type NodeSpec, node, use } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { scrollList } from "@/foundation/kit/lists";
import { emptyState } from "@/foundation/kit/panels";
import { missionItem } from "@/home/missions/cells/layouts";

/** Size of a page below the tabs of the mission window. */
const PAGE = { width: 646, height: 850 };

/** A page of the mission window: its meter on top, then the missions. */
export function missionPage<T extends Component>(
  view: ComponentClass<T>,
  name: string,
  meter: NodeSpec,
): NodeSpec {
  return node(
    name,
    PAGE,
    use(view),
    meter,
    scrollList("list", {
      y: -59,
      width: 642,
      height: 726,
      lineGap: 10,
      topGap: 4,
      wells: "paper",
      tmpPrefab: missionItem(),
    }),
    emptyState("nodeEmpty", "暂无任务", { active: false }),
  );
}

/** How far the player is in all: a sign, a number with its name, and a bar. */
export function meter(name: string, picture: string, caption: string, ...bar: NodeSpec[]): NodeSpec {
  return node(
    name,
    { y: 372, width: PAGE.width, height: 90 },
    image("icon", picture, { x: -291, width: 44, height: 44 }),
    text("lblMeter", caption, { x: -265, y: 13, anchorX: 0, color: onPaper.body }),
    text("lblDone", "", { x: -265, y: -16, anchorX: 0, size: 30, bold: true, color: onPaper.title, fit: 74 }),
    ...bar,
  );
}
