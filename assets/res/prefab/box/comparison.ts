import type { Component, ComponentClass } from "@/engine/Component";
import { Button } from "@/engine/components/Button";
import { InputBlocker } from "@/engine/components/InputBlocker";
import { Row } from "@/engine/components/Row";
import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { button, image, pictureButton, text } from "@/foundation/kit/basics";
import { tickBox } from "@/foundation/kit/controls";
import { WHOLE } from "@/foundation/kit/frames";
import { breathing, moving, turning } from "@/foundation/kit/motion";
import { badge, messagePanel } from "@/foundation/kit/panels";
import { cellRack } from "@/foundation/kit/rows";
import { forceLine } from "./lines";

/** What the comparison of one kind of pieces is made of. */
interface Parts {
  /** The large cell of the drawn piece, 208 wide; the further ones have the same. */
  large: () => NodeSpec;
  /** Cell and attributes of the worn piece, and of the loose one. */
  worn: NodeSpec[];
  loose: NodeSpec[];
  /** What is sold after a swap while the tick is on. */
  noun: string;
}

/** The view keeps to no edges, since that of the forge is moved beside the screen. */
const ANY_SCREEN = { ...WHOLE, height: 2000 };
const SIDE = { width: 702, height: 268 };
/** Middle of a side's cell, and the left end of its words. */
export const CELL_AT = { x: -256, y: -4 };
export const WORDS_X = -160;

/** Gold all around the stronger side, and a word for it. */
const stronger = (name: string) =>
  node(
    name,
    { ...SIDE, active: false },
    moving(
      image("rim", "res/ui/forge/better", { width: SIDE.width + 36, height: SIDE.height + 36 }),
      breathing,
    ),
    image(
      "plaque",
      "name_plate",
      { x: 250, y: SIDE.height / 2, width: 140, height: 52 },
      text("label", "更强", { size: 30, serif: true, color: "#FFF3D2" }),
    ),
  );

const side = (name: string, y: number, nameLabel: string, ...children: NodeSpec[]) =>
  node(
    name,
    { ...SIDE, y },
    use(InputBlocker),
    messagePanel("ground", SIDE),
    image("rule", "rule", { x: 82, y: 2, width: 484, height: 4, opacity: 90 }),
    text(nameLabel, "", { x: WORDS_X, y: 90, anchorX: 0, size: 34, serif: true, fit: 320 }),
    ...children,
  );

/** The drawn piece in a light, the worn one above the loose one, and what to do with that. */
export function comparison<T extends Component>(
  view: ComponentClass<T>,
  name: string,
  parts: Parts,
): NodeSpec {
  const mark = { x: -336, y: 100 };
  return node(
    name,
    WHOLE,
    use(view),
    node(
      "touchNode",
      ANY_SCREEN,
      use(Button),
      image("shade", "veil", ANY_SCREEN),
      image("deeperShade", "veil", ANY_SCREEN),
    ),
    node(
      "box",
      { y: 458 },
      moving(image("rays", "rays", { width: 520, height: 520 }), turning(24)),
      cellRack("list", { cell: prefab(() => node("card", {}, parts.large())) }),
      parts.large(),
      text("nName", "", { y: -138, size: 40, serif: true, outline: 6 }),
    ),
    side(
      "selfNode",
      124,
      "selfItemName",
      forceLine("myWarNum", { x: WORDS_X, y: 36 }),
      ...parts.worn,
      badge("worn", "当前", mark),
      stronger("selfBetter"),
    ),
    side(
      "newNode",
      -244,
      "itemName",
      forceLine(
        "warNum",
        { x: WORDS_X, y: 36 },
        image("upImg", "up", { width: 34, height: 34 }),
        text("lblDifference", "", { size: 30, bold: true }),
      ),
      ...parts.loose,
      badge("new", "新", { ...mark, kind: "jade" }),
      stronger("better"),
    ),
    node(
      "buttons",
      { y: -446, height: 84 },
      use(Row, { gap: 60 }),
      button("btnOut", "出售", { kind: "jade" }),
      button("btnChange", "", {}, image("changeImg", "")),
    ),
    tickBox("btnTick", `替换后自动出售原${parts.noun}`, { x: -140, y: -530, ground: "ink" }),
    pictureButton("btnClose", "close", { y: -608 }),
  );
}
