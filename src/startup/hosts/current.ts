import { browserHost, type Host, type HostGlobals } from "./Host";
import { huaweiHost } from "./huawei";
import { nativeHost } from "./native";
import { wechatHost } from "./wechat";

/** Each answers nothing where the client does not run on it; the first that answers counts. */
const HOSTS = [wechatHost, huaweiHost, nativeHost];

/** The global scope in which the hosts put their services. */
export let globals = globalThis as HostGlobals;

/** Where the client runs: chosen once, as this file loads. */
export let host = choose();

/** Lets tests run on another host. */
export function runOn(others: HostGlobals): void {
  globals = others;
  host = choose();
}

function choose(): Host {
  const own = HOSTS.map((recordOf) => recordOf(globals)).find((record) => record);
  return { ...browserHost(globals), ...own };
}
