import type { Component, ComponentClass } from "@/engine/Component";
import { RichText } from "@/engine/components/RichText";
import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { button, image, redDot, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { progressBar } from "@/foundation/kit/controls";
import { rewardStrip } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { card, emptyState, stamp } from "@/foundation/kit/panels";
import { MissionItem } from "@/home/missions/MissionItem";

/** Size of a page below the tabs of the mission window. */
const PAGE = { width: 646, height: 850 };
const ROW = { width: 642, height: 164 };

const missionRow = prefab(() =>
  node(
    "mission_item",
    ROW,
    use(MissionItem),
    card("card", ROW),
    image("dull", "card_dull", { ...ROW, active: false }),
    text("lblName", "", { x: -299, y: 49, anchorX: 0, size: 28, bold: true, color: onPaper.title, fit: 430 }),
    node("lblProgress", { x: 223, y: 49 }, use(RichText, { size: 26, bold: true, color: onPaper.body })),
    rewardStrip("rewards", { x: -301, y: -22, width: 460 }),
    button(
      "btnGet",
      "领取",
      { x: 223, y: -20, width: 144, height: 72 },
      redDot("red", { x: 64, y: 30, active: true }),
    ),
    button("btnGo", "前往", { x: 223, y: -20, width: 144, height: 72, kind: "jade" }),
    stamp("taken", "taken", { x: 223, y: -20 }),
    text("later", "尚未开始", { x: 223, y: -20, color: onPaper.minor }),
  ),
);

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
    scrollList("list", { y: -59, width: 642, height: 726, lineGap: 10, topGap: 4, tmpPrefab: missionRow }),
    emptyState("nodeEmpty", "暂无任务", { active: false }),
  );
}

/** How far the player is in all: a sign, a number with its name, and a bar. */
export function meter(name: string, picture: string, caption: string, ...onBar: NodeSpec[]): NodeSpec {
  return node(
    name,
    { y: 372, width: PAGE.width, height: 90 },
    image("icon", picture, { x: -291, width: 44, height: 44 }),
    text("lblMeter", caption, { x: -265, y: 13, anchorX: 0, color: onPaper.body }),
    text("lblDone", "", { x: -265, y: -16, anchorX: 0, size: 30, bold: true, color: onPaper.title, fit: 74 }),
    progressBar("bar", { x: 58, width: 494 }),
    ...onBar,
  );
}
