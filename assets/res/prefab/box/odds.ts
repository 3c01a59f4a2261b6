/*
 * Builds a message panel that sets two columns of odds side by side, the present ones on the left
 * and the next ones on the right. `oddsTable` gives both columns a heading and a named list, and
 * `column` fills that list with nine rows for `OddsColumn` to work on. The rows begin without
 * names or rates and with their arrows hidden.
 */
import { type NodeSpec, node, use } from "@/engine/layout";
import { OddsColumn } from "@/forge/draws/OddsColumn";
import { image, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { messagePanel } from "@/foundation/kit/panels";

/**
 * Step from row to row. The pictures are 4 lower than this, which leaves a thin gap between rows.
 */
const ROW = 38;

/**
 * Row i lies at 130 - 38 * i, from 130 down to -174. With pictures 34 high the last row ends at
 * -191, within the 210 that half the panel measures.
 */
const column = (name: string, heading: NodeSpec, odds: string, x: number) =>
  node(
    name,
    { x },
    heading,
    node(
      odds,
      {},
      use(OddsColumn),
      ...Array.from({ length: 9 }, (_, i) =>
        node(
          "quality",
          { y: 130 - i * ROW },
          image("ground", "white", { height: ROW - 4, opacity: 22 }),
          image("bar", "white", { anchorX: 0, height: ROW - 4, opacity: 90 }),
          text("name", "", { anchorX: 0, bold: true, outline: 3 }),
          text("rate", "", { anchorX: 1, bold: true, outline: 3 }),
          image("arrow", "up", { width: 24, height: 24, active: false }),
        ),
      ),
    ),
  );

const heading = (name: string, words: string, color: string) =>
  text(name, words, { y: 176, size: 26, bold: true, color });

/** The odds of the qualities, 420 high: "lb0" in "nowBg" below "nowLv", and "lb1" in "nextNode" below "nextLv". */
export const oddsTable = (y: number, now = "", next = ""): NodeSpec =>
  messagePanel(
    "odds",
    { y, width: 670, height: 420 },
    column("nowBg", heading("nowLv", now, onInk.title), "lb0", -165),
    column("nextNode", heading("nextLv", next, onInk.gain), "lb1", 165),
  );
