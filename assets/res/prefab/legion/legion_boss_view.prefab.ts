/*
 * Builds the page of the legion's boss fight. The stage shows the boss behind a palisade, with
 * menu buttons at the left and a damage bar that leads to a reward chest. The desk below shows the
 * current boost and a button to add one, and the paper holds the prizes, the remaining tries and
 * the fight button. Pictures and figures that depend on the boss start empty.
 */
import { Button } from "@/engine/components/Button";
import { node, prefab, use } from "@/engine/layout";
import { button, image, redDot, text } from "@/foundation/kit/basics";
import { menuButton } from "@/foundation/kit/controls";
import { rewardStrip } from "@/foundation/kit/items";
import { glide, moving } from "@/foundation/kit/motion";
import { section } from "@/foundation/kit/panels";
import { stagedPage } from "@/foundation/kit/stages";
import { menuPage } from "@/foundation/kit/windows";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { LegionBossView } from "@/legion/boss/LegionBossView";
import { ART, fact, ICONS, labelledBar, words } from "./pieces";
import { halo, sparks } from "./scenes";

/**
 * Order matters here: the palisade follows the boss and hides its feet. The boss is anchored at
 * its foot, so stretching by 1.015 lifts the top of its 682 by about 10 while the foot stays put,
 * and the return to 1 at 2.8 lets the motion repeat without a jump. Halo and red dot share the
 * parent "getAction", and the dot is active from the start, so switching that one node shows or
 * hides both. The bar ends at 240, just before the chest's target at 254.
 */
const stageThings = () => [
  moving(image("imgBoss", "", { y: 36, anchorY: 0, width: 744, height: 682 }), {
    scaleY: [...glide(0, 1.4, 1, 1.015, "sineInOut"), [2.8, 1, "sineInOut"]],
  }),
  image("palisade", `${ART}/palisade`, { anchorY: 0 }),
  sparks(0, 60, 750, 22),
  menuButton("btnBossInfo", `${UrlConfig.LEGION_ATLAS}/btn_legion_plate17`, "情报", { x: -312, y: 490 }),
  menuButton("btnRank", `${ICONS}/icon_rank`, "排行", { x: -312, y: 722 }),
  menuButton("btnAchieve", `${ICONS}/icon_medal`, "成就", { x: -312, y: 606, red: "achieveRed" }),
  image(
    "plate",
    "name_plate",
    { y: 112, width: 380, height: 60 },
    text("lblName", "", { size: 32, serif: true, color: "#FFF3D2", fit: 340 }),
  ),
  words("caption", "累计伤害", -352, 44, { bold: true, outline: 5 }),
  labelledBar("barDamage", "lblDamage", { x: 0, y: 44, width: 480, kind: "red" }),
  node(
    "btnBox",
    { x: 306, y: 60, width: 104, height: 104 },
    use(Button),
    node("getAction", {}, halo(0, 0, 170), redDot("red", { x: 38, y: 36, active: true })),
    image("chest", `${ICONS}/icon_chest_gold`, { width: 84, height: 84 }),
    text("lblBoxes", "", { x: 36, y: -32, size: 28, bold: true, outline: 5 }),
  ),
];

/**
 * Desk and paper children count from the middle of their strip, and the tries count from the
 * middle of their tag. The prizes' heading and strip both begin at -350; the strip ends at 20,
 * clear of the fight button, which begins at 86.
 */
export default prefab(() =>
  menuPage(
    LegionBossView,
    "legion_boss_view",
    stagedPage({
      stage: { picture: `${ART}/bg_legion_01`, children: stageThings() },
      desk: {
        height: 116,
        children: [
          fact("lblCheer", "鼓舞加成：", -350, 22),
          fact("lblCheerCount", "鼓舞次数：", -350, -22),
          fact("lblCheerTime", "剩余时间：", -120, -22),
          button("btnAddBuff", "鼓舞", { x: 272, width: 160, height: 72, kind: "jade" }),
        ],
      },
      paper: {
        height: 200,
        children: [
          section("prizes", "挑战奖励", { x: -170, y: 60, width: 360 }),
          rewardStrip("rewards", { x: -350, y: -30, width: 370, size: 104 }),
          image(
            "times",
            "price_tag",
            { x: 216, y: 56, width: 200, height: 40 },
            fact("lblTimes", "挑战次数：", -72, 0),
          ),
          button("btnFight", "挑战", { x: 216, y: -28, width: 260, red: "fightRed" }),
        ],
      },
    }),
  ),
);
