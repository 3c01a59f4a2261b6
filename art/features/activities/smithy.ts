/** The million forge: a smith before his furnace, and a blade that glows on the anvil. */
import { makePortrait } from "../../motion/portrait";
import { across, between, down, type Pen, radial, times } from "../../pen";
import { drawFigure, weapons } from "../../people/figure";
import { SMITH, striking } from "../../people/smith";
import { drawAnvil, drawFlame, drawGlow, drawMotes, tone } from "../../scene/shapes";
import { type Place, width } from "./Place";

const height = 810;

function drawFurnace(pen: Pen): void {
  pen.path(
    `M-170,0L-130,-230L-70,-280V${-height}H70V-280L130,-230L170,0Z`,
    across("#2E2220", "#5E4840", "#2E2220"),
  );
  // Eighteen courses of brick, 42 apart. The lower six narrow with the sloping hearth, from a
  // reach of 160 to 125; above them the reach stays at 68, just inside the chimney's half width of
  // 70. The upright joint changes sides with every course, as in a brick bond.
  for (const course of times(18)) {
    const reach = course < 6 ? 160 - course * 7 : 68;
    pen.stroke(
      `M${-reach},${-20 - course * 42}H${reach}M${course % 2 ? -30 : 30},${-20 - course * 42}v-42`,
      "#1A1210",
      3,
      0.4,
    );
  }
  // The mouth is painted over the brick lines, which run straight across the middle, and the
  // flames then stand inside it.
  pen.path(
    "M-96,0V-120Q-96,-206 0,-206Q96,-206 96,-120V0Z",
    radial(0.5, 0.9, 0.9, "#FFF3B8", "#FF8A2E", "#7E1A10"),
    { stroke: "#8A6A56", width: 12 },
  );
  for (const [x, scale] of [
    [-50, 1.5],
    [48, 1.7],
    [0, 2.3],
  ])
    pen.put(x, -4, scale, drawFlame);
}

function drawWork(pen: Pen): void {
  pen.put(0, 0, 1.1, drawAnvil);
  pen.cord("M-110,-142H-64", "#6A3F18", 12);
  pen.ink("M-58,-153H110L140,-142L110,-131H-58Z", across("#E2553B", "#FFB23E", "#FFF6C8"), 4);
  pen.cord("M-60,-162V-122", tone("gold"), 9);
}

export const smithy: Place = {
  name: "百炼成兵",
  height,
  horizon: 50,
  ground(pen) {
    pen.rectangle(0, -height, width, height, between(0, -560, 0, -80, "#160E12", "#3A1A16", "#7A3018"));
    // The index sets both place and tilt: the weapons stand at 40, 92 and 144, turned by -3, 0 and
    // 3. `as const` keeps the names literal, so they can index weapons.
    for (const [i, arms] of (["spear", "halberd", "glaive"] as const).entries())
      pen.put(40 + i * 52, -230, 0.62, () => weapons[arms](pen, 270), i * 3 - 3);
    // A veil over the weapons that fades to nothing at 220 sinks them into the dark corner.
    pen.rectangle(
      0,
      -height,
      220,
      height,
      across(["#160E12", 0, 0.6], ["#160E12", 0.7, 0.5], ["#160E12", 1, 0]),
    );
    pen.put(500, -84, 1, drawFurnace);
    // The floor starts at -86 and the furnace ends at -84, so the floor, painted second, closes
    // the joint between them.
    pen.rectangle(0, -86, width, 86, down("#5A3422", "#1E120C"));
    drawGlow(pen, 500, -130, 330, "#FF8A2E", 0.45);
    drawMotes(pen, 3, 70, [200, -560, 540, 420], "#FFB85A");
  },
  props: (pen) => pen.put(430, -22, 1, drawWork),
  emblem(pen) {
    // The smith goes first because the anvil and the blade must stand before him.
    pen.put(690, 24, -0.6, () => drawFigure(pen, SMITH, striking));
    pen.put(490, 16, 0.7, drawWork);
  },
  actor: () => makePortrait("smith", SMITH, striking),
};
