import { loadArtist } from "@/engine/assets/artist";
import { engine } from "@/engine/Engine";
import { persist } from "@/engine/persist";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { ResLoader } from "@/foundation/service/ResLoader";
import { SERVER_TYPE } from "@/startup/config/ClientConfig";
import { GameConst } from "@/startup/config/GameConst";
import { host } from "@/startup/hosts/current";
import { giveUp } from "@/startup/launch/giveUp";
import { watchForLeaving } from "@/startup/launch/leaving";
import { watchForNewBuild } from "@/startup/launch/newBuild";
import { Splash } from "@/startup/launch/Splash";
import { Milestone, whenReached } from "@/startup/milestones";

DeviceStore.storage = host.storage;
/** The launch screen asks for the game once it knows the configuration that is packaged with an application. */
const configured = new Promise<void>((done) => {
  Splash.loadScripts = () => {
    done();
    return import("./features");
  };
});

/**
 * Shows the launch screen, which does the rest. This file itself waits for nothing: what is imported late waits for the
 * end of the modules with which it travels.
 */
async function launch() {
  const [screen] = await Promise.all([
    persist(() => ResLoader.fetch("main", "scene_splash", "prefab")),
    persist(loadArtist),
    engine.start(document.body),
  ]);
  engine.run(screen.create());
  performance.mark("launch screen");
  await configured;
  if (GameConst.SERVER_TYPE === SERVER_TYPE.RELEASE) return;
  const [{ GameHandle }, textFaults] = await Promise.all([
    persist(() => import("@/startup/game/GameHandle")),
    persist(() => import("./engine/inspection/textFaults")),
  ]);
  window.game = new GameHandle();
  window.textFaults = textFaults;
}

watchForNewBuild();
whenReached(Milestone.AT_HOME, watchForLeaving);
launch().catch(giveUp);
