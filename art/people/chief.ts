/** The barbarian chief. The middle of his face is 0, 0; he is 680 wide and reaches from −270 down to 500. */
import { colours, diagonal, disc, down, type Pen, rounded, times } from "../pen";
import { drawGlint, drawGlow } from "../scene/light";
import { tone } from "../scene/tones";
import type { Tones } from "./Person";

/** What sets one chief apart from the next. */
export interface Chief {
  skin: Tones;
  hair: [light: string, dark: string];
  /** Of the paint on his cheeks, and of his eyes. */
  paint: string;
  feathers: [light: string, dark: string];
  pelt: Tones;
}

/**
 * Used wherever the exported drawing functions get no chief. Keep the tones in order from light to
 * dark, as they are spread into gradients just so.
 */
export const southernChief: Chief = {
  skin: ["#F0B078", "#C8763F", "#7E3A20"],
  hair: ["#4A2C30", "#1A1014"],
  paint: "#B3200F",
  feathers: ["#4FB58E", "#0E3A3C"],
  pelt: ["#FFC85A", "#E2822A", "#A24A16"],
};

const { line } = colours;
const bone = down("#FFFBEA", "#E2CC9C", "#98784A");
const bronze = tone("bronze");
const cape = down("#8E2015", "#2A0A0C");
const shade = "#4A1E14";

/**
 * Grows upwards from its root at 0, 0. Only the heights follow the length; the sideways bulge and
 * the spots of the eye keep their size.
 */
function drawFeather(pen: Pen, length: number, { feathers }: Chief): void {
  pen.ink(
    `M0,0 C-10,${-length * 0.4} -52,${-length * 0.74} 0,${-length} C52,${-length * 0.74} 10,${-length * 0.4} 0,0Z`,
    down(...feathers),
    4.5,
  );
  // The shaft stops below the eye of the feather: at length 194 it ends at y = -116, and the eye
  // begins near -128.
  pen.stroke(`M0,-20 V${-length * 0.6}`, colours.gold4, 2.5);
  pen.ellipse(0, -length * 0.76, 14, 19, "#F0BE52");
  pen.ellipse(0, -length * 0.74, 9, 12, "#1F4F9A");
  pen.circle(0, -length * 0.73, 4.5, line);
}

function drawRoar(pen: Pen, { skin, hair }: Chief): void {
  const mouth = "M-44,60 Q-24,48 0,52 Q24,48 44,60 L38,104 Q0,122 -38,104Z";
  pen.ink(
    "M-82,34 L-100,66 L-84,68 L-96,108 L-74,100 L-76,146 L-52,130 L-44,176 L-22,154 L0,198 L22,154 L44,176 L52,130 L76,146 L74,100 L96,108 L84,68 L100,66 L82,34 C70,54 60,56 52,52 H-52 C-60,56 -70,54 -82,34Z",
    down(...hair),
    5,
  );
  // The wide line makes the lips; the thin dark one after the teeth redraws the edge on top of it.
  pen.path(mouth, "#3A0A0C", { stroke: skin[2], width: 13 });
  // Tongue and teeth are drawn larger than the opening and need this limit: the tongue reaches y =
  // 128, while the mouth ends near 113 in the middle.
  pen.within(mouth, () => {
    pen.ellipse(0, 108, 28, 20, "#D2473C");
    pen.ink("M-46,44 H46 V70 Q0,62 -46,70Z M-40,122 V100 Q0,110 40,100 V122Z", "#FFF8E4", 2.5);
    pen.stroke("M-24,52 V67 M-12,52 V66 M0,52 V66 M12,52 V66 M24,52 V67", line, 2);
  });
  pen.stroke(mouth, line, 4);
  // Fangs and moustache come after the mouth's edge, because they lie across it.
  pen.mirrored(0, () => {
    pen.stroke("M-62,84 L-60,118 M-36,130 L-34,148 M-8,140 L-4,170", "#FFFFFF", 3, 0.22);
    pen.ink("M-38,104 L-34,78 L-22,107Z", "#FFF8E4", 2.5);
    pen.ink("M0,38 C-30,30 -58,42 -68,86 C-52,62 -34,52 0,52Z", hair[1], 3);
  });
  // The path stays open at the top, so that no line crosses the bridge of the nose between the
  // eyes.
  pen.ink(
    "M-8,-4 L-12,16 L-24,26 L-20,36 L-12,35 L0,43 L12,35 L20,36 L24,26 L12,16 L8,-4",
    down(skin[0], skin[1]),
    4,
  );
  pen.wash("M1,-2 L8,-2 L12,16 L22,27 L12,34 L1,41Z", shade, 0.3);
}

