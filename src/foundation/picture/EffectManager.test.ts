/*
 * Plays effects through a real `EffectManager`, with layouts served from a table and time moved by
 * hand. A test shows effects under `place`, awaits `arrive` so that the asynchronous load can
 * build their nodes, and where time matters moves it on with `pass`. The outcome is read from the
 * children left under `place` and the calls of `onComplete`, both set up afresh before each test.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { ClipAnimation } from "@/engine/components/ClipAnimation";
import { Particles } from "@/engine/components/Particles";
import { Skeleton } from "@/engine/components/Skeleton";
import { engine } from "@/engine/Engine";
import { node, type Prefab, prefab, use } from "@/engine/layout";
import { Node } from "@/engine/Node";
import { MissingAsset, ResLoader } from "@/foundation/service/ResLoader";
import { pass } from "@/foundation/view/testing";
import { EffectManager, EffectType } from "./EffectManager";

const { ACTION, SPINE, FRAMEANI, PARTICLE } = EffectType;
const effects = new EffectManager();
const state = () => ({ playing: place.children.length, ended: onComplete.mock.calls.length });
const arrive = () => new Promise((done) => setTimeout(done));
/**
 * Moves x from 0 to 60 within one second, so a round lasts a second and x shows how far the clip
 * has come.
 */
const second = prefab(() =>
  node(
    "tx",
    {},
    use(ClipAnimation, {
      tracks: [
        {
          x: [
            [0, 0],
            [1, 60],
          ],
        },
      ],
    }),
  ),
);

const LAYOUTS: Record<string, Prefab> = {
  "effect/tx": second,
  "effect/sparks": prefab(() => node("sparks", {}, use(Particles, { seconds: 0.5, life: [0.1, 0.5] }))),
  "effect/drum": prefab(() => node("drum", {}, use(Skeleton))),
  "effect/still": prefab(() => node("still", {})),
};

let place: Node;
const onComplete = vi.fn();

beforeEach(() => {
  engine.run(new Node("scene"));
  place = engine.scene.addChild(new Node("actNode"));
  onComplete.mockClear();
  vi.spyOn(console, "error").mockReturnValue();
  vi.spyOn(ResLoader, "fetch").mockImplementation(async (_, path) => {
    if (LAYOUTS[path]) return LAYOUTS[path] as never;
    throw path === "effect/lost" ? new Error("no net") : new MissingAsset();
  });
});

test("plays so many times, tells it once and goes; without a number it goes on until it is taken away", async () => {
  effects.showEft("tx", 2, onComplete, ACTION, place);
  const lasting = effects.showEft("tx", 0, onComplete, ACTION, place)!;
  await arrive();
  // The first effect needs 2 seconds for its two rounds: at 1.5 both still play, at 2.5 only the
  // lasting one is left.
  pass(1.5);
  expect(state()).toEqual({
    playing: 2,
    ended: 0,
  });
  pass(1);
  expect(state()).toEqual({
    playing: 1,
    ended: 1,
  });
  pass(5);
  lasting.destroy();
  expect(state()).toEqual({
    playing: 0,
    ended: 1,
  });
});

test.each(["unknown", "lost"])(
  "the effect %s that cannot be had tells its end all the same",
  async (name) => {
    effects.showEft(name, 1, onComplete, ACTION, place, { keep: true });
    // FRAMEANI has no class in `KINDS`, so nothing is made and `onComplete` is not called for it.
    expect(effects.showEft("tx", 1, onComplete, FRAMEANI, place)).toBeUndefined();
    await arrive();
    pass(3);
    expect(state()).toEqual({
      playing: 1,
      ended: 1,
    });
  },
);

test("without a clip, particles last until all have gone and figures as long as they move", async () => {
  const figure = vi.spyOn(Skeleton.prototype, "play");
  effects.showEft("sparks", 2, onComplete, PARTICLE, place);
  await arrive();
  // A round lasts 0.5 seconds of emission plus the longest life of 0.5, so two rounds end at 2
  // seconds, between 1.9 and 2.1.
  pass(1.9);
  expect(onComplete).not.toHaveBeenCalled();
  pass(0.2);
  expect(state()).toEqual({ playing: 0, ended: 1 });

  effects.showEft("drum", 2, onComplete, SPINE, place);
  await arrive();
  // The third argument of `play` is what the figure calls at the end of a round. The first call
  // starts round two, the second ends the effect.
  figure.mock.lastCall![2]!();
  expect(state()).toEqual({ playing: 1, ended: 1 });
  figure.mock.lastCall![2]!();
  expect(state()).toEqual({ playing: 0, ended: 2 });
});

test("one that has nothing to play is over at once", async () => {
  const effect = effects.showEft("still", 1, onComplete, ACTION, place, { keep: true })!;
  await arrive();
  expect(effect.isNostate).toBe(true);
  expect(state()).toEqual({ playing: 1, ended: 1 });
});

test("one that is taken away before it has come does not appear", async () => {
  effects.showEft("tx", 0, null, ACTION, place)!.destroy();
  await arrive();
  expect(place.children).toHaveLength(0);
});

test("a speed set before it has come counts, and so does that of all effects", async () => {
  const effect = effects.showEft("tx", 1, null, ACTION, place)!;
  expect(effect.speed).toBe(-1);
  effect.speed = 2;
  await arrive();
  // At double speed 0.25 seconds cover half the clip, x = 30. With 0.5 for all effects the speed
  // is 2 × 0.5 = 1, which adds 15.
  pass(0.25);
  expect(place.children[0].x).toBeCloseTo(30);
  effects.setAllSpeed(0.5);
  pass(0.25);
  expect(place.children[0].x).toBeCloseTo(45);
  // The speed is static on `EffectBase` and would carry over into later tests.
  effects.setAllSpeed(1);
});

test("an effect without a name shows nothing, and whoever waits for its end hears it", async () => {
  // Only the first is counted as ended, since a count of 0 has no end to tell.
  effects.showEft(undefined, 1, onComplete, ACTION, place);
  effects.showEft("", 0, onComplete, ACTION, place);
  await arrive();
  expect(state()).toEqual({ playing: 0, ended: 1 });
});
