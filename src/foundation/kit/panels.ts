import { Row } from "@/engine/components/Row";
import { Sprite } from "@/engine/components/Sprite";
import { type NodeSettings, type NodeSpec, node, use } from "@/engine/layout";
import { button, image, KIT, text } from "./basics";
import { onPaper } from "./colors";

// Grounds that things lie on, and the marks on them.

interface PanelSettings extends NodeSettings {
  width: number;
  height: number;
}

const ground =
  (picture: string) =>
  (name: string, settings: PanelSettings, ...children: NodeSpec[]) =>
    image(name, picture, settings, ...children);

/** A row of a list on paper, 164 high and 30 inside its popup; `card_dull` and `card_chosen` are its other looks. */
export const card = ground("card");
/** Dark panel for white, green and yellow text. */
export const inkPanel = ground("panel_ink");
/** Paper on dark ground. */
export const paperPanel = ground("paper_panel");
/** Dark panel for the message of a dialog. */
export const messagePanel = ground("panel_message");

/** Name of a part of a page: diamond, words, line to the right end. */
export function section(name: string, words: string, { width = 640, ...place }: NodeSettings = {}): NodeSpec {
  return node(
    name,
    { ...place, width, height: 44 },
    image("diamond", "diamond", { x: 10 - width / 2 }),
    text("label", words, { x: 28 - width / 2, anchorX: 0, size: 28, bold: true, color: onPaper.title }),
    image("rule", "rule", { y: -22, width, height: 4 }),
  );
}

/** A pennant with a word, as long as the word: red 当前, jade 上阵, blue 限时, ink 新. */
export function badge(
  name: string,
  words: string,
  { kind = "red", ...place }: NodeSettings & { kind?: "red" | "jade" | "blue" | "ink" } = {},
): NodeSpec {
  return node(
    name,
    { anchorX: 0, width: 62, height: 30, ...place },
    use(Sprite, { picture: `${KIT}/badge_${kind}` }),
    use(Row, { padding: 9, hug: true }),
    text("label", words, { size: 22, bold: true, color: "#FFF7E4" }),
  );
}

/** The mark of what has been received, or is sold out. */
export function stamp(
  name: string,
  kind: "taken" | "sold_out" = "taken",
  place: NodeSettings = {},
): NodeSpec {
  return image(name, `stamp_${kind}`, place);
}

/** Nothing is here yet: a picture, a line, and a button that leads on if its caption is given. */
export function emptyState(
  name: string,
  words: string,
  { lead, ...place }: NodeSettings & { lead?: string } = {},
): NodeSpec {
  return node(
    name,
    { width: 400, height: 260, ...place },
    image("picture", "empty", { y: 60 }),
    text("label", words, { y: -30, size: 28, color: onPaper.body }),
    ...(lead ? [button("btnLead", lead, { y: -92, width: 160, height: 72, kind: "jade" })] : []),
  );
}
