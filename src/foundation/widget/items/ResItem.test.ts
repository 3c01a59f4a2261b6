/*
 * Runs a `ResItem` in an empty scene and reads the text of its count label. `PlayerBag.count` is
 * replaced by a function that answers `held` for whatever id it is asked. `receive` therefore sets
 * `held` before it emits the update event, because the counter reads the bag while it hears the
 * event.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Label } from "@/engine/components/Label";
import { engine } from "@/engine/Engine";
import { build } from "@/engine/layout";
import { EventConfig } from "@/foundation/config/EventConfig";
import { counter } from "@/foundation/kit/items";
import { EventManager } from "@/foundation/service/EventManager";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { openEmptyScene, press } from "@/foundation/view/testing";
import { PlayerBag } from "./PlayerBag";
import { ResItem } from "./ResItem";

const YUANBAO = 101000;
const GOLD = 101001;

let held: number;
let item: ResItem;
const shown = () => item.node.find("count")!.getComponent(Label)!.text;
const receive = (amount: number, itemId = YUANBAO) => {
  held = amount;
  EventManager.Instance.emit(EventConfig.ITEM_COUNTS_UPDATE, itemId);
};

beforeEach(async () => {
  await openEmptyScene();
  held = 120_000;
  PlayerBag.count = () => held;
  item = engine.scene.addChild(build(counter("res"))).getComponent(ResItem)!;
});

test("a counter follows what the player holds of its currency, also while it is hidden", () => {
  item.setResType(YUANBAO, 50);
  expect(shown()).toBe("12万/50");
  // The event names another currency, so the counter keeps its text although the bag already
  // answers 7.
  receive(7, GOLD);
  expect(shown()).toBe("12万/50");
  item.node.active = false;
  receive(8);
  item.node.active = true;
  expect(shown()).toBe("8/50");
});

test("a counter that was given another amount keeps it", () => {
  item.setIcon(YUANBAO);
  item.setCounts(5);
  receive(9);
  expect(shown()).toBe("5");
  // The event with 9 was ignored while the given 5 stood; this call ends that state and reads the
  // bag at once.
  item.setResType(YUANBAO);
  expect(shown()).toBe("9");
});

test("its plus leads to where the currency is bought, unless the owner knows better", () => {
  const recharge = vi.spyOn(JumpViewUtils, "gotoRecharge").mockReturnValue(true);
  const shop = vi.spyOn(JumpViewUtils, "gotoResShop").mockReturnValue(true);
  const own = vi.fn();
  item.setResType(YUANBAO);
  press("btnAdd");
  item.setResType(GOLD);
  press("btnAdd");
  item.bindCallBack(own, item, "buy");
  press("btnAdd");
  expect(recharge.mock.calls).toEqual([[]]);
  expect(shop.mock.calls).toEqual([[]]);
  // The currency is still GOLD at the third press, so a bound handler goes before both shops.
  expect(own.mock.calls).toEqual([["buy"]]);
});
