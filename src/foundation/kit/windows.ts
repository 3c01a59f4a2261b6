import type { Component, ComponentClass } from "@/engine/Component";
import { Button } from "@/engine/components/Button";
import { InputBlocker } from "@/engine/components/InputBlocker";
import { type NodeSettings, type NodeSpec, node, use } from "@/engine/layout";
import { DESIGN_WIDTH } from "@/engine/Screen";
import { CommonMenuView } from "@/foundation/widget/CommonMenuView";
import { CommonPopupBg1 } from "@/foundation/widget/CommonPopupBg1";
import { WindowCommonBg } from "@/foundation/widget/WindowCommonBg";
import { image, pictureButton, text } from "./basics";
import { onInk } from "./colors";
import { everywhere, landscape, pageFooter, pageHeader, WHOLE, withEdges } from "./frames";
import { menuTab, tabStrip } from "./lists";

/**
 * A view for what the player is congratulated on: a dark band over the whole width, a title picture above it, and below
 * it the line "lblTips" that says how to leave. Its frame "bg" is bound as `WindowCommonBg` and follows the view's
 * height.
 */
export function windowView<T extends Component>(
  view: ComponentClass<T>,
  name: string,
  { height, ...place }: NodeSettings & { height: number },
  ...children: NodeSpec[]
): NodeSpec {
  const band = { width: DESIGN_WIDTH, height };
  return node(
    name,
    { ...place, ...band },
    use(view),
    node(
      "bg",
      band,
      use(WindowCommonBg),
      everywhere(),
      // Every touch beside the content leaves, however tall the phone is.
      node("btnClose", { width: 2000, height: 2000 }, use(Button)),
      withEdges(image("glow", "glow", { width: 560, height: 320, opacity: 150 }), { top: -190 }),
      withEdges(image("band", "tip_band", band), { top: 0, bottom: 0 }),
      withEdges(node("title", { width: 400, height: 96 }, image("imgTitle", "")), { top: -96 }),
      withEdges(
        node(
          "lblTips",
          { width: 360, height: 64 },
          use(Button),
          text("label", "点击空白区域退出", { color: onInk.minor }),
        ),
        { bottom: -76 },
      ),
    ),
    ...children,
  );
}

/**
 * A full screen with tabs in its footer, driven by the `CommonMenuView` on its root; the view beside it hands over the
 * tabs. Each page is a layout as large as the screen without bars.
 */
export function menuView<T extends Component>(
  view: ComponentClass<T>,
  name: string,
  { background = "res/ui/background/city" }: { background?: string } = {},
  ...children: NodeSpec[]
): NodeSpec {
  const frame = node(
    "bgCommon",
    WHOLE,
    use(CommonPopupBg1),
    everywhere(),
    landscape("ground", background),
    image("cover", "paper", { ...WHOLE, active: false }),
    withEdges(image("topLine", "rule", { width: DESIGN_WIDTH, height: 4, active: false }), { top: 92 }),
    node("nodeContent", WHOLE, everywhere()),
    pageHeader("", node("nodeTop", {})),
    // The way back lies in the footer.
    pictureButton("btnClose", "close", { active: false }),
  );
  return node(
    name,
    WHOLE,
    use(view),
    use(CommonMenuView),
    use(InputBlocker),
    everywhere(),
    node(
      "viewNode",
      WHOLE,
      everywhere(),
      frame,
      node("nodeContent", WHOLE, everywhere()),
      withEdges(image("iconTitle", "", {}), { top: 24 }),
      pageFooter("btnClose1", tabStrip("itemTap", { x: 54, width: 614, height: 88, tab: menuTab })),
      ...children,
    ),
  );
}
