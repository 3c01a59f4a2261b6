/*
 * Builds the node tree for SureTipView, whose bound fields have the names of these nodes. It lays
 * out the fullest case, with both buttons and the tick; SureTipView.ask() then hides what a
 * question lacks and sets the height and the panel's lower edge.
 */
import { Button } from "@/engine/components/Button";
import { InputBlocker } from "@/engine/components/InputBlocker";
import { RichText } from "@/engine/components/RichText";
import { type NodeSpec, node, use } from "@/engine/layout";
import { button, image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { popupView, withEdges } from "@/foundation/kit/frames";
import { messagePanel } from "@/foundation/kit/panels";
import { SureTipView } from "./SureTipView";
import { UrlClickHandler } from "./UrlClickHandler";

const WIDTH = 640;
/**
 * Agrees with the panel's edges below: 470 - 116 - 198 leaves its 156.
 */
const HEIGHT = 470;
const MESSAGE = WIDTH - 120;

/** Layout of the confirm dialog; the message's panel gives it its height. */
export function confirmDialog(name: string): NodeSpec {
  // The tick's box sits 32 units from the left end of its button, which thus reaches from -156 to
  // 116 and covers the words beside it.
  const view = popupView(
    SureTipView,
    name,
    "提 示",
    { width: WIDTH, height: HEIGHT },
    withEdges(
      messagePanel(
        "panel",
        { width: WIDTH - 72, height: 156 },
        node("desc", { width: MESSAGE }, use(RichText, { size: 26, wrap: MESSAGE }), use(UrlClickHandler)),
      ),
      { top: 116, bottom: 198 },
    ),
    withEdges(
      node(
        "btnTick",
        // The words beside it take the tap, too.
        { x: -124, width: 272, height: 64, anchorX: 32 / 272 },
        use(Button),
        image("box", "tick_box"),
        image("tick", "tick", { active: false }),
      ),
      { bottom: 130 },
    ),
    withEdges(
      text("lblTick", "本次登录不再提示", { x: 10, width: 208, height: 36, size: 26, color: onPaper.body }),
      { bottom: 144 },
    ),
    withEdges(button("btnCancel", "取 消", { x: -132, kind: "jade", label: "cancelLabel" }), { bottom: 34 }),
    withEdges(button("btnSure", "确 认", { x: 132, label: "sureLabel" }), { bottom: 34 }),
  );
  const mask = node(
    "bgMask",
    { width: 2000, height: 2000, active: false },
    use(InputBlocker),
    image("veil", "veil", { width: 2000, height: 2000, opacity: 200 }),
  );
  // The mask goes before the dialog's other children, so that it lies behind them.
  return { ...view, children: [mask, ...view.children] };
}
