import type { Component, ComponentClass } from "@/engine/Component";
import { Column } from "@/engine/components/Column";
import { Mask } from "@/engine/components/Mask";
import { type NodeSettings, type NodeSpec, node, use } from "@/engine/layout";
import { DESIGN_HEIGHT, DESIGN_WIDTH } from "@/engine/Screen";
import { FitToBody } from "@/foundation/widget/frames/FitToBody";
import { Scenery } from "@/foundation/widget/frames/Scenery";
import { image, text } from "./basics";
import { onInk } from "./colors";
import {
  everywhere,
  PAGE_FOOTER,
  PAGE_HEADER,
  POPUP_HEADER,
  paperLand,
  popupView,
  WHOLE,
  withEdges,
} from "./frames";
import { itemCell } from "./items";
import { entering, glide } from "./motion";

// Places: screens and dialogs that begin with a painted scene.

export interface Scene {
  /** Path of the picture, "imgScene"; it is as wide as its place, stands on the lower edge and is cut above. */
  picture: string;
  /** For a whole landscape: the line of the picture, from its upper edge, that is to lie on the lower edge. */
  foot?: number;
  /** What moves in the scene and is cut off at its edges; it counts from the middle. */
  inside?: NodeSpec[];
}

/** A painted scene that fills its box at any height. Its children count from the middle of its lower edge. */
export function paintedScene(
  name: string,
  { picture, foot, inside = [], ...place }: Scene & NodeSettings & { width: number; height: number },
  ...children: NodeSpec[]
): NodeSpec {
  const scene = image("imgScene", picture);
  scene.components.push(use(Scenery, { foot: foot ?? 0 }));
  const { width, height } = place;
  return node(
    name,
    { ...place, anchorY: 0 },
    node("scene", { width, height }, use(Mask), everywhere(), scene, ...inside),
    ...children,
  );
}

interface StagedPage {
  /** Takes the height that the others leave, and so grows on tall phones. */
  stage: Scene & { children?: NodeSpec[] };
  /** Ink, for the facts and the gold button. */
  desk?: { height: number; children?: NodeSpec[] };
  /** Paper, for the list. */
  paper?: { height: number; children?: NodeSpec[] };
}

/**
 * What lies between the bars of a `pageView`, or a page of a `menuView`: "stage", "desk" and "paper" from above to
 * below. The children of desk and paper count from the middle of each; those of the desk may reach over both others.
 */
export function stagedPage({ stage: { children = [], ...scene }, desk, paper }: StagedPage): NodeSpec {
  const width = DESIGN_WIDTH;
  const deskFoot = PAGE_FOOTER + (paper?.height ?? 0);
  const stageFoot = deskFoot + (desk?.height ?? 0);
  const height = DESIGN_HEIGHT - PAGE_HEADER - stageFoot;
  const part = (name: string, bottom: number, high: number, ...inside: NodeSpec[]) =>
    withEdges(
      node(
        name,
        { width, height: high },
        image("ground", name, { width: width + 8, height: high + 2 }),
        ...inside,
      ),
      { bottom },
    );
  const top = withEdges(paintedScene("stage", { ...scene, width, height }, ...children), {
    top: PAGE_HEADER,
    bottom: stageFoot,
  });
  const land = (high: number) => paperLand(width, 0, Math.min(300, high - 20));
  return node(
    "page",
    WHOLE,
    everywhere(),
    entering(top, { opacity: glide(0, 0.2, 0, 255) }),
    ...(paper
      ? [part("paper", PAGE_FOOTER, paper.height, land(paper.height), ...(paper.children ?? []))]
      : []),
    ...(desk ? [part("desk", deskFoot, desk.height, ...(desk.children ?? []))] : []),
  );
}

export interface Head extends Scene {
  height: number;
  /** Width of the popup, where it is not 702. */
  width?: number;
}

/** The painted "head" right below a popup's header; give it to `popupView` as the first child. */
export function paintedHead({ width = 702, ...head }: Head, ...children: NodeSpec[]): NodeSpec {
  const inner = width - 24;
  const edge = image("edge", "head_edge", { width: inner, height: 24, y: -9 });
  return withEdges(paintedScene("head", { ...head, width: inner }, edge, ...children), {
    top: POPUP_HEADER + 1,
  });
}

/** What tabs below a painted head take of the paper. */
export const HEAD_TABS = 88;

/** Tabs below a painted head of this height, where they hide nothing of the scene. */
export const tabsBelow = (height: number, tabs: NodeSpec): NodeSpec =>
  withEdges(tabs, { top: POPUP_HEADER + height + 14 });

/** The head of a popup about one item, 186 high: the cell "item" in a light, "lblName" and "lblDesc" beside it. */
export function itemStage(width: number, ...children: NodeSpec[]): NodeSpec {
  const left = 204 - width / 2;
  const words = width - 236;
  return paintedHead(
    { picture: "res/ui/head/shrine", width, height: 186 },
    itemCell("item", { x: (width - 24) * -0.337, y: 94 }),
    text("lblName", "", {
      x: left,
      y: 142,
      anchorX: 0,
      size: 32,
      serif: true,
      color: onInk.title,
      fit: words,
    }),
    text("lblDesc", "", { x: left, y: 114, anchorX: 0, anchorY: 1, align: "left", wrap: words }),
    ...children,
  );
}

/** A `popupView` of this height with a painted head on top of it: its children keep their places on the paper. */
export function headedPopup<T extends Component>(
  view: ComponentClass<T>,
  name: string,
  caption: string,
  { head, height, width = 702 }: { head: Omit<Head, "width">; height: number; width?: number },
  ...children: NodeSpec[]
): NodeSpec {
  const lowered = children.map((child) => ({
    ...child,
    settings: { ...child.settings, y: (child.settings.y ?? 0) - head.height / 2 },
  }));
  return popupView(
    view,
    name,
    caption,
    { width, height: height + head.height },
    paintedHead({ ...head, width }),
    ...lowered,
  );
}

interface FittedSettings extends Omit<NodeSettings, "height"> {
  head?: Omit<Head, "width"> & { children?: NodeSpec[] };
  /** Units between its rows. */
  gap?: number;
}

/**
 * A popup as high as its content: the rows lie one below the other in "body", and the frame "bg" follows whenever one
 * comes, goes or changes its height.
 */
export function fittedPopup<T extends Component>(
  view: ComponentClass<T>,
  name: string,
  caption: string,
  { head, gap = 20, width = 702, ...place }: FittedSettings,
  ...rows: NodeSpec[]
): NodeSpec {
  const top = POPUP_HEADER + (head?.height ?? 0) + 24;
  const around = top + 40;
  const { children = [], ...scene } = head ?? { picture: "", height: 0 };
  const made = popupView(
    view,
    name,
    caption,
    { ...place, width, height: around + 360 },
    ...(head ? [paintedHead({ ...scene, width }, ...children)] : []),
    withEdges(node("body", { width: width - 60 }, use(Column, { gap, hug: true }), ...rows), { top }),
  );
  made.components.push(use(FitToBody, { around }));
  return made;
}
