import { Texture } from "pixi.js";
import type { PixiFactory } from "pixi-dragonbones-runtime";
import type { Picture } from "../../../art/Picture";
import { persist } from "../persist";
import { fetchArt } from "./artist";
import { findAsset, openBundle } from "./bundles";
import { Figure } from "./Figure";
import type { Frame } from "./Frame";
import { freeFrame, useFrame, usePart } from "./frames";

/** A figure that a lost connection kept away would be missing for the whole run. */
const TRIES = 30;

/** What we read ourselves of a skeleton's data: the names of its pictures. */
interface SkeletonData {
  armature: { skin: { slot: { display: { name: string; path?: string }[] }[] }[] }[];
}

/** The player of skeletons and its one factory; fetched with the first skeleton. */
let player: { library: typeof import("pixi-dragonbones-runtime"); factory: PixiFactory } | undefined;

async function fetchPlayer() {
  const library = await persist(() => import("pixi-dragonbones-runtime"), TRIES);
  // Without the library's own clock: a skeleton moves with its node.
  player ??= { library, factory: new library.PixiFactory(null, false) };
  return player;
}

/** Takes apart what was thrown away; the library leaves that to a later step. */
const sweep = () => player?.library.PixiFactory.advanceTime(0);

/** A skeleton's data and pictures, shared by all nodes that show it. */
export class Skeleton {
  /** @internal Nodes that ask for it and figures that were made of it. */
  users = 0;

  private frames: Frame[] = [];
  private settled = false;
  private waiting: (() => void)[] = [];

  constructor(readonly path: string) {
    this.load()
      .catch((error) => console.error(`[assets] the skeleton ${path} cannot be loaded:`, error))
      .then(() => {
        this.settled = true;
        for (const action of this.waiting.splice(0)) action();
      });
  }

  /** Calls the function once the skeleton is there or has failed: now, if that is known. */
  whenSettled(action: () => void) {
    if (this.settled) action();
    else this.waiting.push(action);
  }

  /** A new figure in this skin, standing still; nothing if the skeleton is broken. */
  create(skin = ""): Figure | undefined {
    const { path } = this;
    const name = player?.factory.getDragonBonesData(path)?.armatureNames[0];
    const armature = name && player?.factory.buildArmature(name, path, skin, path);
    if (!armature) return undefined;
    this.users++;
    return new Figure(armature, () => {
      sweep();
      freeSkeleton(this);
    });
  }

  /** @internal */
  unload() {
    if (!player) return;
    player.factory.removeDragonBonesData(this.path);
    player.factory.removeTextureAtlasData(this.path);
    sweep();
    for (const frame of this.frames) freeFrame(frame);
  }

  private async load() {
    const { path } = this;
    const [{ library, factory }, { data, parts }] = await Promise.all([fetchPlayer(), read(path)]);
    const atlas = library.BaseObject.borrowObject(library.PixiTextureAtlasData);
    const names = new Set(
      data.armature
        .flatMap(({ skin }) => skin.flatMap(({ slot }) => slot.flatMap(({ display }) => display)))
        .map((display) => display.path ?? display.name),
    );
    for (const name of names) {
      const place = `${path}/${name}`;
      const frame = parts[name] ? usePart(place, parts[name]) : useFrame(place);
      this.frames.push(frame);
      await new Promise<void>((resolve) => frame.whenReady(resolve));
      const { width, height, bleed, texture } = frame;
      const part = new library.PixiTextureData();
      part.name = name;
      part.region.width = texture.width;
      part.region.height = texture.height;
      // The joint counts from the picture's box, not from its shadow's edge.
      part.frame = library.TextureData.createRectangle();
      Object.assign(part.frame, { x: bleed[0], y: bleed[1], width, height });
      // A copy, since the library destroys it.
      part.renderTexture = new Texture({ source: texture.source, frame: texture.frame });
      atlas.addTexture(part);
    }
    factory.addTextureAtlasData(atlas, path);
    factory.parseDragonBonesData(data, path);
  }
}

/** The skeleton's file or, without one, what the art makes for this path. */
async function read(path: string): Promise<{ data: SkeletonData; parts: Record<string, Picture> }> {
  const bundle = path.slice(0, path.indexOf("/"));
  await openBundle(bundle, "skeleton").catch(() => {});
  const file = findAsset("skeleton", bundle, path.slice(bundle.length + 1));
  if (file) return { data: file as SkeletonData, parts: {} };
  const { makeSkeleton } = await persist(() => import("../../../art/motion"), TRIES);
  await fetchArt(path);
  const { skeleton, parts } = makeSkeleton(path);
  return { data: skeleton as SkeletonData, parts };
}

const skeletons = new Map<string, Skeleton>();

/** The skeleton for a path with its bundle. Give it back with `freeSkeleton`. */
export function useSkeleton(path: string): Skeleton {
  let skeleton = skeletons.get(path);
  if (!skeleton) {
    skeleton = new Skeleton(path);
    skeletons.set(path, skeleton);
  }
  skeleton.users++;
  return skeleton;
}

export function freeSkeleton(skeleton: Skeleton) {
  skeleton.users--;
  // One that nobody waits for any more may still be on its way.
  skeleton.whenSettled(() => {
    if (skeleton.users > 0 || skeletons.get(skeleton.path) !== skeleton) return;
    skeletons.delete(skeleton.path);
    skeleton.unload();
  });
}
