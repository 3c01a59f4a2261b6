/** The head of a whole figure: the bust's own, in its box, with a face that is turned towards the weapon. */
import { colours, disc, down, type Pen } from "../../pen";
import { beards } from "../beards";
import { brush, outline } from "../brushwork";
import { drawFace } from "../bust";
import { headgear } from "../headgear";
import { type Mood, type Person, paletteOf } from "../Person";

/** The left eye, counted from the middle of the face. */
const eyes = {
  lady: {
    white: "M-33,106 C-30,92 -12,92 -7,107 C-12,116 -28,116 -33,106Z",
    lid: "M-38,101 L-33,104 C-29,91 -12,91 -7,106",
    brow: "H3 M-31,86 Q-20,80 -9,85",
  },
  calm: {
    white: "M-33,104 C-26,96 -13,96 -7,106 C-14,113 -27,113 -33,104Z",
    lid: "M-36,104 C-26,95 -13,95 -6,106",
    brow: "a2.5 M-37,91 Q-22,80 -6,88 L-7,93 Q-22,87 -37,91Z",
  },
  fierce: {
    white: "M-34,99 C-24,96 -13,100 -6,108 C-14,116 -31,115 -34,99Z",
    lid: "M-37,98 C-24,95 -13,100 -5,108",
    brow: "a2.5 M-42,80 Q-22,81 -3,95 L-6,101 Q-24,91 -38,90Z",
  },
};

/**
 * The lady test comes first, so the calm flag only matters for people whose headgear is not a
 * lady's.
 */
const eyeOf = ({ hat, calm }: Person) => eyes[headgear[hat].lady ? "lady" : calm ? "calm" : "fierce"];

/**
 * The shapes describe the eye to the left of the face's middle line, which lies at x 106. Side 1
 * draws them as they stand, and side -1 turns them over for the other eye.
 */
function drawEyes(pen: Pen, person: Person, mood: Mood): void {
  const { lady } = headgear[person.hat];
  const { white, lid, brow } = eyeOf(person);
  for (const side of [1, -1]) {
    pen.put(106, 0, side, () => {
      // Taking aim shuts just the eye of side 1, and a lady keeps both open. The single line
      // replaces white, iris and lid, while the brow is drawn either way.
      if (side === 1 && mood === "aim" && !lady) {
        pen.stroke("M-35,103 Q-20,101 -7,109 Q-20,108 -30,112", outline, 4.4);
      } else {
        pen.path(white, "#FFFFFF");
        pen.within(white, () => {
          // The shift by side undoes the mirroring, so that both eyes look to the right. The
          // centres -16.5 and -23.5 land at 89.5 and 129.5, each 3.5 to the right of 86 and 126. A
          // fixed shift would make the person squint.
          pen.circle(side * 3.5 - 20, 105, lady ? 9 : 7.6, down(outline, "#6A3A22"));
          pen.circle(side * 3.5 - 20, 105, 4, outline);
        });
        pen.circle(side * 0.5 - 20, 102.5, 2.5, "#FFFFFF");
        pen.stroke(lid, outline, 4.6);
      }
      brush(pen, brow, paletteOf(person));
    });
  }
  pen.stroke(lady ? "M109,119 l2,3 -3,2" : "M108,112 L113,122 Q110,126 105,124", "#9A5A3C", 2.8);
}

/** Both eyes shut; laid over the face for the moment of a blink. */
export function drawEyelids(pen: Pen, person: Person): void {
  const { white, lid, brow } = eyeOf(person);
  const skin = paletteOf(person).s!.fill!;
  pen.mirrored(106, () =>
    pen.put(106, 0, 1, () => {
      // The lid is painted over 6 wide, against 4.6 for the open eye's line, so that no rim of it
      // shows. The brow is drawn again because these patches can run over its lower edge.
      pen.path(white, skin, { stroke: skin, width: 3 });
      pen.stroke(lid, skin, 6);
      pen.stroke("M-34,104 Q-20,114 -7,108", outline, 4.4);
      brush(pen, brow, paletteOf(person));
    }),
  );
}

