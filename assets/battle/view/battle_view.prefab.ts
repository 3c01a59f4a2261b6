import { brawlResult } from "@/battle/cells/brawlResult";
import { BattleGround } from "@/battle/scene/BattleGround";
import { fightLayer } from "@/battle/scene/fightLayer";
import { BattleView } from "@/battle/view/BattleView";
import { node, prefab, use } from "@/engine/layout";
import { DESIGN_HEIGHT, DESIGN_WIDTH } from "@/engine/Screen";
import { image } from "@/foundation/kit/basics";
import { everywhere } from "@/foundation/kit/frames";
import { bobbing, entering, glide, moving, swaying } from "@/foundation/kit/motion";
import { hud } from "./hud";
import { overPanel } from "./overPanel";

/** From the map's lower edge up to the middle of the picture of the ground. */
const GROUND_MIDDLE = 660;

/** A flag at the gate of the camp; the wind moves it about the foot of its pole. */
const campFlag = (x: number) =>
  moving(image("flag", "battle/hud/camp_flag", { x, y: 246, anchorX: 0.13, anchorY: 0 }), swaying(2.5, 3));

/** The camp that the player deploys in. */
const dropArea = () =>
  moving(
    image(
      "spDropArea",
      "battle/hud/drop_area",
      { anchorY: 0, active: false },
      campFlag(-82),
      campFlag(82),
      image("arrows", "battle/hud/onward"),
    ),
    { path: "arrows", ...bobbing(130, 18, 1.2) },
  );

/** The dust and the light of the hall's fall. */
const collapse = () => {
  const clouds = [-1, -0.4, 0.4, 1].map((side) => ({ name: `dust${side}`, side }));
  return entering(
    node(
      "collapse",
      { active: false },
      image("light", "battle/effect/glow", { tint: 0xffe9b0 }),
      ...clouds.map(({ name }) => image(name, "battle/effect/puff", { tint: 0xd8c8a0 })),
    ),
    { path: "light", scale: glide(0, 0.5, 1, 7), opacity: glide(0.05, 0.7, 255, 0) },
    ...clouds.map(({ name, side }) => ({
      path: name,
      x: glide(0, 2, 40 * side, 150 * side),
      y: glide(0, 2, -40, 30 - 50 * Math.abs(side)),
      scale: glide(0, 2, 0.3, 0.95),
      opacity: glide(0.2, 2, 235, 0, "linear"),
    })),
  );
};

export default prefab(() =>
  node(
    "battle_view",
    { width: DESIGN_WIDTH, height: DESIGN_HEIGHT },
    use(BattleView),
    everywhere(),
    node(
      "ground",
      {},
      use(BattleGround),
      image("spBg", "battle/map/bg_combat_scene1", { y: GROUND_MIDDLE, width: DESIGN_WIDTH, height: 1700 }),
      dropArea(),
      fightLayer(),
      collapse(),
    ),
    hud("uiView"),
    node("overLayer", {}, overPanel("overView"), brawlResult("brawlView")),
  ),
);
