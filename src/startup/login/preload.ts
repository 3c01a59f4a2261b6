import { fetchArt } from "@/engine/assets/artist";
import { bundleNames, openBundle } from "@/engine/assets/bundles";
import { persist } from "@/engine/persist";
import { EventConfig } from "@/foundation/config/EventConfig";
import { COMMON_BUNDLE, DEFAULT_BUNDLE } from "@/foundation/service/BundlePath";
import { EventManager } from "@/foundation/service/EventManager";
import { TableManager } from "@/foundation/service/TableManager";
import { Milestone, whenReached } from "@/startup/milestones";

/** Layouts that the home screen shows from its first moment; each comes with its folder. */
const HOME = ["prefab/main/main_view", "guide/guide_finger_view", "effect/tx_ui_lg_huang"];
/** Seconds that a lost connection has to come back before the game goes on without a part of it. */
const PATIENCE = 30;

/**
 * Loads all that the home screen needs, and tells after each part what share of them is done. Answers whether the game
 * can go on: without its design tables it cannot.
 */
export async function preload(): Promise<boolean> {
  const parts = [
    () => TableManager.Instance.init(),
    () => openBundle(COMMON_BUNDLE),
    () => openBundle(DEFAULT_BUNDLE, "text"),
    ...HOME.map((path) => () => openBundle(DEFAULT_BUNDLE, "prefab", path)),
  ];
  let done = 0;
  const load = async (part: () => Promise<void>) => {
    try {
      await persist(part, PATIENCE);
    } catch (error) {
      console.error("a part of the game cannot be loaded", error);
    }
    EventManager.Instance.emit(EventConfig.GAME_LOAD_UPDATE, ++done / parts.length);
  };
  await Promise.all(parts.map(load));
  return TableManager.Instance.isLoaded;
}

/** Fetches all other screens and their art while the player stands at home; what fails is asked for again when needed. */
async function fetchAhead(): Promise<void> {
  performance.mark("at home");
  await fetchArt();
  for (const name of bundleNames()) await openBundle(name).catch(() => {});
}

whenReached(Milestone.AT_HOME, fetchAhead);

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.GAME_LOAD_UPDATE]: [share: number];
  }
}
