/*
 * Lays out the main page of the legion contest, which holds two pages under one tab strip: the
 * status page and the fight page. Both are built from the same field and desk helpers, so node
 * names such as btnReward and lblStatus occur once in each page, and a change to a helper shows in
 * both. LegionBattleMain holds the whole, while LegionBattleView and LegionBattleFight each hold
 * one page. The fight page starts inactive.
 */
import { Column } from "@/engine/components/Column";
import { Row } from "@/engine/components/Row";
import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { button, image, rulesButton, text, title } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { menuButton } from "@/foundation/kit/controls";
import { pageView } from "@/foundation/kit/frames";
import { lockTab, tabStrip } from "@/foundation/kit/lists";
import { ownPlate } from "@/foundation/kit/marks";
import { badge, card, section } from "@/foundation/kit/panels";
import { cellRack } from "@/foundation/kit/rows";
import { stagedPage } from "@/foundation/kit/stages";
import { menuPage } from "@/foundation/kit/windows";
import { FightEnemyItem } from "@/legion/battle/pages/FightEnemyItem";
import { FightMvpInfo } from "@/legion/battle/pages/FightMvpInfo";
import { FightSelfInfo } from "@/legion/battle/pages/FightSelfInfo";
import { LegionBattleFight } from "@/legion/battle/pages/LegionBattleFight";
import { LegionBattleMain } from "@/legion/battle/pages/LegionBattleMain";
import { LegionBattleView } from "@/legion/battle/pages/LegionBattleView";
import { cardRow, fact, ICONS, PAGE_ROW, person, rows, words } from "../legion/pieces";
import { FIELD, sides, turnReward } from "./contest";

/** Both legions on their field, and the turn between them. */
const field = (size: number) => ({
  picture: FIELD,
  children: [...sides(size), title("lblTurn", "", { y: 56, size: 36 })],
});

/** The time, and the ways to the four dialogs. */
const desk = () => ({
  height: 176,
  children: [
    text("lblStatus", "", { y: 60, size: 26, color: onInk.gain }),
    node(
      "doors",
      { y: -22, width: 700, height: 112 },
      use(Row, { gap: 56 }),
      menuButton("btnReward", `${ICONS}/icon_chest_gold`, "奖励"),
      menuButton("btnFightInfo", `${ICONS}/icon_legion`, "成员"),
      menuButton("btnFightReport", `${ICONS}/icon_scroll`, "战报"),
      menuButton("btnFightResult", `${ICONS}/icon_medal`, "结果", { red: "reddotResult1" }),
    ),
  ],
});

/** Caption, member and numbers at the top of a card whose upper edge is at `top`. */
const deeds = (caption: string, top: number) => [
  badge("caption", caption, { x: -345, y: top - 26 }),
  person("person", { x: -335, y: top - 96 }),
  text("nodeNobody", "虚位以待", { x: -190, y: top - 96, size: 28, color: onPaper.minor }),
  fact("lblScore", "摧毁度:", 50, top - 76, onPaper),
  fact("lblBeaten", "击败总战力:", 50, top - 116, onPaper),
];

/**
 * One line of the schedule. The rack is 314 high, exactly five lines with their gaps: 5 * 58 + 4 *
 * 6 = 314.
 */
const phaseLine = prefab(() =>
  card(
    "phase",
    { width: PAGE_ROW, height: 58 },
    words("lblPhase", "", -330, 0, { size: 26, bold: true, color: onPaper.title }),
    text("lblTime", "", { x: 330, anchorX: 1, color: onPaper.body }),
  ),
);

/**
 * nodeSchedule and nodeResults lie on the same paper, and the results start inactive. The second
 * argument of deeds is half the height of the card it stands on, 80 for 160 and 140 for 280, so
 * both must change together. Each card comes before its deeds, or it would cover them. The
 * captions there end in a half-width colon, so fact adds 10: the score's value lies at 50 + 4 * 24
 * + 10 = 156.
 */
const statusPage = () =>
  menuPage(
    LegionBattleView,
    "statusPage",
    stagedPage({
      stage: field(210),
      desk: desk(),
      paper: {
        height: 490,
        children: [
          node(
            "nodeSchedule",
            {},
            cellRack(
              "phases",
              { y: 72, width: PAGE_ROW, height: 314, cell: phaseLine },
              use(Column, { gap: 6 }),
            ),
            text("lblNotice", "", { y: -114, size: 26, color: onPaper.body }),
            button("btnSign", "报名", { y: -186, red: "signRed" }),
          ),
          node(
            "nodeResults",
            { active: false },
            node(
              "mvpInfo",
              { y: 146 },
              use(FightMvpInfo),
              card("card", { width: PAGE_ROW, height: 160 }),
              ...deeds("军团MVP", 80),
            ),
            node(
              "selfInfo",
              { y: -86 },
              use(FightSelfInfo),
              card("card", { width: PAGE_ROW, height: 280 }),
              ...deeds("我的战果", 140),
              image("rule", "rule", { y: -16, width: 670, height: 4 }),
              words("prize", "军团奖励", -335, -76, { size: 26, bold: true, color: onPaper.title }),
              turnReward("reward", "领 取", { x: 110, y: -76 }),
            ),
          ),
        ],
      },
    }),
  );

/**
 * imgStatus and btnFight share x 262, and the layout hides neither. The person begins at -256, 16
 * after the rank plate.
 */
const enemyRow = cardRow(
  FightEnemyItem,
  "fight_enemy_item",
  { width: PAGE_ROW, height: 108 },
  image(
    "place",
    "rank_plate",
    { x: -304, width: 64, height: 48 },
    text("lblRank", "", { size: 26, bold: true, color: "#FFF0CC" }),
  ),
  person("person", { x: -256 }),
  image("imgStatus", "", { x: 262 }),
  button("btnFight", "挑 战", { x: 262, width: 152, height: 72 }),
);

/**
 * The banners are smaller here, 150 against 210, as the paper is taller. The list stops 110 above
 * the paper's lower edge, which is exactly the height of ownLine: its top is at -275 + 55 = -220.
 * The person there takes onInk colours in place of the paper default.
 */
const fightPage = () =>
  menuPage(
    LegionBattleFight,
    "fightPage",
    stagedPage({
      stage: field(150),
      desk: desk(),
      paper: {
        height: 660,
        children: [
          section("enemies", "对战对象", { y: 298, width: PAGE_ROW }),
          rows(enemyRow, "本轮没有对手", { top: 56, bottom: 110 }, PAGE_ROW),
          ownPlate(
            "ownLine",
            { y: -275, width: 800, height: 110 },
            person("own", { x: -345, ground: onInk }),
            text("nodeLeft", "剩余挑战次数", { x: 150, color: onInk.minor }),
            text("lblLeft", "", { x: 345, anchorX: 1, size: 32, bold: true, color: onInk.gain }),
          ),
        ],
      },
    }),
  );

/**
 * Returns a copy of the page with active set to false and its other settings kept; the given spec
 * stays unchanged.
 */
const hidden = (page: NodeSpec) => ({ ...page, settings: { ...page.settings, active: false } });

/**
 * Two tabs of 303 take 606 of the strip's 614, so a third would not fit at this width.
 */
export default prefab(() =>
  pageView(
    LegionBattleMain,
    "legion_battle_main",
    "军团竞赛",
    {
      background: FIELD,
      header: [rulesButton({ x: 325 })],
      footer: [tabStrip("tabs", { x: 54, width: 614, height: 88, tab: lockTab, tabWidth: 303 })],
    },
    statusPage(),
    hidden(fightPage()),
  ),
);
