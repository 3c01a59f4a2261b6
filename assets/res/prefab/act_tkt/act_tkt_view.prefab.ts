/*
 * Lays out a pass screen: an ink panel with the score and the buy button on top, three column
 * headings below it, and a scrolling list of steps. The list takes the step prefab as its
 * template; ActTktItem sits on a step, ActTktView on the whole. Headings and step contents read
 * their x from the same column constants, so a heading stays above its column when the constant
 * changes.
 */
import { DIALOG_ROW } from "@/activities/layouts/pages";
import { ActTktItem } from "@/activities/token/ActTktItem";
import { ActTktView } from "@/activities/token/ActTktView";
import { node, prefab, use } from "@/engine/layout";
import { button, image, redDot, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { rewardStrip } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { card, inkPanel } from "@/foundation/kit/panels";

const size = { width: DIALOG_ROW, height: 112 };
// The middles of the columns: score, free reward, paid rewards, button.
const SCORE = -262;
const FREE = -146;
/**
 * The paid strip is 200 wide around this middle and so ends at 130; the lock at PAID + 100 sits on
 * that right edge.
 */
const PAID = 30;
/**
 * btnGet and lblState share this middle and would cover each other if both were shown.
 */
const STATE = 236;

const step = prefab(() =>
  node(
    "token_item",
    size,
    use(ActTktItem),
    card("card", size),
    image("gilt", "res/ui/act/token/gilt", { x: PAID, width: 220, height: 100 }),
    image(
      "medal",
      "res/ui/act/token/medal_ahead",
      { x: SCORE },
      image("reached", "res/ui/act/token/medal"),
      text("lblCost", "", { size: 26, bold: true, outline: 5, fit: 60 }),
    ),
    rewardStrip("free", { x: FREE, anchorX: 0.5, width: 100, size: 84 }),
    rewardStrip("paid", { x: PAID, anchorX: 0.5, width: 200, size: 84 }),
    image("imgLock", "cell_lock", { x: PAID + 100, y: 32, scale: 0.5 }),
    button(
      "btnGet",
      "领取",
      { x: STATE, width: 136, height: 72 },
      redDot("red", { x: 60, y: 30, active: true }),
    ),
    text("lblState", "", { x: STATE, size: 26, color: onPaper.minor }),
  ),
);

const heading = (words: string, x: number) =>
  text("heading", words, { x, y: 240, bold: true, color: onPaper.body });

/**
 * Counted from the middle of the 700 high root, the panel fills 350 down to 262, the headings sit
 * at 240, and the list runs from 219 to -351.
 */
export default prefab(() =>
  node(
    "act_tkt_view",
    { width: DIALOG_ROW, height: 700 },
    use(ActTktView),
    inkPanel(
      "pass",
      { y: 306, width: DIALOG_ROW, height: 88 },
      image("iconScore", "", { x: -280, width: 44, height: 44 }),
      text("lblScoreName", "当前积分", { x: -250, anchorX: 0, size: 26, color: onInk.minor }),
      text("lblScore", "", { x: -134, anchorX: 0, size: 34, bold: true, color: onInk.title }),
      button("btnBuy", "", { x: 196, width: 220, height: 64, label: "lblPrice" }),
      text("bought", "三国令已激活", { x: 196, size: 28, bold: true, color: onInk.gain }),
    ),
    heading("积分", SCORE),
    heading("免费", FREE),
    heading("三国令", PAID),
    scrollList("list", { width: DIALOG_ROW, height: 570, y: -66, lineGap: 6, tmpPrefab: step }),
  ),
);
