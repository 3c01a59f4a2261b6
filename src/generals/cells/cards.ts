import { type NodeSettings, type NodeSpec, node, prefab, use } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { scrollList } from "@/foundation/kit/lists";
import { starRow } from "@/foundation/kit/marks";
import { GeneralCard } from "./GeneralCard";

/** Size of a general's card. */
export const CARD = { width: 160, height: 226 };
/** Size of a cell in a list of generals; four of them fill a popup's width. */
export const GENERAL_CELL = { width: 160, height: 256 };

/** A general's card: bind it as `GeneralCard`. */
export const generalCard = (name: string, place: NodeSettings = {}, ...children: NodeSpec[]): NodeSpec =>
  node(
    name,
    { ...CARD, ...place },
    use(GeneralCard),
    image("cardGround", "", CARD),
    image("portrait", "", CARD),
    image("cardFront", "", CARD),
    image("imgHome", "", { x: -52, y: -85, width: 42, height: 42 }),
    image("imgFight", "", { x: 52, y: -85, width: 42, height: 42 }),
    ...children,
  );

/** What a `GeneralCell` binds. */
export const generalCellParts = (): NodeSpec[] => [
  generalCard("card", { y: 16, scale: 0.9 }),
  image("starGround", "strip_ink", { y: -26, width: 126, height: 28 }, starRow("stars", { size: 22 })),
  text("lblName", "", { y: -108, size: 26, serif: true, fit: 144 }),
];

/** The ground behind the chosen cell of such a list. */
export const chosenGround = () => image("chosen", "card_chosen", { ...GENERAL_CELL, active: false });

/** A list of such cells, four in a line. */
export const generalList = (
  name: string,
  place: NodeSettings & { height: number; wells?: "paper" },
  cell: () => NodeSpec,
) =>
  scrollList(name, {
    ...place,
    width: 4 * GENERAL_CELL.width,
    topGap: 6,
    lineGap: 4,
    tmpPrefab: prefab(cell),
  });
