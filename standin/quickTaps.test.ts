import { beforeAll, expect, test, vi } from "vitest";
import { engine } from "@/engine/Engine";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { ViewManager } from "@/foundation/view/ViewManager";
import type { ViewKey } from "../tests/setup/samples";
import { WholeGame } from "../tests/setup/WholeGame";

/** Seconds of a frame, that a finger lies on a button, and from its lifting to the next tap. */
const FRAME = 1 / 60;
const PRESS = 0.08;
const PAUSE = 0.06;
/** What all these levels cost. */
const PRICES = [103003, 103005, 104000, 106000];

vi.setConfig({ hookTimeout: 120_000, testTimeout: 120_000 });

let game: WholeGame;
let sent: string[];
beforeAll(async () => {
  for (const kind of ["log", "warn", "error"] as const) vi.spyOn(console, kind).mockReturnValue();
  game = await WholeGame.start("quick");
  sent = game.hearRequests();
  game.tell(...PRICES.map((item) => `add item ${item} 1000000`));
  await game.pass(2);
});

test.each<[ViewKey, button: string, request: string]>([
  ["MILITARY_VIEW", "btnUp", "rpc_server_building_upgrade"],
  ["SEAL_VIEW", "btnLevelUp", "rpc_server_jiangyin_upgrade"],
  ["TALENT_LEVEL", "btnBuy", "rpc_server_talent_upscore"],
  ["HORSE", "btnStrength", "rpc_server_horse_upgrade"],
])("ten quick taps raise something in %s by nine levels at least", async (key, button, request) => {
  await game.goHome();
  await game.show(key);
  game.tell("lag 150");
  await game.pass(1);
  const { x, y, width, height } = ViewManager.Instance.getView(ViewConfig[key])!.node.seek(button)!.worldBox;
  const point = { x: x + width / 2, y: y + height / 2 };
  sent.length = 0;
  for (let tap = 0; tap < 10; tap++) {
    engine.touches.begin(1, point);
    await game.pass(PRESS, FRAME);
    engine.touches.end(1, point);
    await game.pass(PAUSE, FRAME);
  }
  await game.pass(1);
  game.tell("lag");
  expect(sent.filter((name) => name === request).length).toBeGreaterThanOrEqual(9);
});
