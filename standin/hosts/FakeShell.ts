import { type AssetManager, HotUpdateState, type NativeShell } from "@/startup/hosts/NativeShell";

/** A native shell whose files and update server are the test's. */
export class FakeShell implements NativeShell {
  readonly writablePath = "/data/";
  searchPaths = ["packaged/"];
  /** Folders that the client has removed. */
  readonly removed: string[] = [];
  /** How each round of downloading ends. */
  rounds = [HotUpdateState.UPDATE_FINISHED];
  /** The update server, once the client has asked for it. */
  manager?: AssetManager;

  /** `files` are those packaged with the application, by name. */
  constructor(readonly files: Record<string, string>) {}

  readText(path: string): string {
    return this.files[path] ?? "";
  }

  readBytes(path: string): ArrayBuffer {
    return new TextEncoder().encode(this.files[path]).buffer;
  }

  removeFolder(path: string): void {
    this.removed.push(path);
  }

  createAssetManager(folder: string): AssetManager {
    const tell = (state?: HotUpdateState) => {
      if (state !== undefined) manager.onEvent?.({ state, downloadedFiles: 1, totalFiles: 2 });
    };
    const download = () => {
      tell(HotUpdateState.UPDATE_PROGRESSION);
      tell(this.rounds.shift());
    };
    const manager: AssetManager = {
      searchPaths: [`${folder}/`],
      loadLocalManifest: (manifest) => manifest !== "",
      checkUpdate: () => tell(HotUpdateState.NEW_VERSION_FOUND),
      update: download,
      downloadFailedAssets: download,
    };
    this.manager = manager;
    return manager;
  }
}