/** Feathers, mane, buffalo horns, painted face, roar and crown. */
export function drawChiefHead(pen: Pen, chief = southernChief): void {
  const { skin, hair, paint } = chief;
  const face = "M-78,-62 C-88,-10 -86,40 -68,80 C-46,116 46,116 68,80 C86,40 88,-10 78,-62Z";
  // From the outside inwards, so that the upright feather lies over its neighbours. The length
  // shrinks with the turn: 150 at 44 degrees, 172 at 22, 194 in the middle, whose tip is at y =
  // -70 - 194 = -264.
  for (const turn of [-44, 44, -22, 22, 0])
    pen.put(0, -70, 1, () => drawFeather(pen, 194 - Math.abs(turn), chief), turn);
  pen.ink(
    "M0,-110 L-84,-96 L-128,-56 L-110,-50 L-150,-4 L-122,-4 L-156,52 L-124,42 L-142,104 L-108,86 L-104,136 L0,120 L104,136 L108,86 L146,108 L126,44 L162,56 L124,-4 L154,0 L110,-50 L128,-56 L84,-96Z",
    down(...hair),
    5.5,
  );
  // Horns, ears and earrings go before the face and the crown, which hide their inner ends.
  pen.mirrored(0, () => {
    pen.ink("M-56,-110 C-112,-104 -166,-122 -158,-222 C-224,-160 -206,-56 -68,-56Z", bone, 5.5);
    pen.wash("M-158,-222 C-224,-160 -206,-56 -68,-56 V-72 C-170,-72 -200,-140 -158,-222Z", "#5A3418", 0.3);
    pen.stroke(
      "M-112,-111 Q-124,-88 -120,-66 M-134,-123 Q-152,-104 -152,-80 M-150,-144 Q-170,-132 -178,-108",
      "#6A4A24",
      3,
      0.7,
    );
    pen.ink("M-80,-112 L-98,-113 Q-106,-84 -102,-57 L-82,-54Z", bronze, 4);
    pen.ink("M-80,-14 C-104,-28 -106,16 -82,30Z", skin[1], 4.5);
    // The ring's top, at y = 27, overlaps the lower end of the ear at 30, so it must follow the
    // ear.
    pen.cord(disc(-97, 46, 19), "#F0BE52", 5.5, 6.5);
  });
  pen.ink(face, down(...skin), 5.5);
  pen.within(face, () => {
    pen.wash("M50,-70 C70,-10 62,50 30,120 H100 V-70Z", shade, 0.32);
    // Darkens the band around the eyes. The eyes are painted later and so stay bright against it.
    pen.wash("M-90,-70 H90 V-6 L50,14 L0,-2 L-50,14 L-90,-6Z", "#3A0E0C", 0.55);
  });
  pen.mirrored(0, () => {
    pen.path("M-68,2 L-56,8 L-62,48Z M-50,10 L-38,10 L-46,40Z", paint);
    drawGlow(pen, -38, -8, 40, "#FFC23A", 0.5, 24);
    pen.ink("M-66,-26 L-14,-4 C-26,10 -58,6 -66,-26Z", down("#FFFBE0", "#FFD25A"), 4);
    pen.circle(-37, -6, 7, paint);
    pen.circle(-37, -6, 3.4, line);
    // The brow comes after the eye, because its lower edge, from -72, -26 to -6, -2, hides the
    // straight upper lid and gives the scowl.
    pen.ink("M-6,-2 L-12,-24 L-38,-40 L-34,-48 L-62,-50 L-58,-58 L-94,-60 L-72,-26Z", hair[1], 3);
  });
  drawRoar(pen, chief);
  // Covers the flat top of the face at y = -62 and the roots of the horns, so it has to follow
  // both.
  pen.ink(
    "M-86,-56 L-90,-98 L-66,-90 L-56,-124 L-34,-102 L0,-146 L34,-102 L56,-124 L66,-90 L90,-98 L86,-56 Q40,-72 0,-48 Q-40,-72 -86,-56Z",
    bronze,
    5,
  );
  pen.mirrored(0, () => pen.stroke("M-76,-72 L-66,-80 L-56,-73 L-46,-83 L-36,-74 L-28,-82", "#5E3617", 3.5));
  pen.ink("M0,-116 L19,-88 L0,-60 L-19,-88Z", down("#FF9A70", "#C2200F"), 4);
  drawGlint(pen, -5, -96, 9);
}

