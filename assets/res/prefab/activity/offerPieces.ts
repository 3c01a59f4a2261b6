import type { ComponentClass } from "@/engine/Component";
import type { NodeSpec, Prefab } from "@/engine/layout";
import { button, image, text } from "@/foundation/kit/basics";
import { popupView, withEdges } from "@/foundation/kit/frames";
import { countdown } from "@/foundation/kit/items";
import { scrollList, tabStrip } from "@/foundation/kit/lists";
import { moving } from "@/foundation/kit/motion";
import { paintedHead } from "@/foundation/kit/stages";
import { TimeType } from "@/foundation/text/DurationText";
import type { OfferView } from "@/shop/common/OfferView";

// What the screens of the offers are made of.

export const PAINTINGS = "res/ui/activity";
export const ROW = 642;
/** The middle of a head's left half, below its headline. */
export const WORDS_X = -152;
/** From a popup's upper edge to the end of its head. */
export const BELOW_HEAD = 388;

/** Stars that flash around the hero of a head. */
export function glints(): NodeSpec[] {
  return [
    [70, 84],
    [296, 100],
    [130, -30],
    [310, -50],
  ].map(([x, y], i) => {
    const start = 0.2 + i * 0.6;
    return moving(image("glint", "glint", { x, y }), {
      scale: [
        [0, 0],
        [start, 0],
        [start + 0.4, 1.1],
        [start + 0.9, 0],
        [3, 0],
      ],
    });
  });
}

/** A line of words below a head's headline. */
export function slogan(words: string, name = "lblSlogan", y = 90): NodeSpec {
  return text(name, words, { x: WORDS_X, y, size: 25, bold: true, outline: 6, fit: 340 });
}

/** The countdown "lblTime" at the foot of a head. */
export function timeBand(style = TimeType.TIME_5, after = "后结束"): NodeSpec {
  return image(
    "timeBand",
    "strip_ink",
    { x: WORDS_X, y: 38, width: 330, height: 44 },
    countdown("lblTime", { x: -114, style, after }),
  );
}

/** The gold button "btnBuy" with the price "lblPrice" at the foot of a head. */
export const buyButton = () =>
  button("btnBuy", "", { x: WORDS_X, y: 46, width: 200, height: 64, label: "lblPrice" });

interface OfferSettings {
  /** Name of the head's picture, where it is always the same. */
  painting?: string;
  /** What stands in the head. */
  head?: NodeSpec[];
  headHeight?: number;
  height?: number;
}

/** The popup of an offer, with its painted head. */
export function offerPopup(
  view: ComponentClass<OfferView>,
  name: string,
  caption: string,
  { painting, head = [], headHeight = 289, height = 1180 }: OfferSettings,
  ...children: NodeSpec[]
): NodeSpec {
  const picture = painting ? `${PAINTINGS}/${painting}` : "";
  return popupView(
    view,
    name,
    caption,
    { height },
    paintedHead({ picture, height: headHeight, inside: glints() }, ...head),
    ...children,
  );
}

/** Rows from so far below a popup's upper edge down to its foot. */
export function offerList(tmpPrefab: Prefab, top = BELOW_HEAD + 12, name = "list"): NodeSpec {
  return withEdges(scrollList(name, { width: ROW, height: 1150 - top, lineGap: 10, tmpPrefab }), {
    top,
    bottom: 30,
  });
}

/** The strip "tabs", so far below a popup's upper edge. */
export function offerTabs(
  settings: Pick<Parameters<typeof tabStrip>[1], "tab" | "tabWidth"> = {},
  top = BELOW_HEAD + 12,
): NodeSpec {
  return withEdges(tabStrip("tabs", { width: ROW + 4, ...settings }), { top });
}

/** From a popup's upper edge to the rows below its tabs. */
export const BELOW_TABS = BELOW_HEAD + 96;
