/** Draws every picture that a path asks for and no file gives. */
export { drawPicture, namedPaths } from "./drawPicture";
export { fetchArt } from "./features";
export type { Picture } from "./Picture";
