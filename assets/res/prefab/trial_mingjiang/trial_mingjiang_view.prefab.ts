/*
 * Lays out a popup with a painted head and a scrolling list of challenges. A row shows a portrait,
 * a camp sign, names and rewards on the left, and stacks the controls for its different states in
 * one column on the right. TrialMingjiangItem is bound to the row and TrialMingjiangView to the
 * popup.
 */
import { node, prefab, use } from "@/engine/layout";
import { button, image, text, title } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { itemRack } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { paintedHead } from "@/foundation/kit/stages";
import { popupRules } from "@/pve/common/layouts";
import { TrialMingjiangItem } from "@/pve/trial/TrialMingjiangItem";
import { TrialMingjiangView } from "@/pve/trial/TrialMingjiangView";

const ROW = { width: 642, height: 190 };
/**
 * The common place of the right-hand column. The tag, lock and swap label borrow only its x, while
 * the buttons spread it whole.
 */
const ACTION = { x: 220, y: -24, width: 170, height: 72 } as const;

/**
 * The tag, the lock, the challenge button and the swap pair overlap in one column, so a row has to
 * show only the one that fits its state. The challenge button sets y to 0 after the spread, which
 * must stay in that order to win over -24; the swap button keeps -24 to leave room for its label
 * at 32. The portrait is 480 by 440 at 0.39, about 187 by 172, so standing at -84 it reaches about
 * 88, inside the row's upper edge of 95.
 */
const level = prefab(() =>
  node(
    "trial_mingjiang_item",
    ROW,
    use(TrialMingjiangItem),
    image("bgSp", "", ROW),
    image("headImg", "", { x: -226, y: -84, anchorY: 0, width: 480, height: 440, scale: 0.39 }),
    image("camp", "menu_disc", { x: -104, y: 52, scale: 0.55 }),
    text("lplHome", "", { x: -104, y: 53, size: 22, serif: true, color: onInk.title }),
    text("lblName", "", { x: -74, y: 52, anchorX: 0, size: 30, serif: true, color: onPaper.title, fit: 96 }),
    text("lblStep", "", { x: 28, y: 50, anchorX: 0, size: 22, color: onPaper.minor, fit: 108 }),
    itemRack("listItem", { x: -126, y: -28, anchorX: 0 }),
    title("imgTag", "已通关", { x: ACTION.x, size: 34, angle: 8 }),
    node(
      "imgLock",
      { x: ACTION.x },
      image("padlock", "cell_lock_paper", { y: 10, scale: 0.9 }),
      text("lblLock", "", { y: -44, color: onPaper.minor, fit: 180 }),
    ),
    button("btnChallenge", "挑战", { ...ACTION, y: 0 }),
    text("lblSwap", "", { x: ACTION.x, y: 32, size: 22, color: onPaper.body }),
    button(
      "btnSwap",
      "",
      { ...ACTION, kind: "jade", label: "lblCost", red: "swapRed" },
      image("iconCost", "", { x: -44, width: 34, height: 34 }),
    ),
  ),
);

/**
 * The guard stands on y 4 and is 440 * 0.56, about 246 high, so it ends near 250 in a head of 260.
 * Four rows with their gaps take 790 of the list's 830.
 */
export default prefab(() =>
  popupView(
    TrialMingjiangView,
    "trial_mingjiang_view",
    "名将试炼",
    { height: 1230 },
    paintedHead(
      { picture: "res/ui/trial/tower", height: 260 },
      image("imgGuard", "", { x: 160, y: 4, anchorY: 0, width: 480, height: 440, scale: 0.56 }),
      title("lblLevel", "", { x: -50, y: 170, size: 46 }),
    ),
    scrollList("list", { y: -172, width: ROW.width, height: 830, lineGap: 10, tmpPrefab: level }),
    popupRules(),
  ),
);
