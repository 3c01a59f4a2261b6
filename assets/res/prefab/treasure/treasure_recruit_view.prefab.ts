/*
 * Lays out the appraisal page: a shop scene with a floating curio and an animated appraiser, then
 * the promise text, the odds button and the draw buttons. drawPage arranges these parts, and
 * menuPage binds the whole to TreasureRecruitView. Two counters are tied to the top edge instead
 * of belonging to the scene.
 */
import { Skeleton } from "@/engine/components/Skeleton";
import { node, prefab, use } from "@/engine/layout";
import { TreasureRecruitView } from "@/equipment/appraisal/TreasureRecruitView";
import { ART, drawPage, glints } from "@/equipment/draws/layouts";
import { image, richText } from "@/foundation/kit/basics";
import { withEdges } from "@/foundation/kit/frames";
import { counter } from "@/foundation/kit/items";
import { bobbing, moving, turning } from "@/foundation/kit/motion";
import { menuPage } from "@/foundation/kit/windows";
import { appraisalButtons } from "./pieces";

/**
 * The rays come before the curio so that they lie behind it, and both are centred on x 160. The
 * curio's y of 336 is repeated in bobbing, so the two numbers must change together.
 */
export default prefab(() =>
  menuPage(
    TreasureRecruitView,
    "treasure_recruit_view",
    drawPage({
      scene: "curio_shop",
      actors: [
        moving(image("rays", "rays", { x: 160, y: 340, width: 440, height: 440 }), turning(40)),
        moving(image("curio", `${ART}/curio`, { x: 160, y: 336, width: 220, height: 220 }), bobbing(336)),
        node(
          "appraiser",
          { x: -180, y: 40, scale: 1.2 },
          use(Skeleton, { skeleton: `${ART}/appraiser`, animation: "stand" }),
        ),
        glints(160, 280, 240),
      ],
      promise: richText("lblPromise", "", { size: 26, bold: true }),
      odds: ["btnRate", "鉴定概率"],
      free: "免费鉴定",
      buttons: appraisalButtons(),
    }),
    withEdges(counter("stones", { x: -278 }), { top: 24 }),
    withEdges(counter("yuanbao", { x: 278 }), { top: 24 }),
  ),
);
