import { GameConst } from "@/startup/config/GameConst";
import { isSecretCall } from "./vocabulary";

/** How much of the calls on the wire the log shows. */
export enum RPC_LOG_LEVEL {
  None = 0,
  /** Names only. */
  Small = 1,
  /** Names and arguments. */
  Verbose = 2,
}

/** Pushes that carry the whole schema, far too long for any log. */
const UNLOGGED = ["rpc_client_update_pto", "rpc_client_update_pto_str"];

/** The level of this build, asked anew for each call: the packaged configuration arrives after the start. */
function level(): RPC_LOG_LEVEL {
  if (GameConst.INTERNAL_DEBUG) return RPC_LOG_LEVEL.Verbose;
  return GameConst.DEBUG ? RPC_LOG_LEVEL.Small : RPC_LOG_LEVEL.None;
}

/** Logs one call as this build shows it; arguments with a secret among them never appear. */
export function logCall(prefix: string, procedure: string, args: unknown[]): void {
  const shown = level();
  if (shown === RPC_LOG_LEVEL.None || UNLOGGED.includes(procedure)) return;
  const hidden = shown === RPC_LOG_LEVEL.Small || isSecretCall(procedure);
  console.log(`${prefix} ${procedure}(${hidden ? "..." : JSON.stringify(args).slice(1, -1)})`);
}
