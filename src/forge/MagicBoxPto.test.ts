/*
 * Runs the forge without a screen, from striking a ticket to selling, and checks the red dot of
 * its level. Time moves only through `pass`, and the server's answers are handler calls. Listeners
 * note events in `heard`, whose order shows what the home screen would have been told.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { engine } from "@/engine/Engine";
import { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { TableManager } from "@/foundation/service/TableManager";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ItemPto } from "@/home/items/ItemPto";
import { MagicalPto } from "./MagicalPto";
import { MagicBoxPto, OpenBoxState } from "./MagicBoxPto";
import type { MagicalInfo } from "./protocol";

const TICKET = 103000;
const MONEY = 101001;

/** What the home screen has heard of the drum. */
let heard: string[];

/**
 * Both magicals of a test share one template and force; only id and quality tell them apart.
 */
const forged = (sbid: string, qua: number): MagicalInfo => {
  return { sbid, sbTmpId: 241101, qua, grade: 1, force: [0, 10], extra: "{}", isSkills: [] };
};

/** Frames pass, and between them all that waits for a timer goes on. */
async function pass(seconds: number) {
  // One second is 20 frames of 0.05. The two awaits let promise continuations run, so that a step
  // waiting for a timer can set its next one before the following frame.
  for (let i = 0; i < seconds * 20; i++) {
    GlobalSchedule.Instance.update(0.05);
    await Promise.resolve();
    await Promise.resolve();
  }
}

beforeAll(async () => {
  vi.spyOn(console, "log").mockReturnValue();
  await TableManager.Instance.init();
  engine.run(new Node("scene"));
  ViewManager.Instance.init();
  const { GAME_ACTION_PLAY, DRUM_ACTION_UPDATE, BOX_UPDATE, BOX_CHANGE } = EventConfig;
  // This event brings the name of the effect to play, so the name is noted; the events below are
  // noted by their own names. The listeners read the variable `heard` itself, which is why a test
  // may replace the array.
  EventManager.Instance.on(GAME_ACTION_PLAY, (name: string) => heard.push(name), {});
  for (const event of [DRUM_ACTION_UPDATE, BOX_UPDATE, BOX_CHANGE])
    EventManager.Instance.on(event, () => heard.push(event), {});
});

beforeEach(() => {
  heard = [];
  ItemPto.rpc_client_item_list([{ id: TICKET, amount: 1 }]);
  // Nothing is sent; the test decides when and how the server answers.
  MagicBoxPto.rpc_server_mbox_open = vi.fn();
  MagicBoxPto.rpc_client_mbox_info({ mis: [] });
});

test("a ticket is struck into a magical that the player swaps in and sells the old one of", async () => {
  expect(MagicBoxPto.clickBox()).toBe(true);
  await pass(1.2);
  // No answer has come yet, so the forge remains in `CLICK` even though the time has passed.
  expect([heard.length, MagicBoxPto.state]).toEqual([6, OpenBoxState.CLICK]);

  // The magicals come before the slot, which refers to them only by id.
  MagicalPto.rpc_client_magical_list([forged("new", 3), forged("old", 1)]);
  MagicBoxPto.rpc_client_mbox_info({ mis: [{ index: 1, openId: "new", swapId: "" }] });
  MagicBoxPto.rpc_client_mbox_open(1, 1);
  await pass(3);
  const effects = heard.filter((name) => name.startsWith("tx"));
  expect(effects).toEqual(["tx_ui_dz_01", "tx_ui_dz_02", "tx_ui_dz_03"]);
  expect([heard.at(-1), MagicBoxPto.state]).toEqual(["box_update", OpenBoxState.END]);

  // After the swap "new" is worn and "old" lies in the slot, so the sale below concerns the old
  // one.
  MagicBoxPto.rpc_client_mbox_swap({ index: 1, openId: "new", swapId: "old" });
  expect([heard.at(-1), MagicBoxPto.getBoxId()?.swapId]).toEqual(["box_change", "old"]);
  MagicBoxPto.rpc_server_mbox_sell = vi.fn();
  MagicBoxPto.sellBox([1]);
  MagicBoxPto.rpc_client_mbox_sell([1], 1);
  expect([MagicBoxPto.getBoxId(), MagicBoxPto.state]).toEqual([undefined, OpenBoxState.WAIT]);
  expect(heard.slice(-2)).toEqual(["drum_action_update", "box_update"]);
});

test("without a ticket nothing is struck; a refusal and a loss of the connection bring the drum back", async () => {
  // Result 2 is a refusal, where 1 above was a success. Both failures must end the stroke at once.
  for (const fail of [
    () => MagicBoxPto.rpc_client_mbox_open(1, 2),
    () => EventManager.Instance.emit(EventConfig.GAME_NETWORK_DISCONN),
  ]) {
    MagicBoxPto.clickBox();
    fail();
    expect(heard.at(-1)).toBe("drum_action_update");
    heard = [];
    // Silence for two more seconds proves that no timer of the broken stroke goes on.
    await pass(2);
    expect([heard, MagicBoxPto.state]).toEqual([[], OpenBoxState.WAIT]);
  }
  // The server may have forged all the same.
  EventManager.Instance.emit(EventConfig.GAME_RECONNECT);
  expect(heard).toEqual(["box_update", "drum_action_update"]);
  ItemPto.rpc_client_item_list([]);
  ItemPto.checkItemEnough = () => false;
  expect(MagicBoxPto.clickBox()).toBe(false);
});

test("the level's dot shows while the next level can be paid", () => {
  // A locked forge leaves its dot untouched, so the mission is set far enough to open it.
  PlayerProgress.mainMission = () => 999;
  expect(openLock(UnLockConfig.DZT)).toBe("");
  const level = { grade: 1, stage: 0, endTime: 0 };
  // The money has to arrive first: the dot is worked out from the holdings when the level comes
  // in.
  const dotWith = (money: number) => {
    ItemPto.rpc_client_item_list([{ id: MONEY, amount: money }]);
    MagicBoxPto.rpc_client_mbox_grade(level);
    return RedDotManager.Instance.isRedDot("Main|box");
  };
  // The stage costs 200, and exactly that much is enough.
  expect([dotWith(199), dotWith(200)]).toEqual([false, true]);
  // The level now has all its stages, so no stage is left to pay for and the dot goes out despite
  // the money.
  level.stage = 1;
  expect(dotWith(200)).toBe(false);
});
