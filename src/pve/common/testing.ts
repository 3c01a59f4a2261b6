import { vi } from "vitest";
import { Label } from "@/engine/components/Label";
import { engine } from "@/engine/Engine";
import type { Prefab } from "@/engine/layout";
import type { Node } from "@/engine/Node";
import type { ViewEntry, ViewParams } from "@/foundation/config/ViewConfig";
import { EventManager, type EventName } from "@/foundation/service/EventManager";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import * as UnlockRules from "@/foundation/unlock/UnlockRules";
import { openEmptyScene, pass } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { NetName } from "@/startup/rpc/NetName";
import { NetworkManager } from "@/startup/rpc/NetworkManager";
import { PendingCall } from "@/startup/rpc/PendingCall";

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
  vi.spyOn(NetworkManager.getNet(NetName.DEFAULT), "call").mockReturnValue();
  time.now = new Date(2026, 0, 7, 12, 30).getTime() / 1000;
  vi.spyOn(ServerTime, "now").mockImplementation(() => time.now);
  vi.spyOn(ServerTime, "isKnown").mockReturnValue(true);
  vi.spyOn(UnlockRules, "openLock").mockReturnValue("");
  PendingCall.forgetAll();
  return tips;
}

/** For tests: opens a view and lets it come to rest. */
export async function openView<Entry extends ViewEntry>(
  entry: Entry,
  ...params: ViewParams<Entry>
): Promise<Node> {
  const view = await ViewManager.Instance.showView(entry, ...params);
  pass(0.5);
  return view;
}

/** For tests: what the label of this name says. */
export const said = (root: Node, name: string) => root.seek(name)?.getComponent(Label)?.text;

/** For tests: whether a red dot is lit. */
export const isRed = (path: string) => RedDotManager.Instance.isRedDot(path);

/** For tests: hears an event from now on. */
export function hear(event: EventName) {
  const heard = vi.fn();
  EventManager.Instance.on(event, heard, heard);
  return heard;
}
