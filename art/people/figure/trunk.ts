/** Cloak, skirt, robe and chest of a whole figure, drawn around its belt. */
import { bitten, colours, disc, down, type Pen, radial, times } from "../../pen";
import type { Tones } from "../Person";
import { type Dress, gold, hem, jade, lit, red } from "./Dress";

/** Rows of armour scales from a corner on, enough to cover a chest. */
function drawScales(pen: Pen, x: number, y: number, colour: string): void {
  // A scale is 14 wide, so the shift by 7 sets every second row half a scale aside. Nine scales
  // make a row 126 wide, and as rows lie 11 apart, the tips of one touch the start of the next.
  const row = (index: number) =>
    `M${x - 14 + (index % 2) * 7},${y + index * 11}${"q0,10 7,11 q7,-1 7,-11".repeat(9)}`;
  // The rows reach beyond the shape they fill, so callers draw them inside a clip.
  pen.stroke(times(9).map(row).join(""), colour, 1.8, 0.85);
}

/** Blown to the left, with a gold hem. */
export function drawCloak(pen: Pen, tones: Tones): void {
  // The lower edge is kept apart because it serves twice: as the start of the whole outline and
  // alone as the path of the hem.
  const edge =
    "M-226,-84 C-228,-56 -206,-46 -198,-28 C-190,-10 -204,10 -190,30 C-176,48 -150,36 -136,52 C-124,66 -122,84 -98,88 C-76,90 -62,74 -40,78 C-6,84 34,76 62,56";
  const cloak = `${edge} L48,-92 L-26,-104 C-62,-122 -100,-116 -130,-98 C-164,-78 -196,-70 -226,-84Z`;
  pen.path(cloak, lit(tones));
  pen.within(cloak, () => {
    // The folds overrun the cloak and rely on the clip. The last of them darkens the part that
    // hangs behind the body.
    pen.wash(
      "M-40,-98 C-100,-92 -130,-40 -200,-24 L-198,0 C-130,-14 -100,-76 -40,-98Z M-44,-78 C-84,-50 -92,10 -140,50 L-120,80 C-78,36 -78,-36 -44,-78Z M-46,-40 L70,-40 V100 H-70 C-50,50 -56,0 -46,-40Z",
      tones[2],
      0.6,
    );
    pen.stroke("M-62,-106 C-110,-106 -140,-66 -196,-62", "#FFFFFF", 5, 0.28);
    pen.stroke(edge, hem, 17);
  });
  pen.line(cloak, { width: 5 });
}

/** A lady's scarf, which twists as it floats in a loop behind her. */
export function drawScarf(pen: Pen): void {
  // The three pieces taper to points and meet at -104,-170 and 104,-170. These shared points make
  // the twists, so a change to one end must be made in its neighbour too.
  for (const twist of [
    "M-104,-170 C-120,-266 -30,-306 40,-280 C84,-262 108,-226 104,-170 C92,-222 62,-250 24,-256 C-40,-266 -92,-236 -104,-170Z",
    "M-104,-170 C-112,-120 -92,-70 -128,-26 C-150,0 -184,0 -204,26 L-208,-8 C-186,-30 -160,-24 -144,-50 C-122,-84 -128,-126 -104,-170Z",
    "M104,-170 C104,-110 72,-60 88,0 C98,40 134,46 142,84 L164,58 C150,26 120,22 112,-12 C100,-60 120,-112 104,-170Z",
  ])
    pen.ink(twist, down("#E6FFF2", "#8FD9C0", "#4FA58C"));
}

/** The short war skirt: cloth, a plate over each thigh, an apron. */
export function drawSkirt(pen: Pen, { cloth, metal, armoured }: Dress): void {
  // The plate for the right thigh; the other is its mirror image.
  const plate = "M10,2 H44 C56,14 68,28 74,40 Q54,58 24,58Z";
  pen.ink(
    "M-42,0 C-58,18 -76,40 -86,52 C-60,70 -30,62 0,70 C30,62 56,66 80,48 C70,34 56,16 42,0Z",
    lit(cloth),
    4.5,
  );
  if (armoured) {
    pen.mirrored(0, () => {
      pen.path(plate, lit(metal));
      pen.within(plate, () => {
        // The scales start at x -8, left of the plate's edge at 10, so that shifted rows leave no
        // bare strip.
        drawScales(pen, 6, 4, metal[2]);
        pen.stroke("M74,40 Q54,58 24,58", cloth[1], 14);
      });
      pen.line(plate, { width: 4 });
    });
  } else pen.stroke("M-76,47 C-54,60 -30,54 0,61 C30,54 52,57 70,44", hem, 3.5);
  // The apron comes after the plates and covers their inner edges: it reaches to x 17, they begin
  // at 10.
  pen.ink("M-17,4 H17 L16,64 L-4,84 L-22,62Z", lit(cloth), 4);
  pen.stroke("M-10,14 L-14,59 L-4,72 L9,60 L10,14", hem, 2.5);
}

