/** What lies around the map of a fight, `battle/hud/<name>`: banners, buttons and announcements. */
import retreat from "virtual:icon/tattered-banner";
import { type Picture, picture } from "../../Picture";
import { byName, type PictureRule } from "../../PictureRule";
import { across, bitten, box, colours, down, fade, type Pen, rounded, times } from "../../pen";
import { drawGlow, drawHeadline, drawWarFlag, tone } from "../../scene/shapes";
import { goods } from "../../thing/goods";
import { pictureOf, struck } from "../../thing/Look";
import { headline } from "../ornaments";
import { banner } from "./banners";

/** The camp to deploy in: 22 tiles by 11. */
const CAMP = { width: 660, height: 330 };
const MINT = "#C9F5E2";
/** From the camp's front to the foot of its ropes' posts. */
const FENCE = 56;
/** Where the ropes leave the way out open. */
const GATE = [248, 412];

/** Posts at these places, and a rope with pennants that hangs between them. */
function drawPennants(pen: Pen, posts: readonly number[], y: number) {
  for (const [index, left] of posts.slice(0, -1).entries()) {
    const span = posts[index + 1] - left;
    pen.cord(`M${left},${y - 34} q${span / 2},16 ${span},0`, "#E4CFA2", 2, 3);
    for (const step of times(3)) {
      const share = (step + 0.75) / 3.5 + 0.07;
      const sag = 32 * share * (1 - share);
      pen.ink(
        `M${left + span * share - 7},${y - 33 + sag} h14 l-7,17Z`,
        tone(step % 2 ? "cloth" : "jade"),
        2,
      );
    }
  }
  for (const x of posts) {
    pen.ellipse(x, y + 1, 9, 3.5, "#000000", { opacity: 0.3 });
    pen.ink(`M${x - 3.5},${y} V${y - 38} l3.5,-5 3.5,5 V${y}Z`, tone("wood"), 2.5);
  }
}

/** Trodden ground in the light, and ropes with pennants along its front. */
const dropArea = picture(
  CAMP.width,
  CAMP.height,
  (pen) => {
    const { width, height } = CAMP;
    const ground = rounded(4, 4, width - 8, height + 20, 18);
    pen.within(box(0, 0, width, height), () => {
      pen.path(ground, down(fade("#FFF0B8", 0.42), [fade("#E9DDA0", 0.2), 0.5], fade("#5FD6AE", 0.16)));
      pen.stroke(ground, MINT, 10, 0.22);
      pen.stroke(ground, MINT, 3, 0.85);
    });
    drawPennants(pen, [16, 92, 168, GATE[0]], FENCE);
    drawPennants(pen, [GATE[1], 492, 568, 644], FENCE);
  },
  { bleed: [8, 8, 8, 0] },
);

/** A flag of the camp's gate, whose pole stands on the middle of the lower edge. */
const campFlag = picture(60, 96, (pen) => pen.put(8, 94, 0.52, () => drawWarFlag(pen, "jade")), {
  bleed: [4, 4, 4, 4],
});

const onward = picture(460, 90, (pen) => {
  const chevron = "M-34,18 L0,-10 L34,18 V36 L0,8 L-34,36Z";
  for (const place of times(3))
    for (const row of times(2))
      pen.put(50 + 180 * place, 16 + 32 * row, 1, () => pen.wash(chevron, "#FFFAEA", 0.75 - 0.35 * row));
});

const dropAll = picture(
  104,
  120,
  (pen) => {
    pen.wash(bitten(0, 5, 104, 120, 12), "#000000", 0.35);
    pen.ink(bitten(2, 2, 100, 116, 12), down("#FFEDB6", "#EFBB5B", "#C27A2A"));
    pen.stroke(bitten(10, 10, 84, 100, 9), colours.bronze7, 1.5, 0.55);
    const letters = { size: 32, weight: 900, fill: "#4A2407", align: "center" } as const;
    pen.text("全军", 52, 42, letters);
    pen.text("出击", 52, 79, letters);
  },
  { bleed: [2, 2, 2, 6] },
);

/** Crossed flags, where the button was once all are out. */
const marching = picture(120, 120, (pen) =>
  pen.mirrored(60, () => pen.put(46, 110, 0.56, () => drawWarFlag(pen, "jade"), 18)),
);

const speed = (arrows: number) =>
  picture(48, 48, (pen) => {
    for (const i of times(arrows))
      pen.put(25 + 17 * i - 8 * (arrows - 1), 24, 1, () =>
        pen.ink("M-11,-15 L13,0 L-11,15Z", tone("gold"), 3),
      );
  });

/** A player's plate, pointing to the right. */
const plate = (light: string, dark: string) =>
  picture(330, 116, (pen) => {
    const outline = "M3,3 H296 L326,58 L296,113 H3Z";
    pen.ink(outline, across(dark, light), 4);
    pen.stroke("M10,10 H292 L318,58 L292,106 H10Z", colours.gold4, 2, 0.85);
  });

const versus = picture(120, 110, (pen) => {
  drawGlow(pen, 60, 55, 55, "#FFB24A", 0.95);
  drawHeadline(pen, "战", 60, 50, 58);
});

const drawn: Record<string, Picture> = {
  banner_wei: banner("wei"),
  banner_shu: banner("shu"),
  banner_wu: banner("wu"),
  camp_flag: campFlag,
  chest: pictureOf("", goods.item_box_wood!),
  drop_all: dropAll,
  drop_area: dropArea,
  full_victory: headline("大获全胜", 600, 170, 80, 124),
  marching,
  onward,
  plate_foe: plate(colours.cinnabar5, colours.cinnabar7),
  plate_own: plate(colours.jade5, colours.jade7),
  retreat: pictureOf("", struck("red", retreat)),
  speed_1: speed(1),
  speed_2: speed(2),
  versus,
};

export const pictures: PictureRule[] = [byName(drawn)];
