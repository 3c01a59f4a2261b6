import { BitmapFont, BitmapText, Container, Sprite as PixiSprite } from "pixi.js";
import { FightSide } from "@/battle/map/GameObjConst";
import { MapUtil } from "@/battle/map/MapUtil";
import { beat, send, soldier, stageFight } from "@/battle/scene/testing";
import { fetchArt, loadArtist } from "@/engine/assets/artist";
import { useFrame } from "@/engine/assets/frames";
import { engine } from "@/engine/Engine";
import { TableManager } from "@/foundation/service/TableManager";
import { GameConst } from "@/startup/config/GameConst";
import info_battle_misc from "../../assets/data/info_battle_misc.json";
import info_buffs from "../../assets/data/info_buffs.json";
import info_character from "../../assets/data/info_character.json";
import type { Bench } from "./Bench";
import { bareRenderer, frameRatio, runScene } from "./page";

// Both scenes: 200 soldiers with bars. 160 run from tile to tile, the others strike once a second, each blow with a
// flash, a spark and a number, and 30 carry a status. That keeps some 40 effects and 48 numbers on the map.
const FIGHTERS = 200;
const STRIKERS = 40;
const CARRIERS = 30;
/** Engine frames of a step from tile to tile. */
const STEP = 24;
/** Engine frames between two blows. */
const BLOW = 60;
/** Engine frames from a swing to its spark. */
const SWING = 11;

const fighters = Array.from({ length: FIGHTERS }, (_, index) => index);
const tileOf = (index: number, steps = 0): [number, number] => [
  index % 20,
  3 * Math.floor(index / 20) + (steps % 2),
];
/** The server's frames come ten times a second, and each brings its share of the orders. */
const isDue = (index: number, frame: number, every: number) => (frame + 6 * index) % every === 0;
const victimOf = (index: number) => index + STRIKERS;

function ours() {
  const nextFrame = runScene();
  engine.onStep(beat);
  stageFight(
    fighters.map((index) =>
      soldier(index + 1, 107, tileOf(index), index % 2 ? FightSide.SideAttack : FightSide.SideDefence),
    ),
  );
  for (const index of fighters) {
    const id = index + 1;
    send("ATTR_CHANGE", { id, prop: { hp: 1000, moveSpeed: 60 / STEP } });
    send("HP_UPDATE", { id, hp: 900 });
    if (index < CARRIERS) send("ADD_STATUS", { id, to: id, type: "atk_percent", args: [5] });
  }
  let frame = 0;
  return () => {
    frame++;
    for (const index of fighters) {
      const id = index + 1;
      if (index >= STRIKERS && isDue(index, frame, STEP)) {
        const steps = Math.floor(frame / STEP);
        send("POS_UPDATE", { id, pos: tileOf(index, steps) });
        send("MOVE_DISTANCE", { id, mdst: 1, npos: tileOf(index, steps + 1) });
      } else if (index < STRIKERS && isDue(index, frame, BLOW)) {
        const tid = victimOf(index) + 1;
        send("ATTACK", { id, tid, extra: {} });
        send("OBJ_HURT", { id: tid, from: id, val: 100 + (frame % 900) });
        send("HP_UPDATE", { id: tid, hp: 100 + (frame % 800) });
      }
    }
    nextFrame();
  };
}

async function bare() {
  const renderer = await bareRenderer();
  BitmapFont.install({ name: "bare", chars: [["0", "9"]], style: { fontSize: 48 } });
  const stage = new Container();
  const { texture } = useFrame("battle/effect/spark");
  const sprite = (parent: Container) => parent.addChild(new PixiSprite({ texture, anchor: 0.5 }));
  const units = fighters.map((index) => {
    const root = stage.addChild(new Container({ position: MapUtil.wire2xy(tileOf(index)) }));
    const [, head, , fill] = [sprite(root), sprite(root), sprite(root), sprite(root)];
    const status = index < CARRIERS ? [sprite(root), sprite(root)] : [];
    return { root, head, fill, status, home: root.y };
  });
  const blows = Array.from({ length: 2 * STRIKERS }, () => ({
    age: Number.POSITIVE_INFINITY,
    victim: units[0],
    sparks: [new PixiSprite(texture), new PixiSprite(texture)],
    number: new BitmapText({ style: { fontFamily: "bare" } }),
  }));
  let [frame, next] = [0, 0];
  return () => {
    frame++;
    units.forEach(({ root, status, home }, index) => {
      if (index >= STRIKERS) root.y = home + Math.abs(((frame + 6 * index) % (2 * STEP)) - STEP);
      else if ((frame + 6 * index) % BLOW < 24) root.y = home + ((frame + 6 * index) % BLOW);
      for (const part of status) Object.assign(part, { y: frame % 54, alpha: (frame % 54) / 54 });
      if (index >= STRIKERS || !isDue(index, frame, BLOW)) return;
      const blow = Object.assign(blows[next++ % blows.length], { age: 0, victim: units[victimOf(index)] });
      blow.number.text = String(100 + (frame % 900));
      stage.addChild(blow.number);
    });
    for (const blow of blows) {
      const { victim, sparks, number } = blow;
      const age = ++blow.age;
      if (age <= 6) victim.fill.width = 4 + ((frame + age) % 28);
      const landed = age - SWING;
      if (landed === 0) victim.root.addChild(...sparks);
      if (landed >= 0 && landed <= 30) victim.head.tint = 0xff0000 + landed * 0x808;
      if (landed >= 0 && landed < 12)
        for (const spark of sparks)
          Object.assign(spark, { scale: landed / 12, angle: landed, alpha: 1 - landed / 12 });
      if (landed === 12) victim.root.removeChild(...sparks);
      if (age < 72) Object.assign(number, { y: victim.home - age, alpha: 1 - age / 72 });
      if (age === 72) stage.removeChild(number);
    }
    renderer.render(stage);
  };
}

export default {
  name: "script time of a fight of 200, against the same scene on bare PixiJS",
  target: 2.5,
  browser: true,
  async run() {
    // Players' builds write no battle log.
    GameConst.setUpAppConfig({ internalDebug: false });
    Object.assign(TableManager.Instance.list, { info_battle_misc, info_buffs, info_character });
    await loadArtist();
    await fetchArt("battle/effect");
    await engine.start(document.body);
    // A second at a time, so that every round holds the same orders.
    return frameRatio(ours(), await bare(), 60, 15);
  },
} satisfies Bench;
