import { Edges } from "@/engine/components/Edges";
import { Row } from "@/engine/components/Row";
import { type NodeSettings, type NodeSpec, node, prefab, use } from "@/engine/layout";
import { pictureButton } from "@/foundation/kit/basics";
import { WHOLE, withEdges } from "@/foundation/kit/frames";
import { itemCells } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { rankBadge } from "@/foundation/kit/marks";
import { badge, card } from "@/foundation/kit/panels";
import { BracketItem } from "./BracketItem";
import { BracketList } from "./BracketList";
import { ItemRack } from "./ItemRack";

// Pieces that the layouts of several modes share.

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

/** A place as large as the design's screen that stands on the lower edge: taller phones see more of its sky. */
export function grounded(name: string, ...children: NodeSpec[]): NodeSpec {
  return node(name, WHOLE, use(Edges, { bottom: 0 }), ...children);
}

/** The button "btnTips", which opens the rules. */
export const rulesButton = (place: NodeSettings) => pictureButton("btnTips", "rules", place);

/** The same in the header of a popup, opposite the close control. */
export const popupRules = () => withEdges(rulesButton({ x: -299 }), { top: 18 });

const BRACKET = { width: 646, height: 120 };

const bracket = prefab(() =>
  node(
    "bracket",
    BRACKET,
    use(BracketItem),
    card("card", BRACKET),
    rankBadge("place", { x: -226 }),
    itemRack("rewards", { x: -116, anchorX: 0 }),
    badge("own", "当前", { x: 240, kind: "jade" }),
  ),
);

/** The rewards of a board by its places: bind it as `BracketList`. */
export function bracketList(name: string, place: NodeSettings & { height: number }): NodeSpec {
  const made = scrollList(name, { ...place, width: BRACKET.width, lineGap: 8, tmpPrefab: bracket });
  made.components.push(use(BracketList));
  return made;
}
