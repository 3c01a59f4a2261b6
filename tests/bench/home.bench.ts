/*
 * Compares a frame of the home screen with a bare PixiJS stage that holds as many sprites.
 */
import { Container, Sprite as PixiSprite } from "pixi.js";
import { useFrame } from "@/engine/assets/frames";
import { Sprite } from "@/engine/components/Sprite";
import { engine } from "@/engine/Engine";
import type { Bench } from "./Bench";
import { showHome } from "./homeScene";
import { bareRenderer, frameRatio } from "./page";

/** As many pictures, all of which move. */
async function bare(count: number) {
  const renderer = await bareRenderer();
  const stage = new Container();
  const { texture } = useFrame("common/atlas/kit/dot");
  const sprites = Array.from({ length: count }, () => stage.addChild(new PixiSprite(texture)));
  let frame = 0;
  return () => {
    frame++;
    // Every sprite gets a new place in each frame, so none can rest. The place wraps at 700:
    // sprite 5 in frame 698 is at 3.
    for (const [i, sprite] of sprites.entries()) sprite.x = (i + frame) % 700;
    renderer.render(stage);
  };
}

export default {
  name: "script time of the home screen at rest, against as many moving sprites on bare PixiJS",
  target: 3,
  browser: true,
  async run() {
    const frame = await showHome();
    // Counted only after showHome, which has to fill the scene first.
    const count = engine.scene.getComponentsInChildren(Sprite).length;
    return frameRatio(frame, await bare(count), 60, 15);
  },
} satisfies Bench;
