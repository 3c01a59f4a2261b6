/*
 * Drives the deploy phase from finger to request: touches and the clock are moved by hand, while
 * the layer, its Deployer and the bar model do their real work. Requests and tips are caught in
 * one list, so a test checks their order as well as their content. Each test calls begin first,
 * which stages an empty map and a bar with generals 201001 and 202010 and twelve soldiers of sid
 * 101.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { engine } from "@/engine/Engine";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TipsManager } from "@/foundation/dialog/TipsManager";
import { EventManager } from "@/foundation/service/EventManager";
import { openEmptyScene } from "@/foundation/view/testing";
import { BattleType } from "../BattleType";
import { DeployBarModel } from "../hud/DeployBarModel";
import { FightObject } from "../map/FightObject";
import { FightSide } from "../map/GameObjConst";
import type { WireTile } from "../map/MapConst";
import { MapUtil } from "../map/MapUtil";
import { SfightUserPto } from "../room/SfightUserPto";
import { sideOf } from "../testing";
import type { BattleDisplay } from "./BattleDisplay";
import type { BattleObjectLayer } from "./BattleObjectLayer";
import { general, leaveFight, pass, send, soldier, stageFight } from "./testing";

let layer: BattleObjectLayer;
let bar: DeployBarModel;
/** The requests to the battle server, and the tips. */
let sent: string[];

function begin(type = BattleType.PvEUnify) {
  const { generals } = sideOf([201001, 202010]);
  bar = new DeployBarModel(generals, [{ sid: 101, cnt: 12, grade: 1 }]);
  layer = stageFight([], type);
  // Set after the fight is staged, which works because the Deployer asks for the display at each
  // use instead of keeping it.
  layer.display = bar as Partial<BattleDisplay> as BattleDisplay;
}

/**
 * A wire tile is column first: [3, 10] is column 3, row 10. dropAt turns the world point back into
 * that tile.
 */
const at = (tile: WireTile) => layer.node.toWorld(MapUtil.wire2xy(tile));
const units = () => layer.node.getComponentsInChildren(FightObject);
const dropAll = () => EventManager.Instance.emit(EventConfig.BATTLE_DROP_ALL_SOLDIER);

function touch(tile: WireTile, seconds = 0) {
  engine.touches.begin(1, at(tile));
  pass(seconds);
  engine.touches.end(1, at(tile));
}

beforeEach(async () => {
  await openEmptyScene();
  sent = [];
  // The tile is an array, so the template joins it with a comma: "201001 3,10".
  for (const sender of [
    "rpc_server_sfight_user_assign_general",
    "rpc_server_sfight_user_assign_soldier",
  ] as const)
    vi.spyOn(SfightUserPto, sender).mockImplementation((id, tile) => void sent.push(`${id} ${tile}`));
  vi.spyOn(TipsManager.Instance, "showTips").mockImplementation((tip) => void sent.push(tip));
});
afterEach(leaveFight);

test("a touch deploys up to the last row of the area, until the server ends the fight", () => {
  begin();
  touch([3, 11]);
  touch([3, 10]);
  layer.onServerEnd();
  touch([3, 10]);
  expect(sent).toEqual(["此区域不可下兵", "201001 3,10"]);
});

test("a held touch repeats after half a second, where the finger is now", () => {
  begin();
  bar.curSelectIndex = 2;
  touch([1, 1], 0.45);
  engine.touches.begin(1, at([2, 2]));
  // The first repeat is due at 0.5 + 0.2 = 0.7 s, so 0.6 adds nothing yet. The next 0.4 cover the
  // ticks at 0.7 and 0.9, both on the tile the finger has moved to.
  pass(0.6);
  engine.touches.move(1, at([5, 5]));
  pass(0.4);
  engine.touches.end(1, at([5, 5]));
  pass(1);
  expect(sent).toEqual(["101 1,1", "101 2,2", "101 5,5", "101 5,5"]);
});

test("a finger that rests after the last unit is out is told so once", () => {
  begin();
  dropAll();
  pass(3);
  sent.length = 0;
  touch([1, 1], 2);
  expect(new Set(sent)).toEqual(new Set(["所有武将和士兵均已出征"]));
  // At most two tips: one from the press, one from the first repeat, which then clears its own
  // timer.
  expect(sent.length).toBeLessThan(3);
});

test("the server's records bind dropped units in their order, and make new ones only when none waits", () => {
  begin();
  for (const col of [1, 2, 3, 4]) touch([col, 1]);
  const dropped = units();
  // No soldier of sid 104 waits, yet record 79 is swallowed, because soldiers of sid 101 still do.
  for (const record of [
    general(57, 202010, [2, 1], FightSide.SideAttack),
    soldier(79, 104, [0, 0]),
    soldier(80, 101, [3, 1]),
    soldier(81, 101, [4, 1]),
  ])
    send("CREATE_OBJ", record);
  expect(dropped.map(({ fid }) => fid)).toEqual([0, 57, 80, 81]);
  expect(units()).toHaveLength(4);
  // The soldier queues are empty now, so the same kind of record makes a new unit.
  send("CREATE_OBJ", soldier(82, 104, [0, 0]));
  expect(units()).toHaveLength(5);
});

test("a drop-all that begins with soldiers sends them at once and the generals a second later, once only", () => {
  begin();
  bar.curSelectIndex = 2;
  dropAll();
  dropAll();
  touch([1, 1], 1);
  expect(sent).toEqual([15, 14, 13, 12, 11, 10, 9, 8, 7, 6, 6, 6].map((col) => `101 ${col},8`));
  // The generals are due at 1.1 and 1.2 s, and the tick at 1.3 finds the bar empty and frees
  // touches again.
  pass(0.4);
  touch([1, 1]);
  expect(sent.slice(12)).toEqual(["201001 8,5", "202010 13,5", "所有武将和士兵均已出征"]);
  expect(
    units()
      .slice(0, 2)
      .map(({ gid }) => gid),
  ).toEqual([201001, 202010]);
});

test("a drop-all that begins with a general leaves nobody behind, and no soldier's place empty", () => {
  begin();
  dropAll();
  pass(1);
  // The soldier slot comes up between the two generals, so each tick has to look at the type anew.
  expect(sent.slice(0, 2)).toEqual(["201001 8,5", "101 15,8"]);
  expect(bar.totalDropLeftCount).toBe(0);
});

test("in the defence war the player only watches", () => {
  begin(BattleType.DefensePavilion);
  touch([1, 1]);
  dropAll();
  pass(1);
  expect(sent).toEqual([]);
});
