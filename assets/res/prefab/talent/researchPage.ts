import { Skeleton } from "@/engine/components/Skeleton";
import { node, use } from "@/engine/layout";
import { ART, drawPage, glints } from "@/equipment/draws/layouts";
import { WarDrawView } from "@/equipment/tactics/WarDrawView";
import { image, text } from "@/foundation/kit/basics";
import { bobbing, breathing, moving } from "@/foundation/kit/motion";
import { menuPage } from "@/foundation/kit/windows";
import { pagesCounter, researchButtons } from "./tacticPieces";

/** The red tactics, which rise from the open book. */
const VISIONS = [
  [261005, 100, 400],
  [262005, 140, 515],
  [263005, 255, 490],
  [264005, 280, 375],
];

/** The strategist's study at night, with the desk of the research below it. */
export const study = () =>
  drawPage({
    scene: "study",
    actors: [
      node(
        "strategist",
        { x: -160, y: 40, scale: 1.1 },
        use(Skeleton, { skeleton: `${ART}/strategist`, animation: "stand" }),
      ),
      moving(image("light", "glow", { x: 160, y: 330, width: 460, height: 460 }), breathing),
      ...VISIONS.map(([zfid, x, y], i) =>
        moving(
          image("vision", `res/ui/zhanfa/atlas/zhanfa/icon_zhanfa_${zfid}`, {
            x,
            y,
            width: 104,
            height: 104,
          }),
          bobbing(y, 14, 2.2 + 0.4 * i),
        ),
      ),
      glints(160, 270, 220),
    ],
    promise: text("drawLabel", "", { size: 26, bold: true, color: "#F9EFCC" }),
    odds: ["btnInfo", "研究概率"],
    free: "免费研究",
    buttons: researchButtons("btnAct"),
  });

/** The hub's page of research. */
export const researchPage = () => menuPage(WarDrawView, "war_draw_view", study(), pagesCounter("res"));
