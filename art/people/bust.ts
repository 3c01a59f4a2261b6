/** Draws a person from the shoulders up, in a box of 200 × 200; hats rise above it, the shoulders run out below. */
import type { Pen } from "../pen";
import { beards } from "./beards";
import { brush, type Palette } from "./brushwork";
import { headgear } from "./headgear";
import { type Person, paletteOf } from "./Person";

/**
 * Reaches y = 206, below the box of 200, so that the line along the closed bottom edge falls
 * outside it.
 */
const shoulders = `d5 M2,206 C4,170 34,156 66,150 H134 C166,156 196,170 198,206Z`;
const plainShoulders = "W4*%20 M14,204 C15,181 35,168 61,163";
const armour = `m* M-2,206 C-2,172 22,156 52,154 C66,156 70,172 64,206Z;
  M3* M2,186 C20,176 46,174 66,180 M10,170 C26,162 48,160 64,165; W3*%60 M14,175 C28,168 46,166 60,170`;
/** The left side of the collar lies over the right one. */
const collar = `S4 M82,140 V162 L100,184 L118,162 V140Z; p4 M130,146 L142,158 L112,206 H84Z; p4 M70,146 L58,158 L92,206 H122Z;
  e4 M60,152 L50,162 L78,206 H96Z; e4 M140,152 L150,162 L128,206 H112 L124,186Z`;

const faces = {
  man: "M57,90 C56,120 63,138 82,149 Q100,157 118,149 C137,138 144,120 143,90 C143,64 124,54 100,54 C76,54 57,64 57,90Z",
  lady: "M61,90 C60,118 70,138 87,148 Q100,155 113,148 C130,138 140,118 139,90 C139,66 124,56 100,56 C76,56 61,66 61,90Z",
};
/**
 * Written for one eye and mirrored at x = 100: the pupil around x = 84 returns at 116. Width 0
 * leaves out the line. The letter l has neither fill nor stroke in the palette, so the lid is a
 * bare line in the outline colour.
 */
const manEyes = `x0* M68,104 Q80,95 95,106 Q83,112 68,104Z; k0* M78.6,105 a5.4,5.4 0 1 0 10.8,0 a5.4,5.4 0 1 0 -10.8,0Z;
  x0* M80.8,103.2 a1.6,1.6 0 1 0 3.2,0 a1.6,1.6 0 1 0 -3.2,0Z; l5* M66,104 Q80,93 97,107`;
const ladyEyes = `x0* M68,106 Q80,94 95,105 Q84,113 68,106Z; k0* M76.5,105 a6.5,6.5 0 1 0 13,0 a6.5,6.5 0 1 0 -13,0Z;
  x0* M79,102.5 a2,2 0 1 0 4,0 a2,2 0 1 0 -4,0Z; l5* M65,107 Q80,91 97,105; H3.5* M70,90 Q82,83 94,89`;
/**
 * The inner end, at y = 96, lies lower than the outer one at 82, which makes the frown. The letter
 * a takes the beard's colour, so the brows follow beardHair where it is set.
 */
const fierceBrows = "a2.5* M60,82 Q80,82 99,96 L96,101 Q78,91 60,82Z";
const calmBrows = "a2.5* M64,92 Q80,82 97,92 L95,97 Q80,89 64,92Z";
const nose = "N3 M101,108 L97,122 Q101,126 105,123";
const manMouth = "R3.6 M89,136 Q100,139 111,136";
const ladyMouth = "r2 M92,134 Q100,130 108,134 Q100,142 92,134Z";

/** The shaded side of the face, and the shadow of the hat on the brow. */
export function drawFace(pen: Pen, person: Person, palette: Palette): void {
  const { lady } = headgear[person.hat];
  const face = lady ? faces.lady : faces.man;
  // The ears come first, so that the face covers their inner parts.
  brush(pen, `S4* M48,104 a9,12 0 1 0 18,0 a9,12 0 1 0 -18,0Z; s5 ${face}`, palette);
  // The shade runs past the face, as far as x = 160 and y = 170; the clip cuts it off at the
  // face's edge.
  pen.group({ clip: face }, () => {
    brush(pen, "S0%55 M100,40 H160 V170 H92 Q128,150 126,112 Q124,84 128,60Z", palette);
    if (lady) pen.mirrored(100, () => pen.ellipse(74, 122, 10, 6, "#F08A78", { opacity: 0.45 }));
    pen.path("M50,40 H150 V84 Q100,64 50,84Z", "#5A2A1A", { opacity: 0.28 });
  });
}

/** Everything above the collar, without what hangs behind the head. */
function drawHead(pen: Pen, person: Person, palette: Palette): void {
  const { front, lady } = headgear[person.hat];
  drawFace(pen, person, palette);
  brush(pen, lady ? ladyEyes : manEyes, palette);
  // A lady gets no brows here, because her eye shapes already hold them as H lines.
  if (!lady) brush(pen, person.calm ? calmBrows : fierceBrows, palette);
  brush(pen, `${nose}; ${lady ? ladyMouth : manMouth}`, palette);
  if (person.beard) brush(pen, beards[person.beard], palette);
  if (person.mark) brush(pen, person.mark, palette);
  brush(pen, front, palette);
}

export function drawBust(pen: Pen, person: Person): void {
  const palette = paletteOf(person);
  brush(pen, headgear[person.hat].back ?? "", palette);
  // With metal, plates replace the plain fold lines. The collar stands last in the text and so
  // lies over either.
  brush(pen, `${shoulders}; ${person.metal ? armour : plainShoulders}; ${collar}`, palette);
  drawHead(pen, person, palette);
}
