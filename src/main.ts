import { loadArtist } from "@/engine/assets/artist";
import { engine } from "@/engine/Engine";
import { persist } from "@/engine/persist";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { ResLoader } from "@/foundation/service/ResLoader";
import { SERVER_TYPE } from "@/startup/config/ClientConfig";
import { GameConst } from "@/startup/config/GameConst";
import { hostStorage } from "@/startup/launch/hosts";
import { Splash } from "@/startup/launch/Splash";

DeviceStore.storage = hostStorage;
Splash.loadScripts = () => import("./features");

const [launch] = await Promise.all([
  persist(() => ResLoader.fetch("main", "scene_splash", "prefab")),
  persist(loadArtist),
  engine.start(document.body),
]);
engine.run(launch.create());

if (GameConst.SERVER_TYPE !== SERVER_TYPE.RELEASE) {
  const { GameHandle } = await import("@/startup/game/GameHandle");
  const textFaults = await import("./engine/inspection/textFaults");
  window.game = new GameHandle();
  window.textFaults = textFaults;
}
