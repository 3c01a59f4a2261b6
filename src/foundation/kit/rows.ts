import type { ComponentClass } from "@/engine/Component";
import { Button } from "@/engine/components/Button";
import { type NodeSettings, type NodeSpec, node, type Prefab, prefab, use } from "@/engine/layout";
import { GiftRow } from "@/foundation/widget/items/GiftRow";
import { PrizeBox } from "@/foundation/widget/items/PrizeBox";
import { ScoreTrack } from "@/foundation/widget/items/ScoreTrack";
import { ThresholdRow } from "@/foundation/widget/items/ThresholdRow";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { button, image, redDot, text } from "./basics";
import { onInk, onPaper } from "./colors";
import { progressBar } from "./controls";
import { itemCell, rewardStrip } from "./items";
import { card, stamp } from "./panels";

// What is bought and earned: gift packs, goals, scores.

const HEIGHT = 164;
const ACTION = { y: -22, width: 160, height: 72 } as const;

/** The middle of the column at a row's right end, where its button stands. */
const actionX = (width: number) => width / 2 - 102;

/** Card, title "desc" and rewards "itemList" of a row. */
const offer = (width: number): NodeSpec[] => [
  card("card", { width, height: HEIGHT }),
  text("desc", "", {
    x: 22 - width / 2,
    y: 50,
    anchorX: 0,
    size: 28,
    bold: true,
    color: onPaper.title,
    fit: width - 224,
  }),
  rewardStrip("itemList", { x: 20 - width / 2, y: -22, width: width - 216 }),
];

/** Row layout of a gift pack, for `GiftRow` or a class derived from it. */
export function giftRow(type: ComponentClass<GiftRow> = GiftRow, width = 642): Prefab {
  const x = actionX(width);
  return prefab(() =>
    node(
      "gift_item",
      { width, height: HEIGHT },
      use(type),
      ...offer(width),
      text("limit", "", { x, y: 44, size: 22, color: onPaper.minor, fit: 170 }),
      button(
        "btnClick",
        "",
        { x, ...ACTION, label: "moneyLabel", red: "red" },
        image("imgCost", "", { x: -48, width: 32, height: 32 }),
      ),
      stamp("getImg", "sold_out", { x, y: -8 }),
    ),
  );
}

/** Row layout of a goal, for `ThresholdRow` or a class derived from it; `go` is the caption of the way there. */
export function thresholdRow(
  type: ComponentClass<ThresholdRow> = ThresholdRow,
  width = 642,
  go = "前往",
): Prefab {
  const x = actionX(width);
  return prefab(() =>
    node(
      "threshold_item",
      { width, height: HEIGHT },
      use(type),
      ...offer(width),
      progressBar("bar", { x, y: 44, width: ACTION.width }),
      button("btnGet", "领取", { x, ...ACTION }, redDot("red", { x: 72, y: 30, active: true })),
      button("btnGo", go, { x, ...ACTION, kind: "jade" }),
      text("unreached", "未达成", { x, y: ACTION.y, size: 26, color: onPaper.minor }),
      stamp("getImg", "taken", { x, y: -8 }),
    ),
  );
}

/** Cells of one layout, as many as code shows: bind it as `CellRack`. Give it a `Row` or `Grid` to place them. */
export function cellRack(
  name: string,
  { cell, ...place }: NodeSettings & { cell: Prefab },
  ...arrangement: ReturnType<typeof use>[]
): NodeSpec {
  return node(name, place, use(CellRack, { cell }), ...arrangement);
}

/** Layout of a box on a score bar that shows its item, for `PrizeBox` or a class derived from it. */
export function prizeBox(type: ComponentClass<PrizeBox> = PrizeBox, ground: "paper" | "ink" = "ink"): Prefab {
  const size = { width: 76, height: 76 };
  return prefab(() =>
    node(
      "box",
      size,
      use(type),
      itemCell("item", { size: 72 }),
      text("lblPoints", "", {
        y: -52,
        size: 22,
        bold: true,
        color: (ground === "ink" ? onInk : onPaper).body,
      }),
      node("btnBox", size, use(Button)),
      redDot("redBox", { x: 30, y: 30 }),
    ),
  );
}

/** A bar with boxes along it, the last on its right end: bind it as `ScoreTrack`. */
export function scoreTrack(
  name: string,
  { width, box = prizeBox(), ...place }: NodeSettings & { width: number; box?: Prefab },
): NodeSpec {
  return node(
    name,
    { ...place, width, height: 90 },
    use(ScoreTrack),
    progressBar("barReward", { width, height: 18 }),
    cellRack("boxNode", { x: -width / 2, anchorX: 0, width, cell: box }),
  );
}
