/*
 * Measures the script time of the game's fight against a copy of it written directly on PixiJS.
 * bare() builds sprites for the same fighters on the same tiles and returns a function that moves
 * them on by one frame and renders, which frameRatio sets against the game's own. showFight has to
 * run first, as it fetches the art from which bare() takes its texture.
 */
import { BitmapFont, BitmapText, Container, Sprite as PixiSprite } from "pixi.js";
import { MapUtil } from "@/battle/map/MapUtil";
import { useFrame } from "@/engine/assets/frames";
import type { Bench } from "./Bench";
import {
  BLOW,
  CARRIERS,
  fighters,
  isDue,
  STEP,
  STRIKERS,
  SWING,
  showFight,
  tileOf,
  victimOf,
} from "./fightScene";
import { bareRenderer, frameRatio } from "./page";

/** The same fight, without a game around it. */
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
  // A ring of 80 blows. 40 strikers hit every 60 frames and a blow lasts 72, so 48 are in use at
  // once and none is taken again too early. An infinite age matches no range below, so an unused
  // blow does nothing.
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
      // Runners swing between 0 and 24 from home: a remainder of 0 gives 24, 24 gives 0, 36 gives
      // 12. The 6 * index keeps them out of step with each other.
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
      // The tint fades from red, 0xff0000, to nearly white: 30 * 0x808 is 0xf0f0, which makes
      // 0xfff0f0.
      if (landed >= 0 && landed <= 30) victim.head.tint = 0xff0000 + landed * 0x808;
      if (landed >= 0 && landed < 12)
        for (const spark of sparks)
          Object.assign(spark, { scale: landed / 12, angle: landed, alpha: 1 - landed / 12 });
      // The sparks hang on the victim for 12 frames and must leave it before this blow is used for
      // another one.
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
    // A second at a time, so that every round holds the same orders.
    return frameRatio(await showFight(), await bare(), 60, 15);
  },
} satisfies Bench;
