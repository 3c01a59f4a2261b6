/** The stalls of the black market and of the legion: the lane behind, the keeper, and the counter under its eave. */
import { type Picture, picture } from "../../Picture";
import {
  across,
  bitten,
  box,
  colours,
  type Drawing,
  disc,
  down,
  type Pen,
  radial,
  rounded,
  times,
} from "../../pen";
import { drawFigure } from "../../people/figure";
import { drawFace, drawHand, FAIR } from "../../people/folk";
import { personOf } from "../../people/personOf";
import { drawChest } from "../../scene/chest";
import { drawCoin, drawGlint, drawGlow, drawHoard, drawLantern, tone } from "../../scene/shapes";
import { camp, type Ground, land, skies, street } from "./grounds";

const WOOD = down("#A9683A", "#6E3A1E", "#3E1E10");
/**
 * Shared by the merchant and by the sleeve that night_counter paints over the counter, so the two
 * pictures show one garment.
 */
const ROBE = down("#9A78B8", "#5C3F80", "#3E2A5A");
/**
 * The opening of the stall, x 42 to 708 and y 130 to 430. Lanes and keepers are clipped to it, so
 * they may be drawn past its edges: the merchant's robe ends at 280 + 160 = 440, below the sill.
 */
const WINDOW = box(42, 130, 666, 300);

/**
 * Lane, keeper and counter share this size so that their coordinates agree when one is laid over
 * another.
 */
const upper = (draw: Drawing) => picture(750, 460, draw);

/**
 * The outline starts at y -30, so its upper corners, 22 deep, fall outside the picture and the
 * sides run straight off the top.
 */
export const cabinet = picture(750, 900, (pen) => pen.ink(bitten(24, -30, 702, 914, 22), WOOD, 4));

/** What a tall phone sees above the eave; beside the stall it ends in the dark. */
const sky = (ground: Ground) =>
  picture(750, 520, (pen) => {
    pen.put(0, 520, 1, () => ground(pen, 520));
    // The dark is clear at y 320 and full from 0.7 of the 200 units, at y 460; the paving opens
    // with the same colour.
    pen.rectangle(0, 320, 750, 200, down(["#0A1216", 0, 0], ["#0A1216", 0.7], "#0A1216"));
  });

/** The flagstones before the stall, which its lamps light. */
export const paving = picture(750, 340, (pen) => {
  pen.rectangle(0, 0, 750, 340, down("#0A1216", ["#2A2030", 0.12], "#14101E"));
  for (const row of times(5)) {
    // Rows deepen with the square of their number, as if nearer: y is 24, 37, 76, 141 and 232, and
    // the last row ends at 349, past the lower edge at 340.
    const [y, next] = [24 + row * row * 13, 24 + (row + 1) * (row + 1) * 13];
    pen.stroke(`M0,${y}H750`, "#0A0810", 3, 0.7);
    for (const stone of times(9)) {
      // Joints lie two units apart, from -8 to 8, and odd rows shift by one, which staggers the
      // stones by half their width.
      const x = stone * 2 - 8 + (row % 2);
      // The factor at a row's lower end, 53 + row * 7, is the upper one of the next row, so the
      // spread carries on without a jump. In row 0, x 2 runs from 467 to 481.
      pen.stroke(`M${375 + x * (46 + row * 7)},${y}L${375 + x * (53 + row * 7)},${next}`, "#0A0810", 3, 0.7);
    }
  }
  drawGlow(pen, 375, 0, 360, "#FFB35A", 0.4, 170);
});

const lane = (ground: Ground) =>
  upper((pen) =>
    pen.within(WINDOW, () => {
      // The ground is asked for a height of 320 above y 444, so it covers 124 to 444 and leaves no
      // gap in the window's 130 to 430.
      pen.group({ y: 444 }, () => ground(pen, 320));
      drawGlow(pen, 196, 226, 80, "#FFF3D2", 0.4);
      pen.circle(196, 226, 28, down("#FFFBEA", "#F0D9A8"));
      drawGlow(pen, 375, 330, 260, "#FFB35A", 0.35);
    }),
  );

