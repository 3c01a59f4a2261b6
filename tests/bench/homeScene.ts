/*
 * Puts the home screen on the engine: artwork first, then the engine, the tables and an empty
 * scene, to which the created prefab is added last. The function it returns moves the game on by
 * one frame of manual time.
 */
import { fetchArt, loadArtist } from "@/engine/assets/artist";
import { engine } from "@/engine/Engine";
import { TableManager } from "@/foundation/service/TableManager";
import { ViewManager } from "@/foundation/view/ViewManager";
import home from "../../assets/res/prefab/main/main_view.prefab";
import { runScene } from "./page";

const tables = import.meta.glob<object>("../../assets/data/*.json", { eager: true, import: "default" });

/** The home screen as it comes, with all that moves on it; answers what makes its next frame. */
export async function showHome(): Promise<() => void> {
  await loadArtist();
  await fetchArt();
  await engine.start(document.body);
  for (const [file, table] of Object.entries(tables))
    TableManager.Instance.list[/(\w+)\.json/.exec(file)![1]] = table;
  const nextFrame = runScene();
  ViewManager.Instance.init();
  engine.scene.addChild(home.create());
  // This wait is real time, while the 120 frames after it pass two seconds of game time at 1/60
  // each.
  await new Promise((done) => setTimeout(done, 1000));
  for (let i = 0; i < 120; i++) nextFrame();
  return nextFrame;
}
