/** Made by tools/bundles.ts: every folder of assets/, each part of it loaded when it is first opened. */
declare module "virtual:bundles" {
  /** "kind:path" → the asset: a prefab, the text of a JSON file, or the address of a sound. */
  export type BundleFiles = Record<string, unknown>;
  /** Address of each picture that has a file, by its path with the bundle. */
  export const pictures: Record<string, string>;
  export type BundlePart = () => Promise<BundleFiles>;
  /** Layouts come apart from all other files, a folder at a time, since they bring the code of their views. */
  const bundles: Record<string, { files: BundlePart; layouts: Record<string, BundlePart> }>;
  export default bundles;
}

/** Made by tools/icons.ts: the glyphs of the common art by their names. */
declare module "virtual:icons" {
  /** An SVG path in a box of 512. */
  export type Outline = `m${number} ${string}`;
  const icons: Record<string, Outline>;
  export default icons;
}

/** Made by tools/icons.ts: one glyph, for the art of a feature. */
declare module "virtual:icon/*" {
  const outline: import("virtual:icons").Outline;
  export default outline;
}
