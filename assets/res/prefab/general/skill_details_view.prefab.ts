/*
 * Builds the tip about one skill, with medal, name, type and lock text above a rule, and the
 * description below it.
 */
import { Edges } from "@/engine/components/Edges";
import { node, prefab, use } from "@/engine/layout";
import { image, richText, text, title } from "@/foundation/kit/basics";
import { onInk } from "@/foundation/kit/colors";
import { tipView } from "@/foundation/kit/frames";
import { SkillDetailsView } from "@/generals/details/SkillDetailsView";
import { skillMedal } from "./starPanel";

/**
 * `Edges` holds the head 72 from the tip's top. The description is anchored at its top left, so
 * longer text grows downwards from under the rule, and it wraps at the rule's own width of 412.
 */
export default prefab(() =>
  tipView(
    SkillDetailsView,
    "skill_details_view",
    { width: 460, height: 260 },
    node(
      "head",
      {},
      use(Edges, { top: 72 }),
      skillMedal("skill", { x: -162, size: 90 }),
      title("lblName", "", { x: -102, y: 20, anchorX: 0, size: 32 }),
      image("imgType", "", { x: 164, y: 20 }),
      text("lblLock", "", { x: -102, y: -22, anchorX: 0, size: 24, color: onInk.short }),
      image("rule", "rule", { y: -58, width: 412, height: 4 }),
      richText("desc", "", { x: -206, y: -72, anchorX: 0, anchorY: 1, align: "left", wrap: 412 }),
    ),
  ),
);
