import type { NodeSpec } from "@/engine/layout";
import { text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { counter, playerHead } from "@/foundation/kit/items";
import { paintedHead } from "@/foundation/kit/stages";

export const ROW_WIDTH = 642;
export const DRILL_GROUND = { picture: "res/ui/trial/drill_ground", foot: 760 };

/** Head, name and force of a duellist, from this x on. */
export const rival = (x: number): NodeSpec[] => [
  playerHead("head", { x: x + 48, size: 96 }),
  text("lblName", "", {
    x: x + 110,
    y: 40,
    anchorX: 0,
    size: 28,
    bold: true,
    color: onPaper.title,
    fit: 190,
  }),
  text("word", "战力", { x: x + 110, anchorX: 0, color: onPaper.minor }),
  text("lblForce", "", { x: x + 166, anchorX: 0, bold: true, color: onPaper.body }),
];

/** The wall and the flags of the drill ground, with the player's tickets before them. */
export const duelHead = (...children: NodeSpec[]) =>
  paintedHead(
    { ...DRILL_GROUND, height: 200 },
    counter("tickets", { x: 226, y: 36, width: 190 }),
    ...children,
  );
