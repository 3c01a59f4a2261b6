import { ResLoader } from "./ResLoader";

/** Frees whole folders of assets. A name of the contract: the tables are not held, and nothing else asks for it yet. */
export class ResManager {
  /** The one manager of the run. */
  static readonly Instance = new ResManager();

  /** Gives back everything that was loaded from a folder. */
  releaseDir(bundle: string | null, folder: string) {
    ResLoader.releaseDir(bundle, folder);
  }
}
