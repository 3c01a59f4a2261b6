import type { Component, ComponentClass } from "@/engine/Component";
import { Button } from "@/engine/components/Button";
import { InputBlocker } from "@/engine/components/InputBlocker";
import { Row } from "@/engine/components/Row";
import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { button, image, pictureButton, text } from "@/foundation/kit/basics";
import { tickBox } from "@/foundation/kit/controls";
import { ACROSS, WHOLE, winged } from "@/foundation/kit/frames";
import { breathing, moving, turning } from "@/foundation/kit/motion";
import { badge, inkPanel, messagePanel } from "@/foundation/kit/panels";
import { cellRack } from "@/foundation/kit/rows";
import { Triumph } from "@/foundation/widget/frames/Triumph";
import { forceLine } from "./lines";

/** What the comparison of one kind of pieces is made of. */
interface Parts {
  /** The place in which the drawn piece is shown, a picture of `ui/forge`. */
  scene: string;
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
/** From the drawn piece's middle to the edge of the desk below it. */
const DESK = -190;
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

const side = (name: string, y: number, nameLabel: string, light: string, ...children: NodeSpec[]) =>
  node(
    name,
    { ...SIDE, y },
    use(InputBlocker),
    messagePanel("ground", SIDE),
    image(light, "res/ui/forge/light", { ...CELL_AT, width: 250, height: 300, opacity: 130 }),
    image("rule", "rule", { x: 82, y: 2, width: 484, height: 4, opacity: 90 }),
    text(nameLabel, "", { x: WORDS_X, y: 90, anchorX: 0, size: 34, serif: true, fit: 320 }),
    ...children,
  );

/** The drawn piece in its place, on the desk the worn one above the loose one, and what to do with that. */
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
    use(Triumph),
    node(
      "touchNode",
      ANY_SCREEN,
      use(Button, { isVeil: true }),
      image("dark", "white", { ...ANY_SCREEN, tint: 0x0c1418 }),
    ),
    node(
      "box",
      { y: 458 },
      image("scene", `res/ui/forge/${parts.scene}`, { y: DESK, anchorY: 0 }),
      moving(image("rays", "rays_white", { width: 560, height: 560, opacity: 200 }), turning(24)),
      image("desk", "desk", { y: DESK, anchorY: 1, width: ACROSS, height: 1200 }),
      cellRack("list", { cell: prefab(() => node("card", {}, parts.large())) }),
      parts.large(),
      inkPanel(
        "sign",
        { y: DESK + 12, width: 280, height: 58 },
        text("nName", "", { size: 36, serif: true, fit: 240 }),
      ),
    ),
    side(
      "selfNode",
      82,
      "selfItemName",
      "selfLight",
      winged("swap", { y: -178 }, image("sign", "res/ui/forge/automatic", { width: 44, height: 44 })),
      forceLine("myWarNum", { x: WORDS_X, y: 36 }),
      ...parts.worn,
      badge("worn", "当前", mark),
      stronger("selfBetter"),
    ),
    side(
      "newNode",
      -274,
      "itemName",
      "light",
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
      { y: -472, height: 84 },
      use(Row, { gap: 60 }),
      button("btnOut", "出售", { kind: "jade" }),
      button("btnChange", "", {}, image("changeImg", "")),
    ),
    // Its words take no tap: whoever slips off a button right above them would have the next old piece sold.
    tickBox("btnTick", `替换后自动出售原${parts.noun}`, { x: -140, y: -550, width: 64, ground: "ink" }),
    pictureButton("btnClose", "close", { y: -618 }),
  );
}
