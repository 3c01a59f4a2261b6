import type { Component, ComponentClass } from "@/engine/Component";
import { Button } from "@/engine/components/Button";
import { EditBox } from "@/engine/components/EditBox";
import { Particles } from "@/engine/components/Particles";
import { type NodeSettings, type NodeSpec, node, type Prefab, prefab, use } from "@/engine/layout";
import { driven, image, pictureButton, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { progressBar } from "@/foundation/kit/controls";
import { everywhere, POPUP_HEADER, popupView, WHOLE, withEdges } from "@/foundation/kit/frames";
import { playerHead } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { rankBadge } from "@/foundation/kit/marks";
import { bobbing, breathing, moving } from "@/foundation/kit/motion";
import { card, emptyState } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { menuFrame } from "@/foundation/kit/windows";
import type { LegionRankItem } from "@/legion/camp/LegionRankItem";
import { LegionView } from "@/legion/camp/LegionView";
import { BannerPicker } from "@/legion/parts/BannerPicker";
import { LegionAvatar } from "@/legion/parts/LegionAvatar";
import { PersonLine } from "@/legion/parts/PersonLine";
import type { RankedPlayerItem } from "@/legion/parts/RankedPlayerItem";
import { rankBoard, rankRowStart } from "@/pvp/cells/layouts";
import { FilterEditBox } from "@/startup/login/views/FilterEditBox";

// What the layouts of the legion and of its contests are made of.

/** Where the legion's pictures lie, and the small signs. */
export const ART = "res/ui/legion";
export const ICONS = "common/atlas/icon";
/** Width of a row in a popup, and in a page. */
export const ROW = 642;
export const PAGE_ROW = 718;

type Words = Parameters<typeof text>[2];

/** Words that begin at x, y. */
export const words = (name: string, what: string, x: number, y: number, style: Words = {}) =>
  text(name, what, { x, y, anchorX: 0, ...style });

/** Spelling for Chinese that wraps: a blank in it is no reason to begin a new line. */
export const unbroken = (what: string) => what.replaceAll(" ", "\u00a0");

/** A caption and, right behind it, the label "name" with its value. */
export function fact(
  name: string,
  caption: string,
  x: number,
  y: number,
  ground = onInk,
  size = 24,
): NodeSpec {
  return node(
    `${name}Line`,
    { x, y },
    words("caption", caption, 0, 0, { size, color: ground.minor }),
    words(name, "", caption.length * size + (caption.endsWith("：") ? 0 : 10), 0, {
      size,
      bold: true,
      color: ground.title,
    }),
  );
}

/** A bar with its words in the label "name". */
export function labelledBar(
  bar: string,
  name: string,
  settings: Parameters<typeof progressBar>[1],
): NodeSpec {
  const made = progressBar(bar, settings);
  return {
    ...made,
    children: made.children.map((child) => (child.name === "label" ? { ...child, name } : child)),
  };
}

/** A legion's banner, which code chooses. */
export const banner = (name: string, size: number, place: NodeSettings = {}) =>
  image(name, "", { ...place, width: size, height: size });

/** The sign of force, and the label "lblForce" behind it. */
export const force = (x: number, y: number, color: string) => [
  image("forceSign", "common/atlas/item/icon_force", { x: x + 13, y, width: 26, height: 26 }),
  words("lblForce", "", x + 30, y, { bold: true, color }),
];

/** A player from the left edge of the head on, 330 wide or as wide as `width`: bind it as `PersonLine`. */
export function person(
  name: string,
  { ground = onPaper, width = 330, ...place }: NodeSettings & { ground?: typeof onPaper },
): NodeSpec {
  const hasLevel = width >= 330;
  return node(
    name,
    place,
    use(PersonLine),
    playerHead("head", { x: 42, size: 84 }),
    words("lblName", "", 96, 20, {
      size: hasLevel ? 28 : 24,
      bold: true,
      color: ground.title,
      fit: width - 96,
    }),
    words("lblLv", "", 96, -20, { size: 22, color: ground.minor, active: hasLevel }),
    ...force(hasLevel ? 176 : 96, -20, ground.body),
  );
}

/** Layout of a row on the paper card "bgSp". */
export function cardRow<T extends Component>(
  type: ComponentClass<T>,
  name: string,
  size: { width: number; height: number },
  ...children: NodeSpec[]
): Prefab {
  return prefab(() => node(name, size, use(type), card("bgSp", size), ...children));
}

/** The list "list" between two margins of its parent, and "nodeEmpty" in its place. */
export function rows(
  row: Prefab,
  empty: string,
  { top, bottom = 30 }: { top: number; bottom?: number },
  width = ROW,
): NodeSpec {
  const list = scrollList("list", {
    width,
    height: 600,
    lineGap: 10,
    columnGap: 12,
    topGap: 8,
    tmpPrefab: row,
  });
  return withEdges(
    node(
      "rows",
      { width, height: 600 },
      withEdges(list, { top: 0, bottom: 0 }),
      emptyState("nodeEmpty", empty, { active: false }),
    ),
    { top, bottom },
  );
}

/** The camp's clearing as the head of a popup, with things standing on it. */
export const campScene = (height: number, ...children: NodeSpec[]) => ({
  picture: `${ART}/bg_legion_02`,
  foot: 640,
  height,
  children,
});

/** The same, or another scene, as the first child of a `popupView`. */
export const headOf = ({ children, ...scene }: ReturnType<typeof campScene>) =>
  paintedHead(scene, ...children);

/** A building of the camp, standing at x, y. */
export const landmark = (name: string, x: number, y: number, scale = 1) =>
  image(name, `${ART}/${name}`, { x, y: y - 20 * scale, anchorY: 0, scale });

/** Light that comes and goes behind something. */
export const halo = (x: number, y: number, size: number) =>
  moving(image("halo", "glow", { x, y, width: size, height: size }), breathing);

/** Sparks that rise from an area. */
export const sparks = (x: number, y: number, width: number, count: number) =>
  node(
    "sparks",
    { x, y },
    use(Particles, {
      picture: `${ART}/spark`,
      count,
      rate: count / 2.4,
      life: [1.4, 2.4],
      area: [width, 20],
      angle: [75, 105],
      speed: [50, 130],
      scale: [1, 0.2],
    }),
  );

/** A swing to and fro by so many degrees. */
export const swaying = (degrees: number, seconds: number): Parameters<typeof moving>[1] => ({
  angle: [
    [0, -degrees],
    [seconds / 2, degrees, "sineInOut"],
    [seconds, -degrees, "sineInOut"],
  ],
});

/** The banner "imgChosen" held high, as the hero of a stage. */
export const chosenBanner = (y: number, size: number) => [
  halo(0, y, 2 * size),
  moving(banner("imgChosen", size, { y }), bobbing(y)),
];

/** All banners in a grid: bind it as `BannerPicker`. */
export function bannerPicker(
  name: string,
  size: number,
  place: NodeSettings & { width: number; height: number },
): NodeSpec {
  const box = { width: size, height: size };
  const cell = prefab(() =>
    node(
      "banner_item",
      box,
      use(LegionAvatar),
      image("chosen", "card_chosen", { ...box, active: false }),
      banner("imgBanner", size - 14),
    ),
  );
  const made = scrollList(name, {
    ...place,
    columnGap: 4,
    lineGap: 4,
    lackCenter: true,
    fade: false,
    tmpPrefab: cell,
  });
  return driven(made, BannerPicker);
}

/** A box in which the player writes for others to read; forbidden words go. */
export function filtered(box: NodeSpec): NodeSpec {
  return {
    ...box,
    components: box.components.map((one) => (one.type === EditBox ? { ...one, type: FilterEditBox } : one)),
    children: box.children.map(filtered),
  };
}

/** The root of a page of a menu. */
export const menuPageOf = <T extends Component>(
  view: ComponentClass<T>,
  name: string,
  ...children: NodeSpec[]
) => node(name, WHOLE, use(view), everywhere(), ...children);

/** The frame with tabs that both menus of the legion hold. */
export function legionFrame(name: string): NodeSpec {
  const tips = withEdges(pictureButton("btnTips", "rules", { x: 325, active: false }), { top: 10 });
  return menuPageOf(LegionView, name, menuFrame("bgMenu", { background: `${ART}/bg_legion_02` }, tips));
}

/** One of the legion's two menus. */
export const legionMenu = <T extends Component>(view: ComponentClass<T>, name: string) =>
  menuPageOf(view, name, node("viewNode", WHOLE, everywhere(), legionFrame("legionView")));

/** Layout of a legion's row on a board, for `LegionRankItem` or a class derived from it. */
export function legionRankRow(type: ComponentClass<LegionRankItem>): Prefab {
  const size = { width: 646, height: 96 };
  return cardRow(
    type,
    "legion_rank_item",
    size,
    rankBadge("place", { x: -259 }),
    banner("imgBanner", 80, { x: -157 }),
    words("lblName", "", -105, 17, { size: 28, bold: true, color: onPaper.title, fit: 230 }),
    ...rankRowEnd(),
    node("btnRow", size, use(Button)),
  );
}

/** Layout of a player's row on a board, for a class derived from `RankedPlayerItem`. */
export function playerRankRow(type: ComponentClass<RankedPlayerItem>): Prefab {
  return prefab(() =>
    node("rank_item", { width: 646, height: 96 }, use(type), ...rankRowStart(646), ...rankRowEnd()),
  );
}

const rankRowEnd = () => [
  words("lblTitle", "", -105, -17, { size: 22, color: onPaper.minor }),
  text("lblProgress", "", { x: 223, size: 28, bold: true, color: onPaper.title, fit: 150 }),
];

/** A popup that a board "board" fills, above whatever takes `foot` units at its lower end. */
export function boardPopup<T extends Component>(
  view: ComponentClass<T>,
  name: string,
  caption: string,
  row: Prefab,
  foot = 0,
  ...children: NodeSpec[]
): NodeSpec {
  const height = 1240;
  const board = rankBoard("board", { height: height - POPUP_HEADER - 24 - foot, row });
  return popupView(view, name, caption, { height }, withEdges(board, { top: POPUP_HEADER + 1 }), ...children);
}
