/** Runs beside the page: makes the sounds that no file gives, since a piece of music would stop the picture. */
import { makeSound } from "../../../art/sound";

addEventListener("message", ({ data: name }: MessageEvent<string>) => {
  const { sampleRate, samples } = makeSound(name);
  postMessage({ name, sampleRate, samples });
});
