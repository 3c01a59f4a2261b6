/** A general's tablet, 124 × 200: the ground behind the bust and the name board before it. */
import { type Picture, picture } from "../Picture";
import { colours, diagonal, down, qualities, radial } from "../pen";
import type { Frames } from "./Frames";

/**
 * Shared by ground and board, so that the board spans the tablet exactly.
 */
const WIDTH = 124;
const HEIGHT = 200;

/** The tablet's outline with its domed top, `by` inside the box. */
const outline = (by: number) =>
  `M${by},${HEIGHT - by} V${34 + by * 0.4} Q${by},${20 + by} ${14 + by},${18 + by} Q${WIDTH / 2},${2 + by} ` +
  `${WIDTH - 14 - by},${18 + by} Q${WIDTH - by},${20 + by} ${WIDTH - by},${34 + by * 0.4} V${HEIGHT - by}Z`;

function ground(quality: number): Picture {
  const { edge, plate } = qualities[quality]!;
  const middle = WIDTH / 2;
  return picture(
    WIDTH,
    HEIGHT,
    (pen) => {
      // The shadow reaches 6 past each side and down to 202 + 10 = 212, which is exactly the
      // bleed. Enlarging it means enlarging the bleed.
      pen.ellipse(middle, HEIGHT + 2, middle + 6, 10, "#000000", { opacity: 0.35 });
      pen.path(outline(0), colours.line);
      // The quality's colours show as a band of 5.5 between two dark ones, up to the next outline
      // at 8.5.
      pen.path(outline(3), diagonal(...edge));
      pen.path(outline(8.5), colours.line);
      pen.path(outline(10.5), radial(0.5, 0.35, 0.8, ...plate));
      // Seven rays fan out from 62, 96 in steps of 30. The outermost aim at x = -28 and 152,
      // beyond the tablet, so each is clipped to the inner field.
      for (let ray = -3; ray <= 3; ray++) {
        const x = middle + ray * 30;
        pen.group({ clip: outline(10.5) }, () =>
          pen.path(`M${middle},96 L${x - 7},16 L${x + 7},16Z`, "#FFFFFF", { opacity: 0.09 }),
        );
      }
    },
    { bleed: [6, 0, 6, 12] },
  );
}

function board(quality: number): Picture {
  return picture(WIDTH, 50, (pen) => {
    pen.path(`M3,1.5 H${WIDTH - 3} V48.5 H3Z`, down(colours.ink6, "#13232A"), { width: 3 });
    // A strip along the upper edge in the first of the quality's edge colours ties the board to
    // its tablet.
    pen.line(`M5,3 H${WIDTH - 5}`, { stroke: qualities[quality]!.edge[0]!, width: 2.5 });
  });
}

export const tablets: Frames = {};
// `ground` reads its quality at once, so a missing entry from 1 to 10 in `qualities` would throw
// while this module loads.
for (let quality = 1; quality <= 10; quality++) {
  tablets[`tablet_${quality}`] = ground(quality);
  tablets[`tablet_board_${quality}`] = board(quality);
}
