import { afterAll, beforeAll, expect, test } from "vitest";
import { Play } from "./setup/play";

let play: Play;
beforeAll(async () => {
  play = await Play.start("", 'localStorage.setItem("unity_auto_drop_soldier", "0")');
});
afterAll(() => play.end());

const views = () => play.views();

async function openEditor() {
  await play.click("btnCulture");
  await play.click("lblName", "军事");
  await play.click("btnEditor");
  await play.find("general");
}

/** The middle of a tile on the page, whose map is the node of this name. */
async function tilesOf(map: string) {
  const [left, top, width, height] = (await play.find(map)).rect;
  const size = width / 22;
  return {
    size,
    at: (col: number, row: number) => [left + (col + 0.5) * size, top + height - (row + 0.5) * size] as const,
  };
}

/** One finger from a tile to another; answers the draw calls of the frame before it lifts. */
async function drag(from: [number, number], to: [number, number]) {
  const { at } = await tilesOf("format_obj_layer");
  const { fingers } = play;
  const [x, y] = at(...to);
  const finger = fingers.down(at(...from));
  // A little further, since a step needs the whole width of a tile.
  await fingers.move(finger, [x + Math.sign(to[0] - from[0]), y - Math.sign(to[1] - from[1])], 150);
  const { drawCalls } = await play.stats();
  await fingers.up(finger);
  return drawCalls;
}

/** Where buildings and generals stand on a map, in half tiles. */
async function layoutOn(map: string) {
  const { size, at } = await tilesOf(map);
  const [left, bottom] = at(-0.5, -0.5);
  const nodes = await play.page.evaluate(() => window.game!.nodes());
  const half = (length: number) => Math.round((2 * length) / size);
  return nodes
    .filter(({ path, name }) => path.endsWith(`/${map}/${name}`))
    .map(({ name, rect: [x, y, width, height] }) =>
      [
        name === "general" ? name : "building",
        half(x + width / 2 - left),
        half(bottom - y - height / 2),
      ].join(),
    )
    .sort();
}

test("a base is laid out and saved, met as it is in a fight, and kept", async () => {
  await play.login("builder");
  await openEditor();
  const before = await layoutOn("format_obj_layer");
  await play.click("btnRecom");
  await play.find("lblWallLeft", "0");
  expect(await drag([2, 31], [1, 33])).toBeLessThanOrEqual(15);
  await drag([6, 19], [7, 17]);
  await drag([5, 35], [5, 35]);
  await play.click("btnRemove");
  await play.click("lblCounts", "41/42");
  await drag([10, 22], [13, 22]);
  await play.find("lblCounts", "42/42");
  const edited = await layoutOn("format_obj_layer");
  expect(edited).toEqual(expect.arrayContaining(["building,4,68", "building,21,45", "general,15,35"]));
  expect(edited).not.toEqual(before);

  await play.click("btnTry");
  await play.click("btnSure");
  await play.find("lblLeftTime");
  await expect.poll(() => layoutOn("objectLayer")).toEqual(edited);
  await play.execute("fight lose");
  await play.click("btnExit");
  await expect.poll(views).toEqual(["DEFENCE_FORMAT_EDITOR", "MILITARY_VIEW", "MAIN"]);

  await play.page.reload();
  // The account is remembered.
  await play.login("");
  await openEditor();
  expect(await layoutOn("format_obj_layer")).toEqual(edited);
});
