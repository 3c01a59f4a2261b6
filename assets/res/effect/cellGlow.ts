import { ClipAnimation } from "@/engine/components/ClipAnimation";
import { node, type Prefab, prefab, use } from "@/engine/layout";
import { image } from "@/foundation/kit/basics";

/** The breathing light around the cell of a rare item, in the colour of its quality. */
export const cellGlow = (name: string, tint: number): Prefab =>
  prefab(() =>
    node(
      name,
      {},
      use(ClipAnimation, {
        tracks: [
          {
            path: "glow",
            opacity: [
              [0, 120],
              [1.2, 255, "sineInOut"],
              [2.4, 120, "sineInOut"],
            ],
          },
        ],
      }),
      image("glow", "glow", { width: 190, height: 190, tint }),
    ),
  );
