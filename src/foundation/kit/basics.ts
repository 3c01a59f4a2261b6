import type { Component, ComponentClass } from "@/engine/Component";
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import { Sprite } from "@/engine/components/Sprite";
import { type NodeSettings, type NodeSpec, node, type Settings, use } from "@/engine/layout";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BUTTON_LETTERS } from "@/foundation/widget/buttonLook";
import { titleGold } from "./colors";
import { asCaption, asLevel } from "./spelling";

/** Atlas of the pieces that every screen is built from. */
export const KIT = "common/atlas/kit";

type TextSettings = NodeSettings & Settings<Label>;

const NODE_KEYS = new Set(
  "x y width height anchorX anchorY scale scaleX scaleY angle opacity tint active".split(" "),
);

/** Parts settings of a node and of its one component, written in one record. */
export function split<T extends object>(settings: NodeSettings & T): [NodeSettings, T] {
  const entries = Object.entries(settings);
  const pick = (own: boolean) => Object.fromEntries(entries.filter(([key]) => NODE_KEYS.has(key) === own));
  return [pick(true), pick(false) as T];
}

/** A line of text. Without a width its anchor decides where it begins; with one, `align` does. */
export function text(name: string, words: string, settings: TextSettings = {}): NodeSpec {
  const [place, style] = split<Settings<Label>>(settings);
  return node(name, place, use(Label, { text: words, ...style }));
}

/** Words in several colours, with pictures and links: bind it as `RichText`. */
export function richText(
  name: string,
  words: string,
  settings: NodeSettings & Settings<RichText> = {},
): NodeSpec {
  const [place, style] = split<Settings<RichText>>(settings);
  return node(name, place, use(RichText, { text: words, ...style }));
}

/** A level: the text "#12" is drawn as Lv.12. */
export function levelLabel(name: string, settings: TextSettings = {}): NodeSpec {
  return text(name, "", { bold: true, spelling: asLevel, ...settings });
}

/** A line of title letters in gold. */
export function title(name: string, words: string, settings: TextSettings = {}): NodeSpec {
  return text(name, words, {
    size: 42,
    serif: true,
    gradient: titleGold,
    outline: 6,
    outlineColor: "#24160B",
    ...settings,
  });
}

/** A picture by its path; a frame of the kit by its bare name. Views bind it as `SpriteExtends`. */
export function image(
  name: string,
  picture: string,
  settings: NodeSettings & Settings<Sprite> = {},
  ...children: NodeSpec[]
): NodeSpec {
  const [place, style] = split<Settings<Sprite>>(settings);
  const path = picture === "" || picture.includes("/") ? picture : `${KIT}/${picture}`;
  return node(name, place, use(SpriteExtends, { picture: path, ...style }), ...children);
}

/** The red mark of something that waits; hidden until code shows it. */
export function redDot(name = "red", settings: NodeSettings = {}): NodeSpec {
  return image(name, "dot", { active: false, ...settings });
}

/** The small mark of something that could be improved; hidden until code shows it. */
export function quietDot(name = "red", settings: NodeSettings = {}): NodeSpec {
  return image(name, "dot_quiet", { active: false, ...settings });
}

export interface ButtonSettings extends NodeSettings {
  /** Gold for the one thing to do here, jade for the rest, red for what cannot be undone. */
  kind?: keyof typeof BUTTON_LETTERS;
  /** Its red mark is lit from the start: the button shows only while there is something to get. */
  isLit?: boolean;
  /** 84 main, 76 dialog, 72 in a row, 64 small. */
  height?: 84 | 76 | 72 | 64;
  /** Name of a red mark in the corner. */
  red?: string;
  /** Name of the caption's label. */
  label?: string;
  /** Units at the left end that the caption leaves to something else. */
  inset?: number;
}

/** A button with a caption. */
export function button(
  name: string,
  caption: string,
  settings: ButtonSettings = {},
  ...children: NodeSpec[]
): NodeSpec {
  const { kind = "gold", isLit = false, red, label = "label", inset = 0, ...place } = settings;
  const { width = 232, height = 84 } = place;
  const size = height >= 76 ? 32 : 28;
  const picture = `${KIT}/button_${kind}_${height}`;
  return node(
    name,
    { ...place, width, height },
    use(Sprite, { picture }),
    use(Button, { pressedPicture: `${picture}_down` }),
    text(label, caption, {
      x: inset / 2,
      size,
      bold: true,
      fit: width - 24 - inset,
      spelling: asCaption,
      greyLook: BUTTON_LETTERS.grey,
      ...BUTTON_LETTERS[kind],
    }),
    ...children,
    ...(red || isLit ? [redDot(red, { x: width / 2 - 8, y: height / 2 - 6, active: isLit })] : []),
  );
}

/** Something small to press: the picture as it is, with a larger area for the finger. */
export function pictureButton(
  name: string,
  picture: string,
  settings: NodeSettings = {},
  ...children: NodeSpec[]
): NodeSpec {
  const target = Math.max(72, settings.width ?? 0, settings.height ?? 0);
  const { width, height, ...place } = settings;
  return node(
    name,
    { width: target, height: target, ...place },
    use(Button),
    image("picture", picture, { width, height }),
    ...children,
  );
}

/** Adds a component to a node: in the place of one that it extends, else after the others. */
export function driven<T extends Component>(
  spec: NodeSpec,
  type: ComponentClass<T>,
  settings: Settings<T> = {},
): NodeSpec {
  const others = spec.components.filter((one) => !(type.prototype instanceof one.type));
  return { ...spec, components: [...others, use(type, settings)] };
}

/** The button "btnTips", which opens the rules. */
export const rulesButton = (place: NodeSettings) => pictureButton("btnTips", "rules", place);
