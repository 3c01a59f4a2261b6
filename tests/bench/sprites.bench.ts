/*
 * Races 5,000 moving sprites of the engine against the same number on a bare PixiJS renderer and
 * reports the ratio of script time. Both sides draw one picture and take their places from way(),
 * so what differs is the work of nodes, components and the engine's frame. The artwork, the engine
 * and the picture must be ready before either side is built, since both build on them.
 */
import { Container, Sprite as PixiSprite } from "pixi.js";
import { loadArtist } from "@/engine/assets/artist";
import { useFrame } from "@/engine/assets/frames";
import { Component } from "@/engine/Component";
import { Sprite } from "@/engine/components/Sprite";
import { engine } from "@/engine/Engine";
import { Node } from "@/engine/Node";
import type { Bench } from "./Bench";
import { bareRenderer, frameRatio, runScene } from "./page";

const COUNT = 5000;
const PICTURE = "common/atlas/kit/dot";

/** Where a sprite is after so many steps: along a circle of its own. */
const way = (i: number, step: number) => Math.sin(i + step / 20) * 300;

class Mover extends Component {
  index = 0;
  private steps = 0;

  override update() {
    const { node, index } = this;
    this.steps++;
    node.x = way(index, this.steps);
    node.y = way(index + 2, this.steps);
    node.angle += 3;
  }
}

/**
 * runScene() comes first, because it gives the engine the empty scene that the nodes join.
 */
function ours() {
  const nextFrame = runScene();
  for (let index = 0; index < COUNT; index++) {
    const node = engine.scene.addChild(new Node());
    node.addComponent(Sprite, { picture: PICTURE });
    node.addComponent(Mover, { index });
  }
  return nextFrame;
}

async function bare() {
  const renderer = await bareRenderer();
  const stage = new Container();
  const { texture } = useFrame(PICTURE);
  const sprites = Array.from({ length: COUNT }, () =>
    stage.addChild(new PixiSprite({ texture, anchor: 0.5 })),
  );
  let steps = 0;
  return () => {
    steps++;
    sprites.forEach((sprite, i) => {
      sprite.x = way(i, steps);
      sprite.y = way(i + 2, steps);
      // PixiJS turns in radians: 0.05 is about 2.9 degrees, close to the 3 that Mover adds.
      sprite.rotation += 0.05;
    });
    renderer.render(stage);
  };
}

export default {
  name: "script time of 5,000 moving sprites, against bare PixiJS",
  target: 1.25,
  browser: true,
  async run() {
    await loadArtist();
    await engine.start(document.body);
    await new Promise<void>((drawn) => useFrame(PICTURE).whenReady(drawn));
    // Ten frames at a time: a browser's clock shows tenths of milliseconds only.
    return frameRatio(ours(), await bare(), 10, 40);
  },
} satisfies Bench;
