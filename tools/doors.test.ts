import { readdirSync, readFileSync } from "node:fs";
import { resolve } from "node:path";
import { expect, test } from "vitest";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { UNUSED_VIEWS } from "../tests/setup/unusedViews";

/** Views that are seen without being opened. */
const WITHOUT_DOOR = [
  // It stands in the launch scene.
  "LOGIN",
  // Their nodes are part of the screens around them.
  "GENERAL_TEAM",
  "LEGION",
  // The common boards have taken its place.
  "PVP_MATCH_RANK",
];

/** What is only closed or asked for has yet to be opened by somebody. */
const NO_OPENING = /\b(close|end|get|is|check)\w*\((\s*ViewConfig\.\w+,?)+/g;

const source = resolve(import.meta.dirname, "../src");

test("something opens every view: a door, a button or a jump", () => {
  const code = readdirSync(source, { recursive: true, encoding: "utf8" })
    .filter((path) => path.endsWith(".ts") && !path.endsWith(".test.ts"))
    .map((path) => readFileSync(`${source}/${path}`, "utf8").replace(NO_OPENING, ""))
    .join("\n");
  const opened = new Set(code.match(/(?<=\bViewConfig\.)\w+/g));
  const lost = Object.keys(ViewConfig).filter((key) => !opened.has(key));
  expect(new Set(lost)).toEqual(new Set([...WITHOUT_DOOR, ...UNUSED_VIEWS]));
});
