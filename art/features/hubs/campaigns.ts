/** The doors of 征战. */
import { box, down, type Pen, times } from "../../pen";
import { drawBust } from "../../people/bust";
import { drawChief } from "../../people/chief";
import { weapons } from "../../people/figure";
import { personOf } from "../../people/personOf";
import {
  drawCauldron,
  drawCloud,
  drawFlame,
  drawGateTower,
  drawGlint,
  drawGlow,
  drawMotes,
  drawPagoda,
  drawPeak,
  drawPennant,
  drawPine,
  drawRampart,
  drawRays,
  drawStandard,
  tone,
} from "../../scene/shapes";
import { type Door, drawGround, drawRange, height, width } from "./Door";

/**
 * Paints the scenes behind the battle doors, each a sky, an ink colour and a `paint` that runs
 * when its banner is drawn. The banner in index.ts lays the sky first, calls `paint`, then fades
 * the ink in from the left, so a scene draws neither of those layers itself. Within a scene, order
 * is depth: what comes later covers what came before. The helper shifts a portrait by -100, -200,
 * so the place a scene names is where the point (100, 200) of the bust's own drawing lands. The
 * keys are looked up in index.ts and openings.ts, so a new name must be followed there.
 */
const bust = (name: string) => (pen: Pen) => pen.put(-100, -200, 1, () => drawBust(pen, personOf(name)));

export const campaigns: Record<string, Door> = {
  /** Morning: two champions cross swords on the drill ground. */
  btn_copy_practicing: {
    sky: ["#3F8296", "#A9D0C0", "#FFE9B4"],
    ink: "#12323C",
    paint(pen) {
      drawRange(pen, 160, "#4F8F92");
      drawRays(pen, 452, 84, 260, "#FFF6D2", 0.7, 24);
      pen.put(452, 176, 1, () => drawRampart(pen, 900, 22));
      drawGround(pen, 172, "#D9BC84", "#8E7448");
      pen.put(290, 184, 0.86, () => drawStandard(pen, "blue", "演"));
      pen.put(602, 184, 0.86, () => drawStandard(pen, "red", "武"));
      // The sword at x = 410 stands 39 left of the axis, so its twin falls at 488. The glow and
      // glint that follow sit on the same axis, 449, and have to move with it.
      pen.mirrored(449, () => pen.put(410, 150, 0.64, () => weapons.sword(pen, 0), 33));
      drawGlow(pen, 449, 88, 50, "#FFFFFF", 0.95);
      drawGlint(pen, 449, 88, 34, "#FFFFFF");
      pen.put(362, 212, 0.78, bust("zhaoyun"), 7);
      pen.put(532, 212, 0.78, bust("huanggai"), -7);
    },
  },
  /** Moonlight: a famous general waits with his glaive below the tower. */
  btn_copy_mj: {
    sky: ["#10283A", "#1F5A5E", "#6FB59A"],
    ink: "#0A2026",
    paint(pen) {
      drawMotes(pen, 3, 26, [0, 0, width, 110], "#E2FFF0", 1.8);
      drawGlow(pen, 470, 92, 190, "#CFFFE0", 0.55);
      pen.circle(470, 104, 88, down("#FFFDE8", "#C9E8C0"));
      drawRange(pen, 200, "#17444C");
      pen.put(316, 200, 0.88, () => drawPagoda(pen, 4));
      pen.put(290, 208, 0.6, drawCloud);
      pen.put(610, 206, -0.55, drawCloud);
      pen.put(590, 180, -0.76, () => weapons.glaive(pen, 90), 4);
      pen.put(470, 206, 1.02, bust("guanyu"));
    },
  },
  /** Fire: the chief comes over the border. */
  btn_copy_crusade: {
    sky: ["#3A0E14", "#A82A1A", "#FFA23A"],
    ink: "#2A0A0E",
    paint(pen) {
      drawGlow(pen, 470, 130, 230, "#FFC85A", 0.8);
      drawRange(pen, 190, "#5A1414");
      for (const index of times(15)) {
        // The shaft is 70 to 100 high and the head adds 20: index 5 gives V-80 and a tip at -100.
        const spear = `M-2,0 V${-70 - (index % 4) * 10} h-4 l6,-20 l6,20 h-4 V0Z`;
        // Heights repeat after four spears and tilts (-9, -2, 5) after three, so the same pair
        // comes back only after twelve. The feet at y = 214 lie below the banner's edge at 204.
        pen.put(160 + index * 34, 214, 1, () => pen.path(spear, "#2A0A0C"), (index % 3) * 7 - 9);
      }
      pen.put(462, 122, 0.43, drawChief);
      pen.put(286, 212, 1, drawFlame);
      pen.put(330, 212, 0.6, drawFlame);
      pen.put(620, 212, 0.9, drawFlame);
      drawMotes(pen, 5, 30, [220, 10, 420, 170], "#FFD27A");
    },
  },
  /** Snow: a gate shuts the gorge. */
  btn_copy_swjg: {
    sky: ["#2B4C7E", "#8FB5D9", "#F0F4F0"],
    ink: "#101E38",
    paint(pen) {
      for (const x of [60, 170, 350, 566]) pen.put(x, 204, 1.15, () => drawPeak(pen, ["#FFFFFF", "#7F9FC4"]));
      drawGlow(pen, 456, 120, 150, "#FFE9B8");
      pen.put(456, 200, 1, () => drawRampart(pen, 330, 46));
      pen.put(456, 200, 1.1, () => drawGateTower(pen, "blue"));
      // The peak at 664 is centred beyond the right edge, 646, so its inner flank closes the
      // gorge; its twin stands at 248.
      pen.mirrored(456, () => {
        pen.put(664, 230, 1.75, () => drawPeak(pen, ["#DCEBFA", "#2F4C74"], 1));
        pen.put(620, 214, 0.8, () => drawPine(pen, ["#F0F8FF", "#3F6A7A"], "#1C2434"));
        pen.put(556, 146, 0.7, () => drawPennant(pen, "red", 60));
      });
      // The snow comes after the gate, whose foot is at y = 200, and covers it from 198 down.
      pen.path("M0,204 V194 Q300,186 400,198 H520 Q600,186 646,190 V204Z", "#E6F0FA");
      drawMotes(pen, 7, 60, [0, 0, width, height], "#FFFFFF");
    },
  },
  /** Sunset: three standards around the cauldron of rule. */
  btn_copy_qxzb: {
    sky: ["#3A2460", "#B0608E", "#FFD08A"],
    ink: "#1C1630",
    paint(pen) {
      drawRays(pen, 462, 110, 280, "#FFF0B4", 0.7, 24);
      drawRange(pen, 186, "#54346E");
      drawGlow(pen, 462, 110, 130, "#FFF0B4", 0.9);
      pen.put(312, 200, 0.9, () => drawStandard(pen, "blue", "魏"));
      pen.put(370, 186, 0.9, () => drawStandard(pen, "jade", "蜀"));
      pen.put(588, 190, 0.9, () => drawStandard(pen, "red", "吴"));
      // Both steps are centred on x = 478, like the flame and the cauldron: 346 + 132 and 396 +
      // 82. The upper one ends at y = 187, one below the top of the lower, which leaves no gap.
      pen.ink(box(346, 186, 264, 22), tone("stone"));
      pen.ink(box(396, 170, 164, 17), tone("stone"));
      pen.put(478, 72, 0.8, drawFlame);
      pen.put(478, 170, 1, drawCauldron);
    },
  },
};
