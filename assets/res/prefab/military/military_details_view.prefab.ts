/*
 * Builds a popup that shows either a building or a soldier beneath one painting. Both pages are
 * created together at the same height, FOOT, and each has its own component, while
 * MilitaryDetailView is bound to the popup around them. The helpers values, facts and locked make
 * the parts the pages share, and their y values count down from the lower edge of the painting. On
 * either page nodeUnlocked and nodeLocked take up the same area, so the layout works when one of
 * them is hidden.
 */
import { column, grid } from "@/engine/arrange";
import { Button } from "@/engine/components/Button";
import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { button, image, pictureButton, text, title } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { menuButton, progressBar } from "@/foundation/kit/controls";
import { POPUP_HEADER, popupView } from "@/foundation/kit/frames";
import { attribute, itemCell } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { growth } from "@/foundation/kit/marks";
import { bobbing, breathing, moving } from "@/foundation/kit/motion";
import { card, inkPanel } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";
import { militaryPicture, upgradeControl } from "@/military/cells/layouts";
import { BuildingPage } from "@/military/detail/BuildingPage";
import { MilitaryDetailView } from "@/military/detail/MilitaryDetailView";
import { SoldierPage } from "@/military/detail/SoldierPage";
import { SoldierUpgradeItem } from "@/military/detail/SoldierUpgradeItem";

/**
 * The origin is the popup's centre and y grows upwards, so the top edge is at HEIGHT / 2 = 565.
 * FOOT is derived from that, which means that a new height moves both pages and the arrows along
 * with the head.
 */
const HEIGHT = 1130;
/**
 * Used for the painting and for FOOT alike; if the two differed, the pages would overlap the
 * picture or leave a gap below it.
 */
const HEAD = 380;
/** The line between the painting and the paper, from which the pages count. */
const FOOT = HEIGHT / 2 - POPUP_HEADER - HEAD;
const SIGNS = "res/ui/main/atlas/main";

/** What both pages begin with. */
const values = (): NodeSpec[] => [
  image(
    "plate",
    "name_plate",
    { y: 34, width: 220, height: 52 },
    text("lblLv", "", { size: 28, bold: true, outline: 4 }),
  ),
  text("lblDesc", "", { y: -44, color: onPaper.minor, fit: 620 }),
  card(
    "values",
    { y: -152, width: 642, height: 160 },
    column(
      { gap: 4 },
      growth("hp", "血量", { icon: "common/atlas/item/icon_hp" }),
      growth("attack", "攻击", { icon: "common/atlas/item/icon_attack" }),
      growth("bonus", "", { icon: "up" }),
    ),
  ),
];

/**
 * Subtracting half the height pins the panel's top edge at -244, 12 below the values card, which
 * ends at -232. With facts(5, 164) the centre is -326 and the bottom -408; with facts(2, 76) they
 * are -282 and -320. The attributes are named from fact1 upwards, and five of them take three rows
 * of the grid.
 */
const facts = (count: number, height: number) =>
  inkPanel(
    "factsPanel",
    { y: -244 - height / 2, width: 642, height },
    grid(
      { name: "facts", columns: 2, gap: [10, 4] },
      ...Array.from({ length: count }, (_, i) => attribute(`fact${i + 1}`, { width: 296 })),
    ),
  );

/**
 * Extra children go inside nodeLocked, so their y adds to the given one: the soldier page passes
 * -488 and a button at -88, which puts the button at -576, close to where the training button
 * stands (-572).
 */
const locked = (y: number, ...children: NodeSpec[]) =>
  node(
    "nodeLocked",
    { y },
    image("lock", "cell_lock_paper", { y: 76, scale: 0.6 }),
    text("lblCond", "", { y: 26, size: 28, bold: true, color: onPaper.title, fit: 620 }),
    text("lblProgress", "", { y: -14, size: 28, bold: true }),
    ...children,
  );

/**
 * The upgrade control at -526 and the locked notice around -540 compete for the same space below
 * the facts, which end at -408. Anything that has to vanish together with the upgrade control
 * belongs inside nodeUnlocked.
 */
