/*
 * Lays out the nodes that BattleOverLegionBrawlView works on, under the same names as its bound
 * fields, so a rename has to be made in both. The component sits on the outer node, which stays
 * active while the panel inside is switched. The mask is a child of that panel and disappears with
 * it.
 */
import { Button } from "@/engine/components/Button";
import { node, use } from "@/engine/layout";
import { image, richText, text } from "@/foundation/kit/basics";
import { resultFrame } from "@/foundation/kit/results";
import { BattleOverLegionBrawlView } from "./BattleOverLegionBrawlView";

/**
 * Here head and name are node names, not contents: the picture and the text stay empty until the
 * view fills them. Calls with x at -190 and 190 set the two sides symmetrically.
 */
const fighter = (x: number, head: string, name: string) =>
  node(
    "fighter",
    { x, y: 40 },
    image("frame", "cell_5", { width: 116, height: 116 }),
    image(head, "", { width: 94, height: 94 }),
    text(name, "", { y: -84, size: 26, bold: true, fit: 220 }),
  );

/** The result of a brawl fight over the whole screen, hidden at first: bind it as `BattleOverLegionBrawlView`. */
export const brawlResult = (name: string) =>
  node(
    name,
    {},
    use(BattleOverLegionBrawlView),
    node(
      "panel",
      { active: false },
      resultFrame(
        "bg",
        { height: 440, y: -50, crest: "win", leaves: false },
        fighter(-190, "myHeadImg", "lblMyName"),
        image("imgFight", "ui/legion_brawl/atlas/legion_brawl/txt_brawling_fight", { y: 84, scale: 0.8 }),
        image("imgVersus", "battle/hud/versus", { y: 6, scale: 0.8 }),
        fighter(190, "enemyHeadImg", "lblEnemyName"),
        richText("lblScore", "", { y: -104, size: 32 }),
        richText("lblTotalScore", "", { y: -154, size: 26 }),
      ),
      node(
        "mask",
        { width: 2000, height: 2800 },
        use(Button, { isVeil: true }),
        text("lblLeave", "点击空白区域退出", { y: -370, size: 26, color: "#E9E2CC", outline: 5 }),
      ),
    ),
  );
