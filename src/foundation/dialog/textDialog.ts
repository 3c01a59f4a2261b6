/*
 * Builds a popup whose text scrolls under a mask, with an optional painted head that adds to the
 * dialog's height and pushes the text down. The two text nodes share one column and one style, and
 * a view such as TipsTextView chooses which of them is active.
 */
import type { ComponentClass } from "@/engine/Component";
import { Column } from "@/engine/components/Column";
import { Mask } from "@/engine/components/Mask";
import { RichText } from "@/engine/components/RichText";
import { ScrollView } from "@/engine/components/ScrollView";
import { type NodeSpec, node, use } from "@/engine/layout";
import { text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { everywhere, POPUP_HEADER, popupView, withEdges } from "@/foundation/kit/frames";
import { fadeAtEnd, fadeAtStart } from "@/foundation/kit/lists";
import { paintedHead } from "@/foundation/kit/stages";
import { ClickEventHandler } from "./ClickEventHandler";
import type { LongTextView } from "./LongTextView";

const WIDTH = 702;
const HEAD = 220;
/**
 * 702 - 120 = 582 is both the width of the text nodes and the width at which lines wrap.
 */
const INSIDE = WIDTH - 120;
/** The text scrolls over the whole paper between the frame's sides. */
const PAPER = { width: WIDTH - 24, height: 480 };

/** Layout of a dialog with a long text: rich in "desc", plain in "lblDesc"; `scene` names a painted head above it. */
export function textDialog(
  view: ComponentClass<LongTextView>,
  name: string,
  caption: string,
  scene?: string,
): NodeSpec {
  const words = { size: 26, color: onPaper.body, align: "left", wrap: INSIDE } as const;
  // Without a scene this is 0, and so is the extra 12 units of space below the head.
  const head = scene ? HEAD : 0;
  // With a scene the dialog is 600 + 220 = 820 high, and the text starts 232 units below the
  // header. The content is anchored at its top and hugs its text, so a longer text grows
  // downwards. "lblDesc" starts inactive and has no ClickEventHandler, unlike "desc".
  return popupView(
    view,
    name,
    caption,
    { width: WIDTH, height: 600 + head },
    ...(scene ? [paintedHead({ picture: `res/ui/head/${scene}`, height: head })] : []),
    withEdges(
      node(
        "text",
        PAPER,
        use(ScrollView),
        node(
          "view",
          PAPER,
          use(Mask),
          everywhere(),
          node(
            "content",
            { width: INSIDE, anchorY: 1 },
            use(Column, { hug: true, padding: 32 }),
            node("desc", { width: INSIDE }, use(RichText, words), use(ClickEventHandler)),
            text("lblDesc", "", { width: INSIDE, active: false, ...words }),
          ),
        ),
        fadeAtStart("paper", PAPER.width),
        fadeAtEnd("paper", PAPER.width),
      ),
      { top: POPUP_HEADER + (head && head + 12), bottom: 24 },
    ),
  );
}
