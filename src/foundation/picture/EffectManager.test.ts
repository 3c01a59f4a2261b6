import { beforeEach, expect, test, vi } from "vitest";
import { ClipAnimation } from "@/engine/components/ClipAnimation";
import { engine } from "@/engine/Engine";
import { node, prefab, use } from "@/engine/layout";
import { Node } from "@/engine/Node";
import { MissingAsset, ResLoader } from "@/foundation/service/ResLoader";
import { EffectManager, EffectType } from "./EffectManager";

const { ACTION, FRAMEANI } = EffectType;
const effects = new EffectManager();
const pass = (seconds: number) => {
  for (let i = 0; i < Math.round(seconds * 60); i++) engine.step(1 / 60);
};
const arrive = () => new Promise((done) => setTimeout(done));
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

let place: Node;
const onComplete = vi.fn();

beforeEach(() => {
  engine.run(new Node("scene"));
  place = engine.scene.addChild(new Node("actNode"));
  onComplete.mockClear();
  vi.spyOn(console, "error").mockReturnValue();
  vi.spyOn(ResLoader, "fetch").mockImplementation(async (_, path) => {
    if (path === "effect/tx") return second as never;
    throw path === "effect/lost" ? new Error("no net") : new MissingAsset();
  });
});

test("plays so many times, tells it once and goes; without a number it goes on until it is taken away", async () => {
  effects.showEft("tx", 2, onComplete, ACTION, place);
  const lasting = effects.showEft("tx", 0, onComplete, ACTION, place)!;
  await arrive();
  pass(1.5);
  expect([place.children.length, onComplete.mock.calls.length]).toEqual([2, 0]);
  pass(1);
  expect([place.children.length, onComplete.mock.calls.length]).toEqual([1, 1]);
  pass(5);
  lasting.destroy();
  expect([place.children.length, onComplete.mock.calls.length]).toEqual([0, 1]);
});

test.each(["unknown", "lost"])(
  "the effect %s that cannot be had tells its end all the same",
  async (name) => {
    effects.showEft(name, 1, onComplete, ACTION, place, { keep: true });
    expect(effects.showEft("tx", 1, onComplete, FRAMEANI, place)).toBeUndefined();
    await arrive();
    pass(3);
    expect([place.children.length, onComplete.mock.calls.length]).toEqual([1, 1]);
  },
);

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
  pass(0.25);
  expect(place.children[0].x).toBeCloseTo(30);
  effects.setAllSpeed(0.5);
  pass(0.25);
  expect(place.children[0].x).toBeCloseTo(45);
  effects.setAllSpeed(1);
});
