/*
 * Draw page of the horse activity: the shared drawPage layout is given a groom and glints for the
 * stage, and the standard row of prizes for the desk.
 */
import { ActHorseView } from "@/activities/horse/ActHorseView";
import { drawPage, prizesOnDesk } from "@/activities/layouts/pages";
import { actor, glints } from "@/activities/layouts/places";
import { prefab } from "@/engine/layout";

export default prefab(() =>
  drawPage(ActHorseView, "act_horse_view", {
    art: "horse",
    verb: "相马",
    chances: "奖励预览",
    onStage: [actor("mafu", "horse", { x: -223, y: 32, scale: 0.86 }), glints(160, 60, { x: -52, y: 190 })],
    onDesk: prizesOnDesk(),
  }),
);
