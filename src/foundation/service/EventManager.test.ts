import { expect, test, vi } from "vitest";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "./EventManager";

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
  const names = Object.values(EventConfig);
  expect(new Set(names).size).toBe(names.length);
});

test("handlers hear an event in the order of subscription, each once", () => {
  const { bus, heard, a, b } = setUp();
  bus.on("x", b.hear, b);
  bus.on("x", a.hear, a);
  bus.on("x", b.hear, b);
  bus.on("y", a.hear, a);
  bus.emit("x", "!");
  expect(heard).toEqual(["b!", "a!"]);
});

test("off and removeAll take back what is theirs only", () => {
  const { bus, heard, a, b, c } = setUp();
  for (const ear of [a, b, c]) bus.on("x", ear.hear, ear);
  bus.on("y", a.hear, a);
  bus.on("z", b.hear, b);
  bus.off("x", b.hear, b);
  bus.removeAll(c);
  bus.emit("x");
  bus.off("y");
  bus.emit("y");
  bus.emit("z");
  expect(heard).toEqual(["a", "b"]);
});

test("handlers may leave and emit while an event is on its way", () => {
  const { bus, heard, a, b, c } = setUp();
  const once = () => {
    heard.push("once");
    bus.off("x", once, a);
    bus.removeAll(c);
    bus.emit("y");
  };
  bus.on("x", once, a);
  bus.on("x", c.hear, c);
  bus.on("x", b.hear, b);
  bus.on("y", a.hear, a);
  bus.emit("x");
  bus.emit("x");
  expect(heard).toEqual(["once", "a", "b", "b"]);
});

test("a handler that fails is logged and does not stop the others", () => {
  const { bus, heard, a } = setUp();
  const log = vi.spyOn(console, "error").mockImplementation(() => {});
  const fail = () => {
    throw new Error("no such general");
  };
  bus.on("x", fail, {});
  bus.on("x", a.hear, a);
  bus.emit("x");
  expect(heard).toEqual(["a"]);
  expect(log).toHaveBeenCalledOnce();
  log.mockRestore();
});
