/*
 * Builds the attack page of the brawl, with rivals to pick on the stage and the state of the
 * attack on the desk below. `rival` is the cell template that the rack in `stageThings` repeats,
 * and `stagedPage` joins stage and desk. The labels and pictures that start empty are named nodes,
 * to be filled while the page runs.
 */
import { Button } from "@/engine/components/Button";
import { Row } from "@/engine/components/Row";
import { node, prefab, use } from "@/engine/layout";
import { button, image, redDot, rulesButton, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { pageView } from "@/foundation/kit/frames";
import { moving, swaying } from "@/foundation/kit/motion";
import { inkPanel } from "@/foundation/kit/panels";
import { cellRack } from "@/foundation/kit/rows";
import { stagedPage } from "@/foundation/kit/stages";
import { LegionBrawlBattleView } from "@/legion/brawl/attack/LegionBrawlBattleView";
import { LegionBrawlRivalItem } from "@/legion/brawl/attack/LegionBrawlRivalItem";
import { banner, fact, labelledBar, words } from "../legion/pieces";
import { sparks } from "../legion/scenes";
import { FORTRESS } from "./brawlPieces";

/**
 * The figure is mirrored by the negative `scaleX` and stands on its lower edge because of
 * `anchorY: 0`. Its feet are at 100 - 134 = -34, just under the plate's top edge at -92 + 62 =
 * -30, so the plate must follow the figure to cover them. The plate ends at -154 and the fight
 * button starts at -164.
 */
const rival = prefab(() =>
  node(
    "rival",
    { width: 236, height: 480 },
    use(LegionBrawlRivalItem),
    node(
      "btnFigure",
      { y: 100, width: 200, height: 260 },
      use(Button),
      image("imgBody", "", { y: -134, anchorY: 0, width: 312, height: 286, scaleX: -1 }),
    ),
    inkPanel(
      "plate",
      { y: -92, width: 228, height: 124 },
      text("lblName", "", { y: 34, size: 26, bold: true, color: onInk.title, fit: 204 }),
      text("lblForce", "", { y: 0, size: 22 }),
      text("lblWorth", "", { y: -32, size: 22, color: onInk.gain }),
    ),
    button("btnFight", "挑战", { y: -200, width: 180, height: 72 }),
  ),
);

/**
 * Three rivals of 236 with two gaps of 8 take 724 of the rack's 730, so a wider cell or gap would
 * overflow it.
 */
const stageThings = () => [
  sparks(0, 300, 750, 14),
  moving(banner("imgBanner", 150, { y: 800, anchorY: 1 }), swaying(2, 3)),
  image(
    "plate",
    "name_plate",
    { y: 606, width: 480, height: 60 },
    text("lblEnemy", "", { size: 30, serif: true, color: "#FFF3D2", fit: 440 }),
  ),
  cellRack("rivals", { y: 256, width: 730, height: 480, cell: rival }, use(Row, { gap: 8 })),
];

/**
 * The tick lies on its box at the same x and starts inactive, so skipping looks off until the tick
 * is shown. Three buttons of 220 with two gaps of 20 take 700 of the 720 in the action row.
 */
export default prefab(() =>
  pageView(
    LegionBrawlBattleView,
    "legion_brawl_battle_view",
    "军团乱斗",
    { background: FORTRESS, header: [rulesButton({ x: 325 })] },
    stagedPage({
      stage: { picture: FORTRESS, children: stageThings() },
      desk: {
        height: 270,
        children: [
          words("caption", "斗志", -350, 92, { size: 26, bold: true, color: onInk.title }),
          labelledBar("barVigor", "lblVigor", { x: 34, y: 92, width: 630, kind: "jade" }),
          fact("lblKills", "已击败：", -350, 34, onInk, 26),
          fact("lblScore", "本次积分：", -130, 34, onInk, 26),
          node(
            "btnSkip",
            { x: 262, y: 34, width: 180, height: 64 },
            use(Button),
            image("box", "tick_box", { x: -66 }),
            image("skipTick", "tick", { x: -66, active: false }),
            words("label", "跳过战斗", -38, 0, { size: 26 }),
          ),
          node(
            "actions",
            { y: -62, width: 720, height: 76 },
            use(Row, { gap: 20 }),
            button(
              "btnBuff",
              "选择增益",
              { width: 220, height: 76, kind: "jade" },
              redDot("red", { x: 102, y: 32, active: true }),
            ),
            button("btnAttr", "当前增益", { width: 220, height: 76, kind: "jade" }),
            button("btnOneKey", "一键挑战", { width: 220, height: 76, kind: "jade" }),
          ),
        ],
      },
    }),
  ),
);
