import { beforeEach, expect, test, vi } from "vitest";
import { useFrame } from "@/engine/assets/frames";
import { engine } from "@/engine/Engine";
import { Node } from "@/engine/Node";
import { TableManager } from "@/foundation/service/TableManager";
import { SpriteExtends } from "./SpriteExtends";

let sprite: SpriteExtends;
/** Web pictures on their way, by address: answers whether it can be had. */
let coming: Record<string, (here: boolean) => void>;

beforeEach(() => {
  engine.run(new Node("scene"));
  sprite = engine.scene.addComponent(SpriteExtends);
  coming = {};
  vi.stubGlobal(
    "Image",
    class {
      src = "";
      decode = () =>
        new Promise<void>((done, fail) => {
          coming[this.src] = (here) => (here ? done() : fail(new Error()));
        });
    },
  );
});

const answer = async (address: string, here = true) => {
  coming[address](here);
  await new Promise((done) => setTimeout(done));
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
  const everybodys = ["77", "", "item_5"].map(show);
  expect(everybodys).toEqual(Array(3).fill("common/atlas/generalHead/user_default"));
});

test("of two heads asked for only the last one shows, and one that failed can be asked for again", async () => {
  const [first, second] = ["https://a.test/1.jpg", "https://a.test/2.jpg"];
  const shown = vi.fn();
  sprite.loadHeadSpriteFrame(first, shown);
  sprite.loadHeadSpriteFrame(second, shown);
  await answer(second);
  await answer(first);
  expect({ picture: sprite.picture, shown: shown.mock.calls.length }).toEqual({ picture: second, shown: 1 });

  sprite.loadHeadSpriteFrame(first, shown);
  await answer(first, false);
  expect({ picture: sprite.picture, src: sprite.src, shown: shown.mock.calls.length }).toEqual({
    picture: second,
    src: second,
    shown: 1,
  });
  sprite.loadHeadSpriteFrame(first, shown);
  await answer(first);
  expect({ picture: sprite.picture, shown: shown.mock.calls.length }).toEqual({ picture: first, shown: 2 });
});
