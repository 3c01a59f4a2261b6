/*
 * Builds the seal popup for SealMain2 in three bands: an altar with the chosen seal, a horizontal
 * list of seals on a desk, and a paper with growth, bonuses and upgrade buttons. SealItem drives a
 * cell of the list and SealGrowth the paper. Several places hold parts for different states of a
 * seal on top of each other, so showing one means hiding the others.
 */
import { Button } from "@/engine/components/Button";
import { node, prefab, use } from "@/engine/layout";
import { ART, glints } from "@/equipment/draws/layouts";
import { SealGrowth } from "@/equipment/seals/SealGrowth";
import { SealItem } from "@/equipment/seals/SealItem";
import { SealMain2 } from "@/equipment/seals/SealMain2";
import { button, image, rulesButton, text, title } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { paperPrice, price, progressBar, tickBox } from "@/foundation/kit/controls";
import { popupView } from "@/foundation/kit/frames";
import { scrollList } from "@/foundation/kit/lists";
import { growth, summit } from "@/foundation/kit/marks";
import { bobbing, breathing, moving, turning } from "@/foundation/kit/motion";
import { badge, card, emptyState, inkPanel, section } from "@/foundation/kit/panels";
import { paintedScene } from "@/foundation/kit/stages";

/**
 * Place and size of the rack, used by the plain and the chosen picture alike, so the highlight
 * covers the rack exactly.
 */
const CELL = { y: -6, width: 112, height: 132 };
/**
 * Folder of the small icons before the attack and health lines.
 */
const SIGNS = "common/atlas/item";

/**
 * The list's cell. At 116 wide with gaps of 4 and a left gap of 6, five cells end at 602 in a list
 * of 666, and the sixth is cut, which shows that the list goes on.
 */
const sealItem = prefab(() =>
  node(
    "seal_item",
    { width: 116, height: 152 },
    use(SealItem),
    image("ground", `${ART}/rack`, CELL),
    image("chosen", `${ART}/rack_chosen`, { ...CELL, active: false }),
    image("icon", "", { y: 10, width: 94, height: 94 }),
    text("lblName", "", { y: -52, serif: true, color: "#FFF3D2" }),
    image("lock", "cell_lock", { x: 36, y: 38, scale: 0.5 }),
    badge("used", "使用中", { kind: "jade", x: -58, y: 60 }),
  ),
);

/**
 * The painted band with the seal. The seal's y of 274 is given again to its motion, so both
 * numbers must change together or the seal would swing about another height. The "in use" plate,
 * the use button and the unlock button all stand at 246, 43: they are one slot for three states of
 * the seal. The unlock price is a child of its button and vanishes with it.
 */
const altar = () =>
  paintedScene(
    "altar",
    {
      picture: `${ART}/altar`,
      y: 71,
      width: 678,
      height: 470,
      inside: [moving(image("rays", "rays", { y: 25, width: 560, height: 560, opacity: 150 }), turning(60))],
    },
    ...[-239, 239].map((x) =>
      moving(image("fire", "glow", { x, y: 190, width: 220, height: 220, tint: 0xff9a3e }), breathing),
    ),
    moving(image("imgSeal", "", { y: 274, width: 340, height: 340 }), bobbing(274, 5, 3)),
    glints(0, 180, 340),
    image(
      "plaque",
      "name_plate",
      { x: -259, y: 322, width: 76, height: 140 },
      title("lblSealType", "", { size: 42 }),
    ),
    image(
      "sign",
      "wooden_sign",
      { x: 236, y: 362, width: 146, height: 52 },
      text("lblGrade", "", { size: 26, bold: true, color: onInk.title, fit: 128 }),
    ),
    inkPanel(
      "effect",
      { y: 43, width: 298, height: 56 },
      text("lblSealEff", "", { size: 26, bold: true, color: onInk.gain, fit: 270 }),
    ),
    image(
      "usedNode",
      "name_plate",
      { x: 246, y: 43, width: 140, height: 52 },
      text("label", "使用中", { size: 26, serif: true, color: "#FFF3D2" }),
    ),
    button("btnUse", "使用", { x: 246, y: 43, width: 144, height: 64, kind: "jade" }),
    button(
      "btnUnlock",
      "解锁",
      { x: 246, y: 43, width: 144, height: 64, kind: "jade" },
      price("unlockCost", { y: 56, color: "#F8F9D6", shortColor: "#bb1f13" }),
    ),
  );

