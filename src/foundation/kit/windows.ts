import type { Component, ComponentClass } from "@/engine/Component";
import { InputBlocker } from "@/engine/components/InputBlocker";
import { type NodeSettings, type NodeSpec, node, use } from "@/engine/layout";
import { DESIGN_WIDTH } from "@/engine/Screen";
import { Opaque } from "@/foundation/view/Opaque";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { CommonMenuView } from "@/foundation/widget/tabs/CommonMenuView";
import { image, pictureButton } from "./basics";
import { everywhere, landscape, pageFooter, pageHeader, WHOLE, winged, withEdges } from "./frames";
import { menuTab, tabStrip } from "./lists";
import { type ResultSettings, resultFrame } from "./results";

interface WindowSettings extends NodeSettings, Pick<ResultSettings, "crest" | "title"> {
  /** Of the scroll; the ribbon and the edges take 110 of it. */
  height: number;
}

/**
 * A view for what the player is congratulated on: the result frame "bg", bound as `WindowCommonBg`, which follows the
 * view's height. Its line "lblTips" says how to leave; the children count from the middle of the scroll's free part.
 */
export function windowView<T extends Component>(
  view: ComponentClass<T>,
  name: string,
  { height, crest, title, ...place }: WindowSettings,
  ...children: NodeSpec[]
): NodeSpec {
  return node(
    name,
    { ...place, width: DESIGN_WIDTH, height },
    use(view),
    // Below the middle, which leaves room for the crest.
    withEdges(
      node(
        "window",
        { width: DESIGN_WIDTH, height },
        withEdges(resultFrame("bg", { height, crest, title }), { top: -24, bottom: 24 }),
        ...children,
      ),
      { top: 120, bottom: -120 },
    ),
  );
}

/**
 * A full screen with tabs in its footer, driven by the `CommonMenuView` on its root; the view beside it hands over the
 * tabs. Each page is a layout as large as the screen without bars.
 */
export function menuView<T extends Component>(
  view: ComponentClass<T>,
  name: string,
  settings: { background?: string } = {},
  ...children: NodeSpec[]
): NodeSpec {
  const frame = menuFrame(name, settings, ...children);
  return { ...frame, components: [use(view), ...frame.components] };
}

/** The frame of a window with tabs, for a view that holds it as a part: bind it as `CommonMenuView`. */
export function menuFrame(
  name: string,
  { background }: { background?: string } = {},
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
    use(CommonMenuView),
    use(Opaque),
    use(InputBlocker),
    everywhere(),
    node(
      "viewNode",
      WHOLE,
      everywhere(),
      frame,
      node("nodeContent", WHOLE, everywhere()),
      withEdges(
        winged("nodeIconTitle", { width: DESIGN_WIDTH, height: 92, active: false }, image("iconTitle", "")),
        { top: 0 },
      ),
      pageFooter("btnClose1", tabStrip("itemTap", { x: 54, width: 614, height: 88, tab: menuTab })),
      ...children,
    ),
  );
}

/** The root of a page of such a menu. */
export function menuPage<T extends Component>(
  view: ComponentClass<T>,
  name: string,
  ...children: NodeSpec[]
): NodeSpec {
  return node(name, WHOLE, use(view), everywhere(), ...children);
}
