import type { Component, ComponentClass } from "@/engine/Component";
import { Button } from "@/engine/components/Button";
import { Edges } from "@/engine/components/Edges";
import { InputBlocker } from "@/engine/components/InputBlocker";
import { Row } from "@/engine/components/Row";
import { Sprite } from "@/engine/components/Sprite";
import { type NodeSettings, type NodeSpec, node, type Settings, use } from "@/engine/layout";
import { DESIGN_HEIGHT, DESIGN_WIDTH } from "@/engine/Screen";
import { Opaque } from "@/foundation/view/Opaque";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { TitleWings } from "@/foundation/widget/frames/TitleWings";
import { image, KIT, pictureButton, title } from "./basics";
import { asCaption } from "./spelling";

/** Height of a popup's header, its rim included. */
export const POPUP_HEADER = 96;
/** Height of the bar with a page's title. */
export const PAGE_HEADER = 92;
/** Height of the bar with a page's way back. */
export const PAGE_FOOTER = 136;
/** The most that a page's content moves away from the upper edge on tall phones. */
const NOTCH = 80;

/** By how much bars reach beyond the screen and over one another and what begins at them: the edges of pictures fade. */
const OVERLAP = 4;
/** Width of a ground that is stretched across the screen. */
export const ACROSS = DESIGN_WIDTH + 2 * OVERLAP;

/** Units between a title and the ornaments beside it. */
const WING_GAP = 24;

/** Size of the screen as it is drawn. */
export const WHOLE = { width: DESIGN_WIDTH, height: DESIGN_HEIGHT };
/** Keeps a node as large as its parent, also on taller phones. */
export const everywhere = () => use(Edges, { left: 0, right: 0, top: 0, bottom: 0 });

/** A title between its ornaments, which keep beside it however wide it is. */
export function winged(name: string, place: NodeSettings, middle: NodeSpec): NodeSpec {
  return node(
    name,
    place,
    use(Row, { gap: WING_GAP }),
    image("wingLeft", "wing_left", { width: 83, height: 28 }),
    middle,
    image("wingRight", "wing", { width: 83, height: 28 }),
  );
}

function wingedTitle(caption: string, place: NodeSettings, size: number, fit: number): NodeSpec {
  return winged("nodeTitle", place, title("title", caption, { size, fit, spelling: asCaption }));
}

/** The faint landscape at the foot of a paper, so far above its parent's lower edge. */
export function paperLand(width: number, bottom = 0, height = width * 0.4): NodeSpec {
  return withEdges(image("land", "paper_land", { width, height }), { bottom });
}

interface FrameSettings extends NodeSettings {
  height: number;
}

/**
 * Frame of a popup, with room for content: "nodeTop" in the header, "nodeContent" on the paper. All of it follows when
 * code gives the node another height.
 */
export function popupFrame(
  name: string,
  caption: string,
  { width = 702, height, ...place }: FrameSettings,
  ...children: NodeSpec[]
): NodeSpec {
  const inside = { width: width - 60, height: height - POPUP_HEADER - 30 };
  const onPaper = { left: 30, right: 30, top: POPUP_HEADER, bottom: 30 };
  return node(
    name,
    { ...place, width, height },
    use(CommonPopupBg1),
    use(InputBlocker),
    withEdges(image("ground", "popup", { width, height }), { top: 0, bottom: 0 }),
    paperLand(width - 24, 12, Math.min(280, height * 0.4)),
    withEdges(image("cover", "paper_panel", { ...inside, active: false }), onPaper),
    withEdges(image("topLine", "rule", { width: inside.width, height: 4, active: false }), { top: 108 }),
    withEdges(wingedTitle(caption, { width, height: 84 }, 42, width - 400), { top: 12 }),
    node("nodeTop", { width, height: 84 }, use(Edges, { top: 12 })),
    node("nodeContent", inside, use(Edges, onPaper)),
    ...children,
    withEdges(pictureButton("btnClose", "close", { x: width / 2 - 52 }), { top: 18 }),
  );
}

interface PopupSettings extends FrameSettings {
  /** Name of its frame, to bind it as `CommonPopupBg1`. */
  frame?: string;
}

/** A view on paper over the screen before; its content lies on the paper below the header. */
export function popupView<T extends Component>(
  view: ComponentClass<T>,
  name: string,
  caption: string,
  { width = 702, height, frame = "bg", ...place }: PopupSettings,
  ...children: NodeSpec[]
): NodeSpec {
  return node(
    name,
    { ...place, width, height },
    use(view),
    withEdges(popupFrame(frame, caption, { width, height }), { top: 0, bottom: 0 }),
    ...children,
  );
}

