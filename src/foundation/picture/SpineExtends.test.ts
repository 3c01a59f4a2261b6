/*
 * Checks when `loadSpine` calls `play` on a figure and when it only sets the fields, by counting
 * the calls through a spy.
 */
import { expect, test, vi } from "vitest";
import { engine } from "@/engine/Engine";
import { Node } from "@/engine/Node";
import { SpineExtends } from "./SpineExtends";

test("a figure that shows already only changes its animation", () => {
  engine.run(new Node("scene"));
  const figure = engine.scene.addComponent(SpineExtends);
  const play = vi.spyOn(figure, "play");
  const state = () => ({
    skeleton: figure.skeleton,
    animation: figure.animation,
    loop: figure.loop,
    plays: play.mock.calls.length,
  });
  figure.loadSpine("char/generalSpine/guanyu");
  // An empty path returns before anything changes, so the next call finds the same figure,
  // animation and loop and does nothing.
  figure.loadSpine("");
  figure.loadSpine("char/generalSpine/guanyu");
  expect(state()).toEqual({
    skeleton: "res/char/generalSpine/guanyu",
    animation: "stand",
    loop: true,
    plays: 0,
  });
  figure.loadSpine("char/generalSpine/guanyu", "attack", false);
  expect(state()).toEqual({
    skeleton: "res/char/generalSpine/guanyu",
    animation: "attack",
    loop: false,
    plays: 1,
  });
  // Another skeleton is set through the fields, so the count stays at 1.
  figure.loadSpine("battle/spine/drum");
  expect(state()).toEqual({ skeleton: "battle/spine/drum", animation: "stand", loop: true, plays: 1 });
});
