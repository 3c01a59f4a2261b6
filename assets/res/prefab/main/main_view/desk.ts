/*
 * Lays out the lower end of the home screen, a block of fixed height held to the bottom edge. From
 * top to bottom it stacks the rank line, the mission strip, the chat line and a row of six doors,
 * with heights and y values that fit each other closely. Texts and pictures given as "" start out
 * empty, and the node names are what tells the parts apart, such as the separate red dot name that
 * each door gets.
 */
import { Button } from "@/engine/components/Button";
import { Edges } from "@/engine/components/Edges";
import { RichText } from "@/engine/components/RichText";
import { Sprite } from "@/engine/components/Sprite";
import { type NodeSpec, node, use } from "@/engine/layout";
import { DESIGN_WIDTH } from "@/engine/Screen";
import { image, KIT, redDot, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { progressBar } from "@/foundation/kit/controls";
import { ACROSS } from "@/foundation/kit/frames";
import { ChatLine } from "@/home/main/ChatLine";
import { MissionPanel } from "@/home/main/MissionPanel";
import { tablePicture } from "./tablePicture";

/** From the screen's lower edge to the desk's. */
export const DESK_HEIGHT = 360;

/**
 * The folder goes before a door's icon name: "icon_bag" becomes "ui/main/atlas/main/icon_bag".
 */
const ICONS = "ui/main/atlas/main";

/** Rank, mission, chat, and the six main doors. */
export const desk = (): NodeSpec =>
  node(
    "desk",
    { width: DESIGN_WIDTH, height: DESK_HEIGHT },
    use(Edges, { bottom: 0 }),
    // It goes on below the home strip of tall phones.
    image("ground", "footer", { width: ACROSS, height: DESK_HEIGHT + 40, y: -20 }),
    ...rankLine(),
    missionStrip(),
    chatLine(),
    ...[
      door("btnBag", "icon_bag", "背包", "bagRed"),
      door("btnLegion", "icon_legion", "军团", "legionRed"),
      door("btnCulture", "icon_territory", "领地", "cultureRed"),
      door("btnCopy", "icon_campaign", "征战", "copyRed"),
      door("btnPlay", "icon_training", "历练", "playRed"),
      door("btnPass", "icon_pass", "一统天下", "passRed"),
    ].map((one, i) => ({ ...one, settings: { ...one.settings, x: 120.4 * (i - 2.5) } })),
  );

/** Level and title, which lead to the next promotion, and the merit on the way to the next level. */
const rankLine = (): NodeSpec[] => [
  node(
    "btnLv",
    { x: -227, y: 150, width: 272, height: 64 },
    use(Button),
    text("proNum", "", { x: -124, y: -2, anchorX: 0, size: 25, bold: true, color: onInk.title, fit: 242 }),
    redDot("zhugongRed", { x: 131, y: 14 }),
  ),
  progressBar("proLv", { x: 135, y: 148, width: 432, kind: "jade" }),
  text("proLabel", "", { x: 135, y: 148, size: 22, bold: true, outline: 5, fit: 420 }),
];

/**
 * The strip holds two buttons side by side: missionBg across the whole width, and btnWitem, the
 * item, over its left end. goNode looks like a button but has none of its own; it lies inside
 * missionBg. The item is laid out at 116 and scaled to 84, so sizes and places inside it count in
 * the larger measure. It ends at -307 + 42 = -265, the text runs from -249 to at most 191, and the
 * gold picture starts at 277 - 72 = 205; a longer wrap would run into it.
 */
const missionStrip = (): NodeSpec =>
  node(
    "missionPanel",
    { y: 81, width: 718, height: 94 },
    use(MissionPanel),
    node(
      "missionBg",
      { width: 718, height: 94 },
      use(Sprite, { picture: `${KIT}/card` }),
      use(Button),
      node(
        "lblProgress",
        { x: -249, anchorX: 0 },
        use(RichText, { size: 28, bold: true, align: "left", wrap: 440 }),
      ),
      node(
        "goNode",
        { x: 277 },
        image("imgGo", "button_gold_72", { width: 144, height: 68 }),
        text("lblGo", "前往", { size: 29, bold: true, color: "#4A2407" }),
        redDot("efft1", { x: 64, y: 28 }),
      ),
    ),
    node(
      "btnWitem",
      { x: -307, width: 116, height: 116, scale: 84 / 116 },
      use(Button),
      tablePicture("quaImg", "", { width: 116, height: 116 }),
      node("actPlay", { width: 116, height: 116 }),
      tablePicture("itemIcon", "", { width: 74, height: 74 }),
      text("lblCounts", "", { x: 46, y: -36, anchorX: 1, size: 30, bold: true, outline: 5, fit: 100 }),
    ),
  );

/** The newest word of the chat, which opens it. */
const chatLine = (): NodeSpec =>
  node(
    "btnChat",
    { y: 6, width: 718, height: 56 },
    use(ChatLine),
    use(Button),
    image("ground", "strip_ink", { width: 718, height: 42 }),
    image("icon", "common/atlas/item/icon_chat", { x: -333, width: 30, height: 30 }),
    node("chatLabel", { x: -307, anchorX: 0 }, use(RichText, { align: "left" })),
    redDot("chatRed", { x: 345, y: 12 }),
  );

/**
 * One door, without an x of its own: desk() adds that in a copy of the settings, 120.4 apart and
 * centred by the 2.5. The first door gets 120.4 * -2.5 = -301 and the last 301, so with a width of
 * 116 the row reaches from -359 to 359, just as wide as the strips of 718 above it. Another number
 * of doors needs another middle than 2.5. The padlock starts hidden.
 */
const door = (name: string, icon: string, caption: string, red: string): NodeSpec =>
  node(
    name,
    { y: -86, width: 116, height: 124 },
    use(Sprite, { picture: `${KIT}/door` }),
    use(Button),
    image("icon", `${ICONS}/${icon}`, { y: 16, width: 66, height: 66 }),
    text("caption", caption, { y: -38, size: 26, serif: true, color: "#FFF0CC", outline: 5, fit: 102 }),
    image("padlock", "cell_lock", { x: 34, y: 36, scale: 0.7, active: false }),
    redDot(red, { x: 48, y: 54 }),
  );
