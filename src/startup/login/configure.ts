import { ClientConfig } from "@/startup/config/ClientConfig";
import { APP_NATIVE_FILE, GameConst } from "@/startup/config/GameConst";
import { host } from "@/startup/hosts/current";
import { HttpError, type HttpFault, httpGet } from "@/startup/launch/httpGet";
import { Milestone, reach } from "@/startup/milestones";
import { SDK } from "@/startup/sdk/SDK";
import { LoginLog } from "./LoginLog";

/** What the player reads when the remote configuration does not come. */
const FAULTS: Record<HttpFault, string> = {
  status: "加载配置文件失败，请稍后重试",
  abort: "加载配置文件失败，请稍后重试",
  timeout: "加载配置文件超时，请检查网络后重试",
  error: "加载配置文件失败，请检查网络后重试",
};

/**
 * Learns all that must be known before a login, and tells the number of each step. Answers why the game cannot go on,
 * or nothing when it can.
 */
export async function configure(onStep: (step: number) => void): Promise<string | undefined> {
  if (host.app) {
    onStep(12);
    GameConst.setUpAppConfig(JSON.parse(host.shell?.readText(APP_NATIVE_FILE) || "{}"));
  }
  onStep(13);
  const fault = await loadRemoteConfig();
  if (fault) return fault;
  onStep(14);
  LoginLog("remote config Load success");
  SDK.init();
  reach(Milestone.CONFIGURED);
  const obstacle = maintenance();
  if (!obstacle) await loadAddress();
  return obstacle;
}

/**
 * Asks once more for a player who logs in long after the start, and answers what keeps him out. What cannot be read now
 * stays as it was.
 */
export async function configureAnew(): Promise<string | undefined> {
  await loadRemoteConfig();
  return maintenance();
}

const maintenance = () => (ClientConfig.isMaintenance ? "游戏正在维护中..." : undefined);

async function loadRemoteConfig(): Promise<string | undefined> {
  LoginLog("start load remote config");
  const url = GameConst.CLIENT_CONFIG_URL;
  LoginLog(`request config: ${url}`);
  try {
    // A network that wants a login of its own answers every address with its page.
    return ClientConfig.initWithRemote(await httpGet(url)) ? undefined : FAULTS.status;
  } catch (error) {
    const fault = error instanceof HttpError ? error.fault : "error";
    console.error(`remote config loaded ${fault === "error" ? "onerror" : "onabort"}`);
    return FAULTS[fault];
  }
}

/** The server is told the client's public address, if it can be had. */
async function loadAddress(): Promise<void> {
  LoginLog("load ip config");
  try {
    const { IP } = JSON.parse(await httpGet(GameConst.CLIENT_INFO_URL));
    if (typeof IP === "string") ClientConfig.IP = IP;
  } catch (error) {
    console.error("ip loaded onerror", error);
  }
}
