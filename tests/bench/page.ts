/** What the benches share that race a scene of ours against the same on bare PixiJS, in a browser's page. */
import { WebGLRenderer } from "pixi.js";
import { engine } from "@/engine/Engine";
import { ManualClock } from "@/engine/ManualClock";
import { Node } from "@/engine/Node";
import { timeRatio } from "./Bench";

/** Runs an empty scene; answers what makes its next frame. */
export function runScene(): () => void {
  const clock = new ManualClock();
  engine.clock = clock;
  engine.run(new Node("scene"));
  return () => {
    clock.pass(1 / 60);
    engine.frame();
  };
}

/** A renderer like the engine's own. */
export async function bareRenderer(): Promise<WebGLRenderer> {
  const renderer = new WebGLRenderer();
  const { size, sharpness } = engine.screen;
  await renderer.init({ ...size, resolution: sharpness, antialias: true });
  return renderer;
}

/** How much more script time our frames take than the bare ones, timed so many frames at a time. */
export function frameRatio(ours: () => void, bare: () => void, frames: number, rounds: number): number {
  ours();
  bare();
  silenceGraphics();
  const round = (frame: () => void) => () => {
    for (let i = 0; i < frames; i++) frame();
  };
  return timeRatio(round(ours), round(bare), rounds);
}

/** Leaves out what the graphics card does: here the processor does it, much more slowly. */
export function silenceGraphics() {
  const gl = WebGL2RenderingContext.prototype;
  gl.drawElements = () => {};
  gl.bufferData = () => {};
  gl.bufferSubData = () => {};
}
