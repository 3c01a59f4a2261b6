/*
 * Lays out the chat as a window that stands on the lower edge of the screen, with a head of scene
 * and tabs, a list of messages, a column of partners and a foot for writing. The heights above the
 * layouts fix where the parts meet, so a change to one of them moves its neighbours too. Two kinds
 * of message row go to `ChatView`: `chatItem`, which is also the list's own template, and
 * `systemItem`, which is handed over only there.
 */
import { Button } from "@/engine/components/Button";
import { Edges } from "@/engine/components/Edges";
import { InputBlocker } from "@/engine/components/InputBlocker";
import { RichText } from "@/engine/components/RichText";
import { node, prefab, use } from "@/engine/layout";
import { DESIGN_WIDTH } from "@/engine/Screen";
import { ClickEventHandler } from "@/foundation/dialog/ClickEventHandler";
import { button, image, pictureButton, redDot, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { editBox } from "@/foundation/kit/controls";
import { ACROSS, everywhere, paperLand, WHOLE } from "@/foundation/kit/frames";
import { pictureTab, scrollList } from "@/foundation/kit/lists";
import { paintedScene } from "@/foundation/kit/stages";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { ChatInput } from "@/home/chat/views/ChatInput";
import { ChatItem } from "@/home/chat/views/ChatItem";
import { ChatSystemItem } from "@/home/chat/views/ChatSystemItem";
import { ChatTextItem } from "@/home/chat/views/ChatTextItem";
import { ChatView } from "@/home/chat/views/ChatView";
import { EmoItem } from "@/home/chat/views/EmoItem";
import { PlayerTapItem } from "@/home/chat/views/PlayerTapItem";
import { playerHead } from "./playerHead";

/** Height of the window. */
const HEIGHT = 1120;
/** Height of its head with the scene and the tabs. */
const HEAD = 292;
/** Height of its foot, where the player writes. */
const FOOT = 112;
/**
 * Height of the band with the tabs, the lowest part of the head. It leaves 292 - 112 = 180 for the
 * scene. The head's node is this band alone, with its middle at 56 - 292 = -236, and the scene
 * rises above it.
 */
const TABS = 112;
/**
 * The window node adds anchorY 1 to this, so its children count from its upper edge: y = -HEAD is
 * the line where the head ends and the lists begin.
 */
const WINDOW = { width: DESIGN_WIDTH, height: HEIGHT };
/** The last message does not touch the foot. */
const MESSAGES = HEIGHT - HEAD - FOOT - 12;
/** Width of the column with the partners. */
const PARTNERS = 249;
/**
 * Size of the emoticon panel and of the picture behind it. The panel's middle is (112 + 236) / 2 +
 * 8 = 182 above the middle of the foot, so its lower edge at 64 stays 8 clear of the foot's upper
 * edge at 56.
 */
const EMOS = { width: 718, height: 236 };

/** Tabs with words as pictures, each as wide as its word. */
const wordTab = prefab(() => {
  // `pictureTab` gives a finished description of a tab, of which only the picture of the word is
  // exchanged below.
  const tab = pictureTab({ width: 210, height: 88 });
  // The new picture gets a tint but no width or height. Mapping keeps the children in order, and
  // so what is drawn over what. The match is by name: without a child called "typeImg" the tab
  // would stay as it is.
  const children = tab.children.map((child) =>
    child.name === "typeImg" ? image("typeImg", "", { tint: 0xc2c2c2 }) : child,
  );
  // A copy with other children; the rest of the tab, such as its settings and components, is taken
  // over.
  return { ...tab, children };
});

/**
 * Used for the cells of the emoticon panel and for an emoticon within a message, hence the name as
 * a parameter. Six cells of 104 fill the panel's list of 624, and two lines with their gap take
 * 208 of its 212.
 */
const emoItem = (name: string) =>
  node(
    name,
    { width: 104, height: 100 },
    use(EmoItem),
    image("ground", "strip_light", { width: 100, height: 96 }),
    image("imgEmo", "", { width: 88, height: 88 }),
  );

/**
 * Anchored at its upper left corner, so the y values count down from the top of the message.
 * `settings` of the emoticon is replaced as a whole, not merged: width and height have to be given
 * again beside y, and only the node shrinks to 96 by 88, not the pictures in it. The text's
 * `ClickEventHandler` sits on the same node as its `RichText`.
 */
const chatItem = prefab(() =>
  node(
    "chat_item",
    { width: DESIGN_WIDTH, height: 100, anchorX: 0, anchorY: 1 },
    use(ChatItem),
    node("btnHead", { y: -42, width: 76, height: 76 }, use(Button), playerHead(76)),
    text("lblName", "", { y: -17, size: 22 }),
    node(
      "textItem",
      { y: -36, width: 100, height: 57, anchorY: 1 },
      use(SpriteExtends),
      use(ChatTextItem),
      node("lblText", {}, use(RichText, { size: 28, color: "#000000" }), use(ClickEventHandler)),
    ),
    { ...emoItem("emoItem"), settings: { y: -80, width: 96, height: 88 } },
  ),
);

/**
 * A message without head or name. Its text wraps at 660, and like that of a player's message it
 * has a `ClickEventHandler` beside the `RichText`.
 */
const systemItem = prefab(() =>
  node(
    "system_item",
    { width: DESIGN_WIDTH, height: 60 },
    use(ChatSystemItem),
    node("lblText", {}, use(RichText, { size: 24, color: onPaper.minor, wrap: 660 }), use(ClickEventHandler)),
  ),
);

/**
 * Places count from the middle of the column. The head covers -110 to -46, the name runs from -38
 * to 106 at most, and the red dot sits on the head's upper right corner. The plate comes first, to
 * lie behind them, and starts hidden.
 */
const playerItem = prefab(() =>
  node(
    "player_item",
    { width: PARTNERS, height: 96 },
    use(PlayerTapItem),
    image("plate", "tab_plate", { width: PARTNERS - 8, height: 88, active: false }),
    playerHead(64, { x: -78 }),
    text("lblName", "", { x: -38, anchorX: 0, size: 24, color: "#CBD8D3", fit: 144 }),
    redDot("red", { x: -48, y: 28 }),
  ),
);

/** The scene, the tabs and the way out. */
const head = node(
  "head",
  { y: TABS / 2 - HEAD, width: DESIGN_WIDTH, height: TABS },
  paintedScene("stage", {
    picture: "res/ui/head/plums",
    y: TABS / 2,
    width: DESIGN_WIDTH,
    height: HEAD - TABS,
  }),
  image("rim", "head_edge", { y: HEAD - TABS / 2 - 9, width: DESIGN_WIDTH, height: 24 }),
  image("bar", "desk", { width: ACROSS, height: TABS }),
  image("contentTap", "tab_trough", { x: -359, anchorX: 0, width: 638, height: 88 }),
  scrollList("tapList", {
    x: -355,
    anchorX: 0,
    width: 630,
    height: 80,
    horizontal: true,
    fade: "ink",
    tmpPrefab: wordTab,
  }),
  pictureButton("btnClose", "close", { x: 325 }),
);

/** The emoticons, right above the foot. */
const emos = node(
  "emoNode",
  { y: (FOOT + EMOS.height) / 2 + 8, ...EMOS, active: false },
  use(InputBlocker),
  image("ground", "panel_message", EMOS),
  scrollList("emoList", {
    x: -36,
    width: 624,
    height: 212,
    lineGap: 8,
    fade: false,
    tmpPrefab: prefab(() => emoItem("emo_item")),
  }),
  pictureButton("btnEmoClose", "close", { x: 314, y: 72 }),
);

/**
 * Its middle is at 56 - 1120 = -1064, which makes it the last 112 of the window. The bar is 40
 * higher but 20 lower, so its upper edge still meets the foot's and the rest hangs out below. The
 * emoticon panel is a child and comes last, so it moves with the foot and is drawn over it.
 */
const foot = node(
  "input",
  { y: FOOT / 2 - HEIGHT, width: DESIGN_WIDTH, height: FOOT },
  use(ChatInput),
  // It goes on below the home strip of tall phones.
  image("bar", "footer", { width: ACROSS, height: FOOT + 40, y: -20 }),
  pictureButton("btnSmile", "res/ui/main/atlas/main/img_chat_bq02", { x: -320, width: 64, height: 64 }),
  editBox("editBox", "请输入消息", { x: -43, width: 458, height: 68 }),
  button("btnSend", "发 送", { x: 278, width: 160, height: 72 }),
  emos,
);

/**
 * The order of children decides what covers what: `touchNode` lies behind the window, the
 * partners' column lies over the left 249 of the messages, and head and foot come last, over both
 * lists. The lists are 1120 - 292 - 112 - 12 = 704 high and end at -996, 12 above the foot. The
 * `InputBlocker` on the window keeps touches on it from what lies behind.
 */
export default prefab(() =>
  node(
    "chat_view",
    WHOLE,
    use(ChatView, { chatItem, systemItem }),
    everywhere(),
    node("touchNode", WHOLE, everywhere()),
    node(
      "viewNode",
      WHOLE,
      everywhere(),
      node(
        "floor",
        { width: DESIGN_WIDTH },
        use(Edges, { bottom: 0 }),
        node(
          "chatNode",
          { ...WINDOW, anchorY: 1 },
          use(InputBlocker),
          image(
            "ground",
            "paper",
            { y: -HEAD, width: ACROSS, height: HEIGHT - HEAD, anchorY: 1 },
            paperLand(DESIGN_WIDTH, FOOT),
          ),
          scrollList("chatList", {
            y: -HEAD,
            anchorY: 1,
            width: DESIGN_WIDTH,
            height: MESSAGES,
            lineGap: 14,
            topGap: 20,
            fade: false,
            tmpPrefab: chatItem,
          }),
          // What moves away under the head fades.
          image("fade", "list_fade_top", { y: -HEAD - 16, width: DESIGN_WIDTH, height: 32 }),
          image("playerBg", "desk", {
            x: (PARTNERS - DESIGN_WIDTH) / 2,
            y: -HEAD,
            anchorY: 1,
            width: PARTNERS,
            height: HEIGHT - HEAD,
          }),
          scrollList("playerList", {
            x: (PARTNERS - DESIGN_WIDTH) / 2,
            y: -HEAD,
            anchorY: 1,
            width: PARTNERS,
            height: MESSAGES,
            lineGap: 4,
            topGap: 12,
            fade: "ink",
            tmpPrefab: playerItem,
          }),
          head,
          foot,
        ),
      ),
    ),
  ),
);
