import { ClipAnimation, type Key, type Track } from "@/engine/components/ClipAnimation";
import { Particles } from "@/engine/components/Particles";
import { type NodeSettings, type NodeSpec, node, prefab, type Settings, use } from "@/engine/layout";
import { image, KIT } from "@/foundation/kit/basics";
import { bobbing, breathing, entering, glide, turning } from "@/foundation/kit/motion";

// Light in the colour of a quality: around a general, in the sun of a draw, behind a drawn card.

/** Light and dark tone of purple, orange and red. */
const TONES = {
  purple: ["#E9D8FF", "#9A6BDF"],
  orange: ["#FFE2A8", "#FF9A3C"],
  red: ["#FFD98A", "#FF4A28"],
} satisfies Record<string, [string, string]>;
type Grade = keyof typeof TONES;

/** How many times larger and brighter than purple a grade shows. */
const STRENGTH = { purple: 1, orange: 1.3, red: 1.7 };

const tint = (colour: string) => Number.parseInt(colour.slice(1), 16);
const round = (size: number) => ({ width: size, height: size });

const effect = (tracks: Track[], ...children: NodeSpec[]) =>
  prefab(() => node("effect", {}, use(ClipAnimation, { tracks }), ...children));

const glow = (colour: string, place: NodeSettings) =>
  image("glow", "res/ui/general/light", { ...place, tint: tint(colour) });
const rays = (colour: string, size: number) =>
  image("rays", "rays_white", { ...round(size), tint: tint(colour) });
const sparks = (grade: Grade, settings: Settings<Particles>) =>
  node("sparks", {}, use(Particles, { picture: `${KIT}/glint`, colors: TONES[grade], ...settings }));

/** Opacity of the gleam on a card that has been turned; its face stays to be seen. */
const GLEAM = { purple: 0, orange: 130, red: 170 };

/** There at once, gone at this time. */
const flash = (seconds: number, opacity: number): Key[] => [
  [0, 0],
  ...glide(0.1, seconds, opacity, 0, "quadIn"),
];

/** The light on a general's pedestal. */
export const footLight = (grade: Grade) =>
  effect([{ path: "glow", ...breathing }], glow(TONES[grade][1], { width: 480, height: 130 }));

/** Sparks that rise around a general. */
export const aura = (grade: Grade) =>
  effect(
    [{ path: "sparks", ...bobbing(60) }],
    sparks(grade, {
      rate: 3 * STRENGTH[grade],
      life: [1.6, 2.6],
      area: [400, 120],
      angle: [84, 96],
      speed: [50, 110],
      scale: [1, 0.3],
    }),
  );

/** The sun of the terrace, flaring for the best general of a draw. */
export const flare = (grade: Grade) =>
  effect(
    [
      {
        path: "glow",
        scale: glide(0, 1, 0.4, 2.4, "quadIn"),
        opacity: [
          [0, 0],
          [0.3, 230],
          [1, 255],
          [1.2, 0],
        ],
      },
      {
        path: "rays",
        scale: glide(0, 0.7, 0.2, 1),
        angle: glide(0, 1.2, 0, -50),
        opacity: glide(1, 1.2, 255, 0),
      },
    ],
    glow(TONES[grade][1], round(800)),
    rays(TONES[grade][0], 900 * STRENGTH[grade]),
    sparks(grade, { rate: 50, seconds: 0.7, count: 40, speed: [260, 620], scale: [1.6, 0.4] }),
  );

/** A card that falls face down onto the table. */
export const drop = effect(
  [
    {
      y: glide(0, 0.28, 160, 0, "quadIn"),
      scale: glide(0, 0.28, 1.8, 1, "quadIn"),
      opacity: glide(0, 0.12, 0, 255),
    },
  ],
  image("back", "res/ui/general/card_back"),
);

/** The flash of a card that has been turned: sparks around it, and for a moment a gleam on it. */
export const reveal = (grade: Grade) =>
  effect(
    [{ path: "glow", scale: glide(0, 0.5, 0.5, STRENGTH[grade]), opacity: flash(0.5, GLEAM[grade]) }],
    glow(TONES[grade][0], round(300)),
    sparks(grade, { rate: 60 * STRENGTH[grade], seconds: 0.12, life: [0.25, 0.38], speed: [240, 480] }),
  );

/** The light behind a drawn card: a rim for purple; what is better breaks out in rays. */
export const shine = (grade: Grade) =>
  grade === "purple"
    ? effect([{ path: "glow", ...breathing }], glow(TONES.purple[1], { width: 220, height: 300 }))
    : effect(
        [{ path: "light/rays", ...turning(24) }],
        entering(
          node(
            "light",
            {},
            glow(TONES[grade][1], round(360 * STRENGTH[grade])),
            rays(TONES[grade][0], 380 * STRENGTH[grade]),
          ),
          { scale: glide(0, 0.45, 0.3, 1, "backOut"), opacity: glide(0, 0.2, 0, 255) },
        ),
      );
