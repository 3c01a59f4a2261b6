import { Button } from "@/engine/components/Button";
import { EditBox } from "@/engine/components/EditBox";
import { InputBlocker } from "@/engine/components/InputBlocker";
import { ProgressBar } from "@/engine/components/ProgressBar";
import { Row } from "@/engine/components/Row";
import { Slider } from "@/engine/components/Slider";
import { Sprite } from "@/engine/components/Sprite";
import { Toggle } from "@/engine/components/Toggle";
import { type NodeSettings, type NodeSpec, node, prefab, type Settings, use } from "@/engine/layout";
import { AmountPicker } from "@/foundation/widget/AmountPicker";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { LegionExaminItem } from "@/foundation/widget/list/LegionExaminItem";
import { PageSelectView } from "@/foundation/widget/list/PageSelectView";
import { button, image, KIT, pictureButton, redDot, split, text } from "./basics";
import { onInk, onPaper } from "./colors";
import { PAGE_HEADER, withEdges } from "./frames";
import { scrollList } from "./lists";

// What the player presses, drags and writes into.

/** Width of the dark tag with the price on a gold button. */
const TAG = 128;

/** A gold button with its price, which the player's holdings colour: bind `PriceLabel` by the name "cost". */
export function costButton(
  name: string,
  caption: string,
  { width = 340, height = 84, red, ...place }: NodeSettings & { height?: 84 | 76 | 72; red?: string } = {},
): NodeSpec {
  const tag = price("cost", { x: 14 + TAG / 2 - width / 2, width: TAG });
  return button(name, caption, { ...place, width, height, red, inset: TAG + 12 }, tag);
}

/** A price on its dark tag: icon and amount. */
export function price(
  name: string,
  { width = TAG, ...settings }: NodeSettings & Settings<PriceLabel> = {},
): NodeSpec {
  const [place, style] = split<Settings<PriceLabel>>(settings);
  return node(
    name,
    { ...place, width, height: 40 },
    use(Sprite, { picture: `${KIT}/price_tag` }),
    use(PriceLabel, style),
    image("icon", "", { x: 22 - width / 2, width: 30, height: 30 }),
    text("price", "", { x: 42 - width / 2, anchorX: 0, size: 26, bold: true, fit: width - 48 }),
  );
}

/** A price on paper, which needs no tag. */
export function paperPrice(
  name: string,
  { width = 180, ...settings }: NodeSettings & Settings<PriceLabel> = {},
): NodeSpec {
  const [place, style] = split<Settings<PriceLabel>>(settings);
  return node(
    name,
    { ...place, width, height: 40 },
    use(PriceLabel, { color: onPaper.price, shortColor: onPaper.short, ...style }),
    use(Row, { gap: 6 }),
    image("icon", "", { width: 38, height: 38 }),
    text("price", "", { size: 28, bold: true, fit: width - 44 }),
  );
}

interface BarSettings extends NodeSettings {
  /** gold: progress; jade: experience, own life; red: enemy's life; blue: time. */
  kind?: "gold" | "jade" | "red" | "blue";
  /** 32 has room for a text named "label", 18 has none. */
  height?: 32 | 18;
}

/** A bar that fills: bind it as `ProgressBar`. */
export function progressBar(
  name: string,
  { kind = "gold", height = 32, width = 340, ...place }: BarSettings = {},
): NodeSpec {
  const thin = height === 18 ? "_18" : "";
  return node(
    name,
    { ...place, width, height },
    use(Sprite, { picture: `${KIT}/bar_trough${thin}` }),
    use(ProgressBar),
    image("fill", `bar_${kind}${thin}`, { width: width - 6, height: height - 6 }),
    ...(thin ? [] : [text("label", "", { size: 22, bold: true, outline: 5, fit: width - 12 })]),
  );
}

/** A choice with its words to the right, which take the tap, too: bind it as `Toggle`. */
export function tickBox(
  name: string,
  words: string,
  {
    ground = "paper",
    width = 64 + 26 * words.length,
    ...place
  }: NodeSettings & { ground?: "paper" | "ink" } = {},
): NodeSpec {
  return node(
    name,
    { ...place, width, height: 64, anchorX: 32 / width },
    use(Toggle),
    image("box", "tick_box"),
    image("tick", "tick", { active: false }),
    text("lblTick", words, { x: 30, anchorX: 0, size: 26, color: (ground === "ink" ? onInk : onPaper).body }),
  );
}

/** A line that the player writes: bind it as `EditBox`. */
export function editBox(
  name: string,
  placeholder: string,
  settings: NodeSettings & Settings<EditBox> = {},
): NodeSpec {
  const [place, style] = split<Settings<EditBox>>(settings);
  return node(
    name,
    { width: 400, height: 64, ...place },
    use(Sprite, { picture: `${KIT}/input_box` }),
    use(EditBox, { placeholder, ...style }),
  );
}

