/*
 * Builds the effect of a drawn book or curio: the picture pops up over a glow and turning rays,
 * trembles, then swells and fades while glints fly. One ClipAnimation moves the three images by
 * name, and a Particles node beside them runs on its own clock. The grade sets the size and tint
 * of the light and the rate of the glints.
 */
import { ClipAnimation, type Key } from "@/engine/components/ClipAnimation";
import { Particles } from "@/engine/components/Particles";
import { node, type Prefab, prefab, use } from "@/engine/layout";
import { image, KIT } from "@/foundation/kit/basics";
import { glide } from "@/foundation/kit/motion";

/** The light of green, blue, purple, orange and red. */
const TINTS = [0x60cc6c, 0x79b2ff, 0xbe96ff, 0xffa040, 0xff4a28];

/** A book or a curio that trembles for a second in a growing light, the larger the better the grade, 1 to 5. */
export const drawLight = (thing: "book" | "curio", grade: number): Prefab =>
  prefab(() => {
    // Grade 2 gives 560 + 260 = 820 and the second tint, blue. Grades count from 1 and the table
    // from 0, hence the minus one; a grade outside 1 to 5 finds no tint.
    const light = { width: 560 + 130 * grade, height: 560 + 130 * grade, tint: TINTS[grade - 1] };
    // Shared by all three tracks, so that picture, rays and glow go out together between 0.9 and
    // 1.1.
    const fade = glide(0.9, 1.1, 255, 0);
    // Track paths must match the image names below. The nine angles lie 0.1 apart, so the
    // trembling ends at 0.8, just as the picture reaches scale 1.1 and starts to swell to 1.8.
    return node(
      "effect",
      {},
      use(ClipAnimation, {
        tracks: [
          { path: "rays", scale: glide(0, 1, 0.2, 1, "quadIn"), angle: glide(0, 1.1, 0, -60), opacity: fade },
          { path: "glow", scale: glide(0, 0.8, 0.3, 1), opacity: fade },
          {
            path: "thing",
            scale: [...glide(0, 0.25, 0.3, 1, "backOut"), [0.8, 1.1], [1.1, 1.8]],
            angle: [0, 0, -5, 5, -8, 8, -10, 10, 0].map((angle, i): Key => [0.1 * i, angle]),
            opacity: fade,
          },
        ],
      }),
      image("glow", "glow", light),
      image("rays", "rays_white", light),
      image("thing", `res/ui/equipment/${thing}`, { width: 280, height: 280 }),
      node(
        "glints",
        {},
        use(Particles, {
          picture: `${KIT}/glint`,
          count: 40,
          rate: 12 * grade,
          seconds: 0.7,
          life: [0.3, 0.45],
          speed: [400, 800],
          scale: [1.6, 0.4],
        }),
      ),
    );
  });
