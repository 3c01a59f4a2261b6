/*
 * Lays out the row of four generals as layers over the same four places: glows at the back, then
 * the tablets, the names and the horse cells. Glows, names and cells are made from PLACES, one for
 * each entry and in its order, while the tablets come from a list that spaces them itself. Moving
 * a place therefore does not move its tablet. The glows and the force button start hidden.
 */
import { Button } from "@/engine/components/Button";
import { ScrollView } from "@/engine/components/ScrollView";
import { type NodeSpec, node, use } from "@/engine/layout";
import { image, redDot, text } from "@/foundation/kit/basics";
import { breathing, moving } from "@/foundation/kit/motion";
import { List } from "@/foundation/widget/list/List";
import { generalName, generalTablet, TABLET } from "@/generals/cells/tablets";
import { MainForce } from "@/home/main/MainForce";
import { MainHorse } from "@/home/main/MainHorse";
import { BoxPrintItem } from "@/horses/cells/BoxPrintItem";
import { tablePicture } from "./tablePicture";

/**
 * The list is 4 * WIDTH + 30 wide: four tablets and the three gaps of 10 between them.
 */
const { width: WIDTH, height: HEIGHT } = TABLET;
/** Middles of the four tablets; the two inner ones stand a step nearer. */
const PLACES = [
  { x: -200, y: 198 },
  { x: -66, y: 184 },
  { x: 68, y: 184 },
  { x: 202, y: 198 },
];

/** The four generals before the gate, and what each of them rides. */
export const lineUp = (): NodeSpec[] => [
  node("actList", {}, ...PLACES.map(redGlow)),
  node(
    "generalList",
    { x: 1, y: PLACES[0].y, width: 4 * WIDTH + 30, height: HEIGHT },
    use(ScrollView, { horizontal: true }),
    use(List, { tmpPrefab: generalTablet, columnGap: 10 }),
    // Without a mask: helmets rise over the tablets.
    node("view", { width: 4 * WIDTH + 30, height: HEIGHT }, node("content", {})),
  ),
  node("nameList", {}, ...PLACES.map((place) => generalName("general_name_item", place))),
  node("horseNode", {}, use(MainHorse), ...PLACES.map(horseCell)),
  node(
    "forceNode",
    { x: 1, y: 34, width: 50, height: 84, active: false },
    use(MainForce),
    use(Button),
    image("camp", "camp_2", { y: 8 }),
    text("lblCount", "", { y: -26, size: 22, bold: true, outline: 5 }),
  ),
];

/** Light behind a general of the highest quality. */
const redGlow = (place: { x: number; y: number }): NodeSpec =>
  moving(
    image("glow", "glow", { ...place, width: 230, height: 320, tint: 0xff7a5a, active: false }),
    breathing,
  );

/**
 * Hangs 150 below its place, so the outer cells stand at 48 and the inner ones at 34. Laid out at
 * 116 and scaled to 84, the inner cells end at -66 + 42 = -24 and begin at 68 - 42 = 26. That
 * leaves just the 50 units which forceNode fills, centred on 1. The red dot's 1.3 makes up for the
 * scale: 1.3 * 84 / 116 is about 0.94.
 */
const horseCell = ({ x, y }: { x: number; y: number }): NodeSpec =>
  node(
    "box_print_item",
    { x, y: y - 150, width: 116, height: 116, scale: 84 / 116 },
    use(BoxPrintItem),
    use(Button),
    tablePicture("bgImg", "cell_empty_ink", { width: 116, height: 116 }),
    tablePicture("img", "", { width: 80, height: 80 }),
    redDot("red", { x: 52, y: 50, scale: 1.3 }),
  );
