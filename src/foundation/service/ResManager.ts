import { ResLoader } from "./ResLoader";

/** Frees whole folders of assets. */
export class ResManager {
  /** The one manager of the run. */
  static readonly Instance = new ResManager();

  /** Gives back everything that was loaded from a folder. */
  releaseDir(bundle: string | null, folder: string) {
    ResLoader.releaseDir(bundle, folder);
  }
}
