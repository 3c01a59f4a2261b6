/*
 * Builds the login screen over the launch scenery: account box, server list, buttons, a foot with
 * a motto and connection line, and the age notice. The parts for the login steps start inactive
 * and are left to `LoginView` to show. The age mark stands in a layer of its own above them, and
 * the notice comes last so that it covers the whole screen, the mark included.
 */
import { Column } from "@/engine/components/Column";
import { Edges } from "@/engine/components/Edges";
import { InputBlocker } from "@/engine/components/InputBlocker";
import { Label } from "@/engine/components/Label";
import { Mask } from "@/engine/components/Mask";
import { ScrollView } from "@/engine/components/ScrollView";
import { Sprite } from "@/engine/components/Sprite";
import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { button, image, KIT, pictureButton, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { everywhere, popupFrame, WHOLE } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { foot, scenery } from "@/startup/launch/scenery";
import { ConnectingDots } from "@/startup/login/views/ConnectingDots";
import { FilterEditBox } from "@/startup/login/views/FilterEditBox";
import { LoginView } from "@/startup/login/views/LoginView";
import serverItem from "./server_item.prefab";

/**
 * Some parts overlap and are not made to be shown together: the server list spans −533 to −343,
 * and the login button lies inside that at −400. The cache button, from −362 to −298, also touches
 * the account box, which ends at −328.
 */
export default prefab(() =>
  node(
    "login_view",
    WHOLE,
    use(LoginView),
    // The home screen is built beneath it.
    use(InputBlocker),
    everywhere(),
    ...scenery(),
    node(
      "edUser",
      { width: 500, height: 76, y: -290, active: false },
      use(Sprite, { picture: `${KIT}/input_box` }),
      use(FilterEditBox, { placeholder: "请输入账号", size: 28, padding: 24, limit: 24 }),
    ),
    text("lblAccounts", "", {
      y: -184,
      size: 24,
      color: onInk.title,
      outline: 5,
      active: false,
    }),
    scrollList("listServers", {
      width: 500,
      height: 190,
      y: -438,
      lineGap: 10,
      tmpPrefab: serverItem,
      fade: false,
      active: false,
    }),
    button("btnLogin", "进入游戏", { y: -400, width: 500, active: false }),
    foot(
      false,
      text("gameTips", "兵马未动 粮草先行", {
        y: 130,
        size: 30,
        serif: true,
        color: onInk.title,
        outline: 5,
      }),
      node(
        "lblConnect",
        { y: 78, active: false },
        use(Label, { text: "正在连接中", size: 26, outline: 5 }),
        use(ConnectingDots),
      ),
    ),
    button("btnClean", "清理缓存", { kind: "jade", height: 64, width: 160, y: -330, active: false }),
    // Clear of a tall phone's notch.
    node("viewNode", WHOLE, everywhere(), ageMark()),
    ageNotice(),
  ),
);

/** The age from which the game may be played, at the corner where players look for it. */
function ageMark(): NodeSpec {
  // `Edges` keeps the mark 16 from the left and upper borders. The given x agrees with it on a
  // screen 750 wide: −303 less half of 112 is −359, 16 inside −375.
  return node(
    "corner",
    { width: 112, height: 112, x: -303, y: 598 },
    use(Edges, { left: 16, top: 16 }),
    pictureButton(
      "btnYear",
      "wooden_sign",
      { width: 112, height: 112 },
      text("age", "12+", { y: 15, size: 40, bold: true, color: onInk.title }),
      text("words", "适龄提示", { y: -27, size: 22, color: onInk.body }),
    ),
  );
}

/**
 * One entry is one paragraph, and a further entry simply makes the scrolled column longer. The
 * first states the same age as the mark's "12+", so the two must change together.
 */
const NOTICE = [
  "1、本游戏是一款以三国为背景的策略游戏，适用于年满12周岁及以上的用户，建议未成年人在家长监护下使用。",
  "2、本游戏讲述群雄并起的故事：玩家锻造神兵、招募名将、经营城池，与其他玩家结成军团。画面为国风绘画，没有血腥与恐怖内容。",
  "3、本游戏按国家规定实行实名认证。未成年人仅可在周五、周六、周日和法定节假日的20时至21时进入游戏。未满8周岁不能付费；8至16周岁单次不超过50元，每月累计不超过200元；16至18周岁单次不超过100元，每月累计不超过400元。",
  "4、本游戏需要玩家排兵布阵、调配资源，有助于锻炼思考、规划与协作的能力。",
];

/**
 * The mask clips a column that grows with its paragraphs. The column hangs from its upper edge at
 * y 320, half the view's 640, so the text begins at the top and extends downwards for scrolling.
 * Blocker and veil belong to the inactive root, so they take effect only while the notice is
 * shown.
 */
function ageNotice(): NodeSpec {
  return node(
    "yearTipsNode",
    { ...WHOLE, active: false },
    everywhere(),
    use(InputBlocker),
    image("veil", "veil", { width: 750, height: 1680 }),
    popupFrame(
      "notice",
      "适龄提示",
      { height: 800 },
      node(
        "text",
        { width: 610, height: 640, y: -40 },
        use(ScrollView),
        node(
          "view",
          { width: 610, height: 640 },
          use(Mask),
          node(
            "content",
            { width: 610, anchorY: 1, y: 320 },
            use(Column, { gap: 18, hug: true }),
            ...NOTICE.map((words, i) =>
              text(`line${i}`, words, {
                width: 600,
                size: 26,
                wrap: 600,
                align: "left",
                color: onPaper.body,
              }),
            ),
          ),
        ),
      ),
    ),
  );
}
