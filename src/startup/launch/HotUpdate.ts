import SparkMD5 from "spark-md5";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { type AssetManager, HotUpdateState, nativeShell, type UpdateEvent } from "./hosts";

/** Device key of the folders in which the shell looks for files at its next start. */
export const SEARCH_PATHS_KEY = "HotUpdateSearchPaths";
/** Folder of the downloaded files, below the shell's own. */
export const UPDATE_FOLDER = "remote-assets";

/** Failed rounds of downloading after which the update has failed. */
const MOST_FAILURES = 3;

type OnState = (state: HotUpdateState) => void;
type OnProgress = (downloaded: number, total: number) => void;

const log = (text: string) => console.log(`[hot update] ${text}`);

/** Brings the files on the device up to those of the update server, through the native shell. */
export class HotUpdate {
  private manager?: AssetManager;
  private isManifestLoaded = false;
  private isBusy = false;
  private failures = 0;

  /** `manifest` lists the files that came with the application. */
  constructor(
    private readonly manifest: string,
    private readonly onState: OnState,
    private readonly onProgress: OnProgress,
  ) {
    const shell = nativeShell();
    if (!shell) return;
    this.manager = shell.createAssetManager(`${shell.writablePath}${UPDATE_FOLDER}`, compareManifests);
    // A file that was damaged on its way, or exchanged, counts as not downloaded.
    this.manager.verify = (path, digest) => SparkMD5.ArrayBuffer.hash(shell.readBytes(path)) === digest;
    log("!!! HotUpdate is ready !!!");
  }

  /** Asks the update server whether there is something new. */
  checkUpdate(): void {
    if (this.isBusy || !this.manager) return;
    if (!this.loadManifest()) {
      this.onState(HotUpdateState.ERROR_NO_LOCAL_MANIFEST);
      return;
    }
    this.isBusy = true;
    this.manager.onEvent = ({ state }) => this.onChecked(state);
    this.manager.checkUpdate();
  }

  /** Downloads what is new. */
  hotUpdate(): void {
    if (this.isBusy || !this.manager) return;
    this.loadManifest();
    this.isBusy = true;
    this.manager.onEvent = (event) => this.onUpdate(event);
    this.manager.update();
  }

  private loadManifest(): boolean {
    this.isManifestLoaded ||= this.manager?.loadLocalManifest(this.manifest) ?? false;
    return this.isManifestLoaded;
  }

  private onChecked(state: HotUpdateState): void {
    if (state > HotUpdateState.ALREADY_UP_TO_DATE) return;
    this.rest();
    this.onState(state);
  }

  private onUpdate({ state, assetId, downloadedFiles = 0, totalFiles = 0 }: UpdateEvent): void {
    if (state === HotUpdateState.UPDATE_PROGRESSION) this.onProgress(downloadedFiles, totalFiles);
    else if (state === HotUpdateState.ERROR_UPDATING) log(`!!! updateCb ERROR_UPDATING ${assetId} !!!`);
    else if (state === HotUpdateState.ERROR_DECOMPRESS) log("!!! updateCb ERROR_DECOMPRESS !!!");
    else if (state === HotUpdateState.UPDATE_FAILED) this.retry();
    else if (state === HotUpdateState.UPDATE_FINISHED) this.finish();
  }

  private retry(): void {
    this.failures++;
    if (this.failures < MOST_FAILURES) {
      log("!!! HotUpdate retry !!!");
      this.manager?.downloadFailedAssets();
      return;
    }
    this.rest();
    this.onState(HotUpdateState.UPDATE_FAILED);
  }

  /** Lets the new files lie in front of the packaged ones, now and at the next start. */
  private finish(): void {
    const shell = nativeShell();
    if (!shell || !this.manager) return;
    const fresh = this.manager.searchPaths;
    log(JSON.stringify(fresh));
    shell.searchPaths = [...fresh, ...shell.searchPaths];
    DeviceStore.set(SEARCH_PATHS_KEY, JSON.stringify(shell.searchPaths));
    this.rest();
    this.onState(HotUpdateState.UPDATE_FINISHED);
  }

  private rest(): void {
    this.isBusy = false;
    if (this.manager) this.manager.onEvent = undefined;
  }
}

/** How the shell orders the versions of two manifests: of "1.0" and "1.0.0" the longer one is higher. */
export function compareManifests(a: string, b: string): number {
  log(`!!! Version Compare: version A is ${a}, version B is ${b} !!!`);
  const [left, right] = [a.split("."), b.split(".")];
  for (let i = 0; i < left.length; i++) {
    const difference = Number.parseInt(left[i], 10) - Number.parseInt(right[i] ?? "0", 10);
    if (difference !== 0) return difference;
  }
  return right.length > left.length ? -1 : 0;
}
