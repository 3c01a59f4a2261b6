import { readdirSync, readFileSync } from "node:fs";
import { resolve } from "node:path";
import { expect, test } from "vitest";
import { EventConfig } from "@/foundation/config/EventConfig";
import { templates } from "./templates";

const src = resolve(import.meta.dirname, "../..");
const code = readdirSync(src, { recursive: true, encoding: "utf8" })
  .filter((path) => path.endsWith(".ts") && !path.endsWith(".test.ts"))
  .map((path) => readFileSync(`${src}/${path}`, "utf8"))
  .join("\n");

/** Events that are raised by name, directly or through a function that is handed them. */
const raised = new Set(
  [...code.matchAll(/\b(?:emit|tell)\(\s*(?:EventConfig|On)\.(\w+)/g)].map(([, name]) => name),
);

test("each mission's progress is told by somebody", () => {
  const nameOf = new Map(Object.entries(EventConfig).map(([name, event]) => [event as string, name]));
  const silent = Object.entries(templates).filter(([, one]) => !raised.has(nameOf.get(one!.eventType) ?? ""));
  // The trial has no daily reward to take.
  expect(silent.map(([template]) => template)).toEqual(["TrialDailyRewardTemplate"]);
});
