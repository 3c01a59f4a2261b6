/** Made by tools/bundles.ts: every folder of assets/, each part of it loaded when it is first opened. */
declare module "virtual:bundles" {
  /** "kind:path" → the asset: a prefab, the text of a JSON file, or the address of a sound. */
  export type BundleFiles = Record<string, unknown>;
  /** Address of each picture that has a file, by its path with the bundle. */
  export const pictures: Record<string, string>;
  export type BundlePart = () => Promise<BundleFiles>;
  /** Layouts come apart from all other files, since they bring the code of their views. */
  const bundles: Record<string, { files: BundlePart; layouts: BundlePart }>;
  export default bundles;
}

/** Made by tools/icons.ts: name of a glyph → its SVG body in a box of 512, colours as "currentColor". */
declare module "virtual:icons" {
  const icons: Record<string, string>;
  export default icons;
}
