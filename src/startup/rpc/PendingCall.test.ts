import { beforeEach, expect, test, vi } from "vitest";
import { Button } from "@/engine/components/Button";
import { engine } from "@/engine/Engine";
import type { Point } from "@/engine/geometry";
import { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { setUsable } from "@/foundation/view/habits";
import { hearTips, touchDown } from "@/foundation/view/testing";
import { Network } from "./Network";
import { PendingCall } from "./PendingCall";
import { c2s, s2c } from "./RPCDecotator";
import { hearRequests, passOverRequests } from "./testing";
import {
  choice,
  int,
  named,
  once,
  onceEach,
  procedures,
  repeatable,
  result,
  type Send,
  slowly,
} from "./vocabulary";

const friend = named("friend", int);
const calls = procedures({
  rpc_server_buy: once("rpc_client_buy", int),
  rpc_client_buy: [result("购买失败")],
  rpc_server_swap: once("rpc_client_swap"),
  rpc_client_swap: [result("交换失败", 1)],
  rpc_server_gift: onceEach("rpc_client_gift", friend),
  rpc_client_gift: [friend],
  rpc_server_wear: choice("rpc_client_wear", int),
  rpc_client_wear: [],
  rpc_server_pay: slowly(once("rpc_client_pay")),
  rpc_client_pay: [],
  rpc_server_news: repeatable(),
  rpc_client_news: [],
  rpc_server_praise: once("rpc_client_news"),
});

/** What the answers belonged to: each the arguments of its request. */
const answered: unknown[] = [];

class ShopPto {
  @c2s(calls) static rpc_server_buy: Send<typeof calls.rpc_server_buy>;
  @c2s(calls) static rpc_server_swap: Send<typeof calls.rpc_server_swap>;
  @s2c(calls) static rpc_client_swap(_result: number) {}
  @c2s(calls) static rpc_server_gift: Send<typeof calls.rpc_server_gift>;
  @c2s(calls) static rpc_server_wear: Send<typeof calls.rpc_server_wear>;
  @c2s(calls) static rpc_server_pay: Send<typeof calls.rpc_server_pay>;
  @c2s(calls) static rpc_server_news: Send<typeof calls.rpc_server_news>;
  @c2s(calls) static rpc_server_praise: Send<typeof calls.rpc_server_praise>;
  @s2c(calls) static rpc_client_gift(_friend: number) {
    answered.push(PendingCall.answeredArgs(ShopPto.rpc_server_gift)?.[0]);
  }
  @s2c(calls) static rpc_client_buy(_result: number) {
    answered.push(PendingCall.answeredArgs(ShopPto.rpc_server_buy)?.[0]);
  }
  @s2c(calls) static rpc_client_news() {}
}

let tips: string[];
let now = 0;
beforeEach(() => {
  hearRequests();
  GlobalSchedule.Instance.now = () => now;
  tips = hearTips();
  answered.length = 0;
});
const pass = (seconds: number) => {
  now += seconds * 1000;
  GlobalSchedule.Instance.update(seconds);
};
/** The server answers a question that has left after all orders. */
const passOver = () => {
  ShopPto.rpc_server_news();
  passOverRequests();
};

test.each([
  ["its answer", () => ShopPto.rpc_client_buy(1), true],
  ["a lost connection", () => EventManager.Instance.emit(EventConfig.GAME_NETWORK_DISCONN), true],
  ["a new login", () => EventManager.Instance.emit(EventConfig.USER_LOGIN_FINISH), true],
  ["the answer to a later request", passOver, true],
  ["a minute", () => pass(60), false],
  ["another push", () => ShopPto.rpc_client_news(), false],
])("a purchase is sent once; after %s again: $2", (_, happen, isFree) => {
  expect([ShopPto.rpc_server_buy(1), ShopPto.rpc_server_buy(1)]).toEqual([true, false]);
  happen();
  expect(ShopPto.rpc_server_buy(1)).toBe(isFree);
});

/** When an answer comes; `LATE` is under a finger that has waited for it. */
type Moment = "under the finger" | "after the tap" | "late" | "never";
const [UNDER, AFTER, LATE, NONE] = ["under the finger", "after the tap", "late", "never"] satisfies Moment[];

test.each<[string, answers: Moment[], orders: number]>([
  ["a double tap is one order, if the answer comes under its second finger", [NONE, UNDER], 1],
  ["so it is if the answer comes after both", [NONE, AFTER], 1],
  ["and if the player has waited before he tapped again", [NONE, LATE], 1],
  ["whoever comes again after the answer has meant it", [AFTER, AFTER], 2],
  ["whoever taps on and on loses the second tap alone", [NONE, UNDER, NONE, UNDER, NONE, UNDER], 5],
  ["and none of those that come an instant before the answer", [AFTER, NONE, AFTER, AFTER, AFTER], 5],
  ["but of many that have to wait only one", [AFTER, NONE, NONE, NONE], 3],
  ["and whoever has got nothing yet has only lost patience", [NONE, NONE, NONE], 1],
])("%s", (_, answers, orders) => {
  engine.run(new Node("scene"));
  const node = engine.scene.addChild(new Node("buy"));
  node.resize(100, 100);
  const sent: boolean[] = [];
  node.addComponent(Button).onClick(() => sent.push(ShopPto.rpc_server_buy(1)));
  const answer = () => {
    ShopPto.rpc_client_buy(1);
    engine.step(1 / 60);
  };
  for (const moment of answers) {
    if (moment === LATE) engine.step(1);
    touchDown(node.toWorld());
    if (moment === UNDER || moment === LATE) answer();
    engine.touches.end(1, node.toWorld());
    pass(0.1);
    if (moment === AFTER) answer();
  }
  for (const _ of answers) answer();
  expect(sent.filter(Boolean)).toHaveLength(orders);
});

/** Puts a finger somewhere, and lifts it there or elsewhere. */
function touch(from: Point, to = from) {
  engine.touches.begin(1, from);
  engine.touches.move(1, to);
  engine.touches.end(1, to);
}

const BUTTON = { x: 0, y: 0 };
const SLIDER = { x: 0, y: 200 };
test.each<[string, happen: (button: Button) => void, isSent: boolean]>([
  ["is sent once that has come", () => {}, true],
  [
    "not where the answer has left nothing to buy",
    (button) => button.scheduleOnce(() => setUsable(button, false)),
    false,
  ],
  ["nor while the player's finger lies on something else", () => engine.touches.begin(1, SLIDER), false],
  [
    "or drags the list in which the button lies",
    () => {
      engine.scene.touch.on("move", (finger) => finger.take(engine.scene), undefined, true);
      engine.touches.begin(1, BUTTON);
      engine.touches.move(1, SLIDER);
    },
    false,
  ],
  ["nor when he has touched nothing since", () => touch({ x: 300, y: 0 }), false],
  [
    "also if he is back",
    () => {
      touch(SLIDER);
      touch(BUTTON);
    },
    false,
  ],
  [
    "nor when something else has stood there for a moment",
    () => {
      engine.touches.ground.change();
      engine.step(0.1);
      engine.step(0.2);
    },
    false,
  ],
  [
    "nor half a second later",
    () => {
      for (let i = 0; i < 6; i++) engine.step(0.1);
    },
    false,
  ],
])("an order for which the tap has come before the last one's answer: %s", (_, happen, isSent) => {
  engine.run(new Node("scene"));
  const [button] = [BUTTON, SLIDER].map((place) => {
    const node = engine.scene.addChild(new Node("node"));
    Object.assign(node, place);
    node.resize(100, 100);
    return node.addComponent(Button);
  });
  const sent: boolean[] = [];
  button.onClick(() => sent.push(ShopPto.rpc_server_buy(1)));
  engine.touches.ground.settle();
  for (let tap = 0; tap < 3; tap++) {
    touch(BUTTON);
    if (!tap) ShopPto.rpc_client_buy(1);
  }
  sent.length = 0;
  happen(button);
  sent.length = 0;
  ShopPto.rpc_client_buy(1);
  engine.step(1 / 60);
  expect(sent).toEqual(isSent ? [true] : []);
});

test("a tap that waits is not lost when the next one comes before the answer is shown", () => {
  engine.run(new Node("scene"));
  const node = engine.scene.addChild(new Node("buy"));
  node.resize(100, 100);
  const sent: boolean[] = [];
  node.addComponent(Button).onClick(() => sent.push(ShopPto.rpc_server_buy(1)));
  engine.touches.ground.settle();
  for (let tap = 1; tap <= 4; tap++) {
    touch(BUTTON);
    if (tap !== 2) ShopPto.rpc_client_buy(1);
  }
  engine.step(1 / 60);
  expect(sent).toEqual([true, true, false, true, true]);
});

test("an order that cannot leave waits for nothing", () => {
  vi.spyOn(Network.prototype, "call").mockReturnValue(false);
  expect([ShopPto.rpc_server_buy(1), PendingCall.isAwaited]).toEqual([false, false]);
});

test("silence is looked into after five seconds, and only what is passed over is given up, aloud", () => {
  const heard: unknown[] = [];
  const { SERVER_SILENT, CALL_PASSED_OVER } = EventConfig;
  EventManager.Instance.on(SERVER_SILENT, () => heard.push("silence"), heard);
  EventManager.Instance.on(CALL_PASSED_OVER, (sender) => heard.push(sender), heard);
  ShopPto.rpc_server_buy(1);
  pass(4.9);
  expect(heard).toEqual([]);
  pass(0.2);
  expect({ heard, tips }).toEqual({ heard: ["silence"], tips: [] });
  ShopPto.rpc_server_news();
  const news = PendingCall.last;
  ShopPto.rpc_server_gift(1);
  news?.overtake();
  expect({ heard: heard.splice(0), tips: tips.splice(0) }).toEqual({
    heard: ["silence", ShopPto.rpc_server_buy, ShopPto.rpc_server_news],
    tips: ["服务器没有回应，请重试"],
  });
  ShopPto.rpc_server_news();
  // The answer to the gift may well be on its way.
  PendingCall.last?.overtake();
  expect({ heard, tips, awaitsGift: PendingCall.awaits(ShopPto.rpc_server_gift) }).toEqual({
    heard: [ShopPto.rpc_server_news],
    tips: [],
    awaitsGift: true,
  });
  EventManager.Instance.removeAll(heard);
});

test("an order is given up by the beat for which its silence asks, though frames are not quite in time", () => {
  ShopPto.rpc_server_buy(1);
  const isAsked = vi.fn(() => ShopPto.rpc_server_news());
  EventManager.Instance.on(EventConfig.SERVER_SILENT, isAsked, isAsked);
  now += 4_900;
  GlobalSchedule.Instance.update(5);
  EventManager.Instance.removeAll(isAsked);
  expect(isAsked).toHaveBeenCalledTimes(1);
  PendingCall.last?.overtake();
  expect(ShopPto.rpc_server_buy(1)).toBe(true);
});

test("a payment for which the server asks somebody else has a minute", () => {
  ShopPto.rpc_server_pay();
  passOver();
  expect(ShopPto.rpc_server_pay()).toBe(false);
  pass(61);
  passOver();
  expect(ShopPto.rpc_server_pay()).toBe(true);
});

test("whoever has to wait hears it: at once for something else, after a while for the same, then once a second", () => {
  const buy = (goods: number) => {
    ShopPto.rpc_server_buy(goods);
    return tips.length;
  };
  expect([buy(1), buy(1), buy(2), buy(2)]).toEqual([0, 0, 1, 1]);
  ShopPto.rpc_client_buy(1);
  buy(1);
  pass(1.1);
  expect([buy(1), buy(1)]).toEqual([2, 2]);
  pass(1);
  expect(buy(1)).toBe(3);
  // A button that waits for several orders says the same.
  const { rpc_server_buy, rpc_server_swap } = ShopPto;
  expect(PendingCall.holdsUp(rpc_server_swap)).toBe(false);
  pass(1);
  expect([PendingCall.holdsUp(rpc_server_swap, rpc_server_buy), tips.length]).toEqual([true, 4]);
  expect(new Set(tips)).toEqual(new Set(["请稍候"]));
});

test.each([
  [
    "a gift to each of many",
    (friend: number) => ShopPto.rpc_server_gift(friend),
    [true, false, true, false, false],
  ],
  [
    "what the player wears",
    (dress: number) => ShopPto.rpc_server_wear(dress),
    [true, false, true, false, true],
  ],
])("%s waits for the same one, and a choice only for its own repetition", (_, send, hasLeft) => {
  expect([1, 1, 2, 2, 1].map(send)).toEqual(hasLeft);
});

test("an answer belongs to the request that it names, else to the oldest, however late it comes", () => {
  for (const friend of [1, 2, 3]) ShopPto.rpc_server_gift(friend);
  for (const friend of [2, 4, 1]) ShopPto.rpc_client_gift(friend);
  ShopPto.rpc_server_buy(7);
  pass(16);
  ShopPto.rpc_client_buy(1);
  ShopPto.rpc_server_buy(8);
  passOver();
  ShopPto.rpc_client_buy(1);
  expect(answered).toEqual([2, 1, 3, 7, undefined]);
});

test("an order does not take the answer to an earlier question for its own", () => {
  ShopPto.rpc_server_news();
  const praise = () => ShopPto.rpc_server_praise();
  expect([praise(), praise()]).toEqual([true, false]);
  ShopPto.rpc_client_news();
  expect(praise()).toBe(false);
  ShopPto.rpc_client_news();
  expect(praise()).toBe(true);
});

test.each([
  [-1, ["购买失败", "交换失败"]],
  [0, ["购买失败", "交换失败"]],
  [1, ["bought", "swapped"]],
  [2, ["bought", "交换失败"]],
])("the code %i answers a purchase and a swap with %j", (code, heard) => {
  ShopPto.rpc_server_buy(1);
  PendingCall.afterLast(() => tips.push("bought"));
  ShopPto.rpc_client_buy(code);
  ShopPto.rpc_server_swap();
  PendingCall.afterLast(() => tips.push("swapped"));
  ShopPto.rpc_client_swap(code);
  expect(tips).toEqual(heard);
});
