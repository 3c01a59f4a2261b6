/*
 * Lays out the popup for one tactic: its picture floating before turning rays, its name on a
 * plate, two attributes, the skill's text and the controls for raising its level. Names, texts and
 * pictures are mostly empty here and get their content at run time.
 */
import { node, prefab } from "@/engine/layout";
import { ART } from "@/equipment/draws/layouts";
import { WarDescView } from "@/equipment/tactics/WarDescView";
import { button, image, richText, text } from "@/foundation/kit/basics";
import { price } from "@/foundation/kit/controls";
import { popupView } from "@/foundation/kit/frames";
import { growth, summit } from "@/foundation/kit/marks";
import { bobbing, moving, turning } from "@/foundation/kit/motion";
import { card, section } from "@/foundation/kit/panels";
import { paintedHead } from "@/foundation/kit/stages";

/**
 * The icon's bobbing repeats its y of 180, so change both together; `actNode` at the same point
 * comes later and lies over the icon. The skill's text hangs from its top left corner and wraps at
 * -312 + 450 = 138, which leaves 22 before the button whose left edge is at 160. `max` at -350
 * lies between the price at -306 and the button at -378, so it is meant to take their place, not
 * to stand with them.
 */
export default prefab(() =>
  popupView(
    WarDescView,
    "war_desc_view",
    "详情",
    { height: 920, frame: "bgCommon" },
    paintedHead(
      {
        picture: `${ART}/drill_ground`,
        height: 310,
        inside: [moving(image("rays", "rays", { y: 30, width: 480, height: 480 }), turning(40))],
      },
      moving(image("icon", "", { y: 180, width: 180, height: 180 }), bobbing(180, 6)),
      node("actNode", { y: 180 }),
      image(
        "plate",
        "wooden_sign",
        { y: 48, width: 380, height: 60 },
        image("fightImg", "", { x: -152, width: 40, height: 40 }),
        text("nName", "", { x: 18, size: 32, serif: true, fit: 290 }),
      ),
    ),
    card(
      "attrs",
      { y: -36, width: 642, height: 124 },
      node("attNode", {}, growth("att0", "", { y: 24 }), growth("att1", "", { y: -24 })),
    ),
    section("skill", "战法技能", { y: -140 }),
    richText("skillDesc", "", {
      x: -312,
      y: -180,
      anchorX: 0,
      anchorY: 1,
      align: "left",
      size: 26,
      wrap: 450,
    }),
    button("btnSkill", "全部等级", { x: 240, y: -216, width: 160, height: 64, kind: "jade" }),
    price("buy", { y: -306, width: 170, showHeld: true }),
    button("btnUp", "升级", { y: -378, label: "lblUp", red: "upRed" }),
    summit("max", "已满级", { y: -350 }),
  ),
);
