import { bundleNames, openBundle } from "@/engine/assets/bundles";
import { EventConfig } from "@/foundation/config/EventConfig";
import {
  BATTLE_BUNDLE,
  BUILDING_BUNDLE,
  COMMON_BUNDLE,
  DEFAULT_BUNDLE,
} from "@/foundation/service/BundlePath";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { TableManager } from "@/foundation/service/TableManager";

const BUNDLES = [DEFAULT_BUNDLE, COMMON_BUNDLE, BATTLE_BUNDLE, BUILDING_BUNDLE];
/** A step that fails is tried this often, a second apart, before the game goes on without it. */
const TRIES = 30;

/** Loads all that the home screen needs, and tells after each step what share of them is done. */
export async function preload(): Promise<void> {
  const steps = [
    () => TableManager.Instance.init(),
    ...BUNDLES.filter((name) => bundleNames().includes(name)).map((name) => () => openBundle(name)),
  ];
  let done = 0;
  await Promise.all(
    steps.map(async (step) => {
      await attempt(step, TRIES);
      EventManager.Instance.emit(EventConfig.GAME_LOAD_UPDATE, ++done / steps.length);
    }),
  );
}

async function attempt(step: () => Promise<void>, tries: number): Promise<void> {
  try {
    await step();
  } catch (error) {
    if (tries === 1) {
      console.error("a part of the game could not be loaded", error);
      return;
    }
    await new Promise<void>((done) => GlobalSchedule.Instance.scheduleOnce(() => done(), 1));
    await attempt(step, tries - 1);
  }
}
