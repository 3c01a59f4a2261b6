import { bundleNames, openBundle } from "@/engine/assets/bundles";
import { persist } from "@/engine/persist";
import { EventConfig } from "@/foundation/config/EventConfig";
import {
  BATTLE_BUNDLE,
  BUILDING_BUNDLE,
  COMMON_BUNDLE,
  DEFAULT_BUNDLE,
} from "@/foundation/service/BundlePath";
import { EventManager } from "@/foundation/service/EventManager";
import { TableManager } from "@/foundation/service/TableManager";

const BUNDLES = [DEFAULT_BUNDLE, COMMON_BUNDLE, BATTLE_BUNDLE, BUILDING_BUNDLE];
/** Seconds that a lost connection has to come back before the game goes on without a part of it. */
const PATIENCE = 30;

/**
 * Loads all that the home screen needs, and tells after each part what share of them is done. Answers whether the game
 * can go on: without its design tables it cannot.
 */
export async function preload(): Promise<boolean> {
  const parts = [
    () => TableManager.Instance.init(),
    ...BUNDLES.filter((name) => bundleNames().includes(name)).map((name) => () => openBundle(name)),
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