/**
 * Middle of a bonus in three columns, filled row by row: i = 4 gives x = 218 * 1 - 218 = 0 and y =
 * -330 - 42 = -372. A well of 210 by 36 thus keeps 8 to its neighbour and 6 to the next row.
 */
const bonusAt = (i: number) => ({ x: 218 * (i % 3) - 218, y: -330 - 42 * Math.floor(i / 3) });
/**
 * Indices of the bonuses, shared by wells and labels so that each label has its well. A seventh
 * would open a third row at y -414, where it meets the progress bar at -426.
 */
const SIX = [0, 1, 2, 3, 4, 5];

/**
 * The lower band, bound to SealGrowth. The wells stay outside "props", so that node's children are
 * just the labels lblProp0 to lblProp5 in order. In nodeUpgrade the level and stage buttons have
 * the same place and width, one for each kind of step, and the cost to their left ends at -147,
 * clear of the button's edge at -126. The full-level mark at -530 overlaps the whole upgrade row
 * at -550 and takes its place once there is nothing left to buy.
 */
const paper = () =>
  node(
    "growth",
    {},
    use(SealGrowth),
    card(
      "table",
      { y: -182, width: 646, height: 152 },
      growth("stages", "", { x: -40, y: 42, width: 540, heading: true }),
      node(
        "baseAttr",
        { x: -40 },
        growth("attack", "", { y: -4, width: 540, icon: `${SIGNS}/icon_buff_bwsx3002` }),
        growth("health", "", { y: -44, width: 540, icon: `${SIGNS}/icon_buff_bwsx3001` }),
      ),
      node(
        "btnNextStageTips",
        { x: 270, width: 88, height: 120 },
        use(Button),
        image(
          "disc",
          "menu_disc",
          { y: 16, scale: 0.85 },
          image("icon", "res/ui/main/atlas/main/icon_search", { width: 44, height: 44 }),
        ),
        text("label", "下一阶", { y: -36, size: 22, bold: true, color: onPaper.body }),
      ),
    ),
    section("bonuses", "统帅加成", { y: -284, width: 646 }),
    ...SIX.map((i) =>
      image("well", "white", { ...bonusAt(i), width: 210, height: 36, tint: 0xb3935a, opacity: 60 }),
    ),
    node(
      "props",
      {},
      ...SIX.map((i) =>
        text(`lblProp${i}`, "", { ...bonusAt(i), size: 23, bold: true, color: onPaper.body, fit: 200 }),
      ),
    ),
    progressBar("pbUpgrade", { y: -426, width: 646, kind: "jade" }),
    text("lblExp", "", { y: -426, size: 22, bold: true, outline: 5 }),
    text("lblTips", "", { y: -470, color: onPaper.body }),
    node(
      "nodeUpgrade",
      { y: -550 },
      node(
        "btnResIcon",
        { x: -232, width: 170, height: 64 },
        use(Button),
        image("ground", "input_box", { width: 170, height: 56 }),
        paperPrice("lvUpCost", { width: 156, showHeld: true, shortColor: "#bb1f13" }),
      ),
      button("btnLevelUp", "升级", { width: 252, red: "red0" }),
      button("btnStageUp", "升阶", { width: 252, red: "red1" }),
      tickBox("tgQuick", "快速升级", { x: 176 }),
    ),
    summit("nodeFull", "已满级", { y: -530 }),
  );

/**
 * Everything about a seal hangs in "content" beside the empty state, so one switch changes between
 * the two. The desk and the list share y -10, which makes the cells stand on the desk; they should
 * be moved together.
 */
export default prefab(() =>
  popupView(
    SealMain2,
    "seal_main2",
    "将印",
    { height: 1276, frame: "bgCommon" },
    rulesButton({ x: -297, y: 584 }),
    emptyState("nodeEmpty", "正在取印…"),
    node(
      "content",
      {},
      image("rack", "desk", { y: -10, width: 678, height: 164 }),
      altar(),
      scrollList("itemList", {
        y: -10,
        width: 666,
        height: 154,
        horizontal: true,
        fade: "ink",
        columnGap: 4,
        leftGap: 6,
        tmpPrefab: sealItem,
      }),
      paper(),
    ),
  ),
);