/**
 * A lady's mouth ignores the mood. For the others, a mood that is neither shout nor smile, such as
 * aim, gives the nearly straight line.
 */
function drawMouth(pen: Pen, person: Person, mood: Mood): void {
  if (headgear[person.hat].lady) {
    pen.path("M96,134 Q102,132 105,134 Q108,131 115,132 Q106,144 96,134Z", "#D2473C");
    pen.stroke("M95,133 Q105,139 116,131", "#8C2317", 1.8);
  } else if (mood === "shout") {
    const wide = "M91,134 Q105,129 120,133 Q119,153 106,154 Q93,153 91,134Z";
    pen.path(wide, "#5A1512");
    // Teeth and tongue are larger than the opening and are trimmed by it; the outline follows
    // afterwards so that they don't cover it.
    pen.within(wide, () => {
      pen.rectangle(89, 128, 34, 10, "#FFFFFF");
      pen.path(disc(106, 153, 10, 7), "#E2655A");
    });
    pen.stroke(wide, colours.line);
  } else {
    pen.stroke(mood === "smile" ? "M95,136 Q107,142 118,133" : "M96,138 Q106,135 116,138", "#7E3323", 3.4);
  }
}

export function drawHead(pen: Pen, person: Person, mood: Mood): void {
  const palette = paletteOf(person);
  drawFace(pen, person, palette);
  drawEyes(pen, person, mood);
  // Beard and mark go to the brush as one text, parted by a semicolon. With neither, that text is
  // just the semicolon and a space, so the brush has to put up with empty parts.
  pen.put(5, 0, 1, () =>
    brush(pen, `${person.beard ? beards[person.beard] : ""}; ${person.mark ?? ""}`, palette),
  );
  // The mouth lies over the beard, so that a shout shows.
  drawMouth(pen, person, mood);
  pen.put(1, -2, 1, () => brush(pen, headgear[person.hat].front, palette));
}

const longHair = `h M54,66 C28,96 30,136 0,160 C-14,172 -30,174 -44,170 C-30,192 -6,196 12,190 C6,204 -4,212 -14,216 C30,228 70,206 100,190 L150,186 C164,150 164,106 148,70Z;
  W3%20 M44,112 C38,146 18,172 -12,180`;

/** Where the wind changes what hangs behind the head. */
const blown: Partial<Record<Person["hat"], string>> = {
  loops: longHair,
  phoenix: longHair,
  cloth: `c M54,66 C32,84 30,108 4,118 C-8,122 -20,120 -30,114 C-24,140 0,150 22,146 C28,160 50,166 70,160 L150,156 C162,126 162,96 148,70Z;
    C3 M46,96 C38,120 18,134 -8,132`,
  scholar: `c4 M60,70 C30,66 18,96 -10,90 C-22,88 -30,80 -40,84 C-26,110 -2,112 20,104 C36,98 44,88 60,88Z;
    c4 M58,84 C40,100 40,128 10,134 C-2,136 -10,132 -18,138 C4,156 36,150 50,130 L66,100Z; h M54,80 C44,110 48,140 56,156 H144 C152,140 156,110 146,80Z`,
  plumes: `${headgear.plumes.back}; h M54,76 C40,100 34,122 8,132 C20,144 36,144 46,140 L44,154 L150,150 C158,126 156,100 146,76Z`,
};

/** Cloth, ribbons or hair behind the head; a bust's fly to the right, so they are turned over. */
export function drawStreamers(pen: Pen, person: Person): void {
  // A shape from the table replaces the bust's back part and is drawn unturned, as it already
  // flies to the left. Any other hat's back part is mirrored about x 100, so that x 60 lands at
  // 140.
  const own = blown[person.hat];
  if (own) brush(pen, own, paletteOf(person));
  else pen.put(200, 0, -1, () => brush(pen, headgear[person.hat].back ?? "", paletteOf(person)));
}
