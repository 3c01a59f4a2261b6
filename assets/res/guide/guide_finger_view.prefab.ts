/*
 * Darkens the screen except for a hole, and adds an edge and an animated finger to point at it.
 */
import { Graphics } from "@/engine/components/Graphics";
import { Mask } from "@/engine/components/Mask";
import { node, prefab, use } from "@/engine/layout";
import { everywhere, WHOLE } from "@/foundation/kit/frames";
import { SpineExtends } from "@/foundation/picture/SpineExtends";
import { GuideFingerView } from "@/home/guide/views/GuideFingerView";
import { guideVeil } from "./guideVeil";

/**
 * The inverted mask hides the veil inside the shape drawn in guideMask's Graphics and keeps it
 * outside. Edge and finger are siblings of the mask, not children, so it doesn't clip them.
 */
export default prefab(() =>
  node(
    "guide_finger_view",
    WHOLE,
    use(GuideFingerView),
    everywhere(),
    node("guideMask", WHOLE, everywhere(), use(Graphics), use(Mask, { inverted: true }), guideVeil()),
    node("edge", {}, use(Graphics)),
    node("finger", {}, use(SpineExtends, { skeleton: "res/guide/finger" })),
  ),
);
