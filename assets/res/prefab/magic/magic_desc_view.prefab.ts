/*
 * Stacks three magical cards in a popup, named `ack`, `def` and `dec`. At 200 high with gaps of 10
 * they take 620 in full.
 */
import { column } from "@/engine/arrange";
import { prefab } from "@/engine/layout";
import { MagicDescView } from "@/forge/magicals/MagicDescView";
import { fittedPopup } from "@/foundation/kit/stages";
import { magicalCard } from "./magicalCard";

export default prefab(() =>
  fittedPopup(
    MagicDescView,
    "magic_desc_view",
    "神兵",
    { head: { picture: "res/ui/forge/smithy", height: 200 } },
    column(
      { name: "cards", gap: 10 },
      ...["ack", "def", "dec"].map((name) => magicalCard(name, { width: 660 })),
    ),
  ),
);
