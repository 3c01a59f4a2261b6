/** What the start of the game asks of the native shell around the Android and iOS builds. */
export interface NativeShell {
  /** A text file that is packaged with the application; empty when it cannot be read. */
  readText(path: string): string;
  /** Any file on the device. */
  readBytes(path: string): ArrayBuffer;
  /** Removes a folder with all that lies in it. */
  removeFolder(path: string): void;
  /** Where downloaded files may lie. */
  readonly writablePath: string;
  /** Folders in which files are looked for, the first one first. */
  searchPaths: string[];
  /** Brings the files in a folder up to date; `compare` orders two versions like a sort does. */
  createAssetManager(folder: string, compare: (a: string, b: string) => number): AssetManager;
}

/** The shell's own way to compare files with those of the update server, and to fetch what is new. */
export interface AssetManager {
  /** Hears how checking and fetching go on. */
  onEvent?: (event: UpdateEvent) => void;
  /** Decides whether a file that has arrived is what the server's manifest says. */
  verify?: (path: string, digest: string) => boolean;
  /** Reads the manifest that came with the application; false when it is none. */
  loadLocalManifest(manifest: string): boolean;
  /** Where the files of the local manifest lie. */
  readonly searchPaths: string[];
  checkUpdate(): void;
  update(): void;
  /** Fetches only the files that failed. */
  downloadFailedAssets(): void;
}

/** What the asset manager tells. */
export interface UpdateEvent {
  state: HotUpdateState;
  /** The file that it is about. */
  assetId?: string;
  downloadedFiles?: number;
  totalFiles?: number;
}

/** Where an update of the files stands, by the numbers of the shell. */
export enum HotUpdateState {
  ERROR_NO_LOCAL_MANIFEST = 0,
  ERROR_DOWNLOAD_MANIFEST = 1,
  ERROR_PARSE_MANIFEST = 2,
  NEW_VERSION_FOUND = 3,
  ALREADY_UP_TO_DATE = 4,
  UPDATE_PROGRESSION = 5,
  ASSET_UPDATED = 6,
  ERROR_UPDATING = 7,
  UPDATE_FINISHED = 8,
  UPDATE_FAILED = 9,
  ERROR_DECOMPRESS = 10,
}
