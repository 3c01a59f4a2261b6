/** The terrace on which generals are called, at dusk. */

import { painting } from "../../Picture";
import { across, between, bitten, box, colours, down, type Pen, rounded, times } from "../../pen";
import { drawBrazier, drawGlints, drawGlow, drawRays, drawRidge, drawRoof, tone } from "../../scene/shapes";

/** Sky above what the shortest phone shows. */
const SPARE = 168;

/** A red gateway with an empty plaque. */
function drawGateway(pen: Pen) {
  // Drawn for the right side and mirrored about x 0: the pillar from 181 to 211 also stands from
  // -211 to -181. The feet are at y 0, so all heights are negative.
  pen.mirrored(0, () => {
    pen.path(box(181, -330, 30, 330), across("#5A150F", ["#B9402A", 0.4], "#5A150F"));
    pen.path("M181,-296 H110 C120,-270 160,-276 181,-240Z", colours.bronze5);
  });
  // The beam reaches from -330 down to -294 and so hides the brackets' flat upper edge at -296. It
  // has to follow them.
  pen.path(box(-232, -330, 464, 36), down("#2F6664", "#17363C"));
  pen.stroke("M-228,-326H228M-228,-298H228", colours.gold4, 2.5, 0.8);
  pen.path(box(-200, -358, 400, 28), "#5A1F19");
  drawRoof(pen, 0, -410, 530, 52, ["#6C86A0", "#2F4060"]);
  pen.ink(bitten(-112, -364, 224, 66, 10), tone("gold"));
  // This panel is 7 smaller than the gold on each side (-105 against -112, 210 against 224), which
  // leaves an even rim.
  pen.path(bitten(-105, -357, 210, 52, 8), down("#2A3458", "#141A2E"));
}

function drawFloor(pen: Pen) {
  // The railing ends at 164 and its mirror image begins at 586. Those are the outer edges of the
  // gateway's pillars once it is put at 375, since 375 - 211 = 164.
  pen.mirrored(375, () => {
    pen.path(box(0, 552, 164, 8) + box(0, 574, 164, 6), "#7A3A34");
    for (const x of [7, 55, 103, 147]) pen.path(rounded(x, 540, 10, 52, 4), "#6A2E2C");
  });
  pen.rectangle(0, 590, 750, 116, down("#F0C896", "#A88C7C"));
  // Each joint starts 60 per k from the middle and ends 88 per k from it, so the floor widens
  // towards the viewer: k 2.2 runs from x 507 to about 569. No k is nearer to 0, because the
  // carpet lies there.
  const joints = [-5, -3.6, -2.2, 2.2, 3.6, 5].map((k) => `M${375 + k * 60},590 L${375 + k * 88},706`);
  pen.stroke(`${joints.join("")}M0,616H750M0,654H750`, "#5A4048", 2, 0.25);
  pen.path("M300,590H450L486,706H264Z", down(colours.cinnabar3, colours.cinnabar5));
  pen.rectangle(0, 706, 750, 130, down("#4A4460", "#2A2C44"));
  pen.ink(box(-4, 698, 758, 18), down("#D9BFA0", "#8A7A74"));
  pen.rectangle(0, 836, 750, 64, down("#7A6A72", "#3A3A50"));
  for (const x of [120, 630]) drawGlow(pen, x, 770, 170, "#FF9A5A", 0.35);
}

/**
 * The stairs continue the floor's carpet: it arrives at y 706 from 264 to 486, which is 375 -/+
 * 111, the half width of step 0. Step 4 has 143, and the runner below starts at 232 and 518 to
 * match. Change one of these and the carpet gets a kink.
 */
function drawStairs(pen: Pen) {
  for (const step of times(5)) {
    const [y, stone, carpet] = [706 + step * 26, 140 + step * 10, 111 + step * 8];
    // The stops at 0.35 and 0.36 make a sudden change of colour, so one box shows a light tread
    // above a dark riser.
    pen.ink(
      box(375 - stone, y, 2 * stone, 26),
      down("#D9BFA0", ["#B9A08C", 0.35], ["#6E6470", 0.36], "#565064"),
      3,
    );
    pen.path(
      box(375 - carpet, y - 1, 2 * carpet, 27),
      down("#E4654A", ["#D04A30", 0.35], ["#93291D", 0.36], "#741C13"),
    );
    pen.stroke(`M${385 - carpet},${y}v25M${365 + carpet},${y}v25`, colours.gold4);
  }
  pen.path("M232,836H518L538,900H212Z", down("#D04A30", "#741C13"));
  pen.stroke("M242,837 L224,900 M508,837 L526,900", colours.gold4);
}

/** Sky, gateway, terrace and stairs, without people. */
export const terrace = painting(750, SPARE + 892, -SPARE, (pen) => {
  // The colours run from y 90 to y 620; the orange at 0.86 falls at about 546, just above the
  // floor's edge at 590.
  const dusk = between(
    0,
    90,
    0,
    620,
    "#141A36",
    ["#33305C", 0.3],
    ["#8E4A5C", 0.62],
    ["#F08A4E", 0.86],
    "#FFD08A",
  );
  pen.rectangle(0, -SPARE, 750, 900, dusk);
  drawGlints(pen, 5, 40, [40, -SPARE, 670, SPARE + 170], "#E6E0FF");
  drawGlow(pen, 375, 450, 380, "#FFB45A");
  drawRays(pen, 375, 450, 470, "#FFC870", 0.7);
  pen.circle(375, 460, 156, down("#FFF6D2", "#FFC468"));
  drawRidge(pen, {
    seed: 4,
    y: 630,
    colour: "#4A3458",
    foot: 0.25,
    fade: 20,
    peaks: [
      [20, 230, 100],
      [130, 130, 60],
      [620, 140, 60],
      [740, 220, 100],
    ],
  });
  // The gateway's feet stand at 590, where the floor begins. From here on things are painted from
  // back to front.
  pen.put(375, 590, 1, drawGateway);
  drawFloor(pen);
  drawStairs(pen);
  for (const x of [66, 684]) pen.put(x, 618, 1.4, drawBrazier);
});
