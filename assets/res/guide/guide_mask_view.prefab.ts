import { InputBlocker } from "@/engine/components/InputBlocker";
import { node, prefab, use } from "@/engine/layout";
import { everywhere, WHOLE } from "@/foundation/kit/frames";

/** Nothing to see, and nothing to press. */
export default prefab(() => node("guide_mask_view", WHOLE, everywhere(), use(InputBlocker)));
