/*
 * Checks the event bus: order of calls, unsubscribing, changes during an emit, and failing
 * handlers. Tests of the bus take a new one from the setup, with listeners that write into one
 * shared list, so its entries show who was called and in which order.
 */
import { expect, test, vi } from "vitest";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "./EventManager";

const { FUNC_OPEN, TEST_EVENT: X, CROSS_DAY: Y, GAME_RECONNECT: Z } = EventConfig;

/** Writes down who heard what. */
class Ear {
  constructor(
    private name: string,
    private heard: string[],
  ) {}
  hear(word = "") {
    this.heard.push(this.name + word);
  }
}

function setUp() {
  const heard: string[] = [];
  const [a, b, c] = ["a", "b", "c"].map((name) => new Ear(name, heard));
  return { bus: new EventManager(), heard, a, b, c };
}

test("no two events share a name", () => {
  // The bus files listeners by name alone, so events sharing a name would reach each other's
  // handlers.
  const names = Object.values(EventConfig);
  expect(new Set(names).size).toBe(names.length);
});

test("handlers hear an event in the order of subscription, each once", () => {
  const { bus, heard, a, b } = setUp();
  bus.on(FUNC_OPEN, b.hear, b);
  bus.on(FUNC_OPEN, a.hear, a);
  // Same handler and owner as before: nothing is added, and b keeps its first place.
  bus.on(FUNC_OPEN, b.hear, b);
  bus.on(Y, a.hear, a);
  bus.emit(FUNC_OPEN, "!");
  expect(heard).toEqual(["b!", "a!"]);
});

test("off and removeAll take back what is theirs only", () => {
  const { bus, heard, a, b, c } = setUp();
  for (const ear of [a, b, c]) bus.on(X, ear.hear, ear);
  bus.on(Y, a.hear, a);
  bus.on(Z, b.hear, b);
  bus.off(X, b.hear, b);
  bus.removeAll(c);
  bus.emit(X);
  bus.off(Y);
  bus.emit(Y);
  bus.emit(Z);
  expect(heard).toEqual(["a", "b"]);
});

test("handlers may leave and emit while an event is on its way", () => {
  const { bus, heard, a, b, c } = setUp();
  const once = () => {
    heard.push("once");
    // The running emit still walks the old list, but c is marked inactive there and skipped. The
    // nested Y finishes before b hears X, and the second X reaches b alone.
    bus.off(X, once, a);
    bus.removeAll(c);
    bus.emit(Y);
  };
  bus.on(X, once, a);
  bus.on(X, c.hear, c);
  bus.on(X, b.hear, b);
  bus.on(Y, a.hear, a);
  bus.emit(X);
  bus.emit(X);
  expect(heard).toEqual(["once", "a", "b", "b"]);
});

test("a handler that fails is logged and does not stop the others", () => {
  const { bus, heard, a } = setUp();
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  const fail = () => {
    throw new Error("no such general");
  };
  // Subscribed first, so that a is reached only if the error is caught inside the loop.
  bus.on(X, fail, {});
  bus.on(X, a.hear, a);
  bus.emit(X);
  expect(heard).toEqual(["a"]);
  expect(log).toHaveBeenCalledOnce();
  log.mockRestore();
});
