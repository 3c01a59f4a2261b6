/** What stands in the legion's camp and can be pressed, and the parts of it that move. */
import { picture, placed } from "../../Picture";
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
import { drawTrooper } from "../../people/troopers";
import { drawDrum } from "../../scene/drum";
import { drawEaves, drawFlame, drawLantern, drawShade, tone } from "../../scene/shapes";
import { strike } from "../../thing/strike";

/** A picture of something that stands 20 above the middle of its lower edge. */
const building = (width: number, height: number, draw: Drawing) =>
  placed(width, height, width / 2, height - 20, draw);

const sign = (pen: Pen, character: string, x: number, y: number, size: number, fill: string) =>
  pen.text(character, x, y, { size, serif: true, fill, align: "center" });

/** A cloth roof on its ridge pole, over a lacquered band with a fret. */
function drawCanopy(pen: Pen, half: number, ridge: number, height: number, frets: number) {
  // `slope` climbs from the left eave to the ridge and `fall` uses the same points mirrored, in
  // reverse order, to come down. For half 166, ridge 84 and height 62 it passes controls near
  // (-133, -19) and (-96, -37) to end at (-84, -62). Change both together, or the roof turns
  // lopsided.
  const slope = `${-half * 0.8},${-height * 0.3} ${-ridge - 12},${-height * 0.6} ${-ridge},${-height}`;
  const fall = `${ridge + 12},${-height * 0.6} ${half * 0.8},${-height * 0.3} ${half},0`;
  // The ridge's control point is 12 lower than its ends, so the cloth sags by 6 in the middle.
  pen.ink(
    `M${-half},0C${slope}Q0,${12 - height} ${ridge},${-height}C${fall}Z`,
    down("#FFF6DC", "#D2B685"),
    4,
  );
  pen.mirrored(0, () =>
    pen.stroke(
      `M${ridge * 0.4},${8 - height}Q${ridge * 0.5},${-height * 0.4} ${half * 0.42},0`,
      "#A88A58",
      2.5,
    ),
  );
  pen.ink(box(2 - half, 0, 2 * half - 4, 24), tone("red"));
  // The frets share the band's length: 318 / 13 is a step of about 24.5 for the lower roof, 194 /
  // 8 = 24.25 for the upper. A mark is 16 wide, so a step below that would make them run into each
  // other.
  for (const i of times(frets))
    pen.stroke(`M${9 - half + (i * (2 * half - 14)) / frets},18v-12h16v12h-9v-6h3`, "#F3CB74", 2);
}

const commandTent = building(400, 300, (pen) => {
  drawShade(pen, 196, 18);
  pen.mirrored(0, () => {
    pen.cord("M182,-4V-180", "#9C6A2E", 3.5, 6);
    pen.ink("M182,-200l7,18l-7,5l-7,-5Z", tone("gold"), 2.4);
  });
  pen.ink("M-168,8L-156,-16H156L168,8Z", tone("darkWood"), 4);
  pen.ink("M-146,-14L-132,-124H132L146,-14Z", down("#B99A68", "#F2E0B4"), 4);
  pen.ink(box(-62, -122, 124, 108), radial(0.5, 0.7, 0.8, "#FFF3C0", "#F2A648", "#A8501E"), 3);
  strike(pen, "crossed-swords", 0, -54, 56, "iron");
  pen.mirrored(0, () => {
    pen.stroke("M98,-104L106,-16", "#A88A58", 2.5);
    // The curtains come after the lit doorway and the swords and cover their sides. Their inner
    // edge runs from 14 at the top to 52 at the foot, so the opening widens from 28 to 104.
    pen.ink("M14,-112H70V-14H52C58,-50 48,-84 14,-112Z", down("#3E626B", "#172930"));
    pen.cord("M53,-46H70", colours.gold4, 3);
  });
  // The band hangs from -128 to -104 and hides the top of the walls at -124.
  pen.put(0, -128, 1, () => drawCanopy(pen, 166, 84, 62, 13));
  // The upper band runs from -206 to -182, over the lower ridge at -128 - 62 = -190. This is why
  // the upper roof is painted second; a change of the lower height must keep that overlap.
  pen.put(0, -206, 1, () => drawCanopy(pen, 104, 52, 48, 8));
  pen.cord("M-70,-268Q-62,-254 -48,-253Q0,-244 48,-253Q62,-254 70,-268", "#E3AC4C", 6);
  pen.ink(bitten(-30, -190, 60, 62, 8), down("#2B4750", "#13242A"));
  pen.stroke(bitten(-25, -185, 50, 52, 6), colours.gold4, 2);
  sign(pen, "帅", 0, -160, 38, "#FFE39A");
});

