/*
 * Builds a full-screen node that blocks input and shows a message on a band across the middle. The
 * view's component sits on the same root as the blocker, so hiding that node also frees the game
 * below.
 */
import type { Component, ComponentClass } from "@/engine/Component";
import { InputBlocker } from "@/engine/components/InputBlocker";
import { Row } from "@/engine/components/Row";
import { type NodeSpec, node, use } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { everywhere, WHOLE } from "@/foundation/kit/frames";

/** Keeps the player's fingers off the game, and says why. */
export function cover<T extends Component>(view: ComponentClass<T>, name: string, words: string): NodeSpec {
  // The row keeps the hourglass 12 from the words, whatever their length.
  return node(
    name,
    WHOLE,
    use(view),
    use(InputBlocker),
    everywhere(),
    node(
      "band",
      { width: 750, height: 96 },
      image("ground", "tip_band", { width: 750, height: 96 }),
      node(
        "line",
        {},
        use(Row, { gap: 12 }),
        image("hourglass", "hourglass"),
        text("words", words, { size: 30, bold: true }),
      ),
    ),
  );
}
