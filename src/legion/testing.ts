import { vi } from "vitest";
import type { Prefab } from "@/engine/layout";
import { ServerTime } from "@/foundation/service/ServerTime";
import { openEmptyScene, pass, unlockAll } from "@/foundation/view/testing";
import { playAs } from "@/home/player/testing";
import { hearRequests } from "@/startup/rpc/testing";
import { Legion_Position, LegionPto } from "./LegionPto";

/** The uid of the player in the legion's tests. */
export const ME = 1;

/** Puts the player into a legion, or with "" into none. */
export function join(legionId: string, pos = legionId ? Legion_Position.Member : 0): void {
  LegionPto.rpc_client_legion_my_status({ legionId, pos, signCnt: 0, icon: "" });
}

/** For tests: a stage with these layouts and a player of force 1000 for whom everything is unlocked, before his legion is known. */
export async function openLegion(layouts: Record<string, Prefab> = {}, now = 1000) {
  const tips = await openEmptyScene(layouts);
  Object.assign(LegionPto, { _myInfo: undefined });
  const clock = { now };
  const sent = hearRequests();
  vi.spyOn(ServerTime, "now").mockImplementation(() => clock.now);
  unlockAll();
  playAs({ uid: ME, name: "我", grade: 99, force: [0, 1000], avatar: "0" });
  /** Moves the server's clock, and answers the requests that this sends. */
  const passTo = (time: number) => {
    sent.length = 0;
    clock.now = time;
    pass(1.05);
    return sent.map(([name]) => name);
  };
  return { tips, sent, passTo };
}