interface PageSettings {
  /** Landscape behind the page, if its own pictures leave any of it free. */
  background?: string;
  /** Beside the title: counters of 170 at x −278 and 278. */
  header?: NodeSpec[];
  /** Beside the way back: a tab strip of 610 at x 56. */
  footer?: NodeSpec[];
}

/** The sheet between a page's two bars, for a list that fills the page. */
export function pagePaper(): NodeSpec {
  const sheet = image("paper", "paper", { ...WHOLE, width: ACROSS }, paperLand(DESIGN_WIDTH));
  return withEdges(sheet, { top: PAGE_HEADER, bottom: PAGE_FOOTER });
}

/**
 * A view as large as the screen: landscape, title bar, and a footer with the way back ("btnClose"). Its children lie in
 * "viewNode", which keeps clear of notches on tall phones; place them with `Edges` or from the middle.
 */
export function pageView<T extends Component>(
  view: ComponentClass<T>,
  name: string,
  caption: string,
  { background, header = [], footer = [] }: PageSettings,
  ...children: NodeSpec[]
): NodeSpec {
  return node(
    name,
    WHOLE,
    use(view),
    use(Opaque),
    use(InputBlocker),
    everywhere(),
    landscape("landscape", background),
    node(
      "viewNode",
      WHOLE,
      everywhere(),
      ...children,
      pageHeader(caption, ...header),
      pageFooter("btnClose", ...footer),
    ),
  );
}

/**
 * The picture behind a page; it begins at the upper edge, however tall the phone is. Without one there is plain ink, which
 * shows while the page's own pictures are on their way.
 */
export function landscape(name: string, picture?: string): NodeSpec {
  if (picture !== undefined) return withEdges(image(name, picture), { top: 0 });
  return withEdges(image(name, "desk", WHOLE), { left: 0, right: 0, top: 0, bottom: 0 });
}

/** How near something in a bar comes to the bar's middle; where code fills a place later, it may be a counter. */
const nearest = ({ settings: { x = 278, width = 170 } }: NodeSpec) => Math.abs(x) - width / 2;

/** Bar with a page's title. */
export function pageHeader(caption: string, ...children: NodeSpec[]): NodeSpec {
  const bar = { width: DESIGN_WIDTH, height: PAGE_HEADER };
  const notch = { width: ACROSS, height: NOTCH + OVERLAP, y: (PAGE_HEADER + NOTCH - OVERLAP) / 2 };
  const heading = wingedTitle(caption, bar, 44, 320);
  heading.components.push(use(TitleWings, { room: 2 * (Math.min(...children.map(nearest)) - WING_GAP) }));
  return node(
    "header",
    bar,
    use(Edges, { top: 0 }),
    image("notch", "title_notch", notch),
    image("bar", "title_bar", { ...bar, width: ACROSS }),
    heading,
    ...children,
  );
}

/** Bar with a page's way back, a button of this name. */
export function pageFooter(back: string, ...children: NodeSpec[]): NodeSpec {
  return node(
    "footer",
    { width: DESIGN_WIDTH, height: PAGE_FOOTER },
    use(Edges, { bottom: 0 }),
    image("bar", "footer", {
      width: ACROSS,
      height: PAGE_FOOTER + NOTCH + OVERLAP,
      y: (OVERLAP - NOTCH) / 2,
    }),
    pictureButton(back, "back", { x: -313, width: 92, height: 88 }),
    ...children,
  );
}

/** Keeps a node at edges of its parent. */
export function withEdges(spec: NodeSpec, edges: Settings<Edges>): NodeSpec {
  return { ...spec, components: [...spec.components, use(Edges, edges)] };
}

/**
 * A small view over everything, which any touch beside it closes ("btnClose" lies below it). Its content is a node
 * "panel", so that the view can put it beside what it explains.
 */
export function tipView<T extends Component>(
  view: ComponentClass<T>,
  name: string,
  panel: NodeSettings & { width: number; height: number },
  ...children: NodeSpec[]
): NodeSpec {
  return node(
    name,
    WHOLE,
    use(view),
    everywhere(),
    node("btnClose", WHOLE, use(Button), everywhere()),
    node(
      "panel",
      panel,
      use(InputBlocker),
      node("ground", panel, use(Sprite, { picture: `${KIT}/wooden_sign` }), everywhere()),
      ...children,
    ),
  );
}
