/*
 * Lays out the treasure hunt page through the shared drawPage, which receives the art name, the
 * wording, the stage actors and the prizes for the desk.
 */
import { drawPage, guarantee, prizesOnDesk } from "@/activities/layouts/pages";
import { actor, glints, rankDoors } from "@/activities/layouts/places";
import { TreaHuntView } from "@/activities/treaHunt/TreaHuntView";
import { prefab } from "@/engine/layout";
import { image } from "@/foundation/kit/basics";
import { breathing, moving } from "@/foundation/kit/motion";

/**
 * The glow comes first so that it stays behind the glints, which share its x of 120, and the
 * digger.
 */
export default prefab(() =>
  drawPage(TreaHuntView, "trea_hunt_view", {
    art: "trea_hunt",
    verb: "寻宝",
    chances: "寻宝概率",
    onStage: [
      moving(image("light", "glow", { x: 120, y: 250, width: 420, height: 420 }), breathing),
      glints(220, 120, { x: 120, y: 280 }),
      actor("digger", "trea_hunt", { x: -190, y: 110, scale: 1.04 }),
      guarantee(60),
      rankDoors(92),
    ],
    onDesk: prizesOnDesk(),
  }),
);
