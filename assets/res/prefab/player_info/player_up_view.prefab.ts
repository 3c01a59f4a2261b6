/*
 * Lays out the popup for promotion: the present and next rank, the bar of merit, the tasks that
 * must be done and the button to rise. The list makes its rows from the task prefab. A gate scene
 * bound to PromotionShow waits inactive over the list.
 */
import { RichText } from "@/engine/components/RichText";
import { node, prefab, use } from "@/engine/layout";
import { button, image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { progressBar } from "@/foundation/kit/controls";
import { popupView } from "@/foundation/kit/frames";
import { rewardStrip } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { card, section, stamp } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { PlayerTaskItem } from "@/home/lord/PlayerTaskItem";
import { PlayerUpView } from "@/home/lord/PlayerUpView";
import { PromotionShow } from "@/home/lord/PromotionShow";
import { rankPanel } from "./rankPanel";

/**
 * Three rows with their gaps take 4 + 3 × 124 + 2 × 8 = 392, which just fits the list's height of
 * 396.
 */
const ROW = { width: 642, height: 124 };

/**
 * Both buttons, the stamp and the words "later" share x 228, as they stand for different states of
 * a task. The dull card has the size of the normal one and lies over it, but before the words, so
 * it covers only the ground when switched on.
 */
const task = prefab(() =>
  node(
    "player_task_item",
    ROW,
    use(PlayerTaskItem),
    card("card", ROW),
    image("dull", "card_dull", { ...ROW, active: false }),
    text("lblName", "", { x: -299, y: 22, anchorX: 0, size: 26, bold: true, color: onPaper.title, fit: 330 }),
    node(
      "lblProgress",
      { x: -149, y: -22, width: 300, height: 36 },
      use(RichText, { size: 26, bold: true, color: onPaper.body, align: "left" }),
    ),
    rewardStrip("rewards", { x: 44, width: 96, size: 84 }),
    button("btnGet", "领取", { x: 228, width: 132, height: 72, isLit: true }),
    button("btnGo", "前往", { x: 228, width: 132, height: 72, kind: "jade" }),
    stamp("taken", "taken", { x: 228, scale: 0.9 }),
    text("later", "尚未开始", { x: 228, color: onPaper.minor }),
  ),
);

/** The gate before the next rank, and how long it still holds. */
const show = node(
  "show",
  { y: -122, width: 642, height: 520, active: false },
  use(PromotionShow),
  image("stage", "res/ui/scene/city_wall"),
  image("gate", "res/ui/scene/gatehouse", { y: -120, anchorY: 0 }),
  progressBar("strength", { y: -170, width: 480, height: 18, kind: "red" }),
  node("numbers", { y: -60 }),
);

/**
 * The scene comes last to be drawn over the tasks. It is 520 high around y -122, so it reaches
 * from 138 down to -382: it hides the heading, the list and "lblMissing", but leaves the bar at
 * 168 and the button at -446 in view.
 */
export default prefab(() =>
  popupView(
    PlayerUpView,
    "player_up_view",
    "晋 升",
    { height: 1090 },
    paintedHead({ picture: "res/ui/head/court", height: 232 }),
    rankPanel("ranks", { y: 333 }),
    text("lblBar", "战功", { x: -310, y: 168, anchorX: 0, size: 26, bold: true, color: onPaper.title }),
    progressBar("expBar", { x: 34, y: 168, width: 570, kind: "jade" }),
    text("lblExp", "", { x: 34, y: 168, size: 22, bold: true, outline: 5 }),
    section("lblTasks", "晋升考验", { y: 112, width: 642 }),
    scrollList("missionList", {
      y: -124,
      width: 642,
      height: 396,
      lineGap: 8,
      topGap: 4,
      fade: false,
      tmpPrefab: task,
    }),
    text("lblMissing", "", { y: -360, color: onPaper.short, fit: 620 }),
    button("btnUp", "晋 升", { y: -446, red: "upRed" }),
    show,
  ),
);
