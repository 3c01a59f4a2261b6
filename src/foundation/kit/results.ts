import { Button } from "@/engine/components/Button";
import { Particles } from "@/engine/components/Particles";
import { type NodeSettings, type NodeSpec, node, use } from "@/engine/layout";
import { DESIGN_WIDTH } from "@/engine/Screen";
import { Triumph } from "@/foundation/widget/frames/Triumph";
import { type Crest, WindowCommonBg } from "@/foundation/widget/frames/WindowCommonBg";
import { image, KIT, text } from "./basics";
import { everywhere, withEdges } from "./frames";
import { entering, glide, moving, turning } from "./motion";

export interface ResultSettings extends NodeSettings {
  /** Of the scroll, at least 260. The ribbon hangs 80 into it; the crest rises 350 above it. */
  height: number;
  crest?: Crest;
  /** Words on the ribbon. */
  title?: string;
  /** Whether a touch beside the content leaves, as the line "lblTips" says; `false` for a result with buttons. */
  leaves?: boolean;
}

/** Seconds in which the scroll unrolls. */
const UNROLL = 0.26;
/** From the middle to each roller. */
const ROLLER = 346;

/** Glow, turning rays and glints behind the crest. */
const light = () =>
  node(
    "light",
    { y: 150 },
    image("glow", "result_light", { width: 800, height: 800 }),
    moving(image("rays", "rays", { width: 960, height: 960 }), turning(48)),
    node(
      "glints",
      { y: 80 },
      use(Particles, {
        picture: `${KIT}/glint`,
        count: 14,
        rate: 9,
        life: [1, 1.6],
        area: [640, 340],
        speed: [4, 16],
        scale: [1, 0.2],
      }),
    ),
  );

const confetti = () =>
  node(
    "confetti",
    { y: 520, active: false },
    use(Particles, {
      picture: `${KIT}/confetti`,
      count: 20,
      rate: 6,
      life: [2.4, 3.2],
      area: [DESIGN_WIDTH, 160],
      angle: [250, 290],
      speed: [110, 190],
      spin: [-140, 140],
      scale: [1.1, 0.9],
    }),
  );

/** The line "lblTips", which says how to leave a result and can be pressed for it. */
export const leaveHint = (place: NodeSettings = {}): NodeSpec =>
  node(
    "lblTips",
    { width: 360, height: 64, ...place },
    use(Button, { isVeil: true }),
    text("label", "点击空白区域退出", { size: 26, color: "#E9E2CC", outline: 5, fit: 230 }),
    image("wingLeft", "wing_left", { x: -170, opacity: 170 }),
    image("wingRight", "wing", { x: 170, opacity: 170 }),
  );

/** The three stars of a win: place, size and tilt. */
const STARS = [
  { x: -122, y: 246, scale: 0.8, angle: 22 },
  { x: 0, y: 290, scale: 1.08 },
  { x: 122, y: 246, scale: 0.8, angle: -22 },
];

/**
 * The frame of every gain, win and level-up, over a nearly opaque ground: bind it as `WindowCommonBg`. The node is the
 * scroll, and all of it follows when code gives the node another height.
 */
export function resultFrame(
  name: string,
  { height, crest = "gain", title = "", leaves = true, ...place }: ResultSettings,
  ...children: NodeSpec[]
): NodeSpec {
  const box = { width: DESIGN_WIDTH, height };
  const tall = (part: NodeSpec) => withEdges(part, { top: 0, bottom: 0 });
  const head = node(
    "head",
    {},
    node(
      "crest",
      {},
      image("imgCrest", "", { anchorY: 0, width: 700, height: 350 }),
      node(
        "crestStars",
        { active: false },
        ...STARS.map((star) => image("place", "star_big_empty", star, image("star", "star_big"))),
      ),
    ),
    image("ribbon", "", { width: 656, height: 184 }, image("imgTitle", "", { width: 440, height: 120 })),
  );
  const frame = node(
    name,
    { ...place, ...box },
    use(WindowCommonBg, { crest, title }),
    use(Triumph),
    // Both reach over the screen, however tall the phone is.
    image("shade", "result_shade", { width: 2000, height: 2800, y: 100 }),
    node("btnClose", { width: 2000, height: 2800, active: leaves }, use(Button, { isVeil: true })),
    withEdges(node("sky", {}, light(), confetti()), { top: 0 }),
    node(
      "scroll",
      box,
      everywhere(),
      tall(image("sheet", "", { width: 690, height })),
      tall(image("rollerLeft", "", { width: 34, height })),
      tall(image("rollerRight", "", { width: 34, height })),
    ),
    withEdges(head, { top: -4 }),
    withEdges(leaveHint({ active: leaves }), { bottom: -96 }),
    ...children,
  );
  return entering(
    frame,
    { path: "scroll/sheet", scaleX: glide(0, UNROLL, 0.05, 1) },
    { path: "scroll/rollerLeft", x: glide(0, UNROLL, -17, -ROLLER) },
    { path: "scroll/rollerRight", x: glide(0, UNROLL, 17, ROLLER) },
    { path: "head/ribbon", y: glide(0.04, 0.3, 110, 0, "backOut"), opacity: glide(0.04, 0.14, 0, 255) },
    { path: "head/crest", scale: glide(0.14, 0.4, 0.4, 1, "backOut"), opacity: glide(0.14, 0.24, 0, 255) },
    { path: "sky/light", scale: glide(0.1, 0.5, 0.2, 1), opacity: glide(0.1, 0.4, 0, 255) },
  );
}
