import type { Component, ComponentClass } from "@/engine/Component";
import { Button } from "@/engine/components/Button";
import { Edges } from "@/engine/components/Edges";
import { Mask } from "@/engine/components/Mask";
import { ScrollView } from "@/engine/components/ScrollView";
import { type NodeSettings, type NodeSpec, node, prefab, type Settings, use } from "@/engine/layout";
import { BatchItems } from "@/foundation/widget/list/BatchItems";
import { List } from "@/foundation/widget/list/List";
import { ListFade } from "@/foundation/widget/list/ListFade";
import { ListWells } from "@/foundation/widget/list/ListWells";
import { RowsFade } from "@/foundation/widget/list/RowsFade";
import { CommonGameTap } from "@/foundation/widget/tabs/CommonGameTap";
import { CommonMenuTap } from "@/foundation/widget/tabs/CommonMenuTap";
import { CommonTabItem } from "@/foundation/widget/tabs/CommonTabItem";
import { FightTypeTapItem } from "@/foundation/widget/tabs/FightTypeTapItem";
import { TypeTapItem } from "@/foundation/widget/tabs/TypeTapItem";
import { tapLetters } from "@/foundation/widget/tabs/tapLetters";
import { image, KIT, redDot, split, text } from "./basics";
import { withEdges } from "./frames";
import { asCaption } from "./spelling";

interface ListSettings extends NodeSettings, Settings<List> {
  width: number;
  height: number;
  /** Lets the list move sideways instead of up and down. */
  horizontal?: boolean;
  /** The ground that its ends fade into; "rows" where it has no plain one and the rows themselves fade; `false` if it never scrolls. */
  fade?: "paper" | "ink" | "rows" | false;
  /** The ground on which the places that no row takes show as empty wells; without it they stay bare. */
  wells?: "paper" | "ink";
  /** Draws the rows part by part (`BatchItems`); only for rows whose bright light breaks the draw calls up. */
  batch?: boolean;
}

/** A scrolling list: bind it as `List`. Its rows come from `tmpPrefab`. */
export function scrollList(
  name: string,
  { horizontal = false, fade = "paper", wells, batch, ...settings }: ListSettings,
): NodeSpec {
  const [place, style] = split<Settings<List>>(settings);
  const { width, height } = place;
  return node(
    name,
    place,
    use(ScrollView, { horizontal }),
    use(List, style),
    node(
      "view",
      { width, height },
      use(Mask),
      use(Edges, { left: 0, right: 0, top: 0, bottom: 0 }),
      ...(wells ? [node("wells", {}, use(ListWells, { picture: `${KIT}/well_${wells}` }))] : []),
      node("content", {}, ...(batch ? [use(BatchItems)] : [])),
    ),
    ...(fade === "rows" ? [use(RowsFade)] : fade ? fadesAtEnds(fade, horizontal, width) : []),
  );
}

const fadesAtEnds = (ground: "paper" | "ink", horizontal: boolean, width?: number) =>
  horizontal ? fadesAtSides(ground) : [fadeAtStart(ground, width), fadeAtEnd(ground, width)];

/** Lets both ends of what scrolls sideways fade into its ground, as long as there is more. */
function fadesAtSides(ground: "paper" | "ink"): NodeSpec[] {
  return (["left", "right"] as const).map((side) => {
    const made = image(`fade_${side}`, `list_fade_${side}_${ground}`, { width: 40 });
    made.components.push(
      use(Edges, { top: 0, bottom: 0, [side]: 0 }),
      use(ListFade, { atStart: side === "left" }),
    );
    return made;
  });
}

/** Lets the lower end of what scrolls fade into its ground, as long as there is more. */
export function fadeAtEnd(ground: "paper" | "ink", width = 0): NodeSpec {
  const made = image("fade", ground === "ink" ? "list_fade_ink" : "list_fade", { width, height: 40 });
  made.components.push(use(Edges, { left: 0, right: 0, bottom: 0 }), use(ListFade));
  return made;
}

/** Lets the upper end of what scrolls fade into its ground, once something has moved out there. */
export function fadeAtStart(ground: "paper" | "ink", width = 0): NodeSpec {
  const made = image("fadeTop", ground === "ink" ? "list_fade_top_ink" : "list_fade_top", {
    width,
    height: 32,
  });
  made.components.push(use(Edges, { left: 0, right: 0, top: 0 }), use(ListFade, { atStart: true }));
  return made;
}

// ---- tabs: each as wide as its owner says and as high as its strip ---------------------------------------------------

interface TabSize extends Pick<NodeSettings, "width" | "height"> {
  /** Paper for dark letters. */
  ground?: "ink" | "paper";
}