/** Cape, arms, chest, tiger pelt, shoulder plate, tusks and belt. */
export function drawChiefBody(pen: Pen, { skin, pelt } = southernChief): void {
  const torso =
    "M0,70 C-70,70 -120,88 -176,120 L-160,250 C-140,320 -130,370 -132,450 H132 C130,370 140,320 160,250 L176,120 C120,88 70,70 0,70Z";
  const hide =
    "M-60,84 C-110,70 -190,84 -226,130 L-250,176 L-226,172 L-236,212 L-206,198 L-200,232 L-174,210 L-150,240 L-128,236 L-104,284 L-78,284 L-52,330 L-24,328 L6,372 L36,368 L70,404 L132,384 C60,310 -20,200 -60,84Z";
  // biome-ignore format: x, y, turn
  const stripes = [[-206, 120, 10], [-166, 104, 2], [-122, 98, -10], [-182, 186, 170], [-120, 210, 180], [-56, 170, 20], [-78, 262, 190], [-12, 244, 20], [-16, 314, 190], [44, 312, 20]] as const;
  pen.ink(
    "M-170,110 C-250,170 -270,300 -318,400 L-280,392 L-290,450 H290 C280,300 250,170 170,110Z",
    cape,
    5,
  );
  // The arms go between cape and torso, so that the chest covers the open joint at the shoulder.
  pen.mirrored(0, () => {
    pen.ink(
      "M-150,130 C-220,110 -256,170 -256,226 C-280,270 -276,330 -240,356 L-160,330 C-146,290 -140,230 -150,130Z",
      down(...skin),
      5.5,
    );
    pen.cord("M-262,256 Q-214,284 -156,262", "#E0A94A", 11, 7);
  });
  pen.ink(torso, down(...skin), 5.5);
  pen.within(torso, () => {
    pen.mirrored(0, () => {
      pen.wash("M0,250 C-30,286 -110,290 -160,236 V290 C-100,316 -30,304 0,268Z", shade, 0.4);
      pen.stroke(
        "M0,190 V250 C-30,286 -110,290 -156,238 M0,268 V390 M-4,330 Q-40,344 -72,326 M-84,306 Q-74,350 -80,390",
        line,
        4,
        0.8,
      );
    });
    // Light and shade from here on are not mirrored: the glow and the streaks sit on the right
    // half of the chest, which the pelt leaves bare.
    drawGlow(pen, 84, 206, 60, "#FFD9A0", 0.5, 40);
    pen.stroke("M84,216 L130,262 M102,208 L142,248", "#F2C09A", 5, 0.8);
    pen.wash("M120,100 C150,240 110,330 104,450 H190 V100Z", shade, 0.3);
  });
  pen.ink(hide, diagonal(...pelt), 5);
  pen.within(hide, () => {
    // One stripe shape serves for the whole pelt, moved and turned by its row. Stripes near the
    // edge stick out and are cut off there.
    for (const [x, y, turn] of stripes)
      pen.put(x, y, 1, () => pen.path("M-12,-30 C-14,0 0,14 -4,48 C16,20 6,0 12,-30Z", "#2A1410"), turn);
  });
  // The spikes follow the curve of the shoulder: x is 150, 187, 224, y is 104, 119, 149, and the
  // turn is 0, 27, 54 degrees. They come before the plates, which cover their feet.
  for (const spike of times(3))
    pen.put(
      150 + spike * 37,
      104 + spike * (spike + 1) * 7.5,
      1,
      () => pen.ink("M-14,6 Q-10,-26 4,-46 Q14,-20 14,6Z", bone, 4),
      spike * 27,
    );
  pen.ink("M128,190 C170,170 230,186 266,226 L258,180 L130,150Z", bronze, 5);
  pen.ink("M104,112 C150,78 240,104 262,196 C214,160 160,156 118,170 Q100,140 104,112Z", bronze, 5);
  // Four discs joined into one path text, so that a single call paints the rivets.
  pen.ink(
    disc(134, 148, 5.5) + disc(168, 142, 5.5) + disc(202, 147, 5.5) + disc(232, 162, 5.5),
    "#FFF0B4",
    2.5,
  );
  pen.cord("M-104,126 C-90,236 90,236 104,126", "#7E2016", 4);
  for (const tusk of times(7)) {
    // Runs from -1 to 1 and hangs the tusks along the cord. The first has side -1 and lands at x =
    // -88, y = 166, turned by 30; the fourth has side 0 and hangs straight at 0, 210.
    const side = (tusk - 3) / 3;
    pen.group({ x: side * 88, y: 210 - side * side * 44, rotate: -side * 30 }, () => {
      pen.ink("M-10,0 Q-12,26 2,48 Q12,24 10,0Z", bone);
      pen.ink(disc(0, -2, 9), tusk % 2 ? "#D9331F" : "#4FB0A0", 3);
    });
  }
  pen.ink("M-138,400 L-156,500 H156 L138,400Z", cape, 5);
  // The belt hides the straight upper edge of the cloth at y = 400, so it comes after it.
  pen.ink("M-140,350 Q0,370 140,350 L142,406 Q0,426 -142,406Z", tone("darkWood"), 5);
  pen.ink(disc(0, 378, 50), bronze, 5);
  pen.ink(disc(0, 378, 38), "#4A2812");
  pen.text("王", 0, 378, { size: 52, serif: true, fill: tone("gold"), align: "center" });
}

