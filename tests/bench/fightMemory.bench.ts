/*
 * Runs the fight for 120 frames, then reads the counter that was set up before showFight, so that
 * loading is covered as well.
 */
import type { Bench } from "./Bench";
import { showFight } from "./fightScene";
import { countPictures } from "./memory";

export default {
  name: "memory of all textures and canvases in a fight of 200, in pictures of the whole screen",
  target: 2,
  browser: true,
  async run() {
    const pictures = countPictures();
    const nextFrame = await showFight();
    for (let i = 0; i < 120; i++) nextFrame();
    return pictures();
  },
} satisfies Bench;
