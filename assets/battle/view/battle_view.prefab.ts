import { brawlResult } from "@/battle/cells/brawlResult";
import { fightLayer, MAP_ORIGIN } from "@/battle/scene/fightLayer";
import { BattleView } from "@/battle/view/BattleView";
import { node, prefab, use } from "@/engine/layout";
import { DESIGN_HEIGHT, DESIGN_WIDTH } from "@/engine/Screen";
import { image } from "@/foundation/kit/basics";
import { everywhere } from "@/foundation/kit/frames";
import { bobbing, moving } from "@/foundation/kit/motion";
import { hud } from "./hud";
import { overPanel } from "./overPanel";

const dropArea = () =>
  moving(
    image(
      "spDropArea",
      "battle/hud/drop_area",
      { y: MAP_ORIGIN.y, anchorY: 0, active: false },
      image("arrows", "battle/hud/onward"),
    ),
    { path: "arrows", ...bobbing(160, 18, 1.2) },
  );

export default prefab(() =>
  node(
    "battle_view",
    { width: DESIGN_WIDTH, height: DESIGN_HEIGHT },
    use(BattleView),
    everywhere(),
    image("spBg", "battle/map/bg_combat_scene1", { width: DESIGN_WIDTH, height: 1700 }),
    dropArea(),
    fightLayer(),
    hud("uiView"),
    node("overLayer", {}, overPanel("overView"), brawlResult("brawlView")),
  ),
);
