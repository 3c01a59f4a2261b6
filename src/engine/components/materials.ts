import type { Shade } from "../drawing/shading";

/** A way to draw a picture that one value steers. */
export type MaterialKind = ShadeKind | FilterKind;

/** A shade that the node's own picture carries, at no cost. */
export interface ShadeKind {
  /** Name of the value, a number from 0 to 1. */
  property: string;
  shade: Shade;
}

/** A pass of its own over the node and all on it. */
export interface FilterKind {
  /** Name of the value: a number, or a colour like "#RRGGBB". */
  property: string;
  /** Colours the picture at `vTextureCoord`; `uValue` holds the number four times, or the colour. */
  shader: string;
  /** How far it draws beyond the picture. */
  padding?: number;
}

const HEAD = `precision highp float;
in vec2 vTextureCoord;
out vec4 finalColor;
uniform sampler2D uTexture;
uniform vec4 uInputSize;
uniform vec4 uValue;
`;

/** All materials, by the paths under which the game knows them. */
export const materials: Record<string, MaterialKind> = {
  /** Brightens towards white, while dark lines stay: 0 not at all, 1 most. */
  "material/hit_flash": { property: "u_rate", shade: "flash" },
  /** Burns away in flakes: 0 whole, 1 gone. */
  "material/die_ablation": { property: "noiseThreshold", shade: "dissolve" },
  /** Light around the picture's edge in a colour. */
  "material/sprite-glow-outter": {
    property: "glowColor",
    padding: 12,
    shader: `${HEAD}
void main() {
  vec4 color = texture(uTexture, vTextureCoord);
  float light = 0.0;
  for (int ring = 1; ring <= 3; ring++) {
    for (int side = 0; side < 12; side++) {
      float angle = float(side) * 0.5236;
      vec2 way = vec2(cos(angle), sin(angle)) * float(ring) * 3.5;
      light += texture(uTexture, vTextureCoord + way * uInputSize.zw).a;
    }
  }
  finalColor = color + uValue * min(1.0, light / 16.0) * (1.0 - color.a);
}`,
  },
};
