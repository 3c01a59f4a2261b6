import { Button } from "@/engine/components/Button";
import { Row } from "@/engine/components/Row";
import { node, prefab, use } from "@/engine/layout";
import { image, pictureButton, redDot, richText, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { costButton, progressBar } from "@/foundation/kit/controls";
import { popupView } from "@/foundation/kit/frames";
import { playerHead } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { badge, card, inkPanel } from "@/foundation/kit/panels";
import { cellRack } from "@/foundation/kit/rows";
import { paintedHead } from "@/foundation/kit/stages";
import { MineItem } from "@/pve/mine/point/MineItem";
import { MineManagerActor } from "@/pve/mine/point/MineManagerActor";
import { MineManagerView } from "@/pve/mine/point/MineManagerView";
import { MineRewardItem } from "@/pve/mine/point/MineRewardItem";
import { hillHead, mine, ON_PICTURE, side } from "./pieces";

const CARD = { width: 320, height: 312 };
const HEAD = { y: 9, size: 52 };
const TIME = { y: 92, size: 22, bold: true };

const reward = prefab(() =>
  node(
    "reward",
    { width: 110, height: 32 },
    use(MineRewardItem),
    image("icon", "", { x: -26, width: 30, height: 30 }),
    text("lblAmount", "", { x: -6, anchorX: 0, size: 22, bold: true, color: onInk.price }),
  ),
);

const point = prefab(() =>
  node(
    "mine_item",
    CARD,
    use(MineItem),
    card("card", CARD),
    node(
      "content",
      {},
      node(
        "btnIcon",
        { y: 20, width: 190, height: 170 },
        use(Button),
        image("imgIcon", "", { width: 180, height: 180 }),
      ),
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
        text("lblOwnerTime", "", { x: -100, ...TIME, color: onPaper.gain }),
        text("lblRobberTime", "", { x: 100, ...TIME, color: onPaper.short }),
        text("lblWinner", "预计获胜", { y: 122, size: 22, color: onPaper.body }),
        text("lblRobbing", "抢夺中", { x: 116, y: -38, size: 22, bold: true, color: onPaper.short }),
      ),
      badge("robbedMark", "已被抢夺", { x: -150, y: 128 }),
    ),
    node(
      "locked",
      {},
      image("cart", mine("img_ore_active4"), { y: 40, scale: 1.4, opacity: 90 }),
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

const group = prefab(() => side("group", MineManagerActor, "miner", "暂无对手"));

export default prefab(() =>
  popupView(
    MineManagerView,
    "mine_manager_view",
    "矿工管理",
    { height: 1200 },
    paintedHead(
      hillHead(190),
      inkPanel(
        "facts",
        { x: -166, y: 92, width: 316, height: 150 },
        richText("lblMiners", "", { y: 42, size: 28, bold: true }),
        progressBar("barEnergy", { width: 270, kind: "jade" }),
        text("lblEfficiency", "", { y: -42, color: onInk.minor }),
      ),
      costButton("btnHire", "雇佣", { x: 174, y: 60, width: 290, height: 76 }),
      text("lblFull", "矿工已全部雇佣", { x: 174, y: 60, size: 26, ...ON_PICTURE }),
    ),
    scrollList("groupList", {
      y: 216,
      width: 648,
      height: 150,
      horizontal: true,
      columnGap: 8,
      lackCenter: true,
      tmpPrefab: group,
    }),
    scrollList("pointList", {
      y: -222,
      width: 650,
      height: 696,
      columnGap: 8,
      lineGap: 8,
      topGap: 4,
      tmpPrefab: point,
    }),
  ),
);
