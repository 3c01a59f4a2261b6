import { ClipAnimation } from "@/engine/components/ClipAnimation";
import { Particles } from "@/engine/components/Particles";
import { Sprite } from "@/engine/components/Sprite";
import { node, type Prefab, prefab, type Settings, use } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import { GoldRing } from "./GoldRing";

/** Not taken from the kit, whose widgets need the loader, which needs this file. */
const KIT = "common/atlas/kit";
/** Size of the thing that the effect is drawn for: an item cell. */
const CELL = 116;

/** Golden light for every effect that has no layout of its own: a burst with sparks, or a glow that breathes. */
export function standInEffect(parent: Node, lasting: boolean): Prefab {
  const scale = Math.min(3, Math.max(0.6, Math.max(parent.width, parent.height) / CELL || 1));
  return prefab(() => node("effect", { scale }, ...(lasting ? glow() : burst())));
}

/** What the loader gives for such an effect: the burst, at the size of a cell. */
export const ANY_EFFECT = prefab(() => node("effect", {}, ...burst()));

const light = () => node("glow", {}, use(Sprite, { picture: `${KIT}/glow` }));

const sparks: Settings<Particles> = {
  picture: `${KIT}/star_white`,
  colors: ["#FFF6D2", "#F6CF7C"],
  bright: true,
};

const burst = () => [
  use(ClipAnimation, {
    tracks: [
      {
        path: "glow",
        scale: [
          [0, 0.4],
          [0.5, 1.5, "cubicOut"],
        ],
        opacity: [
          [0, 0],
          [0.1, 255],
          [0.6, 0],
        ],
      },
      {
        path: "ring",
        scale: [
          [0, 0.3],
          [0.55, 1.7, "cubicOut"],
        ],
        opacity: [
          [0.15, 255],
          [0.55, 0],
          [0.9, 0],
        ],
      },
    ],
  }),
  light(),
  node("ring", {}, use(GoldRing)),
  node(
    "sparks",
    {},
    use(Particles, {
      ...sparks,
      rate: 160,
      seconds: 0.12,
      life: [0.4, 0.75],
      speed: [90, 260],
      gravity: -180,
      spin: [-200, 200],
      scale: [0.8, 0.1],
    }),
  ),
];

const glow = () => [
  use(ClipAnimation, {
    tracks: [
      {
        path: "glow",
        scale: [
          [0, 1],
          [1.2, 1.15, "sineInOut"],
          [2.4, 1, "sineInOut"],
        ],
        opacity: [
          [0, 110],
          [1.2, 220, "sineInOut"],
          [2.4, 110, "sineInOut"],
        ],
      },
    ],
  }),
  light(),
  node(
    "sparks",
    {},
    use(Particles, {
      ...sparks,
      rate: 4,
      life: [0.9, 1.4],
      area: [CELL * 0.8, CELL * 0.5],
      angle: [80, 100],
      speed: [20, 45],
      scale: [0.45, 0.05],
    }),
  ),
];
