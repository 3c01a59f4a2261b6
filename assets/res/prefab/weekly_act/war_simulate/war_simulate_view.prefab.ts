/*
 * Lays out the war simulation page through the shared drawPage, with a strategist behind a table
 * on the stage. The desk carries a panel for the current round and, beneath it, the parts for
 * moving on or being finished. WarSimulateView is bound to the page and fills the empty round
 * texts.
 */
import { drawPage, guarantee } from "@/activities/layouts/pages";
import { actor, finishedMark, rankDoors } from "@/activities/layouts/places";
import { WarSimulateView } from "@/activities/warSimulate/WarSimulateView";
import { Button } from "@/engine/components/Button";
import { node, prefab, use } from "@/engine/layout";
import { button, image, text } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { progressBar } from "@/foundation/kit/controls";
import { rewardStrip } from "@/foundation/kit/items";
import { inkPanel } from "@/foundation/kit/panels";

/**
 * The progress text shares the bar's centre and follows it so that it lies on top.
 */
const round = () =>
  inkPanel(
    "round",
    { y: 72, width: 718, height: 132 },
    image("imgRound", "", { x: -150, y: 26 }),
    progressBar("barProgress", { x: -150, y: -28, width: 360 }),
    text("lblProgress", "", { x: -150, y: -28, size: 22, bold: true, outline: 5 }),
    text("lblReward", "完成奖励", { x: 120, size: 26, bold: true, color: onInk.title }),
    rewardStrip("listItem", { x: 190, width: 156 }),
  );

/**
 * The table comes after the strategist and so covers the lower part of the figure. "btnTips1" has
 * no picture and is purely a touch area, from y 85 to 255. "btnNext" starts hidden because it
 * shares y -84 with the finished mark.
 */
export default prefab(() =>
  drawPage(WarSimulateView, "war_simulate_view", {
    art: "war_simulate",
    picture: "res/ui/weekly_act/bg_drill_01",
    verb: "演武",
    chances: "演武概率",
    onStage: [
      actor("strategist", "war_simulate", { x: -10, y: 196 }),
      node("btnTips1", { y: 170, width: 600, height: 170 }, use(Button)),
      image("table", "res/ui/act/war_simulate/table", { anchorY: 0, width: 750, height: 360 }),
      guarantee(36),
      rankDoors(92),
    ],
    onDesk: [round(), button("btnNext", "下一轮", { y: -84, width: 340, active: false }), finishedMark(-84)],
  }),
);
