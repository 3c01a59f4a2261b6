import { expect, test } from "vitest";
import { engine } from "./Engine";
import { ease, tween, tweenCount } from "./tween";

const pass = (steps: number) => {
  for (let i = 0; i < steps; i++) engine.step(0.1);
};

test("movements follow one another, side by side where asked, and tell their progress", () => {
  const coin = { x: 0, y: 0 };
  const flag = { angle: 0 };
  const said: (string | number)[] = [];
  tween(coin)
    .along(0.2, { x: 10, y: 40 }, { x: 20, y: 0 })
    .call(() => said.push("landed"))
    .together(
      tween(coin).by(0.2, { y: -10 }, ease.quadIn),
      tween(flag).to(0.3, { angle: 9 }, ease.linear, (share) => said.push(Number(share.toFixed(2)))),
    )
    .call(() => said.push("over"))
    .start();
  expect(coin).toEqual({ x: 0, y: 0 });
  pass(1);
  expect(coin).toEqual({ x: 10, y: 20 });
  pass(6);
  expect(coin).toEqual({ x: 20, y: -10 });
  expect(flag.angle).toBe(9);
  expect(said.at(0)).toBe("landed");
  expect(said.slice(-2)).toEqual([1, "over"]);
  expect(tweenCount()).toBe(0);
});
