import type { Prefab } from "@/engine/layout";
import { openEmptyScene, unlockAll } from "@/foundation/view/testing";
import { hearRequests } from "@/startup/rpc/testing";
import { BuildingPto } from "./BuildingPto";

/** For tests: a stage on which everything is unlocked; answers the tips shown and the requests sent, without their prefix. */
export async function openCamp(layouts: Record<string, Prefab> = {}) {
  const tips = await openEmptyScene(layouts);
  unlockAll();
  return { tips, sent: hearRequests() };
}

/** For tests: gives the player buildings of these grades by template; all others are locked. */
export function ownBuildings(grades: Record<number, number>) {
  BuildingPto.rpc_client_building_list(
    [1000, 1001, 1002, 1003, 1004, 1005, 1006, 1007].map((tmpId) => ({
      tmpId,
      grade: grades[tmpId] ?? 1,
      canUpGrade: Number(tmpId in grades),
      upCompleteTime: 0,
      extra: '{"hp":12000,"attack":300}',
      achRec: [],
    })),
  );
}
