import { Graphics } from "@/engine/components/Graphics";
import { Mask } from "@/engine/components/Mask";
import { node, prefab, use } from "@/engine/layout";
import { image } from "@/foundation/kit/basics";
import { everywhere, WHOLE, withEdges } from "@/foundation/kit/frames";
import { SpineExtends } from "@/foundation/picture/SpineExtends";
import { GuideFingerView } from "@/home/guide/GuideFingerView";

export default prefab(() =>
  node(
    "guide_finger_view",
    WHOLE,
    use(GuideFingerView),
    everywhere(),
    node(
      "guideMask",
      WHOLE,
      everywhere(),
      use(Graphics),
      use(Mask, { inverted: true }),
      withEdges(image("dark", "veil", { ...WHOLE, opacity: 190 }), { left: 0, right: 0, top: 0, bottom: 0 }),
    ),
    node("edge", {}, use(Graphics)),
    node("finger", {}, use(SpineExtends, { skeleton: "res/guide/finger" })),
  ),
);
