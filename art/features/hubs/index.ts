/** The painted banners of the hubs, `ui/hub/<door>`. */
import { picture } from "../../Picture";
import type { PictureRule } from "../../PictureRule";
import { across, bitten, colours, down } from "../../pen";
import { campaigns } from "./campaigns";
import { type Door, height, width } from "./Door";
import { errands } from "./errands";
import { openings } from "./openings";
import { territory } from "./territory";

/**
 * Turns a hub path into a framed banner. A rule takes the name out of the path and looks up its
 * door here or in `openings`, with a fixed door for an unknown name. `banner` then paints shadow,
 * frame, sky, scene and ink in that order, so the ink dims the scene where the words go.
 */
export const doors: Record<string, Door> = { ...campaigns, ...territory, ...errands };

/**
 * The corner bite shrinks with the inset to keep the rims even: an inset of 6 gives 634 by 192
 * with a bite of 10.
 */
const frame = (inset: number) => bitten(inset, inset, width - 2 * inset, height - 2 * inset, 12 - inset / 3);

/** A line divides the name from the motto, where the painting has them. */
const banner = ({ sky, ink, paint }: Door, hasWords: boolean) =>
  picture(
    width,
    height,
    (pen) => {
      pen.wash(bitten(0, 5, width, height), "#3A2410", 0.4);
      pen.path(frame(0), colours.line);
      pen.path(frame(2.5), down(colours.gold2, colours.bronze5, colours.bronze7));
      pen.path(frame(6), colours.line);
      pen.within(frame(7.5), () => {
        pen.rectangle(0, 0, width, height, down(...sky));
        paint(pen);
        // The ink is gone at x = 330; it still has 0.72 of its strength at about 181.
        pen.rectangle(0, 0, 330, height, across([ink, 0, 0.94], [ink, 0.55, 0.72], [ink, 1, 0]));
        if (hasWords) pen.rectangle(32, 92, 200, 2, across(colours.gold4, [colours.gold4, 1, 0]));
      });
    },
    { bleed: [0, 0, 0, 5] },
  );

export const pictures: PictureRule[] = [
  {
    match: /ui\/hub\/(icon_open_\w+)$/,
    draw: (_, [, sign]) => banner(openings[sign!] ?? territory.military!, false),
  },
  { match: /ui\/hub\/(\w+)$/, draw: (_, [, name]) => banner(doors[name!] ?? campaigns.btn_copy_qxzb!, true) },
];
