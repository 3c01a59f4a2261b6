/*
 * Builds the slots and cards that the pavilion's page and dialogs use to show additions. Both come
 * from `addition`, which makes the frame with its free and filled state, while the caller supplies
 * the face and the size. `additionSlots` puts small ones into a scrolling list, and `additionCard`
 * gives a single large one.
 */
import { type NodeSettings, type NodeSpec, node, prefab, use } from "@/engine/layout";
import { image, text, title } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { scrollList } from "@/foundation/kit/lists";
import { PavilionAdditionItem } from "@/military/pavilion/PavilionAdditionItem";

/**
 * For words drawn over the quality's picture, where the outline keeps them readable.
 */
const overPlate = { bold: true, outline: 4 };

/**
 * "nodeFill" holds the quality's picture and the whole face, so switching that one node leaves
 * just the well and the text for a free slot. `face` follows the quality's picture and is
 * therefore drawn over it.
 */
function addition(
  name: string,
  place: NodeSettings & { width: number; height: number },
  ...face: NodeSpec[]
) {
  const { width, height } = place;
  // The mark of the chosen one is 16 larger than the slot and lies under "nodeFill", so it shows
  // as a rim of 8 around it.
  return node(
    name,
    place,
    use(PavilionAdditionItem),
    image("well", "well_paper", { width, height }),
    text("lblFree", "", { color: onPaper.minor }),
    image("imgSelect", "res/ui/military/chosen", { width: width + 16, height: height + 16, active: false }),
    node("nodeFill", {}, image("imgQuality", "", { width, height }), ...face),
  );
}

/** The slots, four in a line. */
export const additionSlots = (name: string, width: number, place: NodeSettings) => {
  // The 46 are 8 at the left, three gaps of 10 and 8 at the right. A width of 734 gives slots of
  // 172, and 658 gives 153; rounding down keeps four in a line.
  const size = { width: Math.floor((width - 46) / 4), height: 112 };
  // Leaves 8 free on either side of the words.
  const fit = size.width - 16;
  const slot = addition(
    "addition_item",
    size,
    image("imgIcon", "", { x: -34, width: 34, height: 34 }),
    text("lblName", "", { y: 33, size: 24, color: onInk.title, ...overPlate, fit }),
    text("lblType", "", { x: 18, size: 22, ...overPlate }),
    text("lblEffect", "", { y: -32, size: 22, color: onInk.gain, ...overPlate, fit }),
  );
  // These gaps are part of the 46 above, so the two change together. Two lines take 8 + 112 + 10 +
  // 112 = 242 of the list's 250.
  const gaps = { leftGap: 8, topGap: 8, columnGap: 10, lineGap: 10 };
  // `width` and `height` come after `place` and so win over any given there.
  return scrollList(name, {
    ...place,
    ...gaps,
    width,
    height: 250,
    fade: false,
    tmpPrefab: prefab(() => slot),
  });
};

/** An addition on offer. */
export const additionCard = (name: string, place: NodeSettings = {}) =>
  addition(
    name,
    { ...place, width: 196, height: 280 },
    image("glow", "glow", { y: 60 }),
    image("imgIcon", "", { y: 60, width: 104, height: 104 }),
    title("lblName", "", { y: -24, size: 34, fit: 180 }),
    text("lblType", "", { x: -3, y: -66, ...overPlate }),
    text("lblEffect", "", { y: -104, size: 28, color: onInk.gain, ...overPlate, fit: 180 }),
  );

/** The pass, as the head of the pavilion's dialogs. */
export const passHead = { picture: "res/ui/defense_pavilion/pass", foot: 622 };
