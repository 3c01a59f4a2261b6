import type { ComponentClass } from "@/engine/Component";
import { Column } from "@/engine/components/Column";
import { Mask } from "@/engine/components/Mask";
import { RichText } from "@/engine/components/RichText";
import { ScrollView } from "@/engine/components/ScrollView";
import { type NodeSpec, node, use } from "@/engine/layout";
import { text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { everywhere, popupView, withEdges } from "@/foundation/kit/frames";
import { ClickEventHandler } from "./ClickEventHandler";
import type { TextView } from "./TextView";

const WIDTH = 702;
const INSIDE = WIDTH - 120;

/** Layout of a dialog with a long text: rich in "desc", plain in "lblDesc". */
export function textDialog(view: ComponentClass<TextView>, name: string, caption: string): NodeSpec {
  const words = { size: 26, color: onPaper.body, align: "left", wrap: INSIDE } as const;
  return popupView(
    view,
    name,
    caption,
    { width: WIDTH, height: 600 },
    withEdges(
      node(
        "text",
        { width: INSIDE, height: 424 },
        use(ScrollView),
        node(
          "view",
          { width: INSIDE, height: 424 },
          use(Mask),
          everywhere(),
          node(
            "content",
            { width: INSIDE, anchorY: 1 },
            use(Column, { hug: true }),
            node("desc", { width: INSIDE }, use(RichText, words), use(ClickEventHandler)),
            text("lblDesc", "", { width: INSIDE, active: false, ...words }),
          ),
        ),
      ),
      { top: 126, bottom: 50 },
    ),
  );
}
