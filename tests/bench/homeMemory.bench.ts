/*
 * Measures how many whole screens of pixels home's textures and canvases hold, counting from
 * before showHome() makes them.
 */
import type { Bench } from "./Bench";
import { showHome } from "./homeScene";
import { countPictures } from "./memory";

export default {
  name: "memory of all textures and canvases at home, in pictures of the whole screen",
  target: 5,
  browser: true,
  async run() {
    const pictures = countPictures();
    await showHome();
    return pictures();
  },
} satisfies Bench;
