import { fetchArt } from "@/engine/assets/artist";
import { findAsset, openAll, openBundle } from "@/engine/assets/bundles";
import { persist } from "@/engine/persist";
import { EventConfig } from "@/foundation/config/EventConfig";
import { COMMON_BUNDLE, DATA_BUNDLE, DEFAULT_BUNDLE } from "@/foundation/service/BundlePath";
import { EventManager } from "@/foundation/service/EventManager";
import { TableManager } from "@/foundation/service/TableManager";
import { Milestone, whenReached } from "@/startup/milestones";

const HOME = "prefab/main/main_view";
/** Layouts that the home screen shows from its first moment; each comes with its folder. */
const LAYOUTS = [HOME, "prefab/box/box_ma_vs_view", "guide/guide_finger_view", "effect/tx_ui_lg_huang"];
/** Fetches what the home screen needs, each part by itself. */
const PARTS = [
  () => openBundle(DATA_BUNDLE, "json"),
  () => openBundle(COMMON_BUNDLE),
  () => openBundle(DEFAULT_BUNDLE, "text"),
  ...LAYOUTS.map((path) => () => openBundle(DEFAULT_BUNDLE, "prefab", path)),
];
/** Seconds that a lost connection has to come back before the game goes on without a part of it. */
const PATIENCE = 30;

/**
 * Loads all that the home screen needs, and tells after each part what share of them is done. Answers whether the game
 * can go on: without its design tables or the home screen it cannot.
 */
export async function preload(): Promise<boolean> {
  const parts = [...PARTS, () => TableManager.Instance.init()];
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
  return TableManager.Instance.isLoaded && findAsset("prefab", DEFAULT_BUNDLE, HOME) !== undefined;
}

/** Sends for the home screen while the player logs in; what fails is asked for again. */
function fetchHome(): void {
  for (const part of PARTS) part().catch(() => {});
}

/** Fetches all other screens and their art while the player stands at home. */
async function fetchAhead(): Promise<void> {
  performance.mark("at home");
  await openAll();
  await fetchArt();
}

whenReached(Milestone.CONFIGURED, fetchHome);
whenReached(Milestone.AT_HOME, fetchAhead);

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.GAME_LOAD_UPDATE]: [share: number];
  }
}
