/*
 * Checks that a question leads to an order and that a waiting order holds back only questions
 * about the same friend. The dialog is replaced by a spy, so the test itself presses yes by
 * calling the `sureFun` handed to it.
 */
import { expect, test, vi } from "vitest";
import { SureTipView } from "@/foundation/dialog/SureTipView";
import { askFirst } from "./askFirst";
import { c2s } from "./RPCDecotator";
import { hearRequests } from "./testing";
import { named, onceEach, procedures, type Send, userId } from "./vocabulary";

const calls = procedures({
  rpc_server_part: onceEach("rpc_client_part", named("friend", userId)),
  rpc_client_part: [],
});

class FriendsPto {
  @c2s(calls) static rpc_server_part: Send<typeof calls.rpc_server_part>;
}

test("a yes sends the order; while it is on its way nothing is asked about the same friend, but about another one", () => {
  const sent = hearRequests();
  const ask = vi.spyOn(SureTipView, "openSureTip").mockReturnValue();
  const part = (friend: number) => askFirst({ text: `${friend}` }, FriendsPto.rpc_server_part, friend);
  part(1);
  // `sureFun` negates what the sender returns: a sent order gives false, so the question need not
  // stay.
  expect({ stays: ask.mock.lastCall?.[0].sureFun?.(), sent }).toEqual({ stays: false, sent: [["part", 1]] });
  part(1);
  part(2);
  expect(ask.mock.calls.map(([{ text }]) => text)).toEqual(["1", "2"]);
});
