// Flash, dissolve and added light travel in each vertex, so that no picture needs a draw call of its own for them.
import {
  type BatcherOptions,
  colorBitGl,
  compileHighShaderGlProgram,
  DefaultBatcher,
  generateTextureBatchBitGl,
  getBatchSamplersUniformGroup,
  roundPixelsBitGl,
  Shader,
  type ViewContainer,
  type WebGLRenderer,
} from "pixi.js";

/** The library keeps 16 bits a vertex for `roundPixels` and uses the lowest: first bit and greatest value of ours. */
const FIELDS = { flash: [1, 127], dissolve: [8, 127], light: [15, 1] } as const;

/** "flash" brightens towards white, "dissolve" burns away in flakes, "light" adds the picture to what lies behind it. */
export type Shade = keyof typeof FIELDS;

/** Shades one picture, from 0 (not at all) to 1. */
export function shade(picture: ViewContainer, kind: Shade, share: number) {
  const [first, most] = FIELDS[kind];
  const value = Math.round(Math.min(1, Math.max(0, share)) * most);
  const bits = (picture._roundPixels & ~(most << first)) | (value << first);
  if (bits === picture._roundPixels) return;
  // The library has no public way to either.
  Object.assign(picture, { _roundPixels: bits });
  (picture as ViewContainer & { onViewUpdate(): void }).onViewUpdate();
}

const shadeBit = {
  name: "shade-bit",
  vertex: {
    header: "out vec3 vShade; out highp vec2 vFlake;",
    main: `
      float bits = aTextureIdAndRound.x;
      vShade = vec3(mod(floor(bits / vec2(2.0, 256.0)), 128.0) / 127.0, floor(bits / 32768.0));
      vFlake = aPosition / 7.0;`,
  },
  fragment: {
    header: `
      in vec3 vShade; in highp vec2 vFlake;
      float chance(highp vec2 cell) { return fract(sin(dot(cell, vec2(12.9898, 78.233))) * 437.585); }`,
    end: `
      finalColor.rgb = min(finalColor.rgb + vShade.x * (0.45 * finalColor.rgb + 0.16 * finalColor.a), finalColor.a);
      if (vShade.y > 0.0) {
        highp vec2 cell = floor(vFlake);
        vec2 share = smoothstep(0.0, 1.0, vFlake - cell);
        float rest = mix(
          mix(chance(cell), chance(cell + vec2(1.0, 0.0)), share.x),
          mix(chance(cell + vec2(0.0, 1.0)), chance(cell + vec2(1.0, 1.0)), share.x),
          share.y
        ) - vShade.y;
        vec4 ember = vec4(1.0, 0.6, 0.2, 1.0) * finalColor.a;
        finalColor = rest < 0.0 ? vec4(0.0) : mix(ember, finalColor, smoothstep(0.0, 0.12, rest));
      }
      finalColor.a *= 1.0 - vShade.z;`,
  },
};

/** What the library packs into a batch; it copies `roundPixels` only once, when it first meets the picture. */
type Packed = { roundPixels: number; renderable?: ViewContainer };

function renew(element: Packed) {
  element.roundPixels = element.renderable?._roundPixels ?? 0;
}

let shader: Shader | undefined;

class ShadingBatcher extends DefaultBatcher {
  constructor(options: BatcherOptions) {
    super(options);
    const { maxTextures } = options;
    const bits = [colorBitGl, generateTextureBatchBitGl(maxTextures), roundPixelsBitGl, shadeBit];
    shader ??= new Shader({
      glProgram: compileHighShaderGlProgram({ name: "shading", bits }),
      resources: { batchSamplers: getBatchSamplersUniformGroup(maxTextures) },
    });
    Object.assign(this, { shader });
  }

  override packAttributes: DefaultBatcher["packAttributes"] = (element, floats, words, index, texture) => {
    renew(element);
    super.packAttributes(element, floats, words, index, texture);
  };

  override packQuadAttributes: DefaultBatcher["packQuadAttributes"] = (
    element,
    floats,
    words,
    index,
    texture,
  ) => {
    renew(element);
    super.packQuadAttributes(element, floats, words, index, texture);
  };
}

/** Lets a renderer draw the shades. Its pipe names the default batcher's class itself, so ours is handed in first. */
export function useShading({ renderPipes: { batch }, limits }: WebGLRenderer) {
  const buildStart = batch.buildStart.bind(batch);
  const batchers: Record<number, object> = Reflect.get(batch, "_batchersByInstructionSet");
  batch.buildStart = (instructions) => {
    batchers[instructions.uid] ??= {
      default: new ShadingBatcher({ maxTextures: limits.maxBatchableTextures }),
    };
    buildStart(instructions);
  };
}
