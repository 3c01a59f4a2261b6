/** The plates and list rows of the campaign. */
import { picture } from "../../Picture";
import { bitten, colours, down } from "../../pen";

/** A plate with a bronze rim that stretches both ways. */
export const plate = (light: string, dark: string) =>
  picture(
    48,
    40,
    (pen) => {
      pen.path(bitten(0, 0, 48, 40, 8), colours.line);
      pen.path(bitten(2, 2, 44, 36, 7), down(colours.gold2, colours.bronze5));
      pen.path(bitten(4, 4, 40, 32, 6), down(light, dark));
    },
    { insets: [14, 14, 14, 14] },
  );

/** A row of a list that stretches both ways: paper of these tones inside a coloured edge. */
export const sheet = (edge: string, light: string, dark: string) =>
  picture(
    56,
    96,
    (pen) => {
      pen.path(bitten(0, 0, 56, 96, 10), edge);
      pen.path(bitten(2.5, 2.5, 51, 91, 9), down(light, dark));
      pen.line(bitten(7, 7, 42, 82, 7), { stroke: edge, width: 1.5, opacity: 0.45 });
    },
    { insets: [20, 20, 20, 20] },
  );

export const inkPlate = plate("#35575F", colours.ink8);
export const redPlate = plate("#D9553B", colours.cinnabar7);
export const plainSheet = sheet(colours.paper4, colours.paper1, colours.paper2);
export const goldSheet = sheet("#C9832C", "#FFF6D2", "#F8D98C");
export const jadeSheet = sheet(colours.jade5, "#EAF8EC", "#C4E4D2");
