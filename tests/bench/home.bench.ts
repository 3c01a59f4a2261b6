import { Container, Sprite as PixiSprite } from "pixi.js";
import { fetchArt, loadArtist } from "@/engine/assets/artist";
import { useFrame } from "@/engine/assets/frames";
import { Sprite } from "@/engine/components/Sprite";
import { engine } from "@/engine/Engine";
import { TableManager } from "@/foundation/service/TableManager";
import { ViewManager } from "@/foundation/view/ViewManager";
import home from "../../assets/res/prefab/main/main_view.prefab";
import type { Bench } from "./Bench";
import { bareRenderer, frameRatio, runScene } from "./page";

const tables = import.meta.glob<object>("../../assets/data/*.json", { eager: true, import: "default" });

/** The home screen as it comes, with all that moves on it. */
async function ours() {
  for (const [file, table] of Object.entries(tables))
    TableManager.Instance.list[/(\w+)\.json/.exec(file)![1]] = table;
  const nextFrame = runScene();
  ViewManager.Instance.init();
  engine.scene.addChild(home.create());
  await new Promise((done) => setTimeout(done, 1000));
  for (let i = 0; i < 120; i++) nextFrame();
  return nextFrame;
}

/** As many pictures, all of which move. */
async function bare(count: number) {
  const renderer = await bareRenderer();
  const stage = new Container();
  const { texture } = useFrame("common/atlas/kit/dot");
  const sprites = Array.from({ length: count }, () => stage.addChild(new PixiSprite(texture)));
  let frame = 0;
  return () => {
    frame++;
    for (const [i, sprite] of sprites.entries()) sprite.x = (i + frame) % 700;
    renderer.render(stage);
  };
}

export default {
  name: "script time of the home screen at rest, against as many moving sprites on bare PixiJS",
  target: 3,
  browser: true,
  async run() {
    await loadArtist();
    await fetchArt();
    await engine.start(document.body);
    const frame = await ours();
    const count = engine.scene.getComponentsInChildren(Sprite).length;
    return frameRatio(frame, await bare(count), 60, 15);
  },
} satisfies Bench;
