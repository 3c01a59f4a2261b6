/** The furniture of a camp; each piece stands with the middle of its foot at 0, 0 unless it says otherwise. */
import { box, colours, disc, down, type Pen, radial, times } from "../pen";
import { drawFlame, drawGlow, drawShade } from "./light";
import { type Tone, tone } from "./tones";

/** A row of sharpened stakes, 13 apart. */
export function drawStakes(pen: Pen, count: number, height = 36, wood: Tone = "wood"): void {
  for (const index of times(count))
    pen.ink(
      `M${(index - count / 2) * 13},0 v${8 - height - (index % 2) * 5} l6.5,-10 l6.5,10 V0Z`,
      tone(wood),
      2.6,
    );
  pen.cord(`M${-count * 6.5},${-height * 0.36} H${count * 6.5}`, "#6A3F18", 2.5, 3.5);
}

/** A pasture's fence of two rails, 50 high, with a post every 60. */
export function drawFence(pen: Pen, posts: number): void {
  const half = (posts - 1) * 30;
  pen.cord(`M${-half - 10},-36 H${half + 10} M${-half - 10},-16 H${half + 10}`, "#B57B3D");
  for (const post of times(posts)) pen.ink(`M${post * 60 - half - 6},0 v-46 l6,-6 6,6 V0Z`, tone("wood"), 3);
}

/** A small three-cornered flag that flies to the right. */
export function drawPennant(pen: Pen, cloth: Tone = "red", height = 80): void {
  pen.cord(`M0,0 V${-height}`, "#9C6A2E", 2.5, 4);
  pen.ink(`M1,${-height} c13,-3 23,9 41,9 c-14,11 -26,11 -41,19Z`, tone(cloth), 3);
}

/** A war flag with a flame edge, 178 high, that flies to the right. */
export function drawWarFlag(pen: Pen, cloth: Tone = "red"): void {
  pen.cord("M0,0V-160", "#9C6A2E", 3.5, 6);
  pen.ink(
    "M2,-154C30,-156 56,-140 86,-126L70,-121L74,-112L56,-110L58,-100L40,-100L40,-90L22,-92L20,-82L2,-86Z",
    "#F3D27A",
    3,
  );
  pen.path("M2,-148C26,-149 44,-138 64,-128C44,-116 24,-102 2,-96Z", tone(cloth));
  pen.ink("M0,-178L6,-162L0,-157L-6,-162Z", tone("gold"), 2.4);
}

/** A hanging standard with one character, 168 high. */
export function drawStandard(pen: Pen, cloth: Tone, sign: string): void {
  pen.cord("M0,0 V-150", "#9C6A2E", 4);
  pen.ink("M0,-168 L6,-152 H-6Z", tone("steel"), 2.5);
  pen.ink("M-25,-140 H25 V-62 L0,-74 L-25,-62Z", tone(cloth));
  pen.stroke("M-19,-134 V-73 M19,-134 V-73", "#FFE08A", 1.8, 0.6);
  pen.cord("M-30,-141 H30", colours.gold4, 3);
  pen.text(sign, 0, -108, { size: 30, serif: true, fill: "#FFF0C0", align: "center" });
}

/** An officer's tent with a coloured roof, 108 × 80. */
export function drawPavilion(pen: Pen, roof: Tone = "red"): void {
  pen.ink(box(-46, -32, 92, 32), tone("cloth"));
  pen.ink("M-15,0 L0,-32 L15,0Z", "#3A2016", 3);
  pen.ink(
    `M-54,-30 C-30,-42 -12,-56 0,-74 C12,-56 30,-42 54,-30 q-9,11 -21.6,2 ${"q-10,10 -21.6,0".repeat(3)} q-12,9 -21.6,-2Z`,
    tone(roof),
  );
  pen.stroke("M0,-70 L-12,-30 M0,-70 L12,-30 M-3,-66 L-32,-31 M3,-66 L32,-31", "#FFE9B0", 2, 0.55);
  pen.ink(disc(0, -76, 4.5), colours.gold4, 2.5);
}

/** A bronze fire bowl on three legs, 100 high, with its light. */
export function drawBrazier(pen: Pen): void {
  drawGlow(pen, 0, -66, 86, "#FFB45A", 0.6);
  drawShade(pen, 26, 7);
  pen.cord("M-18,0L-10,-34M18,0L10,-34M0,3V-34", "#B57B36", 4, 6);
  pen.put(0, -48, 0.8, drawFlame);
  pen.ink("M-28,-54H28C26,-36 14,-30 0,-30C-14,-30 -26,-36 -28,-54Z", tone("gold"), 3);
}

/** A paper lantern of 68 × 100 with its light; it hangs `drop` below a hook at 0, 0. */
export function drawLantern(pen: Pen, drop = 24, shines = true): void {
  if (shines) drawGlow(pen, 0, drop + 36, 110, "#FFB35A", 0.6);
  pen.line(`M0,0V${drop}`, { width: 4 });
  pen.cord(`M0,${drop + 72}v28`, "#E2553B", 6);
  pen.ink(disc(0, drop + 36, 34, 32), radial(0.5, 0.5, 0.55, "#FFE9A8", "#F58A45", "#C2321F"), 4);
  pen.stroke(disc(0, drop + 36, 16, 32), "#A92A1C", 2.5, 0.55);
  for (const y of [drop, drop + 64]) pen.ink(box(-15, y, 30, 9), tone("gold"), 3);
}

/** A bronze cauldron, 130 × 130. */
export function drawCauldron(pen: Pen): void {
  const bronze = tone("bronze");
  pen.ink("M-9,-34 L-7,0 H7 L9,-34Z", "#74441A");
  pen.mirrored(0, () => {
    pen.ink("M22,-40 C24,-22 34,-16 30,2 H48 C46,-16 48,-30 46,-52Z", bronze);
    pen.ink("M28,-98 V-130 H54 V-98 H46 V-120 H36 V-98Z", bronze);
  });
  pen.ink("M-56,-92 C-66,-14 66,-14 56,-92Z", bronze);
  pen.ink(box(-64, -103, 128, 13), bronze);
  pen.mirrored(0, () => pen.stroke("M8,-56 V-78 H40 V-62 H20 V-70 H31", "#5E3617"));
  pen.stroke("M-50,-82 Q-50,-62 -42,-52", "#FFF6CF", 3, 0.7);
}

/** An anvil on its stump, 120 high. */
export function drawAnvil(pen: Pen): void {
  drawShade(pen, 76, 14, 0.35);
  pen.ink("M-54,0L-44,-66H44L54,0Q0,14 -54,0Z", tone("darkWood"), 5);
  pen.stroke("M-22,-54L-26,-8M8,-56V-20M28,-44L32,-6", "#2E160C", 3, 0.6);
  pen.ink(
    "M-38,-66L-22,-86L-50,-100V-120H48Q74,-120 92,-114Q66,-96 26,-90L38,-66Z",
    down("#AFC0C4", "#4D5E66", "#243037"),
    5,
  );
  pen.stroke("M-42,-113H56", "#FFD9A0", 4, 0.8);
}
