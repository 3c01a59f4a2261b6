/*
 * The loader runs here against a small made-up set of bundles, while pictures and skeletons come
 * from the real engine code. Most tests go through a helper that turns a callback into a promise
 * and checks how often and when it is called. Ownership is tested by the user counts of frames and
 * skeletons: each load adds one user, each release takes one away.
 */
import { expect, test, vi } from "vitest";
import { loadArtist } from "@/engine/assets/artist";
import { useFrame } from "@/engine/assets/frames";
import { MissingAsset, ResLoader } from "./ResLoader";

// Vitest lifts this call above the imports, so the loader already sees these bundles when it is
// first evaluated. Keys join kind and path, as in "text:words".
vi.mock("virtual:bundles", () => {
  const bundle = (files: object) => ({ files: vi.fn(async () => files), layouts: {} });
  const building = bundle({ "text:words": "four" });
  // Only the first opening of this bundle fails; later ones bring its files.
  building.files.mockRejectedValueOnce(new Error("no net"));
  return {
    pictures: {},
    default: {
      res: bundle({ "json:tables/a": '{"id":1}', "json:tables/b": "{", "text:words": "one|two" }),
      common: bundle({ "text:words": "three" }),
      building,
    },
  };
});

/** What the callback got, after all that may come has come. */
async function answers(ask: (answer: (error?: Error, asset?: unknown) => void) => void) {
  const heard = vi.fn();
  ask(heard);
  // An answer given during the call itself would fail here.
  expect(heard).not.toHaveBeenCalled();
  // The pause leaves time for a wrong second answer to show up in the count.
  await new Promise((done) => setTimeout(done, 5));
  expect(heard).toHaveBeenCalledTimes(1);
  return heard.mock.calls[0];
}

test("each call is answered once: with what lies there, or with an error", async () => {
  const words = (path: string) => answers((answer) => ResLoader.load(null, path, "text", answer));
  expect((await words("building/words"))[0]).toMatchObject({ message: "no net" });
  // The failed opening is not remembered: the same request now succeeds.
  expect(await words("building/words")).toEqual([undefined, "four"]);
  expect(await words("words")).toEqual([undefined, "one|two"]);
  expect(await words("common/words")).toEqual([undefined, "three"]);
  expect((await words("nothing"))[0]).toBeInstanceOf(MissingAsset);
  expect((await words("battle/nothing"))[0]).toBeInstanceOf(MissingAsset);
  // "tables/a" exists only as json, so as text it is missing, and one missing asset fails the
  // whole list.
  const both = await answers((answer) => ResLoader.load("res", ["words", "tables/a"], "text", answer));
  expect(both[0]).toBeInstanceOf(MissingAsset);
});

test("a folder comes by the names in it; an empty list opens the bundle", async () => {
  expect(await answers((answer) => ResLoader.loadDir("common", "/", "text", answer))).toEqual([
    undefined,
    { words: "three" },
  ]);
  // Table a is fine, but b holds just "{", and one unreadable file fails the folder.
  const broken = await answers((answer) => ResLoader.loadDir(null, "tables", "json", answer));
  expect(broken[0]?.message).toContain("assets/res/tables/b.json");
  expect(await answers((answer) => ResLoader.preLoad("common", [], "prefab", answer))).toEqual([
    undefined,
    undefined,
  ]);
});

test("a picture is the caller's until it is given back, once for each time that it was loaded", async () => {
  const load = () => answers((answer) => ResLoader.load(null, "ui/map", "picture", answer));
  const users = () => {
    // Looking up the frame counts as a use itself, so that one is taken off again and only the
    // loader's holds remain.
    const frame = useFrame("res/ui/map");
    return --frame.users;
  };
  await load();
  await load();
  expect(users()).toBe(2);
  ResLoader.releaseRes(null, "ui/map");
  expect(users()).toBe(1);
  ResLoader.releaseDir(null, "ui");
  // Nothing is held by now, so this must not push the count below 0.
  ResLoader.releaseRes(null, ["ui/map", "ui/other"]);
  expect(users()).toBe(0);
  // The second round adds a hold and then lets the earlier one go, so the count stays at 1 where
  // two loads would make 2.
  for (let i = 0; i < 2; i++) await answers((answer) => ResLoader.preLoad(null, "ui/map", "picture", answer));
  expect(users()).toBe(1);
  ResLoader.releaseRes(null, "ui/map");
  expect(users()).toBe(0);
});

test("the pictures of a folder are drawn ahead and kept, also in a bundle without files", async () => {
  await loadArtist();
  const users = () => --useFrame("battle/common/bar_blood_hero01").users;
  await new Promise((done) =>
    ResLoader.preLoadDir(null, "battle/common", "picture", (...[error]) => done(error)),
  );
  expect(users()).toBe(1);
  ResLoader.releaseDir(null, "battle/common");
  expect(users()).toBe(0);
});

test("sounds, skeletons, effects and materials need no file", async () => {
  expect(await ResLoader.fetch("audio", "bgm10002", "sound")).toBe("audio/bgm10002");
  expect(await ResLoader.fetch(null, "material/hit_flash", "material")).toBe("material/hit_flash");
  await expect(ResLoader.fetch(null, "material/velvet", "material")).rejects.toThrow(MissingAsset);
  // A missing layout under "effect/" is answered with a shared substitute instead of an error.
  expect((await ResLoader.fetch(null, "effect/tx_new", "prefab")).root.name).toBe("effect");
  const skeleton = await ResLoader.fetch(null, "spine/flag", "skeleton");
  expect(skeleton.users).toBe(1);
  ResLoader.releaseRes(null, "spine/flag");
  expect(skeleton.users).toBe(0);
});

test.each(["ui/items/", "ui/items/undefined"])(
  "the picture %s, which has no name, is empty",
  async (path) => {
    await loadArtist();
    expect((await ResLoader.fetch(null, path, "picture")).width).toBe(0);
  },
);
