import SparkMD5 from "spark-md5";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { host } from "@/startup/hosts/current";
import { type AssetManager, HotUpdateState, type UpdateEvent } from "@/startup/hosts/NativeShell";

/** Device key of the folders in which the shell looks for files at its next start. */
export const SEARCH_PATHS_KEY = "HotUpdateSearchPaths";
/** Folder of the downloaded files, below the shell's own. */
export const UPDATE_FOLDER = "remote-assets";

/** Failed rounds of downloading after which the update has failed. */
const MOST_FAILURES = 3;

/** Hears where the update stands; `message` says why, where the state alone does not. */
type OnState = (state: HotUpdateState, message?: string) => void;
/** Hears what share of the files has arrived, and how many of how many that is. */
type OnProgress = (share: number, downloaded: number, total: number) => void;

/** A line about the update in the log. */
export function HotUpdateLog(text: string): void {
  console.log(`[hot update] ${text}`);
}

/** Brings the files on the device up to those of the update server, through the native shell. */
export class HotUpdate {
  private manager?: AssetManager;
  /** The list of the files that came with the application. */
  private manifest = "";
  private isManifestLoaded = false;
  private checking = false;
  private updating = false;
  private canRetry = false;
  /** Failed rounds of downloading. */
  private retryCount = 0;
  private onState?: OnState;
  private onProgress?: OnProgress;

  /** Gets ready to compare the packaged files with those of the server. There is nothing to update without a shell. */
  init(manifest: string, onState: OnState, onProgress: OnProgress): void {
    const { shell } = host;
    if (!shell) return;
    this.manifest = manifest;
    this.onState = onState;
    this.onProgress = onProgress;
    this.manager = shell.createAssetManager(`${shell.writablePath}${UPDATE_FOLDER}`, compareManifests);
    // A file that was damaged on its way, or exchanged, counts as not downloaded.
    this.manager.verify = (path, digest) => SparkMD5.ArrayBuffer.hash(shell.readBytes(path)) === digest;
    HotUpdateLog("!!! HotUpdate is ready !!!");
  }

  /** Asks the update server whether there is something new. */
  checkUpdate(): void {
    if (this.checking || !this.manager) return;
    if (!this.loadManifest()) {
      this.onState?.(HotUpdateState.ERROR_NO_LOCAL_MANIFEST);
      return;
    }
    this.checking = true;
    this.manager.onEvent = ({ state }) => this.onChecked(state);
    this.manager.checkUpdate();
  }

  /** Downloads what is new. */
  hotUpdate(): void {
    if (this.updating || !this.manager) return;
    this.loadManifest();
    this.updating = true;
    this.manager.onEvent = (event) => this.onUpdate(event);
    this.manager.update();
  }

  /** Downloads the files that failed, once after each failed round. */
  retry(): void {
    HotUpdateLog("!!! HotUpdate retry !!!");
    if (this.updating || !this.canRetry) return;
    this.canRetry = false;
    this.manager?.downloadFailedAssets();
  }

  /** Lets go of those who listen. */
  destroy(): void {
    this.manifest = "";
    this.onState = undefined;
    this.onProgress = undefined;
  }

  private loadManifest(): boolean {
    this.isManifestLoaded ||= this.manager?.loadLocalManifest(this.manifest) ?? false;
    return this.isManifestLoaded;
  }

  private onChecked(state: HotUpdateState): void {
    this.checking = false;
    if (state > HotUpdateState.ALREADY_UP_TO_DATE) return;
    this.stopListening();
    this.onState?.(state);
  }

  private onUpdate({ state, assetId, downloadedFiles = 0, totalFiles = 0 }: UpdateEvent): void {
    if (state === HotUpdateState.UPDATE_PROGRESSION)
      this.onProgress?.(downloadedFiles / totalFiles, downloadedFiles, totalFiles);
    else if (state === HotUpdateState.ERROR_UPDATING)
      HotUpdateLog(`!!! updateCb ERROR_UPDATING ${assetId} !!!`);
    else if (state === HotUpdateState.ERROR_DECOMPRESS) HotUpdateLog("!!! updateCb ERROR_DECOMPRESS !!!");
    else if (state === HotUpdateState.UPDATE_FAILED) this.onRoundFailed();
    else if (state === HotUpdateState.UPDATE_FINISHED) this.finish();
  }

  private onRoundFailed(): void {
    this.updating = false;
    this.canRetry = true;
    this.retryCount++;
    if (this.retryCount < MOST_FAILURES) this.retry();
    else this.onState?.(HotUpdateState.UPDATE_FAILED, "部分文件下载失败");
  }

  /** Lets the new files lie in front of the packaged ones, now and at the next start. */
  private finish(): void {
    const { shell } = host;
    if (!shell || !this.manager) return;
    this.stopListening();
    const fresh = this.manager.searchPaths;
    HotUpdateLog(JSON.stringify(fresh));
    shell.searchPaths = [...fresh, ...shell.searchPaths];
    DeviceStore.set(SEARCH_PATHS_KEY, JSON.stringify(shell.searchPaths));
    this.onState?.(HotUpdateState.UPDATE_FINISHED);
  }

  private stopListening(): void {
    if (this.manager) this.manager.onEvent = undefined;
  }
}

/** How the shell orders the versions of two manifests: of "1.0" and "1.0.0" the longer one is higher. */
function compareManifests(a: string, b: string): number {
  HotUpdateLog(`!!! Version Compare: version A is ${a}, version B is ${b} !!!`);
  const [left, right] = [a.split("."), b.split(".")];
  for (let i = 0; i < left.length; i++) {
    const difference = Number.parseInt(left[i], 10) - Number.parseInt(right[i] ?? "0", 10);
    if (difference !== 0) return difference;
  }
  return right.length > left.length ? -1 : 0;
}