/** A double axe, held at 0, 0. */
function drawAxe(pen: Pen): void {
  // The origin is the place where the hand grips, so that turning the axe swings it about the
  // fist.
  pen.cord("M0,190 V-370", "#6A3418", 20, 10);
  // Seven slanting turns of cord. A turn draws 20 across and 8 up, then moves back 20 and down 24,
  // so the next one starts 16 lower: -170, -154 and so on to -74.
  pen.stroke(`M-10,-170${"l20,-8 m-20,24".repeat(7)}`, "#D9553B", 6);
  pen.ink("M0,-428 L17,-376 L0,-358 L-17,-376Z", tone("steel"), 4.5);
  pen.mirrored(0, () => {
    pen.ink(
      "M10,-316 C36,-316 52,-336 56,-378 C108,-334 108,-236 56,-188 C52,-232 36,-254 10,-254Z",
      diagonal("#8FA0A6", "#44545C", "#222C33"),
      5,
    );
    pen.path(
      "M58,-372 C104,-330 104,-240 58,-194 C82,-246 82,-322 58,-372Z",
      down("#FFFFFF", "#C4D2D6", "#FFB98C"),
    );
    pen.stroke("M30,-296 H56 V-274 H40 V-285", colours.gold4, 3.5, 0.85);
  });
  // The socket follows the blades, because it covers their inner edges at 10 on either side.
  pen.ink(rounded(-19, -328, 38, 86, 8), bronze, 4.5);
  pen.ink(disc(0, -285, 9), "#D9331F", 3);
  drawGlint(pen, -76, -342, 20);
}

/** A spiked cuff, seen along the arm. */
function drawCuff(pen: Pen): void {
  // Nine spikes, 40 degrees apart, fill the circle, from 10 to 330. Their feet, at radius 68,
  // vanish under the disc of 72 that follows.
  for (const spike of times(9))
    pen.put(0, 0, 1, () => pen.ink("M-10,-68 L0,-92 L10,-68Z", tone("steel")), spike * 40 + 10);
  pen.ink(disc(0, 0, 72), bronze, 5.5);
  pen.circle(0, 0, 61, "#5E3617");
}

/** One fist thrust at us, the other round the axe. */
export function drawChiefHands(pen: Pen, { skin } = southernChief): void {
  const finger = down(skin[0], skin[1]);
  pen.put(-212, 334, 1, drawCuff);
  pen.group({ x: -196, y: 318, rotate: 12, scale: 1.05 }, () => {
    pen.ink("M-58,-20 H58 L54,34 Q40,58 0,58 Q-44,58 -56,30Z", down(skin[1], skin[2]), 5);
    for (const [index, top] of [-40, -51, -56, -50].entries())
      pen.ink(rounded(index * 30.5 - 62, top, 32, 23 - top, 14), finger, 4.5);
    pen.ink("M60,-4 C76,14 68,50 40,52 H-2 C-20,50 -20,22 0,20 H36 Q48,14 60,-4Z", finger, 4.5);
  });
  // Cuff, axe, hand: in this order the fingers close over the shaft.
  pen.put(222, 330, 0.86, drawCuff);
  pen.put(216, 316, 1, drawAxe, 5);
  // The negative scale flips the hand from left to right, so the shapes inside are written the
  // other way round.
  pen.group({ x: 224, y: 317, rotate: 5, scale: [-1.05, 1.05] }, () => {
    pen.ink("M-46,-34 Q-10,-56 36,-44 L44,44 Q0,58 -40,42 Q-58,4 -46,-34Z", down(...skin), 5);
    for (const index of times(4))
      pen.ink(rounded(index % 3 ? -22 : -17, index * 22.5 - 42, index % 3 ? 74 : 64, 23, 11), finger, 4);
    pen.ink("M-48,-22 C-48,-56 -10,-66 18,-52 C26,-42 16,-32 4,-34 C-12,-34 -18,-26 -22,-12", finger, 4.5);
  });
}

export function drawChief(pen: Pen, chief = southernChief): void {
  // From back to front: the head covers the neck, and fist and axe stand before everything else.
  drawChiefBody(pen, chief);
  pen.put(0, 6, 1, () => drawChiefHead(pen, chief), -5);
  drawChiefHands(pen, chief);
}
