import { ClipAnimation } from "@/engine/components/ClipAnimation";
import { node, prefab, use } from "@/engine/layout";
import { image } from "@/foundation/kit/basics";

/** The ring that draws the eye to an item's cell. */
export default prefab(() =>
  node(
    "tx_ui_lg_huang",
    {},
    use(ClipAnimation, {
      tracks: [
        {
          path: "ring",
          scale: [
            [0, 1],
            [0.6, 1.06, "sineInOut"],
            [1.2, 1, "sineInOut"],
          ],
          opacity: [
            [0, 255],
            [0.6, 130, "sineInOut"],
            [1.2, 255, "sineInOut"],
          ],
        },
      ],
    }),
    image("ring", "cell_ring"),
  ),
);
