/*
 * Builds three timed effects around one outbreak of light: a plain burst, a chest that opens and a
 * flag that lands on a fort. Each pairs an outbreak track with a light node, and the outbreak
 * starts at the moment of impact: the chest swaps its closed picture for the open one at 0.7, and
 * the flag touches down and the fort gives way at 0.5. Move one of these times and the others in
 * that effect must move with it.
 */
import { ClipAnimation, type Key, type Track } from "@/engine/components/ClipAnimation";
import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { image } from "@/foundation/kit/basics";
import { glide } from "@/foundation/kit/motion";

// What the draws of the activities show before their items.

const ART = "res/ui/act";

/**
 * Track paths are names below this root, with a slash for a deeper level, as in chest/closed;
 * rename a child and its track must follow.
 */
const effect = (tracks: Track[], ...children: NodeSpec[]) =>
  prefab(() => node("effect", {}, use(ClipAnimation, { tracks }), ...children));

/** Rays and a glow that break out at this time. */
const outbreak = (start: number, end: number): Track => ({
  path: "light",
  scale: glide(start, end, 0.2, 1.6),
  angle: glide(start, end, 0, -40),
  opacity: [
    [0, 0],
    [start, 0],
    [start + 0.1, 255],
    [end - 0.25, 255],
    [end, 0],
  ],
});
/**
 * The name must stay "light", the path outbreak drives. It starts at opacity 0, so nothing shows
 * before the outbreak: for 0.7 to 1.4 it is dark until 0.7, full from 0.8 to 1.15 and gone at 1.4.
 * Only the rays take the tint.
 */
const light = (tint: number, size: number) =>
  node(
    "light",
    { opacity: 0 },
    image("glow", "glow", { width: size, height: size }),
    image("rays", "rays_white", { width: size, height: size, tint }),
  );

/** A burst in the colour of a quality. */
export const qualityBurst = (tint: number) => effect([outbreak(0, 1.1)], light(tint, 460));

/** A chest rises, rattles and springs open. */
export const chestOpens = () =>
  effect(
    [
      outbreak(0.7, 1.4),
      {
        path: "chest",
        y: glide(0, 0.25, -160, 0, "backOut"),
        angle: [0, 0, 0, 7, -7, 8, -8, 0].map((angle, i): Key => [i * 0.1, angle]),
      },
      {
        path: "chest/closed",
        active: [
          [0, true],
          [0.7, false],
        ],
      },
      {
        path: "chest/open",
        active: [
          [0, false],
          [0.7, true],
        ],
      },
    ],
    light(0xffd98a, 620),
    node(
      "chest",
      {},
      image("closed", `${ART}/trea_hunt/chest`),
      image("open", `${ART}/trea_hunt/chest_open`, { active: false }),
    ),
  );

/** A flag comes down on a fort of the sand table. */
export const flagLands = () =>
  effect(
    [
      outbreak(0.5, 1.3),
      {
        path: "fort",
        scaleY: [
          [0, 1],
          [0.5, 1],
          [0.58, 0.88],
          [0.8, 1, "backOut"],
        ],
      },
      {
        path: "flag",
        y: glide(0.2, 0.5, 520, 40, "quadIn"),
        opacity: glide(0.1, 0.3, 0, 255),
        angle: [
          [0.5, 0],
          [0.6, -7],
          [0.75, 5],
          [0.9, 0],
        ],
      },
    ],
    light(0xffb070, 620),
    image("flag", `${ART}/war_simulate/flag`, { anchorY: 0 }),
    image("fort", `${ART}/war_simulate/fort`, { y: -200, anchorY: 0 }),
  );
