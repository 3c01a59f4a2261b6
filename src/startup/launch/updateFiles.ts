import { pause } from "@/engine/persist";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { AppUtils } from "@/startup/config/AppUtils";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { APP_NATIVE_FILE, type AppConfig, CLIENT_VERSION_KEY, GameConst } from "@/startup/config/GameConst";
import { host } from "@/startup/hosts/current";
import { HotUpdateState, type NativeShell } from "@/startup/hosts/NativeShell";
import { HotUpdate, SEARCH_PATHS_KEY, UPDATE_FOLDER } from "./HotUpdate";
import { HttpError, type HttpFault, httpGet } from "./httpGet";

/** The list of the files that are packaged with the application. */
const MANIFEST_FILE = "resources/project.manifest";
/** Requests for the remote configuration, and the seconds between two of them. */
const MOST_REQUESTS = 30;
const REQUEST_PAUSE = 2;

/** What the log says of a request for the remote configuration that failed. */
const FAULTS: Record<HttpFault, string> = {
  status: "load config fail",
  abort: "xhr.onabort",
  timeout: "xhr.ontimeout",
  error: "xhr.onerror",
};

/** What the launch screen shows of an update. */
export interface LaunchScreen {
  showStep(step: string): void;
  showStatus(text: string): void;
  showVersion(version: string): void;
  /** The share of the files that has arrived, and how many of how many that is; nothing hides the numbers. */
  showFiles(share?: number, downloaded?: number, total?: number): void;
}

/** Ends of an update after which only a new start helps. */
const FAILURES: { [state: number]: string | undefined } = {
  [HotUpdateState.ERROR_NO_LOCAL_MANIFEST]: "本地 Manifest 文件读取失败，请联系客服反馈。",
  [HotUpdateState.ERROR_DOWNLOAD_MANIFEST]: "Manifest 文件下载失败，请重启后重试",
  [HotUpdateState.ERROR_PARSE_MANIFEST]: "Manifest 文件解析失败，请重启后重试",
};

/** Brings the files of a native build up to date. Answers whether the game may start now: else it restarts, or stays. */
export async function updateFiles(shell: NativeShell, screen: LaunchScreen): Promise<boolean> {
  screen.showStep("(S01)");
  const appConfig = readAppConfig(shell);
  if (!appConfig) {
    screen.showStatus("读取游戏本地配置文件失败，请卸载重装后重试，如无法解决，请联系游戏客服处理");
    return false;
  }
  GameConst.setUpAppConfig(appConfig);
  if (takePackagedVersion(shell, appConfig.clientVersion)) return false;
  screen.showVersion(GameConst.CLIENT_VERSION);

  screen.showStep("(S02-1)");
  const remoteClientVersion = await newestVersion(screen);
  if (remoteClientVersion === undefined) return false;
  screen.showStep("(S02-2)");
  const local = GameConst.CLIENT_VERSION;
  console.log(`configLoaded localVersion: ${local}, remoteVersion:${remoteClientVersion}`);
  // What a store is reviewing must not change under its eyes.
  const isCurrent = ClientConfig.isVerify || AppUtils.versionCompare(local, remoteClientVersion) >= 0;
  console.log("checkFileHotUpdate");
  screen.showStep(isCurrent ? "(S04)" : "(S03)");
  return isCurrent || download(shell, screen, remoteClientVersion);
}

/** The configuration that is packaged with the application; nothing when it cannot be read. */
function readAppConfig(shell: NativeShell): AppConfig | undefined {
  const text = shell.readText(APP_NATIVE_FILE);
  try {
    const appConfig: AppConfig = JSON.parse(text);
    console.log(`app config loaded: ${text}`);
    return appConfig;
  } catch {
    return undefined;
  }
}

/**
 * Notes the version that came with the application when it is newer than the one on the device. Files that were once
 * downloaded for the older version still lie in front of the new ones: they go, and the game restarts without them.
 */
function takePackagedVersion(shell: NativeShell, packaged = ""): boolean {
  const stored = DeviceStore.get(CLIENT_VERSION_KEY);
  if (!packaged || (stored && AppUtils.versionCompare(stored, packaged) >= 0)) return false;
  DeviceStore.set(CLIENT_VERSION_KEY, packaged);
  if (!DeviceStore.get(SEARCH_PATHS_KEY)) return false;
  DeviceStore.remove(SEARCH_PATHS_KEY);
  shell.removeFolder(shell.writablePath + UPDATE_FOLDER);
  host.restart();
  return true;
}

/** The newest version that there is; nothing when it cannot be learned. */
async function newestVersion(screen: LaunchScreen): Promise<string | undefined> {
  for (let loadConfigCount = 1; ; loadConfigCount++) {
    const url = GameConst.CLIENT_CONFIG_URL;
    console.log(`request config: ${url}`);
    try {
      const text = await httpGet(url);
      // A network that wants a login of its own answers every address with its page.
      if (!ClientConfig.initWithRemote(text)) throw new HttpError("error");
      console.log("config loaded");
      return JSON.parse(text).gVersion ?? GameConst.CLIENT_VERSION;
    } catch (error) {
      const fault = error instanceof HttpError ? error.fault : "error";
      console.error(FAULTS[fault]);
      if (fault === "status") {
        await pause(REQUEST_PAUSE);
        host.restart();
        return undefined;
      }
      if (loadConfigCount === MOST_REQUESTS) {
        screen.showStatus(`加载配置文件${fault === "timeout" ? "超时" : "失败"}，请检查网络后重试`);
        return undefined;
      }
      await pause(REQUEST_PAUSE);
    }
  }
}

/** Fetches what is new. Answers whether the game may start with the files that are there. */
async function download(shell: NativeShell, screen: LaunchScreen, newest: string): Promise<boolean> {
  const update = new HotUpdate();
  const [end, reason] = await new Promise<[end: HotUpdateState, reason?: string]>((done) => {
    const onState = async (state: HotUpdateState, reason?: string) => {
      console.log(`!!! HotUpdate ${HotUpdateState[state]} !!!`);
      if (state !== HotUpdateState.NEW_VERSION_FOUND) {
        done([state, reason]);
        return;
      }
      screen.showStatus("有新版本，准备更新，请稍后。");
      screen.showFiles(0, 0, 0);
      await pause(1);
      update.hotUpdate();
    };
    update.init(shell.readText(MANIFEST_FILE), onState, (...files) => screen.showFiles(...files));
    update.checkUpdate();
  });
  update.destroy();
  if (end === HotUpdateState.ALREADY_UP_TO_DATE) return true;
  if (end === HotUpdateState.UPDATE_FINISHED) await restart(screen, newest);
  else {
    screen.showStatus(FAILURES[end] ?? `游戏更新失败：${reason}，请重启后重试`);
    screen.showFiles();
  }
  return false;
}

async function restart(screen: LaunchScreen, version: string): Promise<void> {
  screen.showStep("(S04)");
  screen.showStatus("更新完毕，游戏即将重启，请稍后。");
  console.log(`hotUpdateFinish set localStorage ${version} `);
  DeviceStore.set(CLIENT_VERSION_KEY, version);
  await pause(1);
  host.restart();
}
