import { type Picture, picture } from "../Picture";
import type { Pen } from "../pen";
import { drawBust } from "./bust";
import type { Person } from "./Person";

/** Above the shoulders everything shows; below, the tablet's frame and its name board cut the drawing off. */
const opening = "M-40,-60 H164 V70 H113.5 V156 H10.5 V70 H-40Z";

/** A person before a general's tablet of 124 × 200; what is worn on the head rises over the tablet. */
export const onTablet = (person: Person): Picture =>
  picture(
    124,
    156,
    (pen: Pen) =>
      pen.group({ clip: opening }, () =>
        pen.group({ x: -12, y: 2, scale: 0.74 }, () => drawBust(pen, person)),
      ),
    { bleed: [28, 24, 28, 0] },
  );
