import { vi } from "vitest";
import { engine } from "@/engine/Engine";
import type { Prefab } from "@/engine/layout";
import { ServerTime } from "@/foundation/service/ServerTime";
import * as UnlockRules from "@/foundation/unlock/UnlockRules";
import { openEmptyScene } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { hearRequests } from "@/startup/rpc/testing";

const layouts = import.meta.glob<Prefab>(
  "../../../assets/res/prefab/{pass,mine,adventure,maneuver,yizhu,trial_mingjiang,alien_invade,copyAct}/*.prefab.ts",
  { eager: true, import: "default" },
);

/** For tests: the server's time in seconds, which they move by hand. */
export const time = { now: 0 };

/** For tests: an empty scene with the campaign's layouts on a Wednesday noon, all features open; answers its tips. */
export async function openCampaign(): Promise<string[]> {
  const byPath = Object.entries(layouts).map(([file, layout]) => [
    /prefab\/.*(?=\.prefab)/.exec(file)![0],
    layout,
  ]);
  // Views of the test before must not hear what this one does.
  if (engine.scene?.seek("dialog")) ViewManager.Instance.closeAllViewExceptMain();
  const tips = await openEmptyScene(Object.fromEntries(byPath));
  hearRequests();
  time.now = new Date(2026, 0, 7, 12, 30).getTime() / 1000;
  vi.spyOn(ServerTime, "now").mockImplementation(() => time.now);
  vi.spyOn(ServerTime, "isKnown").mockReturnValue(true);
  vi.spyOn(UnlockRules, "openLock").mockReturnValue("");
  return tips;
}