function drawMerchantHead(pen: Pen): void {
  drawFace(pen, FAIR, 6, () => {
    // The left arc stands alone as a closed eye, while the right one is the lid over the white and
    // pupil that follow, so he winks.
    pen.stroke("M-30,0Q-20,-11 -10,0M9,0Q20,-14 31,0", colours.line, 4.5);
    pen.ellipse(20, 1, 9, 6, "#FFFFFF");
    pen.circle(22, 0, 5.6, colours.line);
    pen.ink("M-15,29Q0,33 15,29Q12,46 0,46Q-12,46 -15,29Z", "#7E2318", 3);
    pen.mirrored(0, () =>
      pen.ink("M1,21C12,16 24,20 30,30C34,38 40,40 46,36C42,50 28,46 22,34C16,27 8,27 1,26Z", "#2A2024", 2),
    );
    pen.ink("M-7,51Q0,54 7,51Q6,62 -1,68Q-2,60 -7,51Z", "#2A2024", 2);
  });
  pen.ink(
    "M-118,-24Q-50,-52 0,-98Q50,-52 118,-24Q60,-30 0,-32Q-60,-30 -118,-24Z",
    down("#F0D08A", "#A9722F"),
    5,
  );
  pen.stroke("M0,-94L-70,-32M0,-94L-30,-34M0,-94L30,-34M0,-94L70,-32", "#7A4A1C", 2.5, 0.7);
  pen.stroke("M-44,-62Q0,-54 44,-62", "#8E2015", 7);
  pen.ink(disc(0, -98, 7), "#8E2015");
}

/** The merchant holds up a shining pearl; his head is at 0, 0. */
function drawMerchant(pen: Pen): void {
  drawGlow(pen, 158, 2, 110, "#8CFFE0", 0.8);
  pen.ink("M-104,160C-108,92 -76,56 -34,46H34C78,56 104,92 104,160Z", ROBE, 5);
  pen.ink("M-30,46L0,104L30,46Z", tone("cloth"));
  pen.cord("M-36,48C-32,72 -18,96 -2,116", "#E3AC4C", 13, 7);
  pen.cord("M36,48C30,90 6,124 -20,160", "#E3AC4C", 13, 7);
  pen.ink("M60,62C88,66 104,84 116,96L128,52L176,66C178,112 162,156 126,156C100,156 78,134 66,112Z", ROBE, 5);
  pen.put(152, 58, 1, () => pen.ink(disc(0, 0, 27, 12), "#E3AC4C"), 16);
  pen.ink(disc(158, 4, 29), radial(0.38, 0.3, 0.8, "#FFFFFF", "#B6FFEA", "#3FB8A4"));
  // The hand follows the pearl so that its fingers close over it; the glow came first to stay
  // behind both.
  pen.ink(
    "M138,56C128,44 122,28 128,22C134,20 138,30 144,32H170C176,26 182,16 188,20C192,30 180,54 166,62Z",
    down(...FAIR),
  );
  pen.stroke("M149,33V42M160,33V43", "#9A5A3C", 2.5);
  drawGlint(pen, 148, -9, 13, "#FFFFFF");
  pen.put(2, 2, 0.98, drawMerchantHead, -6);
}

function drawJar(pen: Pen, glaze: "jade" | "blue"): void {
  pen.ink("M-22,0C-48,-30 -46,-66 -18,-76H18C46,-66 48,-30 22,0Z", tone(glaze), 5);
  pen.ink("M-26,-70L-18,-92H18L26,-70L10,-75L0,-67L-10,-75Z", tone("red"));
  pen.ink("M4,-54L20,-38L4,-22L-12,-38Z", "#F6E3B8", 2.5);
}

function drawAbacus(pen: Pen): void {
  pen.ink(box(-52, -58, 104, 58), "#2A160C", 11);
  for (const i of times(6)) {
    pen.stroke(`M${i * 16 - 40},-56V-2`, "#C8944A", 2);
    for (const y of [-49, (i % 2) * 6 - 28, (i % 2) * 3 - 18, -8])
      pen.ink(disc(i * 16 - 40, y, 7, 4.5), "#E2553B", 1.5);
  }
  pen.stroke("M-52,-58H52V0H-52ZM-52,-39H52", "#C98A4E", 5);
}