const buildingPage = () =>
  node(
    "buildingPage",
    { y: FOOT },
    use(BuildingPage),
    militaryPicture("picture", { y: 186, scale: 1.45 }),
    ...values(),
    facts(5, 164),
    node("nodeUnlocked", {}, upgradeControl("upgrade", { y: -526 })),
    locked(-540),
  );

/**
 * The node is 12 larger than its cell, which leaves a margin of 6 on each side.
 */
const trainingItem = prefab(() =>
  node("training_item", { width: 108, height: 108 }, use(SoldierUpgradeItem), itemCell("item", { size: 96 })),
);

/**
 * A top gap of 6 and an item of 108 leave 6 below within the list's height of 120. Three items
 * take 6 + 3 × 108 + 2 × 10 = 350 of the 360 across, and a fourth starts just outside, to be
 * reached by scrolling sideways. iconCheck lies exactly on the tick box and starts inactive, so
 * the toggle begins unticked.
 */
const training = () =>
  node(
    "nodeTraining",
    {},
    scrollList("listItems", {
      x: -130,
      y: -452,
      width: 360,
      height: 120,
      topGap: 6,
      leftGap: 6,
      columnGap: 10,
      horizontal: true,
      tmpPrefab: trainingItem,
    }),
    node(
      "btnMuilty",
      { x: 190, y: -452, width: 200, height: 72 },
      use(Button),
      image("box", "tick_box", { x: -72 }),
      image("iconCheck", "tick", { x: -72, active: false }),
      text("lblMuilty", "", { x: -44, anchorX: 0, size: 26, color: onPaper.body }),
    ),
    button("btnLevelUp", "训 练", { y: -572, red: "redTrain" }),
  );

/**
 * bobbing gets 44, the body's own y, as its base: when one changes the other must follow, or the
 * figure would not move around the place where it is laid out. tagMax at -500 overlaps the
 * training controls, so the two are alternatives. btnActive sits beside nodeTraining and not
 * within it, so hiding the training leaves it visible.
 */
const soldierPage = () =>
  node(
    "soldierPage",
    { y: FOOT },
    use(SoldierPage),
    moving(image("imgBody", "", { y: 44, anchorY: 0, width: 224, height: 320 }), bobbing(44, 5)),
    ...values(),
    facts(2, 76),
    progressBar("barExp", { y: -354, width: 620, kind: "jade" }),
    node(
      "nodeUnlocked",
      {},
      training(),
      image(
        "tagMax",
        "name_plate",
        { y: -500, width: 200, height: 60 },
        title("label", "已满级", { size: 32 }),
      ),
      button("btnActive", "出 战", { x: 240, y: 46, width: 160, height: 64, kind: "jade" }),
    ),
    locked(-488, button("btnUnlock", "解 锁", { y: -88, isLit: true })),
  );

/**
 * The arrows and the two menu buttons belong to the popup and not to a page, so hiding a page does
 * not hide them. FOOT + 150 and FOOT + 310 both lie within the painting, which reaches from FOOT
 * to FOOT + 380.
 */
export default prefab(() =>
  popupView(
    MilitaryDetailView,
    "military_details_view",
    "",
    { height: HEIGHT },
    paintedHead(
      { picture: "res/ui/military/camp", height: HEAD },
      moving(image("glow", "glow", { y: 190, scale: 2.2 }), breathing),
    ),
    buildingPage(),
    soldierPage(),
    pictureButton("btnPre", "previous", { x: -292, y: FOOT + 150 }),
    pictureButton("btnNext", "next", { x: 292, y: FOOT + 150 }),
    menuButton("btnAddition", `${SIGNS}/icon_book`, "属性加成", {
      x: -278,
      y: FOOT + 310,
      red: "redAddition",
    }),
    menuButton("btnArchive", `${SIGNS}/icon_chest`, "等级奖励", { x: 278, y: FOOT + 310, red: "redArchive" }),
  ),
);
