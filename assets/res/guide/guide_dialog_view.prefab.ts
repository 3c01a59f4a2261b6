/*
 * Lays out the guide's talk: a dark veil over the whole screen, a speaker in a glow, and a paper
 * panel with the words and a hint to go on. The root blocks input to what lies beneath, while
 * btnNext spans the screen so that a tap need not hit a small target.
 */
import { Button } from "@/engine/components/Button";
import { InputBlocker } from "@/engine/components/InputBlocker";
import { node, prefab, use } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { everywhere, WHOLE } from "@/foundation/kit/frames";
import { paperPanel } from "@/foundation/kit/panels";
import { GuideDialogView } from "@/home/guide/views/GuideDialogView";
import { guideVeil } from "./guideVeil";

/**
 * The speaker stands on its lower edge at -300 and the paper's top is at -362 + 100 = -262, so
 * they overlap by 38. The hint ends at 319, half the text's width of 638, flush with its right
 * edge.
 */
export default prefab(() =>
  node(
    "guide_dialog_view",
    WHOLE,
    use(GuideDialogView),
    use(InputBlocker),
    everywhere(),
    node("btnNext", WHOLE, use(Button), everywhere()),
    guideVeil(),
    image("glow", "glow", { x: -70, y: -42, scale: 4, opacity: 110 }),
    image("speaker", "", { x: -70, y: -300, anchorY: 0, scale: 1.2 }),
    paperPanel(
      "words",
      { y: -362, width: 702, height: 200 },
      text("lblDesc", "", {
        y: 14,
        width: 638,
        height: 130,
        size: 30,
        align: "left",
        wrap: 638,
        color: onPaper.title,
      }),
      text("lblHint", "点击继续", { x: 319, y: -72, anchorX: 1, size: 22, color: onPaper.minor }),
    ),
  ),
);
