import { use } from "@/engine/layout";
import { image } from "@/foundation/kit/basics";
import { everywhere, WHOLE } from "@/foundation/kit/frames";
import { SecondVeil } from "@/foundation/view/SecondVeil";

/** The dark in which the guide puts everything else. */
export function guideVeil() {
  const veil = image("dark", "veil", { ...WHOLE, opacity: 190 });
  veil.components.push(everywhere(), use(SecondVeil));
  return veil;
}
