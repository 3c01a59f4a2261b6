/** What the callers of the loader have not given back yet: for each whole path, one way to let go for each loading. */
export class Holds {
  private holds = new Map<string, (() => void)[]>();

  /** Notes one more loading. */
  add(path: string, letGo: () => void) {
    this.holds.set(path, [...(this.holds.get(path) ?? []), letGo]);
  }

  /** Whether anybody holds it. */
  has(path: string) {
    return this.holds.has(path);
  }

  /** Takes back one loading, if there is one. */
  release(path: string) {
    const [letGo, ...left] = this.holds.get(path) ?? [];
    if (left.length) this.holds.set(path, left);
    else this.holds.delete(path);
    letGo?.();
  }

  /** Takes back all loadings of everything in a folder. */
  releaseFolder(folder: string) {
    for (const path of this.holds.keys())
      while (path.startsWith(`${folder}/`) && this.has(path)) this.release(path);
  }
}
