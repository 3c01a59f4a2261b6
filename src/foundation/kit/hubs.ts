/*
 * Builds popups that offer a scrolling column of large picture buttons. The number of doors only
 * sets the height of popup and list; the list makes its rows from a prefab that calls the banner
 * builder with the chosen row class. Names, picture and state start out empty, for that class to
 * fill.
 */
import type { Component, ComponentClass } from "@/engine/Component";
import { Button } from "@/engine/components/Button";
import { RichText } from "@/engine/components/RichText";
import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { HubBanner } from "@/foundation/widget/frames/HubBanner";
import { image, redDot, text, title } from "./basics";
import { onInk } from "./colors";
import { popupView } from "./frames";
import { scrollList } from "./lists";

/**
 * The list is 16 wider than this, which with its left gap of 8 leaves 8 on either side.
 */
const BANNER = { width: 646, height: 204 };
/**
 * Serves both as the list's line gap and in the popup's height, so the two stay in step.
 */
const GAP = 12;
/** Where the words begin. */
const LEFT = 32 - BANNER.width / 2;

/** A door of a hub, filled by `HubBanner` or a row that extends it. */
export function hubBanner(row: ComponentClass<HubBanner> = HubBanner): NodeSpec {
  // Both strips take the same place and start hidden. Their children count x from the left end:
  // 110 is the middle of 220.
  const strip = (width: number) => ({ x: LEFT - 4, y: -61, anchorX: 0, width, height: 40, active: false });
  return node(
    "hub_banner",
    BANNER,
    use(row),
    use(Button),
    image("art", "", BANNER),
    title("lblName", "", { x: LEFT, y: 46, anchorX: 0, size: 46 }),
    text("lblDesc", "", { x: LEFT, y: -14, anchorX: 0, size: 23, color: "#FFF7E4", outline: 4, fit: 270 }),
    image(
      "state",
      "counter",
      strip(220),
      node("lblState", { x: 110 }, use(RichText, { size: 23, bold: true, color: onInk.minor })),
    ),
    image(
      "lock",
      "counter",
      strip(340),
      image("padlock", "cell_lock", { x: 24, width: 64, height: 64 }),
      text("lblLock", "", { x: 46, anchorX: 0, size: 23, bold: true, color: onInk.title, fit: 520 }),
    ),
    redDot("red", { x: BANNER.width / 2 - 9, y: BANNER.height / 2 - 9 }),
  );
}

/** A popup as high as so many banners, five at most, in a list "list". */
export function hubView<T extends Component>(
  view: ComponentClass<T>,
  name: string,
  caption: string,
  doors: number,
  row?: ComponentClass<HubBanner>,
): NodeSpec {
  // Three doors give 3 * 216 + 8 = 656: the top gap, then each banner with a gap below it.
  const height = doors * (BANNER.height + GAP) + 8;
  // With 128 more and the list 42 below the middle, 106 stay free above it and 22 below, for any
  // number of doors.
  return popupView(
    view,
    name,
    caption,
    { height: height + 128 },
    scrollList("list", {
      y: -42,
      width: BANNER.width + 16,
      height,
      lineGap: GAP,
      topGap: 8,
      leftGap: 8,
      fade: false,
      tmpPrefab: prefab(() => hubBanner(row)),
    }),
  );
}
