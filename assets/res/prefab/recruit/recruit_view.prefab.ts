/*
 * Builds the recruiting page for RecruitView: a terrace stage with three animated generals, and a
 * desk below it with the counted reward and the two draw buttons. The side buttons, the reward
 * card and the skip box are made once when the module loads, and the page function then puts them
 * in place. RecruitTap drives the pool tabs, CountStagePanel the reward card, and RecruitBtn each
 * draw button.
 */
import { Particles } from "@/engine/components/Particles";
import { type NodeSettings, node, prefab, use } from "@/engine/layout";
import { button, driven, image, pictureButton, redDot, richText, text, title } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { menuButton, overPicture, progressBar, tickBox } from "@/foundation/kit/controls";
import { pageView, withEdges } from "@/foundation/kit/frames";
import { counter, itemCell } from "@/foundation/kit/items";
import { tabStrip, textTab } from "@/foundation/kit/lists";
import { card, inkPanel } from "@/foundation/kit/panels";
import { stagedPage } from "@/foundation/kit/stages";
import { SpineExtends } from "@/foundation/picture/SpineExtends";
import { Triumph } from "@/foundation/widget/frames/Triumph";
import { GENERAL_ART } from "@/generals/cells/GeneralCard";
import { CountStagePanel } from "@/generals/recruit/CountStagePanel";
import { RecruitTap } from "@/generals/recruit/RecruitTap";
import { RecruitView } from "@/generals/recruit/RecruitView";
import { recruitButton } from "./recruitButton";

/**
 * Path of a sign in the generals' art: "wish" gives GENERAL_ART followed by /sign_wish.
 */
const sign = (name: string) => `${GENERAL_ART}/sign_${name}`;

/**
 * The name serves as node name, folder and file, so "lvbu" loads res/char/generalSpine/lvbu/lvbu.
 * Renaming the node alone would therefore break the path.
 */
const guest = (name: string, place: NodeSettings) =>
  node(name, place, use(SpineExtends, { skeleton: `res/char/generalSpine/${name}/${name}` }));

/**
 * Petals tinted from yellow to orange stand in for sparks. Their angles keep within 15 of 90,
 * which makes a narrow column over each of the two places, x -309 and 309.
 */
const embers = (x: number) =>
  node(
    "embers",
    { x, y: 400 },
    use(Particles, {
      picture: `${GENERAL_ART}/petal`,
      rate: 5,
      life: [1, 1.8],
      area: [50, 20],
      angle: [75, 105],
      speed: [40, 90],
      spin: [-200, 200],
      scale: [0.5, 0.2],
      colors: ["#FFE07A", "#F2692E"],
    }),
  );

/**
 * Kept in a constant because menuButton returns a finished spec, and the parts that belong to the
 * wish list are added to it afterwards.
 */
const wish = menuButton("btnWish", sign("wish"), "心愿", { x: 319, red: "wishRed" });
// The push changes the shared spec. It runs once, at load; inside the page function it would add
// the mark and the label again on every call.
wish.children.push(
  image("wishInForce", "tick_box", { x: 30, y: 44, scale: 0.8, active: false }, image("mark", "tick")),
  text("lblWish", "", { ...overPicture, y: -65 }),
);

/**
 * Shares the wish button's column at x 319 and gets its own label the same way, at the same height
 * of -65.
 */
const ad = menuButton("btnAd", "video", "免费", { x: 319, red: "adRed" });
ad.children.push(text("lblAd", "", { ...overPicture, y: -65 }));

/**
 * The slot at x 267 belongs to two parts: the waiting caption, visible at first, and the claim
 * button, which starts inactive. Progress text and bar share one middle, so the numbers stand on
 * the bar; moving one means moving the other.
 */
const countStage = card(
  "countStage",
  { y: 86, width: 718, height: 112 },
  itemCell("awardItem", { x: -301, size: 88 }),
  inkPanel("panel", { x: -33, width: 420, height: 88 }),
  text("lblAward", "", { x: -222, y: 18, anchorX: 0, size: 24, bold: true }),
  progressBar("barAward", { x: -33, y: -17, width: 380 }),
  text("lblProgress", "", { x: -33, y: -17, size: 22, bold: true, outline: 5 }),
  text("lblWaiting", "累计奖励", { x: 267, size: 28, serif: true, color: onPaper.minor }),
  button(
    "btnGet",
    "领取",
    { x: 267, width: 144, height: 72, kind: "jade", active: false },
    redDot("red", { x: 64, y: 30, active: true }),
  ),
);

/**
 * A function, not a finished spec, so the strip can ask for a new tab with its own RecruitTap.
 */
const poolTab = () => driven(textTab(), RecruitTap);

/**
 * The label is a child with a name of its own, anchored at its left, so a longer text grows to the
 * right and away from the box.
 */
const skip = tickBox("tgSkip", "", { x: 190, width: 172 });
skip.children.push(text("lblSkip", "跳过动画", { x: 30, anchorX: 0, size: 28 }));

/**
 * The left menu steps down by 114 (16, 130, 244). On the right the step is 142, which leaves room
 * for the text line under the wish button. The draw buttons are 340 wide at -181 and 181, so 22
 * remain between them. The small look button at y -128 stands level with the line below the
 * ten-draw button, which falls at -62 - 64 = -126. The third general is mirrored by a negative
 * scaleX, so that it faces the other way from its artwork.
 */
export default prefab(() =>
  pageView(
    RecruitView,
    "recruit_view",
    "点将",
    { header: [counter("res", { x: 278 })], footer: [skip] },
    stagedPage({
      stage: {
        picture: "res/ui/recruit/terrace",
        children: [
          title("lblPool", "", { y: 633, size: 40, fit: 196 }),
          embers(-309),
          embers(309),
          node("eftNode", { y: 432, active: false }, use(Triumph)),
          guest("lvbu", { x: -3, y: 210, scale: 0.9 }),
          guest("diaochan", { x: -247, y: 16, scale: 0.56 }),
          guest("zhugeliang", { x: 251, y: 16, scaleX: -0.56, scaleY: 0.56 }),
          withEdges(tabStrip("tapList", { width: 488, tab: poolTab, active: false }), { top: 12 }),
          withEdges(menuButton("btnRate", sign("odds"), "概率", { x: -319 }), { top: 16 }),
          withEdges(menuButton("btnTips", sign("atlas"), "规则", { x: -319 }), { top: 130 }),
          withEdges(menuButton("btnToken", "res/ui/items/item_recruit_token", "求贤令", { x: -319 }), {
            top: 244,
          }),
          withEdges(wish, { top: 16 }),
          withEdges(ad, { top: 158 }),
        ],
      },
      desk: {
        height: 312,
        children: [
          driven(countStage, CountStagePanel),
          richText("lblFixed", "", { y: 6, size: 26 }),
          // Its area for the finger reaches under the button above.
          pictureButton("btnRate10", sign("look"), { x: 324, y: -128, width: 36, height: 36 }),
          recruitButton("btn1", "jade", { x: -181, y: -62 }),
          recruitButton("btn10", "gold", { x: 181, y: -62 }),
        ],
      },
    }),
  ),
);