const honourRoll = building(180, 196, (pen) => {
  drawShade(pen, 76, 12);
  pen.mirrored(0, () => {
    pen.ink(box(46, -132, 12, 126), tone("red"));
    pen.ink("M38,2L42,-16H62L66,2Z", tone("stone"), 3);
  });
  pen.ink(box(-34, -124, 68, 92), down("#FFF1B0", "#E9B23F"), 3);
  pen.stroke(box(-27, -114, 54, 72), "#B9321F", 1.8);
  sign(pen, "榜", 0, -79, 42, "#8E2015");
  pen.cord("M-37,-31H37", "#9C6A2E");
  // The eaves come last to cover the tops of the posts and the board.
  drawEaves(pen, -126, 160, 34, "gilt");
});

const packetTree = building(190, 204, (pen) => {
  drawShade(pen, 64, 12);
  // The trunk ends at -96, inside the crown, which is painted next and hides the cut.
  pen.ink("M-26,2C-8,-14 -6,-50 -20,-96H16C8,-56 10,-16 28,2Z", tone("darkWood"), 4);
  pen.ink(
    "M-62,-92C-92,-96 -88,-134 -60,-134C-62,-166 -24,-176 -10,-160C6,-186 50,-174 48,-146C84,-150 94,-104 64,-94C40,-82 -36,-82 -62,-92Z",
    down("#FFE08A", "#E9A93F", "#B5671E"),
    4,
  );
  pen.stroke(
    "M-52,-116C-46,-128 -32,-128 -28,-118M-6,-142C2,-154 18,-152 20,-140M30,-116C38,-126 52,-124 54,-114",
    "#A8601C",
  );
  // The origin is where the string meets the packet, so a packet turns about that point. The
  // string reaches 18 higher: the one at y = -80 hangs from about -98, within the crown.
  const drawPacket = () => {
    pen.stroke("M0,-18V0", "#FFE39A", 2);
    pen.ink(rounded(-13, 0, 26, 36, 4), down("#FF6B4A", "#B9231A"), 2.6);
    pen.stroke("M-12,9Q0,19 12,9", "#FFD98C", 1.8);
    pen.ink(disc(0, 15, 4.5), tone("gold"), 1.4);
  };
  for (const [x, y, turn] of [
    [-56, -80, 6],
    [-28, -98, -4],
    [32, -90, 4],
    [62, -78, -6],
  ])
    pen.put(x, y, 1, drawPacket, turn);
});

const noticeBoard = building(210, 190, (pen) => {
  drawShade(pen, 84, 13);
  pen.mirrored(0, () => pen.ink(box(56, -120, 13, 122), tone("darkWood")));
  pen.ink(box(-62, -116, 124, 86), down("#8A5A30", "#54301A"));
  const drawOrder = () => {
    pen.ink(box(-15, -30, 30, 62), tone("cloth"), 2.4);
    pen.stroke("M7,-21V16M0,-21V22M-7,-21V4", "#726341", 2);
    pen.circle(-6, 19, 4.5, "#C23B28");
  };
  // An order reaches from 30 above its origin to 32 below, so at y = -74 it fills -104 to -42,
  // inside the board's -116 to -30. Taller sheets would need a taller board.
  for (const [x, turn] of [
    [-36, -4],
    [0, 2],
    [36, 5],
  ])
    pen.put(x, -74, 1, drawOrder, turn);
  drawEaves(pen, -118, 194, 36, "jade");
});

const stall = building(244, 190, (pen) => {
  drawShade(pen, 98, 14);
  pen.ink(box(-70, -116, 140, 80), radial(0.5, 0.3, 0.9, "#FFD98C", "#A8601C"), 3);
  pen.mirrored(0, () => pen.ink(box(68, -120, 11, 122), tone("darkWood")));
  pen.ink(box(-82, -46, 164, 48), tone("wood"), 4);
  pen.stroke("M-80,-30H80M-30,-28V0M30,-28V0", colours.line, 2, 0.4);
  // The wares come after the counter and rest near its top at -46; the thatch follows and
  // overhangs them.
  pen.ink("M-56,-48C-70,-62 -62,-76 -54,-80V-88H-36V-80C-28,-76 -20,-62 -34,-48Z", tone("jade"), 3);
  strike(pen, "yuanbao", 2, -62, 42);
  strike(pen, "swap-bag", 46, -67, 40, "red");
  // Each tooth of the fringe goes 24.5 to the left, and eight make 196, the way from 98 back to
  // -98. Another count needs another width, or the closing line cuts across the roof.
  pen.ink(`M-60,-158H60L98,-114${"l-10,8l-14.5,-8".repeat(8)}Z`, tone("thatch"));
  // The straws fan out: they are 10.5 apart at the ridge and 16 at the lower end, so the outermost
  // goes from 52.5 to 80.
  for (const i of times(11)) pen.stroke(`M${(i - 5) * 10.5},-152L${(i - 5) * 16},-120`, "#7A5424", 2, 0.6);
  pen.cord("M-64,-158H64", "#7A4A2A", 6);
  pen.ink("M82,-106H116V-48L99,-58L82,-48Z", tone("blue"), 3);
  sign(pen, "市", 99, -84, 26, "#FFFFFF");
});