const ofGround = (frame: string, ground = "ink") => (ground === "paper" ? `${frame}_paper` : frame);

/** Line to the next tab, plate of the chosen one, what the tab shows, red dot. */
export function tab<T extends Component>(
  name: string,
  type: ComponentClass<T>,
  { width = 160, height = 72, ground }: TabSize,
  ...face: NodeSpec[]
): NodeSpec {
  return node(
    name,
    { width, height },
    use(type),
    withEdges(image("line", "divider", { width: 4, height: height - 36, active: false }), { right: -2 }),
    // It covers the lines at both its sides.
    withEdges(image("plate", ofGround("tab_plate", ground), { width, height: height - 8, active: false }), {
      left: -1,
      right: -1,
    }),
    ...face,
    withEdges(redDot(), { right: 5, top: 0 }),
  );
}

const caption = (name: string, width = 160) =>
  text(name, "", { size: 30, color: "#CBD8D3", fit: width - 16, spelling: asCaption });

/** A tab with a caption, filled by `CommonGameTap`. */
export const textTab = (size: TabSize = {}) =>
  tab("tab", CommonGameTap, size, caption("caption", size.width));

/** A tab with a caption and a padlock, filled by `CommonTabItem`. */
export const lockTab = (size: TabSize = {}) =>
  tab(
    "tab",
    CommonTabItem,
    size,
    caption("lblName", size.width),
    image("imgLock", "cell_lock", { scale: 0.4, x: (size.width ?? 160) / 2 - 26, active: false }),
  );

const whitePicture = () => image("typeImg", "", { height: 46, width: 46, tint: 0xc2c2c2 });

/** A tab with a white picture, filled by `FightTypeTapItem`. */
export const pictureTab = (size: TabSize = {}) => tab("tab", FightTypeTapItem, size, whitePicture());

/** A tab with a word as its picture, which keeps its own size; filled by `FightTypeTapItem`. */
export const letteredTab = (size: TabSize = {}) =>
  tab("tab", FightTypeTapItem, size, image("typeImg", "", { sizeToPicture: true, tint: 0xc2c2c2 }));

/** A tab with a white picture, filled by `TypeTapItem` or by a feature's own class. */
export const typeTab = (size: TabSize = {}, cell: ComponentClass<FightTypeTapItem> = TypeTapItem) =>
  tab("tab", cell, size, whitePicture());

/** A tab of a tabbed window, filled by `CommonMenuTap`. */
export const menuTab = (size: TabSize = {}) => {
  const face = textTab(size);
  return node("tab", face.settings, use(CommonMenuTap), { ...face, name: "gameTap" });
};

/**
 * A few tabs that are always there, each a button of its own: the view calls `markTab` for each. They share the width of
 * the strip.
 */
export function buttonTabs(
  { width, height = 72, ground, ...place }: NodeSettings & TabSize & { width: number },
  ...tabs: [name: string, caption: string, red: string][]
): NodeSpec {
  const size = { width: (width - 8) / tabs.length, height, ground };
  const made = tabs.map(([name, words, red], i) => {
    const one = tab(
      name,
      Button,
      size,
      text("label", words, { ...tapLetters(false), size: 30, spelling: asCaption }),
    );
    const mark = one.children[one.children.length - 1];
    one.children[one.children.length - 1] = { ...mark, name: red };
    return { ...one, settings: { ...one.settings, x: (i - (tabs.length - 1) / 2) * size.width } };
  });
  return image("tabs", ofGround("tab_trough", ground), { ...place, width, height }, ...made);
}

interface StripSettings extends NodeSettings, Settings<List> {
  width: number;
  /** What the tabs are: `textTab` if left out, `lockTab`, `pictureTab`. */
  tab?: (size: TabSize) => NodeSpec;
  /** Width of the tabs, for those whose owner does not set it. */
  tabWidth?: number;
  ground?: TabSize["ground"];
}

/** A strip of tabs: bind it as `List`. An equal share of the node's width fits all tabs into it. */
export function tabStrip(
  name: string,
  { width, height = 72, tab = textTab, tabWidth, ground, ...settings }: StripSettings,
): NodeSpec {
  const tmpPrefab = prefab(() => tab({ width: tabWidth, height, ground }));
  // The trough is 4 wider than its tabs on either side.
  const strip = scrollList(name, {
    ...settings,
    width: width - 8,
    height,
    horizontal: true,
    fade: "rows",
    tmpPrefab,
  });
  return {
    ...strip,
    children: [image("trough", ofGround("tab_trough", ground), { width, height }), ...strip.children],
  };
}
