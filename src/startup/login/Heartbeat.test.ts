/*
 * Drives a real Heartbeat with a clock moved by hand and a server that answers when told to. pass
 * moves the time, answer plays the server, and buy places an order whose result tells whether it
 * was sent or held back by one still waiting. The heartbeat's callback counts a loss and emits the
 * disconnection as GameConnection.renew does, which stops the beats until a test calls start
 * again.
 */
import { beforeEach, expect, test } from "vitest";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { hearTips } from "@/foundation/view/testing";
import { PayPto } from "@/startup/pay/PayPto";
import { hearRequests } from "@/startup/rpc/testing";
import { Heartbeat } from "./Heartbeat";
import { UserCmdPto } from "./UserCmdPto";

const events = EventManager.Instance;
const { GAME_NETWORK_DISCONN, GAME_RECONNECT } = EventConfig;
let now = 0;
let heartbeat: Heartbeat;
let beats: () => number;
let tips: string[];
let losses: number;

/**
 * The clock and the schedule must move together. Steps are whole seconds, so a beat due after 29.6
 * seconds leaves at 30.
 */
const pass = (seconds: number) => {
  for (let i = 0; i < seconds; i++) {
    now += 1000;
    GlobalSchedule.Instance.update(1);
  }
};
/** The server answers so many beats. */
const answer = (count = 1) => {
  for (let i = 0; i < count; i++) UserCmdPto.rpc_client_heartbeat(1000);
};
const buy = (gift = "gift") => PayPto.rpc_server_pay_by_voucher(gift, "");

GlobalSchedule.Instance.now = () => now;

beforeEach(() => {
  heartbeat = new Heartbeat(() => {
    losses++;
    events.emit(GAME_NETWORK_DISCONN);
  });
  const sent = hearRequests();
  beats = () => sent.filter(([name]) => name === "heartbeat").length;
  tips = hearTips();
  losses = 0;
  // The event manager and the schedule outlive a test: the disconnection stops the timers, and
  // removeAll keeps this heartbeat from hearing the next test's events.
  return () => {
    events.emit(GAME_NETWORK_DISCONN);
    events.removeAll(heartbeat);
  };
});

test("where no beat is ever answered, the connection is left for an order that waits, and for nothing else", () => {
  // The time that the server tells at the login answers nothing.
  answer();
  heartbeat.start();
  pass(45);
  expect({ beats: beats(), losses }).toEqual({ beats: 2, losses: 0 });
  buy();
  pass(14);
  expect({ isSent: buy(), losses }).toEqual({ isSent: false, losses: 0 });
  pass(2);
  expect({ losses, tips }).toEqual({ losses: 1, tips: ["请稍候"] });
});

test("where no beat is ever answered, a payment that is never confirmed costs nobody the connection", () => {
  heartbeat.start();
  PayPto.rpc_server_pay_confirm("paid");
  pass(300);
  expect(losses).toBe(0);
});

test("an order in the first seconds after a login is never taken for passed over by silence alone", () => {
  heartbeat.start();
  pass(4);
  buy();
  pass(5);
  expect({ isSent: buy(), losses }).toEqual({ isSent: false, losses: 0 });
  // The first beat left at 0, so its patience ends at 10, when the order has waited for 6 seconds.
  pass(1);
  expect({ losses, tips }).toEqual({ losses: 1, tips: ["请稍候"] });
});

test("notices a network that dies without a word, ten seconds after the first beat without an answer", () => {
  heartbeat.start();
  answer();
  pass(29);
  expect({ beats: beats(), losses }).toEqual({ beats: 1, losses: 0 });
  // The second beat leaves at 30 and its patience ends at 40: nothing is lost at 39, one
  // connection at 41.
  pass(10);
  expect({ beats: beats(), losses }).toEqual({ beats: 2, losses: 0 });
  // Whoever goes on asking puts nothing off.
  PayPto.rpc_server_pay_first_donate();
  pass(2);
  expect(losses).toBe(1);
  pass(60);
  expect({ beats: beats(), losses }).toEqual({ beats: 2, losses: 1 });
});

test.each([
  ["the server has a minute", () => {}, 60],
  ["a line has ten seconds where it was the network's", () => heartbeat.forgetSilence(), 10],
])("after a silence %s", (_, learn, seconds) => {
  heartbeat.start();
  answer();
  pass(40);
  learn();
  heartbeat.start();
  pass(seconds - 1);
  expect(losses).toBe(1);
  pass(1);
  expect(losses).toBe(2);
});

test("a server that needs now 5 and now 15 seconds throws its players out once, and a dead line is still left soon", () => {
  heartbeat.start();
  answer();
  // The first beat was answered above, so its 0 is shifted out as falsy without another answer.
  // The third beat needs 15 seconds against a patience of 10: the one loss. An answer after 5
  // seconds then lowers the patience from 60 to 6 * 5 = 30, which still covers 15.
  for (let second = 0, asked = 1, due = [0]; second < 600; second++) {
    while (asked < beats()) due.push(second + (asked++ % 2 ? 5 : 15));
    if (due[0] <= second && due.shift()) answer();
    const before = losses;
    pass(1);
    if (losses === before) continue;
    due = [];
    heartbeat.start();
  }
  expect(losses).toBe(1);
  pass(60);
  expect(losses).toBe(2);
});

test.each([
  ["refused late", () => PayPto.rpc_client_pay_clear(), ["请稍候", "创建订单失败"]],
  ["passed over", () => answer(), ["请稍候", "服务器没有回应，请重试"]],
  ["lost with the connection", () => pass(5), ["请稍候"]],
])("a purchase that is %s leaves once", (_, end, heard) => {
  heartbeat.start();
  answer();
  expect(buy()).toBe(true);
  pass(11);
  // The second beat left for the waiting order, so its answer would show that the server has
  // passed the order over.
  expect({ isSent: buy(), beats: beats() }).toEqual({ isSent: false, beats: 2 });
  end();
  expect({ isSent: buy(), tips }).toEqual({ isSent: true, tips: heard });
});

test("the answer to a beat that left before a purchase says nothing of it", () => {
  heartbeat.start();
  buy();
  // By now a second beat has left behind the order. Answers belong to beats in their order, so the
  // first one proves nothing.
  pass(6);
  answer();
  expect(buy()).toBe(false);
  answer();
  expect(buy()).toBe(true);
});

test("a connection that has come back stays", () => {
  heartbeat.start();
  events.emit(GAME_RECONNECT);
  answer();
  pass(12);
  expect(losses).toBe(0);
});
