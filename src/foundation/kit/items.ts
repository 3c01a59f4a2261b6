import { Button } from "@/engine/components/Button";
import { Column } from "@/engine/components/Column";
import { Row } from "@/engine/components/Row";
import { Sprite } from "@/engine/components/Sprite";
import {
  type NodeSettings,
  type NodeSpec,
  node,
  type Prefab,
  prefab,
  type Settings,
  use,
} from "@/engine/layout";
import { AttItem } from "@/foundation/widget/AttItem";
import { CountdownLabel } from "@/foundation/widget/CountdownLabel";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { ItemRack } from "@/foundation/widget/items/ItemRack";
import { ResItem } from "@/foundation/widget/items/ResItem";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { RisingGains } from "@/foundation/widget/items/RisingGains";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { PlayerHead } from "@/foundation/widget/PlayerHead";
import { image, KIT, pictureButton, redDot, split, text } from "./basics";
import { onInk } from "./colors";
import { scrollList } from "./lists";

// Items, currencies and times.

/** Size of an item cell; smaller ones are the same cell at a smaller scale. */
export const CELL = 116;

interface CellSettings extends NodeSettings {
  /** 88 in a list's row. */
  size?: number;
  /** Room for the name below it; there is more where the next cell stands further away. */
  nameWidth?: number;
}

/** The cell of an item: bind it as `ItemBase`. */
export function itemCell(
  name: string,
  { size = CELL, nameWidth = CELL + 24, ...place }: CellSettings = {},
): NodeSpec {
  return node(
    name,
    { width: CELL, height: CELL, scale: size / CELL, ...place },
    use(ItemBase),
    // Its glow lies behind the cell and shows around it.
    node("actNode", { width: CELL, height: CELL }),
    image("imgQuality", "cell_1", { width: CELL, height: CELL }),
    image("itemIcon", "", { width: 74, height: 74, y: 1 }),
    image("countShade", "cell_count", { width: CELL, height: CELL, active: false }),
    image("imgFragment", "cell_fragment", { width: CELL, height: CELL, active: false }),
    text("lblCounts", "", {
      x: CELL / 2 - 12,
      y: 22 - CELL / 2,
      anchorX: 1,
      bold: true,
      outline: 5,
      fit: CELL - 16,
      active: false,
    }),
    text("lblNameItem", "", { y: -CELL / 2 - 20, size: 22, outline: 5, fit: nameWidth, active: false }),
    image("imgFrame", "cell_ring", { width: CELL, height: CELL, active: false }),
    node("nodeEft", { width: CELL, height: CELL }),
    image("taken", "cell_taken", { width: CELL, height: CELL, active: false }),
    redDot("red", { x: CELL / 2 - 6, y: CELL / 2 - 8 }),
  );
}

/** Row layout of item cells for a `List`. */
export const itemCells = (size = CELL): Prefab => prefab(() => itemCell("item", { size }));

interface StripSettings extends NodeSettings {
  width: number;
  /** Size of the cells. */
  size?: number;
  /** Units between cells. */
  gap?: number;
}

/** Rewards side by side, at most as wide as this: bind it as `RewardStrip`, then `show(rewards)`. */
export function rewardStrip(name: string, { size = 88, gap = 10, width, ...place }: StripSettings): NodeSpec {
  const strip = scrollList(name, {
    anchorX: 0,
    ...place,
    width,
    // Room for the jewel and the red mark above a cell.
    height: size + 16,
    horizontal: true,
    fade: "rows",
    topGap: 8,
    columnGap: gap,
    tmpPrefab: itemCells(size),
  });
  return { ...strip, components: [...strip.components, use(RewardStrip)] };
}

/** A player's head, which opens what is known of the player: bind it as `PlayerHead`. */
export function playerHead(
  name: string,
  { size = 88, ...place }: NodeSettings & { size?: number } = {},
): NodeSpec {
  return node(
    name,
    { width: CELL, height: CELL, scale: size / CELL, ...place },
    use(PlayerHead),
    use(Button),
    image("frame", "cell_5", { width: CELL, height: CELL }),
    image("imgHead", "", { width: CELL - 22, height: CELL - 22 }),
  );
}

/** A line of attributes on dark ground: bind it as `AttItem`. */
export function attribute(name: string, { width = 260, ...place }: NodeSettings = {}): NodeSpec {
  return node(
    name,
    { ...place, width, height: 40 },
    use(Sprite, { picture: `${KIT}/strip_light` }),
    use(AttItem),
    text("lblName", "", { x: 12 - width / 2, anchorX: 0, color: onInk.minor, fit: width / 2 - 16 }),
    text("lblNum", "", { x: width / 2 - 12, anchorX: 1, bold: true, color: onInk.gain, fit: width / 2 - 16 }),
  );
}

/** How much of a currency the player holds, with a plus: bind it as `ResItem`. */
export function counter(name: string, { width = 170, ...place }: NodeSettings = {}): NodeSpec {
  return node(
    name,
    { ...place, width, height: 44 },
    use(Sprite, { picture: `${KIT}/counter` }),
    use(ResItem),
    node(
      "btnIcon",
      { x: 24 - width / 2, width: 64, height: 64 },
      use(Button),
      image("rIcon", "", { width: 38, height: 38 }),
    ),
    text("count", "0", { size: 24, bold: true, fit: width - 92 }),
    pictureButton("btnAdd", "plus", { x: width / 2 - 21, width: 34, height: 34 }),
  );
}

/** Hourglass and time left: bind `CountdownLabel` by this name, then `countTo(serverTime)`. */
export function countdown(
  name: string,
  { size = 24, after = "", ...settings }: NodeSettings & Settings<CountdownLabel> & { size?: number } = {},
): NodeSpec {
  const [place, style] = split<Settings<CountdownLabel>>(settings);
  const made = text(name, "", { anchorX: 0, ...place, size, bold: true });
  made.components.push(use(CountdownLabel, style));
  made.children.push(
    image("hourglass", "hourglass", { x: -20 }),
    text("after", after, { anchorX: 0, size, color: onInk.minor }),
  );
  return made;
}

const addNode = prefab(() =>
  node(
    "addNode",
    { width: 160, height: 40 },
    image("resIcon", "", { x: -50, width: 36, height: 36 }),
    text("addLabel", "", { x: -24, anchorX: 0, size: 30, bold: true, color: onInk.gain, outline: 5 }),
  ),
);

/** "+12" beside an item's icon for each thing that a sale has brought: bind it as `RisingGains`. */
export function risingGains(name: string): NodeSpec {
  return node(name, {}, use(RisingGains), use(CellRack, { cell: addNode }), use(Column, { gap: 4 }));
}

/** Item cells of this size in a row that is as wide as they are: bind it as `ItemRack`. */
export function itemRack(
  name: string,
  { size = 88, ...place }: NodeSettings & { size?: number } = {},
): NodeSpec {
  return node(
    name,
    { height: size, ...place },
    use(ItemRack, { cell: itemCells(size) }),
    use(Row, { gap: 10, hug: true }),
  );
}
