import { vi } from "vitest";
import { Label } from "@/engine/components/Label";
import { engine } from "@/engine/Engine";
import type { ViewEntry, ViewParams } from "@/foundation/config/ViewConfig";
import { pass } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ClientConfig } from "@/startup/config/ClientConfig";

/** For tests: the words of the first label of this name. */
export const wordsOf = (name: string) => engine.scene.seek(name)?.getComponent(Label)?.text;

/** For tests: opens a view, and waits until it stands. */
export async function open<Entry extends ViewEntry>(
  entry: Entry,
  ...params: ViewParams<Entry>
): Promise<void> {
  await ViewManager.Instance.showView(entry, ...params);
  pass(0.5);
}

/** For tests: sets the switches of the remote configuration. */
export function switchOn({ pay = true, ads = true, review = false } = {}): void {
  vi.spyOn(ClientConfig, "isSupportPayment", "get").mockReturnValue(pay);
  vi.spyOn(ClientConfig, "isSupportAds", "get").mockReturnValue(ads);
  vi.spyOn(ClientConfig, "isVerify", "get").mockReturnValue(review);
}
