import type { Prefab } from "@/engine/layout";
import { isRedDot } from "@/foundation/service/light";
import { ServerTime } from "@/foundation/service/ServerTime";
import { openEmptyScene, pass, unlockAll } from "@/foundation/view/testing";
import { ItemPto } from "@/home/items/ItemPto";
import { hearRequests } from "@/startup/rpc/testing";
import { ActivityPto } from "./ActivityPto";

export const DAY = 86_400;
/** Server time at which every test begins. */
export const START = 1_000_000;

let now = START;

/** For tests: a stage with these layouts and a player of high level; answers the tips and the requests that follow. */
export async function begin(layouts: Record<string, Prefab> = {}) {
  const tips = await openEmptyScene(layouts);
  now = START;
  ServerTime.now = () => now;
  unlockAll();
  ItemPto.rpc_client_item_list([]);
  run();
  return { tips, sent: hearRequests() };
}

/** Moves the server's clock to so many seconds after the beginning, and lets the timers notice. */
export function passTo(seconds: number) {
  now = START + seconds;
  pass(1.1);
}

/** These weekly activities run for three days. */
export function run(...actIds: number[]) {
  ActivityPto.rpc_client_running_act_list(
    actIds.map((actId) => ({ actId, state: 1, endTime: START + 3 * DAY })),
  );
}

/** Which of these dots are lit. */
export const lit = (...paths: string[]) => paths.filter(isRedDot);
