// Runs in an empty page: the battle's map alone, on a clock that is turned by hand.
import { BattleFactory } from "@/battle/scene/BattleFactory";
import { holdFightPictures } from "@/battle/scene/holdFightPictures";
import { beat, type Recording, receive, replay, stageFight } from "@/battle/scene/testing";
import { fetchArt, loadArtist } from "@/engine/assets/artist";
import { Sprite } from "@/engine/components/Sprite";
import type { Shade } from "@/engine/drawing/shading";
import { engine } from "@/engine/Engine";
import { ManualClock } from "@/engine/ManualClock";
import { Node } from "@/engine/Node";
import { TableManager } from "@/foundation/service/TableManager";
import { GameConst } from "@/startup/config/GameConst";
import { silenceGraphics } from "../bench/page";

const clock = new ManualClock();

/** Starts the engine, which draws only when it is asked to. */
export async function open() {
  engine.clock = clock;
  GameConst.setUpAppConfig({ internalDebug: false });
  await loadArtist();
  await fetchArt("battle/map");
  window.requestAnimationFrame = () => 0;
  await engine.start(document.body);
}

const show = (picture: string) => engine.scene.addChild(new Node()).addComponent(Sprite, { picture }).node;

function frame() {
  clock.pass(1 / 60);
  engine.frame();
}

/** The colour in the middle of the screen, where a spark with this tint and shade lies over the ground. */
export function shadedPixel(tint: number, kind: Shade, share: number) {
  engine.run(new Node("scene"));
  show("battle/map/bg_combat_scene1");
  const spark = show("battle/effect/spark");
  spark.tint = tint;
  // First drawn as it is: the shade must also reach a picture that the batch holds already.
  frame();
  spark.shade(kind, share);
  frame();
  const gl = document.querySelector("canvas")!.getContext("webgl2")!;
  const pixel = new Uint8Array(4);
  gl.readPixels(
    gl.drawingBufferWidth / 2,
    gl.drawingBufferHeight / 2,
    1,
    1,
    gl.RGBA,
    gl.UNSIGNED_BYTE,
    pixel,
  );
  return [...pixel.slice(0, 3)];
}

/** Plays a fight; answers its greatest number of draw calls, and how many textures it sent after loading. */
export async function measure(fight: Recording, tables: object) {
  Object.assign(TableManager.Instance.list, tables);
  engine.run(new Node("scene"));
  engine.onStep(beat);
  silenceGraphics();
  show("battle/map/bg_combat_scene1");
  const scene = receive(fight);
  const { field } = stageFight(scene);
  // This page has no files to load the layouts from; they are staged.
  BattleFactory.ins.init = async () => {};
  await holdFightPictures(scene);
  frame();
  const seen = { drawCalls: 0, uploads: 0 };
  const gl = WebGL2RenderingContext.prototype;
  gl.texImage2D = gl.texSubImage2D = () => void seen.uploads++;
  gl.drawElements = () => void calls++;
  let calls = 0;
  replay(fight, () => {
    calls = 0;
    frame();
    seen.drawCalls = Math.max(seen.drawCalls, calls);
  });
  return { ...seen, fighters: field.fightObjs.size };
}
