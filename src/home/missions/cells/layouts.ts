/*
 * Builds the prefabs of a mission row and of a score chest. Each function fixes its measures first
 * and hands prefab a callback that puts the nodes together around the component class it was
 * given. A derived class can thus use the same layout, as long as the node names stay those that
 * the component binds, such as btnScore, chest and lblScore in ScoreBoxItem.
 */
import type { ComponentClass } from "@/engine/Component";
import { Button } from "@/engine/components/Button";
import { node, type Prefab, prefab, use } from "@/engine/layout";
import { button, image, redDot, richText, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { rewardStrip } from "@/foundation/kit/items";
import { card, stamp } from "@/foundation/kit/panels";
import { MissionItem } from "./MissionItem";
import { ScoreBoxItem } from "./ScoreBoxItem";

/** Row layout of a mission, for `MissionItem` or a class derived from it. */
export function missionItem(type: ComponentClass<MissionItem> = MissionItem, width = 642): Prefab {
  const row = { width, height: 164 };
  // x counts from the middle of the row. At the width of 642, left is 22 - 321 = -299 and right is
  // 321 - 98 = 223; a wider row moves both outwards.
  const [left, right] = [22 - width / 2, width / 2 - 98];
  // Both buttons take this place, and the stamp and the text for later share its x and y, so they
  // overlap if more than one is shown.
  const action = { x: right, y: -20, width: 144, height: 72 } as const;
  return prefab(() =>
    node(
      "mission_item",
      row,
      use(type),
      card("card", row),
      image("dull", "card_dull", { ...row, active: false }),
      text("lblName", "", {
        x: left,
        y: 49,
        anchorX: 0,
        size: 28,
        bold: true,
        color: onPaper.title,
        fit: width - 212,
      }),
      richText("lblProgress", "", { x: right, y: 49, size: 26, bold: true, color: onPaper.body }),
      rewardStrip("rewards", { x: left - 2, y: -22, width: width - 200 }),
      button("btnGet", "领取", action, redDot("red", { x: 64, y: 30, active: true })),
      button("btnGo", "前往", { ...action, kind: "jade" }),
      stamp("taken", "taken", { x: right, y: -20 }),
      text("later", "尚未开始", { x: right, y: -20, color: onPaper.minor }),
    ),
  );
}

/** Layout of a chest on a `scoreTrack`, for `ScoreBoxItem`. */
export function scoreBoxItem(
  ground: "paper" | "ink" = "paper",
  type: ComponentClass<ScoreBoxItem> = ScoreBoxItem,
): Prefab {
  // Box and button have the same size, so a touch beside the chest picture of 54 by 54 counts as
  // well.
  const size = { width: 80, height: 90 };
  return prefab(() =>
    node(
      "box",
      size,
      use(type),
      image("glow", "glow", { y: 4, width: 100, height: 100 }),
      node("btnScore", size, use(Button), image("chest", "", { y: 4, width: 54, height: 54 })),
      text("lblScore", "", {
        y: -38,
        size: 23,
        bold: true,
        color: (ground === "ink" ? onInk : onPaper).body,
      }),
      redDot("red", { x: 24, y: 26 }),
    ),
  );
}
