import { DESIGN_HEIGHT, DESIGN_WIDTH } from "@/engine/Screen";
import { silenceGraphics } from "./page";

/**
 * Lets the page show as much as a phone of the design's width, and counts the pixels of all textures and canvases that are
 * made from now on; answers how many pictures of the whole screen they come to. Canvases that nobody needs any more count
 * as long as they have a size, since browsers take their time to sweep them.
 */
export function countPictures(): () => number {
  silenceGraphics();
  Object.assign(window, { devicePixelRatio: DESIGN_WIDTH / innerWidth });
  const textures = new Map<WebGLTexture, number>();
  const canvases = new Set<HTMLCanvasElement>();
  const gl = WebGL2RenderingContext.prototype;
  const { texImage2D, deleteTexture } = gl;
  gl.texImage2D = function (this: WebGL2RenderingContext, ...args: unknown[]) {
    const source = args.at(-1) as HTMLCanvasElement | null;
    const [width, height] = args.length > 6 ? (args.slice(3) as number[]) : [source!.width, source!.height];
    textures.set(this.getParameter(this.TEXTURE_BINDING_2D), width * height);
    Reflect.apply(texImage2D, this, args);
  };
  gl.deleteTexture = function (texture) {
    textures.delete(texture!);
    deleteTexture.call(this, texture);
  };
  const { getContext } = HTMLCanvasElement.prototype;
  HTMLCanvasElement.prototype.getContext = function (this: HTMLCanvasElement, ...args: unknown[]) {
    if (args[0] === "2d") canvases.add(this);
    return Reflect.apply(getContext, this, args);
  };
  return () => {
    const pixels = [...textures.values(), ...[...canvases].map(({ width, height }) => width * height)];
    return pixels.reduce((sum, one) => sum + one, 0) / (DESIGN_WIDTH * DESIGN_HEIGHT);
  };
}
