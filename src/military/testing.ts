import { vi } from "vitest";
import { Label } from "@/engine/components/Label";
import { engine } from "@/engine/Engine";
import type { Prefab } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TipsManager } from "@/foundation/dialog/TipsManager";
import { EventManager } from "@/foundation/service/EventManager";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { openEmptyScene, touchDown } from "@/foundation/view/testing";
import { NetName } from "@/startup/rpc/NetName";
import { NetworkManager } from "@/startup/rpc/NetworkManager";
import { BuildingPto } from "./BuildingPto";

/** For tests: a stage on which everything is unlocked; answers the tips shown and the requests sent, without their prefix. */
export async function openCamp(layouts: Record<string, Prefab> = {}) {
  const tips = await openEmptyScene(layouts);
  const sent: unknown[][] = [];
  // Nothing that a test before has asked for is still answered.
  EventManager.Instance.emit(EventConfig.GAME_NETWORK_DISCONN);
  for (const key of ["grade", "mainMission", "worldDay"] as const) PlayerProgress[key] = () => 999;
  vi.spyOn(TipsManager.Instance, "showTips").mockImplementation((tip) => void tips.push(tip));
  vi.spyOn(NetworkManager.getNet(NetName.DEFAULT), "call").mockImplementation(
    (name, ...args) => void sent.push([name.replace("rpc_server_", ""), ...args]),
  );
  return { tips, sent };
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

/** For tests: the nodes of this name that show, in drawing order. */
export function shown(name: string, within: Node = engine.scene): Node[] {
  if (!within.active) return [];
  return within.name === name ? [within] : within.children.flatMap((child) => shown(name, child));
}

/** For tests: what the labels of this name say that show. */
export const words = (name: string, within?: Node) =>
  shown(name, within).map((node) => node.getComponent(Label)?.text);

/** For tests: presses a node of this name that shows. */
export function tap(name: string, index = 0) {
  const point = shown(name)[index].toWorld();
  touchDown(point);
  engine.touches.end(1, point);
}
