/*
 * Drives one Holding through three requests and logs loads (+) and releases (-), so that their
 * order can be compared.
 */
import { expect, test } from "vitest";
import { eventually } from "@/engine/testing";
import { Holding } from "./Holding";

test("a next fight loads only what is new, and what is given up on its way goes once it has come", async () => {
  const log: string[] = [];
  let arrive = () => {};
  const slow = new Promise<void>((done) => {
    arrive = done;
  });
  const holding = new Holding(
    async (name) => {
      log.push(`+${name}`);
      if (name === "slow") await slow;
    },
    (name) => log.push(`-${name}`),
  );
  await holding.hold(["bow", "ice"]);
  // Not awaited, since "slow" cannot come before arrive() is called; the next hold drops it and so
  // need not wait for it.
  holding.hold(["bow", "slow"]);
  await holding.hold(["bow"]);
  expect(log).toEqual(["+bow", "+ice", "+slow", "-ice"]);
  arrive();
  await eventually(() => expect(log.at(-1)).toBe("-slow"));
});
