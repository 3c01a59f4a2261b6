/*
 * Lays out the window for a newly gained horse, with turning rays, the figure, its attributes, its
 * skills and a description.
 */
import { node, prefab } from "@/engine/layout";
import { image, richText } from "@/foundation/kit/basics";
import { entering, glide, moving, turning } from "@/foundation/kit/motion";
import { windowView } from "@/foundation/kit/windows";
import { HorseGetView } from "@/horses/catch/HorseGetView";
import { attributeRack, figure, nameLabel, plainSkillRack } from "./cells";

/**
 * The entrance scales the "stand" node, not the figure, so the figure keeps its own 0.86 and grows
 * from its feet.
 */
export default prefab(() =>
  windowView(
    HorseGetView,
    "horse_get_view",
    { height: 690, crest: "gain", title: "获得坐骑" },
    moving(
      image("rays", "rays_white", { y: 110, width: 340, height: 340, tint: 0xffd98a, opacity: 150 }),
      turning(18),
    ),
    entering(node("stand", { y: -30 }, figure({ scale: 0.86 })), {
      scale: glide(0.15, 0.55, 0, 1, "backOut"),
    }),
    nameLabel({ y: -64, scale: 1.2 }),
    attributeRack(240, "ink", { x: -176, y: -146 }),
    plainSkillRack(80, "ink", { x: 128, y: -146 }),
    richText("lblDesc", "", { y: -238, wrap: 590 }),
  ),
);
