import { prefab } from "@/engine/layout";
import { button, pictureButton, richText, rulesButton, text } from "@/foundation/kit/basics";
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

const [DESK, PAPER] = [136, 262];
/** The middle of the paper's upper and lower part, from the stage's lower edge. */
const [SKILL, FOOT] = [-DESK - 76, -DESK - 200];

const door = (name: string, picture: string, words: string, x: number, line: number, red?: string) =>
  menuButton(name, sign(picture), words, { x, y: 68 + 114 * line, red });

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
    desk: { height: DESK, children: [inkPanel("facts", { width: 718, height: 116 })] },
    paper: { height: PAPER },
  });

const have = () => [
  ...onStone(1.2),
  attributeRack(250, "ink", { x: -218, y: -DESK / 2 }),
  skillRack("listSkill", 82, { x: 98, y: -DESK / 2 }),
  pictureButton("btnTips3", "rules", { x: 314, y: -DESK / 2, width: 52, height: 52 }),
  card(
    "skill",
    { y: SKILL, width: 718, height: 116 },
    richText("lblDesc", "", { x: -335, anchorX: 0, align: "left", size: 26, wrap: 606 }),
    pictureButton("btnTips2", "rules", { x: 314, width: 52, height: 52 }),
  ),
  paperPrice("nodeCost", { x: -150, y: FOOT, width: 250, showHeld: true }),
  button("btnStrength", "升级", { x: 140, y: FOOT, width: 280, red: "lvRed" }),
  gradeMax(FOOT),
];

const empty = () => [
  ...noHorse(1.2),
  text("lblGain", "坐骑可提升武将的攻击与血量", { y: -DESK / 2, size: 28, color: onInk.minor }),
  text("lblHint", "从驯马场驯服的坐骑，可随武将一同出战", { y: SKILL, size: 26, color: onPaper.body }),
  button("btnMount", "上阵", { y: FOOT + 24, width: 280 }),
];

export default prefab(() =>
  menuPage(HorseView, "horse_view", page(), ...faces(DESK + PAPER, have(), empty())),
);