/** The long robe, swept to the left, with shoes below it and a pendant of jade. */
export function drawRobe(pen: Pen, { robe, cloth }: Dress): void {
  // This compares the tones by identity, not by colour: it holds only when robe and cloth are the
  // very same object. The front panel and the border then take other tones, so that they stand out
  // from the robe.
  const plain = robe === cloth;
  // The edge has no command of its own at the start, since it completes the curve in the shape
  // below. To be drawn alone it needs the M put before it.
  const edge = "-128,100 C-108,128 -76,118 -52,128 C-20,140 30,134 66,130";
  const shape = `M-38,0 C-48,44 -80,92 ${edge} C70,90 54,40 38,0Z`;
  // The shoes come first, so that the robe falls over their tops.
  for (const x of [-24, 36])
    pen.ink(`M${x},131 v10 h36 c12,-2 16,-12 12,-22 c-6,8 -22,8 -48,12Z`, down("#5A4E56", "#1F181C"), 4);
  pen.path(shape, lit(robe));
  pen.within(shape, () => {
    pen.ink(
      "M-4,0 C-2,50 -14,100 -30,138 L46,138 C42,90 28,40 16,0Z",
      plain ? down("#FFFBEF", "#DCC99E") : lit(cloth),
    );
    pen.stroke("M-26,20 C-36,60 -56,92 -82,110", robe[2]);
    pen.stroke(`M${edge}`, hem, 28);
    pen.stroke(`M${edge}`, cloth[plain ? 2 : 1], 22);
  });
  pen.line(shape, { width: 5 });
  pen.stroke("M8,8 V48", "#C23B28");
  pen.ink(disc(8, 54, 9), jade, 3);
  pen.circle(8, 54, 2.6, colours.line);
  pen.ink("M7,64 L-2,90 H12Z", red, 2.5);
}

/** In scales with a round mirror, or in a crossed robe; then the belt. */
export function drawChest(pen: Pen, { cloth, robe, cloak, metal, skin, armoured }: Dress): void {
  const chest =
    "M-24,-102 C-44,-98 -54,-90 -54,-72 C-52,-44 -44,-22 -40,2 H40 C46,-22 54,-44 54,-72 C54,-90 44,-98 24,-102Z";
  // The sash end is drawn before the chest, which hides its root.
  if (armoured) pen.ink("M-34,-4 C-62,-16 -84,8 -122,-6 C-112,18 -76,22 -36,8Z", lit(cloak));
  pen.path(chest, lit(armoured ? metal : robe));
  pen.within(chest, () => {
    if (armoured) {
      // The order matters here: the cloth over the shoulder lies on the scales, and the mirror on
      // both.
      drawScales(pen, -56, -84, metal[2]);
      pen.ink("M-60,-110 H-6 C-14,-70 -26,-40 -44,-14 H-60Z", lit(cloth));
      pen.ink(disc(12, -46, 19), gold);
      pen.ink(disc(12, -46, 12), radial(0.35, 0.3, 0.8, "#FFFFFF", metal[1], metal[2]), 2);
    } else {
      pen.path("M-20,-104 L6,-66 L30,-104Z", skin[1]);
      pen.cord("M-24,-102 L8,-58", "#FFF6DF", 10, 7);
      // The second collar band crosses over the first, so swapping the two would close the robe
      // the other way.
      pen.cord("M32,-102 C16,-64 -6,-36 -26,-8", robe === cloth ? "#FFF6DF" : cloth[1], 11, 7);
    }
    pen.wash("M-60,-110 H-36 C-40,-60 -32,-30 -26,6 H-60Z", colours.line, 0.16);
  });
  pen.line(chest, { width: 5 });
  if (armoured)
    pen.ink("M-40,-100 Q4,-84 42,-100 Q44,-84 30,-78 Q4,-68 -28,-78 Q-44,-84 -40,-100Z", lit(cloak), 4);
  // The belt comes after the chest's outline and spans the waist at y 0, where chest and skirt or
  // robe meet, so it hides the joint.
  pen.ink(
    "M-44,-14 Q0,-8 44,-14 L45,8 Q0,16 -45,8Z",
    armoured ? down("#6A4030", "#33201A") : down(cloth[1], cloth[2]),
    4,
  );
  pen.stroke("M-40,-2 Q0,5 40,-2", hem, 2.5);
  // The buckle is centred on x 4 rather than 0, in keeping with a body turned slightly to the
  // right.
  pen.ink(bitten(-12, -13, 32, 28, 6), gold);
  pen.ink(disc(4, 1, 5.5), jade, 2);
}
