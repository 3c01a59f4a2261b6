import type { ComponentClass } from "@/engine/Component";
import { type NodeSettings, type NodeSpec, node, prefab, use } from "@/engine/layout";
import { driven } from "@/foundation/kit/basics";
import { itemRack } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { rankBadge } from "@/foundation/kit/marks";
import { badge, card } from "@/foundation/kit/panels";
import { BracketItem } from "./BracketItem";
import { BracketList } from "./BracketList";

const SIZE = { width: 642, height: 120 };

/** The row of what some places bring, for `BracketItem` or a class derived from it. */
export const bracketRow = (type: ComponentClass<BracketItem> = BracketItem) =>
  prefab(() =>
    node(
      "bracket",
      SIZE,
      use(type),
      card("card", SIZE),
      rankBadge("place", { x: -226 }),
      itemRack("rewards", { x: -116, anchorX: 0 }),
      badge("imgSelf", "当前", { x: 240, kind: "jade" }),
    ),
  );

/** The rewards of a board by its places: bind it as `BracketList`. */
export function bracketList(name: string, place: NodeSettings & { height: number }): NodeSpec {
  const made = scrollList(name, { ...place, width: SIZE.width, lineGap: 8, tmpPrefab: bracketRow() });
  return driven(made, BracketList);
}