function drawEave(pen: Pen, [light, middle, dark]: string[]): void {
  const tiles =
    "M8,110C34,126 70,114 96,80H654C680,114 716,126 742,110C740,142 716,150 690,150H60C34,150 10,142 8,110Z";
  pen.ink(box(44, 146, 662, 24), down("#7A1A12", "#C23B28"), 3);
  pen.stroke("M46,165H704", colours.gold4, 2.5);
  pen.ink(tiles, down(light, middle, dark), 4);
  pen.within(tiles, () => {
    for (const i of times(23)) {
      // The 23 ribs are 25 apart at the ridge and 30 at the edge, so they fan out from the middle:
      // the first runs from x 100 to 45, the twelfth stays at 375, the last runs from 650 to 705.
      const rib = `M${100 + i * 25},80Q${92 + i * 25.7},120 ${45 + i * 30},148`;
      pen.stroke(rib, dark, 11, 0.8);
      pen.stroke(rib, light, 5);
    }
  });
  // The studs sit on the feet of the ribs, at the same 45 + i * 30, but outside the clip, so they
  // show whole.
  for (const i of times(23)) pen.ink(disc(45 + i * 30, 148, 8), tone("gold"), 2.5);
  pen.cord("M86,70Q90,80 104,80H646Q660,80 664,70", colours.bronze5, 9, 7);
  pen.ink(bitten(259, 66, 232, 80, 12), tone("bronze"), 3);
  pen.path(bitten(265, 72, 220, 68, 10), down("#2B2444", "#120E1C"));
}

const counter = (tiles: string[], drawWares: Drawing) =>
  upper((pen) => {
    pen.mirrored(375, () => pen.ink(box(24, 150, 20, 280), across("#5E2A16", "#B5673A", "#5E2A16")));
    pen.ink("M30,410H720L738,432H12Z", down("#E0A868", "#B5763F"), 4);
    pen.ink(box(12, 432, 726, 16), WOOD, 4);
    drawWares(pen);
    for (const x of [96, 654]) pen.put(x, 170, 0.86, () => drawLantern(pen));
    // The eave goes last, to cover the tops of the posts, which start at y 150.
    drawEave(pen, tiles);
  });

export const stalls: Record<string, Picture> = {
  night_sky: sky(street(skies.night, [])),
  night_lane: lane(street(skies.night, [])),
  night_keeper: upper((pen) => pen.within(WINDOW, () => pen.put(360, 280, 1, drawMerchant))),
  night_counter: counter(["#8A8AC8", "#34346A", "#1A183A"], (pen) => {
    // The arm belongs to this picture because it rests on the counter, which would hide it in the
    // keeper's. Its origin, 360, 270, stays close to the merchant's 360, 280, so moving one means
    // moving the other.
    pen.group({ x: 360, y: 270 }, () => {
      pen.ink("M-62,74C-100,76 -134,112 -130,140C-126,160 -90,160 -40,158L-36,118L-74,116Z", ROBE, 5);
      drawHand(pen, -14, 140, 80, FAIR);
      pen.ink(rounded(-48, 114, 16, 46, 6), tone("gold"));
    });
    pen.put(80, 424, 0.85, () => drawJar(pen, "jade"));
    pen.put(672, 422, 0.8, () => drawJar(pen, "blue"));
    pen.put(172, 422, 1, drawAbacus, -3);
    pen.put(586, 428, 1, () => drawHoard(pen, 3, 42));
    for (const x of [446, 470]) pen.put(x, 418, 0.28, drawCoin);
  }),
  camp_sky: sky(land(skies.dusk)),
  camp_lane: lane(camp(skies.dusk, "red")),
  camp_keeper: upper((pen) =>
    pen.within(WINDOW, () =>
      pen.put(350, 560, 0.96, () => drawFigure(pen, personOf("huanggai"), { mood: "smile" })),
    ),
  ),
  camp_counter: counter(["#E4654A", "#8E2015", "#4E120C"], (pen) => {
    pen.put(124, 426, 0.62, () => drawChest(pen));
    pen.put(228, 424, 0.7, () => drawJar(pen, "jade"));
    pen.put(620, 428, 0.6, () => drawChest(pen, true));
  }),
};
