import { expect, test, vi } from "vitest";
import { engine } from "@/engine/Engine";
import { Node } from "@/engine/Node";
import { SpineExtends } from "./SpineExtends";

test("a figure that shows already only changes its animation", () => {
  engine.run(new Node("scene"));
  const figure = engine.scene.addComponent(SpineExtends);
  const play = vi.spyOn(figure, "play");
  const state = () => [figure.skeleton, figure.animation, figure.loop, play.mock.calls.length];
  figure.loadSpine("char/generalSpine/guanyu");
  figure.loadSpine("");
  figure.loadSpine("char/generalSpine/guanyu");
  expect(state()).toEqual(["res/char/generalSpine/guanyu", "stand", true, 0]);
  figure.loadSpine("char/generalSpine/guanyu", "attack", false);
  expect(state()).toEqual(["res/char/generalSpine/guanyu", "attack", false, 1]);
  figure.loadSpine("battle/spine/drum");
  expect(state()).toEqual(["battle/spine/drum", "stand", true, 1]);
});
