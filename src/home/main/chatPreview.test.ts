/*
 * Checks the channel tag and the shortened words that chatPreview puts before the player.
 */
import { beforeAll, expect, test } from "vitest";
import { TableManager } from "@/foundation/service/TableManager";
import { chatPreview } from "./chatPreview";

// The emoticon row takes its words from a table.
beforeAll(() => TableManager.Instance.init());

// The cut counts whole characters: 15 emoji of two units each leave 14, where a cut by units would
// leave 7.
test.each([
  { name: "line breaks", channel: "1", type: 1, message: "a\r\nb", shown: "[世界] a b" },
  { name: "long words", channel: "2", type: 1, message: "一".repeat(20), shown: `[军团] ${"一".repeat(14)}` },
  {
    name: "a character of two units",
    channel: "3",
    type: 1,
    message: "😀".repeat(15),
    shown: `[私聊] ${"😀".repeat(14)}`,
  },
  { name: "a legion's own channel", channel: "2_77", type: 1, message: "集合", shown: "[军团] 集合" },
  { name: "an emoticon", channel: "1", type: 2, message: "1", shown: "[世界] [em]惊讶" },
])("previews $name", ({ shown, ...message }) => {
  expect(chatPreview(message).join("")).toBe(shown);
});
