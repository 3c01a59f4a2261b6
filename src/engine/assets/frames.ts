import { pictures } from "virtual:bundles";
import { Texture } from "pixi.js";
import type { Picture } from "../../../art/Picture";
import { engine } from "../Engine";
import { fetchArt, paint, paintedPaths } from "./artist";
import { Frame } from "./Frame";
import { toGrey } from "./grey";
import { isNameless } from "./isNameless";
import { TexturePage } from "./TexturePage";
import { isAddress, loadWebPicture } from "./webPicture";

/** Pixels to a page's edge; every phone can hold textures of this size. */
const PAGE_PIXELS = 1024;
/** A picture with more of the page's edge than this gets a texture of its own. */
const LARGE = 0.45;
/** Seconds for which a page that nobody uses waits for its screen to be opened again. */
const KEPT = 5;
/** Seconds for which an address that gave no picture is not asked again, however many rows want it. */
export const GIVEN_UP = 60;

const frames = new Map<string, Frame>();
const pages: TexturePage[] = [];
const headless = typeof document === "undefined";

/** Textures that hold pictures now. */
export const textureCount = () =>
  pages.length + [...frames.values()].filter((frame) => frame.page && !pages.includes(frame.page)).length;

/** The paths of the pictures that somebody holds now. */
export const heldPictures = () =>
  [...frames.values()].filter(({ users }) => users > 0).map(({ path }) => path);

/**
 * The picture for a path ("common/atlas/kit/card"): the file, if there is one, else drawn by the art. The one for a web
 * address is empty where it cannot be had. Give it back with `freeFrame`.
 */
export function useFrame(path: string, grey = false): Frame {
  return use(grey ? `${path}#grey` : path, (frame) => fill(frame, path, grey));
}

/** Paths of the pictures in a folder ("battle/common"): its files, and those that the art knows by name. */
export async function listPictures(folder: string): Promise<string[]> {
  await fetchArt(`${folder}/`);
  const paths = [...Object.keys(pictures), ...paintedPaths(`${folder}/`)];
  return [...new Set(paths)].filter((path) => path.startsWith(`${folder}/`));
}

/** As `useFrame`, for a picture that is drawn together with others, like the parts of a skeleton. */
export function usePart(path: string, picture: Picture): Frame {
  return use(path, (frame) =>
    headless ? frame.settle(picture, Texture.EMPTY, undefined) : place(frame, picture),
  );
}

function use(key: string, fill: (frame: Frame) => void): Frame {
  const known = frames.get(key);
  if (known) {
    known.users++;
    if (known.users === 1 && known.page) known.page.users++;
    return known;
  }
  const frame = new Frame(key);
  frame.users = 1;
  frames.set(key, frame);
  fill(frame);
  return frame;
}

/** Gives a picture back; its place is used again once nobody needs it. */
export function freeFrame(frame: Frame) {
  frame.users--;
  if (frame.users > 0 || !frame.page) return;
  frame.page.users--;
  if (pages.includes(frame.page)) return;
  frames.delete(frame.path);
  frame.texture.destroy();
  frame.page.destroy();
}

function fill(frame: Frame, path: string, grey: boolean) {
  const settle = (picture: Picture) =>
    headless
      ? frame.settle(picture, Texture.EMPTY, undefined)
      : place(frame, grey ? toGrey(picture) : picture);
  if (isAddress(path)) {
    loadWebPicture(path).then(settle, (error) => {
      console.log(`[assets] no picture from ${path}:`, error);
      frame.settle(EMPTY, Texture.EMPTY, undefined);
      setTimeout(() => frames.delete(frame.path), GIVEN_UP * 1000);
    });
    return;
  }
  if (isNameless(path)) {
    frame.settle(EMPTY, Texture.EMPTY, undefined);
    return;
  }
  const drawn = () => paint(path) ?? EMPTY;
  if (headless) {
    settle(drawn());
    return;
  }
  const fromFile = (address: string) =>
    loadImage(address).then(settle, () => {
      console.error(`[assets] the picture ${path} cannot be loaded`);
      settle(drawn());
    });
  const file = pictures[path];
  const coming = file ? undefined : fetchArt(path);
  if (file) fromFile(file);
  else if (coming) coming.then(() => settle(drawn()));
  else settle(drawn());
}

const EMPTY: Picture = { width: 0, height: 0, draw: () => {} };

async function loadImage(address: string): Promise<Picture> {
  const image = new Image();
  image.crossOrigin = "anonymous";
  image.src = address;
  await image.decode();
  const { width, height } = image;
  return { width, height, draw: (context) => context.drawImage(image, 0, 0) };
}

function place(frame: Frame, picture: Picture) {
  if (frame.users === 0) {
    // Whoever wanted it left before its file came.
    frames.delete(frame.path);
    return;
  }
  const [left, top, right, bottom] = picture.bleed ?? [0, 0, 0, 0];
  const [width, height] = [picture.width + left + right, picture.height + top + bottom];
  if (!width || !height) {
    frame.settle(picture, Texture.EMPTY, undefined);
    return;
  }
  const draw = (context: CanvasRenderingContext2D) => {
    context.translate(left, top);
    try {
      picture.draw(context);
    } catch (error) {
      console.error(`[assets] the picture ${frame.path} cannot be drawn:`, error);
    }
  };
  const sharpness = Math.max(1, engine.screen.sharpness);
  const edge = PAGE_PIXELS / sharpness;
  let page: TexturePage | undefined;
  let texture: Texture | undefined;
  if (Math.max(width, height) > edge * LARGE) {
    page = new TexturePage(width + 4, height + 4, sharpness);
    texture = page.add(width, height, draw);
  } else {
    for (page of pages) {
      texture = page.add(width, height, draw);
      if (texture) break;
    }
    if (!texture) {
      page = new TexturePage(edge, edge, sharpness);
      pages.push(page);
      texture = page.add(width, height, draw);
    }
  }
  page!.users++;
  frame.settle(picture, texture!, page);
}

/** Gives up the pages whose pictures nobody has used for a while, and the memory that they take. */
function sweep(dt: number) {
  for (const page of pages) page.idle = page.users ? 0 : page.idle + dt;
  const spent = pages.findIndex(({ idle }) => idle > KEPT);
  if (spent < 0) return;
  const [page] = pages.splice(spent, 1);
  for (const [path, frame] of frames) {
    if (frame.page !== page) continue;
    frames.delete(path);
    frame.texture.destroy();
  }
  page.destroy();
}

engine.onStep(sweep);
engine.onDraw(() => {
  for (const page of pages) page.upload();
});
