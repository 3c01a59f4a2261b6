/*
 * Checks how a message and its JSON arguments become rich text, with uid 5 for a player and 0 for
 * the game, whose markup alone survives.
 */
import { beforeAll, expect, test } from "vitest";
import { TableManager } from "@/foundation/service/TableManager";
import { messageText, readArgs } from "./messageText";

// The length limit and the game's own texts come from tables.
beforeAll(() => TableManager.Instance.init());

const LINK = "<on click='onClicked' param='jumpView:28'>%s</on>";
const ESCAPED = "&lt;on click=&apos;onClicked&apos; param=&apos;jumpView:28&apos;&gt;";
/**
 * `fmtArgs` is itself JSON inside JSON, so the list is encoded twice.
 */
const values = (...list: string[]) => JSON.stringify({ fmtArgs: JSON.stringify(list) });

// Values are cut singly and a player's filled text once more: three of 90 signs pass alone, but
// their 270 together shrink to 100. Of thirteen lines ten stand, and the other three are joined by
// spaces.
test.each([
  ["a player's markup is plain text", 5, LINK, "", `${ESCAPED}%s&lt;/on&gt;`],
  [
    "the game's own is markup, but not the names in it",
    0,
    LINK,
    values("<u>"),
    LINK.replace("%s", "&lt;u&gt;"),
  ],
  ["of empty lines one is enough", 5, "\n一\n\n \n\u200b\n二\n三\n\n", "", "一\n\n二\n三"],
  ["after ten lines the rest stands in one", 5, "a\n".repeat(13), "", `${"a\n".repeat(10)}a a a`],
  ["of more than players can write the rest is gone", 5, "字".repeat(1_000_000), "", "字".repeat(100)],
  [
    "what fills its places makes it no longer",
    5,
    "%s%s%s",
    values(...Array(3).fill("字".repeat(90))),
    "字".repeat(100),
  ],
  ["a name fills no lines of its own", 0, "%s", values("刘\n\n备"), "刘*备"],
  ["a value that is no word is empty", 0, "%s", '{"fmtArgs":"[{\\"toString\\":1}]"}', ""],
  ["arguments that cannot be read count as none", 5, "100%", "{fmtArgs", "100%"],
])("%s", (_, uid, message, args, told) => {
  expect(messageText({ uid, message }, readArgs(args))).toBe(told);
});

test("a message without words takes them from the table of texts", () => {
  const hFmtArgs = JSON.stringify({ msgId: 18, uid: 1001 });
  const args = readArgs(JSON.stringify({ fmtArgs: '["孙策","元宝"]', hFmtArgs }));
  // Uid 5 is a player's, yet empty words lead to the table row that `msgId` names, markup
  // included.
  const told = messageText({ uid: 5, message: "" }, args);
  // Strips the tags of the game's text, leaving the words to compare.
  expect(told.replace(/<[^>]*>/g, "")).toBe("孙策打开红包获得了元宝！我也要领");
  expect(args.links.uid).toBe(1001);
});