/** A box to write into, with a button "btnSearch" at its right end. */
export function searchBox(
  name: string,
  placeholder: string,
  { width = 560, ...settings }: NodeSettings & Settings<EditBox> = {},
): NodeSpec {
  const [{ x = 0, y = 0, ...place }, style] = split<Settings<EditBox>>(settings);
  const [field, gap, search] = [width - 150, 10, 140];
  return node(
    `${name}Row`,
    { x, y, ...place, width, height: 64 },
    editBox(name, placeholder, { x: (field - width) / 2, width: field, isSearch: true, ...style }),
    button("btnSearch", "搜索", {
      x: (width - search) / 2,
      width: width - field - gap,
      height: 64,
      kind: "jade",
    }),
  );
}

/** Units beyond either end of a slider: half its knob, and a little for the finger. */
const SLIDER_MARGIN = 30;

/** A share to drag: bind it as `Slider`. */
export function slider(name: string, { width = 340, ...place }: NodeSettings = {}): NodeSpec {
  return node(
    name,
    // The finger needs more room than the eye.
    { ...place, width: width + 2 * SLIDER_MARGIN, height: 64 },
    use(Slider, { margin: SLIDER_MARGIN }),
    image("trough", "bar_trough_18", { width: width + 18, height: 18 }),
    image("fill", "bar_gold_18", { x: -width / 2 - 6, anchorX: 0, width: 12, height: 12 }),
    image("handle", "slider_knob"),
  );
}

/** Minus, amount, plus and a slider below: bind it as `AmountPicker`. */
export function amountPicker(name: string, { width = 460, ...place }: NodeSettings = {}): NodeSpec {
  return node(
    name,
    { ...place, width, height: 132 },
    use(AmountPicker),
    pictureButton("btnReduce", "minus_large", { x: -112, y: 34 }),
    image("ground", "input_box", { y: 34, width: 130, height: 56 }),
    text("lblAmount", "1", { y: 34, size: 28, bold: true, color: onPaper.title, fit: 122 }),
    pictureButton("btnAdd", "plus_large", { x: 112, y: 34 }),
    slider("slider", { y: -34, width: width - 60 }),
  );
}

/** Shows a choice and unfolds all others when it is touched: bind it as `PageSelectView`. */
export function selector(name: string, { width = 240, ...place }: NodeSettings = {}): NodeSpec {
  const option = prefab(() =>
    node(
      "option",
      { width: width - 20, height: 56 },
      use(LegionExaminItem),
      text("lblName", "", { fit: width - 40 }),
    ),
  );
  const inside = { width: width - 20, height: 56 };
  return node(
    name,
    { ...place, width, height: 64 },
    use(PageSelectView),
    node(
      "btnSelect",
      { width, height: 64 },
      use(Button),
      image("ground", "wooden_sign", { width, height: 56 }),
    ),
    text("lblSelect", "", { x: -12, fit: width - 60 }),
    node("arrow", { x: width / 2 - 28 }, image("sign", "next", { angle: -90, scale: 0.5 })),
    node(
      "panel",
      { anchorY: 1, width, height: 76, active: false },
      use(InputBlocker),
      withEdges(image("ground", "wooden_sign", { width, height: 76 }), { top: 0, bottom: 0 }),
      withEdges(scrollList("listOptions", { ...inside, tmpPrefab: option, fade: false }), {
        top: 10,
        bottom: 10,
      }),
    ),
  );
}

const DISC = 80;

interface MenuSettings extends NodeSettings {
  /** Width of the disc, where there is no room for the usual one. */
  disc?: number;
  /** Name of the red mark. */
  red?: string;
}

/** A round button with its caption below; "lblTime" between them takes a countdown. */
export function menuButton(
  name: string,
  picture: string,
  caption: string,
  { red = "red", disc = DISC, ...place }: MenuSettings = {},
): NodeSpec {
  const [y, scale] = [disc / 2 - 24, disc / DISC];
  return node(
    name,
    { ...place, width: disc + 24, height: 112 },
    use(Button),
    image("disc", "menu_disc", { y, scale }),
    image("icon", picture, { y, scale, width: 44, height: 44 }),
    text("label", caption, { y: -37, size: 23, bold: true, color: "#FFF7E4", outline: 5, fit: 116 }),
    redDot(red, { x: 30, y: 44 }),
  );
}

/** A `menuButton` below a page's title bar, at the left or right edge, in line 0, 1, 2 …; `sign` is a word like "chest". */
export function sideMenu(
  name: string,
  sign: string,
  caption: string,
  side: "left" | "right",
  line: number,
  red = `${name}Red`,
): NodeSpec {
  const made = menuButton(name, `res/ui/main/atlas/main/icon_${sign}`, caption, {
    x: side === "left" ? -317 : 317,
    red,
  });
  return withEdges(made, { top: PAGE_HEADER + 12 + 116 * line });
}

/** Letters of a countdown or a gain over pictures. */
export const overPicture = { size: 22, bold: true, color: onInk.gain, outline: 5 };
