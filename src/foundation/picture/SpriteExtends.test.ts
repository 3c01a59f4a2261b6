import { beforeEach, expect, test, vi } from "vitest";
import { useFrame } from "@/engine/assets/frames";
import { engine } from "@/engine/Engine";
import { Node } from "@/engine/Node";
import { TableManager } from "@/foundation/service/TableManager";
import { pass } from "@/foundation/view/testing";
import { SpriteExtends } from "./SpriteExtends";

const EVERYBODYS = "common/atlas/generalHead/user_default";

let sprite: SpriteExtends;
/** Web pictures on their way, by address: answers whether it can be had. */
let coming: Record<string, (here: boolean) => void>;

vi.mock("@/engine/assets/webPicture", async (real) => ({
  ...(await real<typeof import("@/engine/assets/webPicture")>()),
  loadWebPicture: (address: string) =>
    new Promise((done, fail) => {
      coming[address] = (here) => (here ? done({ width: 9, height: 9 }) : fail(new Error("gone")));
    }),
}));

beforeEach(() => {
  engine.run(new Node("scene"));
  sprite = engine.scene.addComponent(SpriteExtends);
  coming = {};
});

const answer = async (address: string, here = true) => {
  coming[address](here);
  await new Promise(setImmediate);
};

test("a name finds its picture in an atlas, in a bundle or in the default one; who leaves gives it back", () => {
  const shown = vi.fn();
  const show = (name: string, atlas?: string) => {
    sprite.loadSpriteFrame(name, atlas, shown);
    return sprite.picture;
  };
  expect(show("bg_item_05", "common/atlas/quality")).toBe("common/atlas/quality/bg_item_05");
  expect(shown.mock.lastCall![0].path).toBe(sprite.picture);
  const users = () => {
    const frame = useFrame("common/atlas/quality/bg_item_05");
    return --frame.users;
  };
  expect(users()).toBe(1);
  expect(show("ui/items/item_2")).toBe("res/ui/items/item_2");
  expect({ users: users(), src: sprite.src }).toEqual({ users: 0, src: "ui/items/item_2" });
  expect(show("")).toBe("");
  expect(shown.mock.lastCall).toEqual([]);
});

test("heads: from the game by number, from the web by address, else the one for everybody", async () => {
  vi.spyOn(TableManager.Instance, "getTable").mockImplementation((_, key) =>
    key === "3" ? ({ avatar: "head_guanyu" } as never) : undefined,
  );
  const show = (avatar?: string | number) => {
    sprite.loadHeadSpriteFrame(avatar);
    return sprite.picture;
  };
  expect(show(3)).toBe("common/atlas/generalHead/head_guanyu");
  const everybodys = ["77", "", "item_5", "官方", "constructor", "data:image/svg+xml,<svg/>"].map(show);
  expect(everybodys).toEqual(Array(6).fill(EVERYBODYS));
});

test("a head from the web: until it is there, and where it cannot be had, everybody's shows", async () => {
  const [first, second, gone] = ["1", "2", "gone"].map((name) => `https://a.test/${name}.jpg`);
  const shown = vi.fn();
  const pictures: string[] = [];
  const ask = (avatar: string) => {
    sprite.loadHeadSpriteFrame(avatar, shown);
    pictures.push(sprite.picture);
  };
  const hear = async (address: string, here = true) => {
    await answer(address, here);
    pictures.push(sprite.picture);
  };
  ask(first);
  ask(second);
  await hear(second);
  await hear(first);
  ask(gone);
  await hear(gone, false);
  expect(pictures).toEqual([EVERYBODYS, EVERYBODYS, second, second, EVERYBODYS, EVERYBODYS]);
  expect(shown).toHaveBeenCalledTimes(1);

  // Fifty rows ask for it, and the web is asked once.
  coming = {};
  for (const address of [gone, first, gone]) ask(address);
  expect({ last: pictures.slice(-3), asked: coming }).toEqual({
    last: [EVERYBODYS, first, EVERYBODYS],
    asked: {},
  });
});

test("a head that could not be had is asked for again after a minute, as long as somebody shows it", async () => {
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  const slow = "https://a.test/slow.jpg";
  const askedAgain = async (turnTo: () => void) => {
    sprite.loadHeadSpriteFrame(slow);
    await answer(slow, false);
    coming = {};
    turnTo();
    vi.advanceTimersByTime(60_000);
    pass(62);
    return Object.keys(coming);
  };
  expect(await askedAgain(() => sprite.loadHeadSpriteFrame(""))).toEqual([]);
  expect(await askedAgain(() => {})).toEqual([slow]);
  await answer(slow);
  expect(sprite.picture).toBe(slow);
  vi.useRealTimers();
});
