/*
 * Records hooks as text and compares their order after each change to the tree. Nodes and
 * components reach for the page's one engine themselves, so the tests share it and begin with a
 * new scene and an empty log. Time passes only through direct calls of `step`, without frames or a
 * clock.
 */
import { beforeEach, expect, test } from "vitest";
import { Component } from "./Component";
import { engine } from "./Engine";
import { Node } from "./Node";

const log: string[] = [];

class Witness extends Component {
  name = "";
  override preload() {
    log.push(`${this.name} preload`);
  }
  override onLoad() {
    log.push(`${this.name} load`);
  }
  override onEnable() {
    log.push(`${this.name} enable`);
  }
  override start() {
    log.push(`${this.name} start`);
  }
  override onDisable() {
    log.push(`${this.name} disable ${this.node.activeInHierarchy}`);
  }
  override onDestroy() {
    log.push(`${this.name} destroy`);
  }
}

/**
 * Empties the log as it reads, so each check sees just the hooks since the one before.
 */
const said = () => log.splice(0).join(", ");

beforeEach(() => {
  engine.run(new Node("scene"));
  // `run` destroys the previous scene, whose destroy hooks wait for the end of a step; this one
  // lets them out before the log is emptied.
  engine.step(0);
  log.length = 0;
});

test("hooks run parent first, all loads of a tree before any enabling, starts one step later", () => {
  const parent = new Node("parent");
  parent.addComponent(Witness, { name: "parent" });
  parent.addChild(new Node("child")).addComponent(Witness, { name: "child" });
  engine.scene.addChild(parent);
  expect(said()).toBe("parent preload, child preload, parent load, child load, parent enable, child enable");
  engine.step(1 / 60);
  expect(said()).toBe("parent start, child start");
  parent.active = false;
  expect(said()).toBe("parent disable false, child disable false");
  parent.active = true;
  engine.step(1 / 60);
  expect(said()).toBe("parent enable, child enable");
  parent.destroy();
  expect(parent.isValid).toBe(false);
  expect(said()).toBe("parent disable false, child disable false");
  engine.step(1 / 60);
  expect(said()).toBe("parent destroy, child destroy");
});

test("a component added to an active node has its first hooks inside the call, and none more once destroyed", () => {
  const witness = engine.scene.addComponent(Witness, { name: "late" });
  expect(said()).toBe("late preload, late load, late enable");
  witness.destroy();
  engine.step(1 / 60);
  // The node stays active when only its component goes, hence `true`; `start` is skipped because
  // the component no longer runs when the step begins.
  expect(said()).toBe("late disable true, late destroy");
});

test("timers count from their arming, ignore a second arming and end with their component", () => {
  const clock = engine.scene.addComponent(Witness, { name: "clock" });
  const times: number[] = [];
  let now = 0;
  const note = () => times.push(Number(now.toFixed(2)));
  const pass = (seconds: number) => {
    for (let i = 0; i < Math.round(seconds * 60); i++) {
      now += 1 / 60;
      engine.step(1 / 60);
    }
  };
  clock.schedule(note, 0.2, 3, 1);
  pass(0.5);
  clock.schedule(note, 0.2, 3, 1);
  pass(3);
  // Repeat 3 makes four runs: at 1 s, then every 0.2 s up to 1.6. Had the second arming at 0.5 s
  // counted, the first run would come at 1.5.
  expect(times).toEqual([1, 1.2, 1.4, 1.6]);
  // The old timer went with its fourth run, so this arms a new one.
  clock.scheduleOnce(note, 1);
  clock.destroy();
  pass(2);
  expect(times).toHaveLength(4);
});
