// What the layouts of tactics share.
import { type NodeSettings, node, prefab, use } from "@/engine/layout";
import { ART } from "@/equipment/draws/layouts";
import { LadderItem } from "@/equipment/tactics/LadderItem";
import { WarDrawBtn } from "@/equipment/tactics/WarDrawBtn";
import { WarItem } from "@/equipment/tactics/WarItem";
import { button, image, levelLabel, quietDot, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { price, tickBox } from "@/foundation/kit/controls";
import { withEdges } from "@/foundation/kit/frames";
import { counter } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { badge, card } from "@/foundation/kit/panels";

/** The counter of pages in the title bar's left end. */
export const pagesCounter = (name: string) => withEdges(counter(name, { x: -278 }), { top: 24 });

/** The cell of a tactic with its name below, on paper or on a standard's cloth. */
export const warItem = (name: string, place: NodeSettings = {}, isOnCloth = false) =>
  node(
    name,
    { width: 110, height: 148, ...place },
    use(WarItem),
    image("frame", "", { y: 14, width: 102, height: 102 }),
    image("icon", "", { y: 15, width: 84, height: 84 }),
    levelLabel("lblLv", { x: 44, y: -20, anchorX: 1, size: 22, outline: 5 }),
    text("lblName", "", {
      y: -55,
      size: 23,
      bold: true,
      fit: 108,
      ...(isOnCloth ? { color: "#FFF3D2", outline: 5 } : { color: onPaper.title }),
    }),
    badge("worn", "上阵", { kind: "jade", x: -53, y: 56, active: false }),
    quietDot("red", { x: 42, y: 58 }),
  );

const RUNG = { width: 642, height: 116 };

const rung = prefab(() =>
  node(
    "ladder_item",
    RUNG,
    use(LadderItem),
    card("ground", RUNG),
    text("lblLevel", "", { x: -262, size: 32, serif: true, color: onPaper.title }),
    text("lblEffect", "", {
      x: -206,
      y: 16,
      anchorX: 0,
      align: "left",
      bold: true,
      size: 23,
      color: onPaper.title,
      wrap: 510,
    }),
    text("lblCondition", "", { x: -206, y: -32, anchorX: 0, size: 22 }),
    badge("current", "当前", { x: -320, y: 42 }),
  ),
);

/** The "list" of a suit's or a skill's levels. */
export const ladder = (y: number, height: number) =>
  scrollList("list", { y, width: RUNG.width, height, lineGap: 8, tmpPrefab: rung });

const research = (name: string, count: number, x: number, kind: "jade" | "gold") =>
  node(
    name,
    { x, y: -28 },
    use(WarDrawBtn, { count }),
    button(
      "btnRecurit",
      `研究${count}次`,
      { width: 322, kind, inset: 124 },
      price("lblPrice", { x: -91, width: 112, shortColor: "#e54121" }),
      quietDot("red", { x: 153, y: 36 }),
    ),
  );

/** The buttons "one" and "five" below a tick of this name. */
export const researchButtons = (tick: string) =>
  node(
    "buttons",
    {},
    tickBox(tick, "跳过动画", { x: -58, y: 46, ground: "ink" }),
    research("one", 1, -174, "jade"),
    research("five", 5, 174, "gold"),
  );

/** Tents and hills above the lists of tactics; so low a head has no room for the ground before them. */
export const CAMP_HEAD = { picture: `${ART}/drill_ground`, foot: 606, height: 210 };
