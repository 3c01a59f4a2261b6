import { readdirSync, readFileSync } from "node:fs";
import { resolve } from "node:path";
import { expect, test } from "vitest";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { UNUSED_VIEWS } from "../tests/setup/unusedViews";

/** The login screen stands in the launch scene; the common boards have taken the other one's place. */
const WITHOUT_DOOR = ["LOGIN", "PVP_MATCH_RANK"];

const source = resolve(import.meta.dirname, "../src");

test("something opens every view: a door, a button or a jump", () => {
  const code = readdirSync(source, { recursive: true, encoding: "utf8" })
    .filter((path) => path.endsWith(".ts") && !/\.test\.ts$|\/ViewConfig\.ts$/.test(path))
    .map((path) => readFileSync(`${source}/${path}`, "utf8"))
    .filter((text) => text.includes("ViewConfig"))
    // What a view takes is declared under its key, too.
    .map((text) => text.replace(/interface ViewClasses \{[^}]*\}/, ""))
    .join("\n");
  const named = new Set(code.match(/\b[A-Z][A-Z\d_]+\b/g));
  const unused: ReadonlySet<string> = UNUSED_VIEWS;
  const lost = Object.keys(ViewConfig).filter((key) => !named.has(key) && !unused.has(key));
  expect(lost).toEqual(WITHOUT_DOOR);
});
