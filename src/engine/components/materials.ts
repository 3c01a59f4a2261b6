/** A way to draw a picture that one value steers. */
export interface MaterialKind {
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
  /** Blends to white: 0 not at all, 1 fully. */
  "material/hit_flash": {
    property: "u_rate",
    shader: `${HEAD}
void main() {
  vec4 color = texture(uTexture, vTextureCoord);
  finalColor = mix(color, vec4(color.a), uValue.x);
}`,
  },
  /** Burns away in flakes: 0 whole, 1 gone. */
  "material/die_ablation": {
    property: "noiseThreshold",
    shader: `${HEAD}
float chance(vec2 cell) {
  return fract(sin(dot(cell, vec2(12.9898, 78.233))) * 43758.5453);
}
void main() {
  vec4 color = texture(uTexture, vTextureCoord);
  vec2 place = vTextureCoord * uInputSize.xy / 7.0;
  vec2 cell = floor(place);
  vec2 share = smoothstep(0.0, 1.0, place - cell);
  float noise = mix(
    mix(chance(cell), chance(cell + vec2(1.0, 0.0)), share.x),
    mix(chance(cell + vec2(0.0, 1.0)), chance(cell + vec2(1.0, 1.0)), share.x),
    share.y
  );
  float rest = noise - uValue.x;
  vec4 ember = vec4(1.0, 0.6, 0.2, 1.0) * color.a;
  finalColor = rest < 0.0 ? vec4(0.0) : mix(ember, color, smoothstep(0.0, 0.12, rest));
}`,
  },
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
