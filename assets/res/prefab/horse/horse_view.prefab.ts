/*
 * Builds the main horse page, with doors to the other horse screens around the pasture and the
 * mounted horse in the middle. The staged page carries the scene and the doors, while two faces
 * over it show either the horse with its attributes, skills and level-up button, or an invitation
 * to mount one. The faces count from the stage's lower edge, and shared offsets keep their
 * contents on the desk panel and on the paper.
 */
import { prefab } from "@/engine/layout";
import { button, image, pictureButton, richText, rulesButton, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { menuButton, paperPrice } from "@/foundation/kit/controls";
import { withEdges } from "@/foundation/kit/frames";
import { tabStrip, typeTab } from "@/foundation/kit/lists";
import { card, inkPanel } from "@/foundation/kit/panels";
import { stagedPage } from "@/foundation/kit/stages";
import { menuPage } from "@/foundation/kit/windows";
import { HorseView } from "@/horses/pages/HorseView";
import { attributeRack, skillRack } from "./cells";
import { cloud, faces, gradeMax, noHorse, onStone, PASTURE, sign } from "./sheet";

const DESK = 184;
/**
 * The desk and paper heights add up to 378, the distance of the stage's lower edge above the
 * footer, which the faces rely on.
 */
const PAPER = 194;
/** From the stage's lower edge to the middle of the facts on the desk, and of the skill on the paper. */
const FACTS = -68;
/**
 * The paper begins at -184, so this gives -302. A card 112 high then spans -246 to -358 and stays
 * within the paper, which ends at -378.
 */
const SKILL = -DESK - 118;

const door = (name: string, picture: string, words: string, x: number, line: number, red?: string) =>
  menuButton(name, sign(picture), words, { x, y: 68 + 114 * line, red });

/**
 * The ink panel is placed from the desk's middle, while FACTS counts from the stage's edge. Adding
 * half the desk converts one to the other: 92 - 68 = 24.
 */
const page = () =>
  stagedPage({
    stage: {
      picture: PASTURE,
      children: [
        cloud(-190, 560, 90),
        cloud(200, 500, -70),
        withEdges(tabStrip("itemTap", { width: 328, tab: typeTab, tabWidth: 80 }), { top: 12 }),
        withEdges(rulesButton({ x: 317 }), { top: 12 }),
        door("btnCatch", "catch", "驯马场", -317, 3, "catchRed"),
        door("btnOnhook", "patrol", "巡视", -317, 2, "onhookRed"),
        door("btnCollect", "bonds", "羁绊", -317, 1, "collectRed"),
        door("btnHorse", "stable", "马厩", -317, 0),
        door("btnMenu", "feed", "培养", 317, 2),
        door("btnFusion", "fusion", "融合", 317, 1, "fusionRed"),
        door("btnChange", "change", "切换", 317, 0, "changeRed"),
      ],
    },
    desk: { height: DESK, children: [inkPanel("facts", { y: DESK / 2 + FACTS, width: 718, height: 116 })] },
    paper: { height: PAPER },
  });

/** The disc that explains a kind of skill, with the same sign as on the page of all horses. */
const explained = (name: string, skill: string, y: number) =>
  pictureButton(
    name,
    "menu_disc",
    { x: 314, y, width: 64, height: 64 },
    image("sign", sign(skill), { width: 38, height: 38 }),
  );

/**
 * The second disc is a child of the card, so its y is 0 there, and its x of 314 still matches the
 * first disc because the card is centred. The description ends at -335 + 606 = 271, short of the
 * disc's left edge at 282. In the button the slip comes before the price, which is drawn on it.
 */
const have = () => [
  ...onStone(1.2),
  attributeRack(250, "ink", { x: -218, y: FACTS }),
  skillRack("listSkill", 82, { x: 98, y: FACTS }),
  explained("btnTips3", "passive", FACTS),
  card(
    "skill",
    { y: SKILL, width: 718, height: 112 },
    richText("lblDesc", "", { x: -335, anchorX: 0, align: "left", size: 24, wrap: 606 }),
    explained("btnTips2", "skill", 0),
  ),
  button(
    "btnStrength",
    "升级",
    { y: -DESK, width: 440, inset: 250, red: "lvRed" },
    image("slip", "input_box", { x: -88, width: 236, height: 50 }),
    paperPrice("nodeCost", { x: -88, width: 216, showHeld: true, ofLevel: true }),
  ),
  gradeMax(-DESK),
];

/**
 * The texts and the button reuse the heights of the other face, so the layout does not jump when a
 * horse is mounted.
 */
const empty = () => [
  ...noHorse(1.2),
  text("lblGain", "坐骑可提升武将的攻击与血量", { y: FACTS, size: 28, color: onInk.minor }),
  text("lblHint", "从驯马场驯服的坐骑，可随武将一同出战", { y: SKILL, size: 26, color: onPaper.body }),
  button("btnMount", "上阵", { y: -DESK, width: 280 }),
];

export default prefab(() =>
  menuPage(HorseView, "horse_view", page(), ...faces(DESK + PAPER, have(), empty())),
);
