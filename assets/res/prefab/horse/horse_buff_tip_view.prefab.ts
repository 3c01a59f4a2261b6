import { prefab } from "@/engine/layout";
import { image, richText } from "@/foundation/kit/basics";
import { tipView, withEdges } from "@/foundation/kit/frames";
import { HorseBuffTipView } from "@/horses/details/HorseBuffTipView";

export default prefab(() =>
  tipView(
    HorseBuffTipView,
    "horse_buff_tip_view",
    { width: 240, height: 118 },
    // The first line is in a quality's colour and needs the ink; the second is black.
    withEdges(image("sheet", "white", { height: 50, tint: 0xf2e4c4 }), { left: 8, right: 8, bottom: 8 }),
    richText("desc", "", { size: 28 }),
  ),
);
