/*
 * Builds the popup in which the player oversees miners: a painted head with their number, their
 * energy and a button to hire more, then a sideways list of groups and below it a grid of mining
 * points. MineManagerView is bound to the popup, and the two lists take the group and point
 * prefabs, each with a component of its own. A point in turn holds a rack that is filled from the
 * reward prefab.
 */
import { Button } from "@/engine/components/Button";
import { Row } from "@/engine/components/Row";
import { node, prefab, use } from "@/engine/layout";
import { image, pictureButton, redDot, richText, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { costButton, progressBar } from "@/foundation/kit/controls";
import { popupView } from "@/foundation/kit/frames";
import { playerHead } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { glide, moving } from "@/foundation/kit/motion";
import { badge, card, inkPanel } from "@/foundation/kit/panels";
import { cellRack } from "@/foundation/kit/rows";
import { paintedHead } from "@/foundation/kit/stages";
import { MineItem } from "@/pve/mine/point/MineItem";
import { MineManagerActor } from "@/pve/mine/point/MineManagerActor";
import { MineManagerView } from "@/pve/mine/point/MineManagerView";
import { MineRewardItem } from "@/pve/mine/point/MineRewardItem";
import { hillHead, loadedCart, mine, ON_PICTURE, side } from "./pieces";

/**
 * Two cards and the gap of 8 make 648, which fits the list's width of 650; a wider card would cost
 * the second column. In height, two rows take 4 + 2 × 312 + 8 = 636 of 656, so a third row,
 * starting at 644, shows its top 12.
 */
const CARD = { width: 320, height: 312 };
/**
 * Shared so that the owner's and the robber's heads stay level and equal in size; x is given where
 * they are placed.
 */
const HEAD = { y: 9, size: 52 };
/** Between the posts of the gallery, above the cart. */
const TIME = { y: 88, size: 22, ...ON_PICTURE };

/** A miner or a robber who pulls at the cart: −1 is the left. */
const puller = (who: "miner" | "robber", side: number) =>
  node(
    who,
    { x: 80 * side, y: -50, scaleX: -0.8 * side, scaleY: 0.8 },
    image("rope", mine("img_ore_07"), { x: 29, y: 34, width: 10, height: 26, angle: 90 }),
    moving(image("figure", mine(who), { anchorY: 0, width: 70, height: 90 }), {
      angle: [...glide(0, 0.5, 0, 7, "sineInOut"), [1, 0, "sineInOut"]],
    }),
  );

/**
 * The icon ends at x -11 and the amount starts at -6 and grows to the right, so longer numbers do
 * not run into the icon. Two rewards of 110 take 220 of the 260 wide label in which they lie.
 */
const reward = prefab(() =>
  node(
    "reward",
    { width: 110, height: 32 },
    use(MineRewardItem),
    image("icon", "", { x: -26, width: 30, height: 30 }),
    text("lblAmount", "", { x: -6, anchorX: 0, size: 22, bold: true, color: onInk.price }),
  ),
);

/**
 * content and locked are two faces of one card and overlap, while the red dot lies outside both
 * and can show on either. puller turns its side into place and direction: -1 gives x -80 and
 * scaleX 0.8, and 1 gives x 80 and scaleX -0.8. The rope, 29 × 0.8 = 23.2 from the figure, thus
 * points at the cart both times. lblName and rewardList are children of imgLabel and move with it.
 */
const point = prefab(() =>
  node(
    "mine_item",
    CARD,
    use(MineItem),
    card("card", CARD),
    node(
      "content",
      {},
      image("gallery", mine("gallery"), { y: 42 }),
      puller("miner", -1),
      puller("robber", 1),
      node("btnIcon", { y: 20, width: 190, height: 170 }, use(Button), loadedCart({ y: -20 })),
      image(
        "imgLabel",
        "",
        { width: 260, height: 83 },
        text("lblName", "", { size: 26, bold: true, color: onInk.title, fit: 236 }),
        cellRack("rewardList", { y: -18, height: 32, cell: reward }, use(Row, { hug: true })),
      ),
      playerHead("ownerHead", { x: -130, ...HEAD }),
      playerHead("robberHead", { x: 128, ...HEAD }),
      node(
        "facts",
        {},
        text("lblOwnerTime", "", { x: -64, ...TIME, color: onInk.gain }),
        text("lblRobberTime", "", { x: 64, ...TIME, color: onInk.short }),
        text("lblWinner", "预计获胜", { y: 112, size: 22, ...ON_PICTURE }),
        text("lblRobbing", "抢夺中", { x: 64, y: 64, size: 22, ...ON_PICTURE, color: onInk.short }),
      ),
      badge("robbedMark", "已被抢夺", { x: -150, y: 128 }),
    ),
    node(
      "locked",
      {},
      image("stones", mine("img_ore_active4"), { y: 40, scale: 1.4, opacity: 90 }),
      pictureButton("btnUnlock", "plus", { y: 30, width: 64, height: 64 }),
      image(
        "lockMark",
        "cell_lock_paper",
        { y: 30 },
        text("label", "未解锁", { y: -76, color: onPaper.minor }),
      ),
      text("lblKind", "专属矿", { y: -100, size: 28, bold: true, color: onPaper.minor }),
    ),
    redDot("red", { x: 150, y: 146 }),
  ),
);

/**
 * Four groups of 156 with three gaps of 8 take exactly the 648 of groupList, and their height of
 * 150 is also the list's. Both measures come from side, so the list has to follow when they change
 * there.
 */
const group = prefab(() => side("group", MineManagerActor, "miner", "暂无对手"));

/**
 * foot: 706 overrides the 610 from hillHead because it comes after the spread. btnHire and lblFull
 * share the place (184, 54), so one stands in for the other. groupList ends at y 71 and pointList
 * starts at 60, so neither can grow much without moving the other.
 */
export default prefab(() =>
  popupView(
    MineManagerView,
    "mine_manager_view",
    "矿工管理",
    { height: 1250 },
    paintedHead(
      { ...hillHead(286), foot: 706 },
      inkPanel(
        "facts",
        { x: -150, y: 66, width: 348, height: 112 },
        richText("lblMiners", "", { y: 32, size: 26, bold: true }),
        progressBar("barEnergy", { width: 300, kind: "jade" }),
        text("lblEfficiency", "", { y: -32, size: 22, color: onInk.minor }),
      ),
      costButton("btnHire", "雇佣", { x: 184, y: 54, width: 290, height: 76 }),
      text("lblFull", "矿工已全部雇佣", { x: 184, y: 54, size: 26, ...ON_PICTURE }),
    ),
    scrollList("groupList", {
      y: 146,
      width: 648,
      height: 150,
      horizontal: true,
      columnGap: 8,
      lackCenter: true,
      tmpPrefab: group,
    }),
    scrollList("pointList", {
      y: -268,
      width: 650,
      height: 656,
      columnGap: 8,
      lineGap: 8,
      topGap: 4,
      tmpPrefab: point,
    }),
  ),
);
