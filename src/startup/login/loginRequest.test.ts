/*
 * Checks that hostRequest writes the name into extData without unseen characters or outer spaces,
 * and as an empty text when the host gives null.
 */
import { expect, test } from "vitest";
import { nameAsSeen } from "@/foundation/text/nameAsSeen";
import { hostRequest } from "./loginRequest";

test("who comes with a name from his host wears no star for what he has not seen in it", () => {
  const { extData } = hostRequest({ openId: "", accessToken: "", name: "\u200b小 明 \u200d " });
  const { name } = JSON.parse(extData);
  expect([name, nameAsSeen(name)]).toEqual(["小 明", "小 明"]);
});

test("who has no name at his host logs in without one", () => {
  // JSON.parse gets a null name past the type of SdkLoginResult.
  const { extData } = hostRequest(JSON.parse('{"openId": "7", "accessToken": "", "name": null}'));
  expect(JSON.parse(extData)).toMatchObject({ name: "" });
});
