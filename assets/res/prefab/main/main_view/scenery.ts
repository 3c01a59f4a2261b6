import { Cloth } from "@/engine/components/Cloth";
import { Edges } from "@/engine/components/Edges";
import type { Point } from "@/engine/geometry";
import { type NodeSpec, node, use } from "@/engine/layout";
import { DESIGN_HEIGHT, DESIGN_WIDTH } from "@/engine/Screen";
import { driven, image } from "@/foundation/kit/basics";
import { moving } from "@/foundation/kit/motion";

const TOP = DESIGN_HEIGHT / 2;
const SCENE = "res/ui/scene";
/** Units a second. */
const WIND = 12;
/** Where clouds vanish beyond the screen's edge, and come back at the other one. */
const EDGE = DESIGN_WIDTH / 2 + 150;

/** The court before the gate at dawn. On tall screens it keeps to the middle, and its sky goes on above it. */
export const scenery = (): NodeSpec =>
  node(
    "scenery",
    {},
    image("sky", "white", { width: DESIGN_WIDTH, height: 300, y: TOP + 148, tint: 0x142b35 }),
    image("land", "res/ui/background/home_bare", { anchorY: 1, y: TOP }),
    cloud("cloud_2", { x: 235, y: 408 }),
    cloud("cloud_2", { x: -255, y: 340 }, -0.92),
    node(
      "gatehouse",
      {},
      flag("flag_red", { x: -179, y: 272 }, false),
      flag("flag_red_left", { x: 179, y: 272 }, true),
      image("gate", `${SCENE}/gate`, { y: 192, scale: 1.04, anchorY: 0.0075 }),
    ),
    cloud("cloud_1", { x: -225, y: 200 }, 0.8),
    cloud("cloud_1", { x: 265, y: 192 }, -0.9),
  );

/** A cloud that drifts with the wind; a negative scale mirrors it. */
function cloud(picture: string, { x, y }: Point, scale = 1): NodeSpec {
  const away = (EDGE - x) / WIND;
  const round = (2 * EDGE) / WIND;
  const looks = { x, y, anchorY: 0.09, scaleX: scale, scaleY: Math.abs(scale) };
  return moving(image("cloud", `${SCENE}/${picture}`, looks), {
    x: [
      [0, x],
      [away, EDGE],
      [away, -EDGE],
      [round, x],
    ],
  });
}

/** A flag in the wind; its pole stands at this point, left of the cloth or, mirrored, right of it. */
const flag = (picture: string, place: Point, mirrored: boolean): NodeSpec =>
  node(
    "flag",
    { ...place, scale: 0.66, anchorX: mirrored ? 0.875 : 0.125, anchorY: 0.024 },
    use(Cloth, { picture: `${SCENE}/${picture}`, mirrored }),
  );

/** Darkens the stage behind the menus at both sides, down to the desk. */
export const sideShades = (deskHeight: number): NodeSpec[] =>
  [-1, 1].map((side) => {
    const place = { x: (side * DESIGN_WIDTH) / 2, anchorX: 0, scaleX: -side, width: 130, height: 980 };
    const made = image("shade", "side_shade", place);
    return driven(made, Edges, { top: -80, bottom: deskHeight });
  });
