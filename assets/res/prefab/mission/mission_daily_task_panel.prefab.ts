import { Button } from "@/engine/components/Button";
import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { image, redDot, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { MissionDailyTaskView } from "@/home/missions/MissionDailyTaskView";
import { ScoreBar } from "@/home/missions/ScoreBar";
import { ScoreBoxItem } from "@/home/missions/ScoreBoxItem";
import { meter, missionPage } from "./missionPage";

/** The most boxes that a score opens. */
const BOXES = 5;

const box = (): NodeSpec =>
  node(
    "box",
    { width: 80, height: 90 },
    use(ScoreBoxItem),
    image("glow", "glow", { y: 4, width: 100, height: 100 }),
    node(
      "btnScore",
      { width: 80, height: 90 },
      use(Button),
      image("chest", "", { y: 4, width: 54, height: 54 }),
    ),
    text("lblScore", "", { y: -38, size: 23, bold: true, color: onPaper.body }),
    redDot("red", { x: 24, y: 26 }),
  );

const scoreBar = meter(
  "scoreBar",
  "common/atlas/icon/icon_fire",
  "活跃",
  node("boxes", { x: 45, width: 468, height: 90 }, ...Array.from({ length: BOXES }, box)),
);
scoreBar.components.push(use(ScoreBar));

export default prefab(() => missionPage(MissionDailyTaskView, "mission_daily_task_panel", scoreBar));