const bell = building(164, 150, (pen) => {
  drawShade(pen, 70, 11);
  pen.mirrored(0, () => pen.ink(box(42, -92, 11, 94), tone("darkWood")));
  pen.line("M0,-92V-74", { width: 6 });
  pen.ink(
    "M-18,-72Q0,-84 18,-72C24,-56 22,-36 31,-18Q0,-26 -31,-18C-22,-36 -24,-56 -18,-72Z",
    across("#96601E", ["#FFF0B4", 0.35], "#96601E"),
  );
  pen.stroke("M-22,-40H22", "#7A4A14", 2);
  // Six studs in two rows of three: the remainder gives the column and the quotient the row, so i
  // = 4 lands at 0, -51.
  for (const i of times(6)) pen.circle((i % 3) * 11 - 11, -63 + Math.floor(i / 3) * 12, 2.6, "#7A4A14");
  drawEaves(pen, -90, 148, 28, "red");
});

const fireside = building(270, 160, (pen) => {
  // `side` sets both the place and the sign of the scale, so the two troopers mirror each other
  // across the fire. The inner shift of -50, -104 brings the trooper's own point (50, 104) to the
  // middle of the shadow.
  for (const [side, kind] of [
    [-1, "spear"],
    [1, "bow"],
  ] as const)
    pen.put(88 * side, -12, 0.66 * side, () => {
      drawShade(pen, 45, 12);
      pen.put(-50, -104, 1, () => drawTrooper(pen, kind, "shu"));
    });
  pen.cord("M-34,-4L30,-22M34,-4L-30,-22", "#7A4A2A", 9);
  // Seven stones at steps of 30 degrees cover half a turn. The sine is never below 0 there, so
  // they lie along the near side of the ring: i = 3 gives 0, 2. They come after the logs and
  // overlap their ends.
  for (const i of times(7)) {
    const angle = (i * Math.PI) / 6;
    pen.ink(disc(46 * Math.cos(angle), 12 * Math.sin(angle) - 10, 11, 8), tone("stone"), 2.6);
  }
  // The bubble's tail ends at -12, 28, which is x = -86 here, right above the left trooper at -88.
  pen.put(-74, -116, 1, () => {
    pen.ink(
      "M-22,-17H22Q32,-17 32,-7V7Q32,17 22,17H0L-12,28V17H-22Q-32,17 -32,7V-7Q-32,-17 -22,-17Z",
      "#FFFAEA",
      3,
    );
    for (const x of [-15, 0, 15]) pen.circle(x, 0, 4, "#5A4C31");
  });
});

const warDrum = building(220, 224, (pen) => {
  drawShade(pen, 90, 14);
  // The origin is on the drum's stand line, so the drawing is lifted by 118 to sit above its
  // shadow.
  pen.put(0, -118, 0.62, drawDrum);
});

/** The pole from which a legion's banner hangs in the field. */
const pole = building(100, 460, (pen) => {
  drawShade(pen, 44, 9);
  pen.cord("M0,-10V-410", "#9C6A2E", 7);
  pen.ink("M0,-438L10,-410L0,-402L-10,-410Z", tone("gold"), 3);
  pen.ink("M-32,2L-22,-30H22L32,2Z", tone("stone"));
});

/**
 * This uses `picture` and not `building`, so it is measured from its upper left corner; the
 * straight edge at x = 3 is the side that meets a pole.
 */
const pennant = picture(100, 88, (pen) => {
  pen.ink("M3,4C34,2 62,19 96,35L78,40L82,50L62,52L65,63L45,63L45,74L25,72L23,83L3,79Z", "#F3D27A", 3);
  pen.path("M3,11C29,10 49,22 71,33C49,46 27,61 3,68Z", tone("red"));
});

/**
 * The tent, roll, trees, boards and the like are anchored 20 above their lower edge, while
 * `pennant`, `lantern` and `flame` are plain pictures placed by whoever uses them. The lantern
 * hangs from the top middle of its picture, 20 of 40, and the flame stands at 45 of 90, 2 above
 * the lower edge. Each key is the name to ask for, so it can't change alone.
 */
export const buildings = {
  command_tent: commandTent,
  honour_roll: honourRoll,
  packet_tree: packetTree,
  notice_board: noticeBoard,
  war_drum: warDrum,
  stall,
  bell,
  fireside,
  pole,
  pennant,
  lantern: picture(40, 62, (pen) => pen.put(20, 0, 0.46, () => drawLantern(pen, 16, false))),
  flame: picture(90, 104, (pen) => pen.put(45, 102, 1.35, drawFlame)),
};
