import type { Prefab } from "@/engine/layout";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { ShowQueue } from "@/foundation/unlock/ShowQueue";
import { openEmptyScene, unlockAll } from "@/foundation/view/testing";
import { hearRequests } from "@/startup/rpc/testing";
import { HorseCatchPto } from "./catch/HorseCatchPto";
import { NEW_LIST } from "./HorseConst";
import { HorseFormationPto } from "./HorseFormationPto";
import { HorsePto } from "./HorsePto";
import { HorsePatrolPto } from "./patrol/HorsePatrolPto";
import type { HorseRecord } from "./protocol";
import { HorseStablePto } from "./stable/HorseStablePto";

/** For tests: one kind of horse of each quality, and a second orange one. */
export const GREEN = 250201;
export const BLUE = 250301;
export const PURPLE = 250401;
export const ORANGE = 250501;
export const OTHER_ORANGE = 250502;
export const FEED = 106000;
export const LASSO = 106001;
export const YUANBAO = 101000;

/** For tests: a horse of level 1. */
export function horseOf(hid: string, tmpId: number, more: Partial<HorseRecord> = {}): HorseRecord {
  const skills = {
    activeSkills: [{ id: "JN1011", lv: 1, args: [10_000, 300] }],
    passiveSkills: [],
    lockSkills: [],
  };
  return { hid, tmpId, lv: 1, stars: 0, atk: 150, hp: 200, force: [0, 1], hookTs: 0, ...skills, ...more };
}

/** For tests: passive skills of these ids. */
export const passives = (...ids: string[]) => ids.map((id) => ({ id, qua: 4, lv: 3, args: [15_000] }));

/** For tests: gives the player these horses and no others, with these in the formation. */
export function own(horses: HorseRecord[], ...ridden: string[]): void {
  HorsePto.rpc_client_horse_delete(HorsePto.getAllHorse().map(({ hid }) => hid));
  HorsePto.rpc_client_horse_list(horses);
  HorseFormationPto.rpc_client_horse_formation([0, 1, 2, 3].map((i) => ridden[i] ?? ""));
}

/** For tests: a stage with unlocked horses of which the player has none. Answers the tips and the requests. */
export async function openStable(layouts: Record<string, Prefab> = {}) {
  const tips = await openEmptyScene(layouts);
  const sent = hearRequests();
  unlockAll();
  own([]);
  // Somebody may have tamed one just before.
  ShowQueue.withdraw(ViewConfig.HORSE_GET);
  HorseStablePto.rpc_client_horse_pack_size(0);
  HorsePatrolPto.rpc_client_horse_on_hook_info([], 0);
  HorsePatrolPto.rpc_client_horse_on_hook_reward([]);
  HorseCatchPto.rpc_client_horse_catch_info(0, 0, 0, 0, NEW_LIST, []);
  sent.length = 0;
  return { tips, sent };
}
