import { readdirSync, readFileSync } from "node:fs";
import { resolve } from "node:path";
import { expect, test } from "vitest";

const root = resolve(import.meta.dirname, "..");
const files = ["src", "standin"].flatMap((folder) =>
  readdirSync(`${root}/${folder}`, { recursive: true, encoding: "utf8" })
    .filter((path) => path.endsWith(".ts"))
    .map((path) => `${folder}/${path}`),
);

test("a price that client and stand-in both reckon names the other place in each", () => {
  const pairs = files.flatMap((file) =>
    [...readFileSync(`${root}/${file}`, "utf8").matchAll(/Reckoned twice: here and in (\S+)\./g)].map(
      ([, other]) => [file, other],
    ),
  );
  // If the remark were worded differently, no pair would be found and the check below would pass.
  expect(pairs).not.toHaveLength(0);
  const isAnswered = ([file, other]: string[]) => pairs.some(([from, to]) => from === other && to === file);
  expect(pairs.filter((pair) => !isAnswered(pair))).toEqual([]);
});
