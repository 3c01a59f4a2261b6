import { row } from "@/engine/arrange";
import { type NodeSpec, node } from "@/engine/layout";
import { DESIGN_WIDTH } from "@/engine/Screen";
import { image, text } from "@/foundation/kit/basics";
import { itemCell } from "@/foundation/kit/items";
import { getNumberSimplify } from "@/foundation/text/NumberText";

/** Gained things that fit side by side. */
export const PER_BAND = 3;

/** A message on a band across the screen. */
export function textBand(words: string): NodeSpec {
  return image(
    "tip",
    "tip_band",
    { width: DESIGN_WIDTH, height: 68 },
    text("label", words, { size: 30, color: "#FFF3D2", fit: 640 }),
  );
}

/** Gained things with their amounts on a higher band. */
export function itemsBand(items: readonly { amount: number }[]): NodeSpec {
  const things = items.map(({ amount }) =>
    node(
      "thing",
      { width: 182, height: 96 },
      itemCell("item", { size: 72, x: -50 }),
      text("amount", `×${getNumberSimplify(amount)}`, {
        x: -4,
        anchorX: 0,
        size: 26,
        bold: true,
        outline: 4,
        fit: 92,
      }),
    ),
  );
  return image("tip", "tip_band", { width: DESIGN_WIDTH, height: 96 }, row({ gap: 10 }, ...things));
}
