/*
 * Runs the friend views on their real layouts while the tests play the server by calling the
 * rpc_client handlers of FriendPto directly. Those handlers store the data and emit the events on
 * which the open view redraws, so a press or a look at a button right afterwards meets the new
 * state. Requests are caught by spies or by hearRequests. FriendPto is static and keeps its lists
 * between tests, so each test begins by setting the friends it needs.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { extent } from "@/engine/extent";
import { overlap } from "@/engine/geometry";
import type { Node } from "@/engine/Node";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import type { SureTipParams } from "@/foundation/dialog/SureTipView";
import { open, openEmptyScene, press } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { hearRequests } from "@/startup/rpc/testing";
import findLayout from "../../../assets/res/prefab/friend/friend_recommend_view.prefab";
import layout from "../../../assets/res/prefab/friend/friend_view.prefab";
import { FriendGift } from "./FriendGift";
import { FriendPto } from "./FriendPto";
import type { Friend } from "./protocol";

/**
 * A friend who is here and may be given a gift, unless `more` says otherwise; the uid serves as
 * the name too.
 */
const friend = (uid: number, more: Partial<Friend> = {}): Friend => ({
  uid,
  name: `${uid}`,
  avatar: "",
  grade: 1,
  lordLv: 1,
  force: [0, 1],
  leaveTime: 0,
  gift: FriendGift.OPEN,
  ...more,
});

let tips: string[];
let view: Node;

beforeEach(async () => {
  tips = await openEmptyScene({
    "prefab/friend/friend_view": layout,
    "prefab/friend/friend_recommend_view": findLayout,
  });
});

test("friends who are here come first; each gives and takes one gift a day", async () => {
  const give = vi.spyOn(FriendPto, "rpc_server_friend_gift").mockReturnValue(true);
  FriendPto.rpc_client_friend_list([friend(1, { leaveTime: 50 }), friend(2, { leaveTime: 90 }), friend(3)]);
  // Uid 3 has leaveTime 0 and comes first; of the others, 90 is later than 50, so 2 precedes 1.
  expect(FriendPto.friends.map(({ uid }) => uid)).toEqual([3, 2, 1]);
  view = await open(ViewConfig.FRIEND);
  press("btnGive");
  FriendPto.rpc_client_friend_list([friend(3, { gift: FriendGift.WAITING })]);
  press("btnTake");
  FriendPto.rpc_client_friend_list([friend(3, { gift: FriendGift.DONE })]);
  // With DONE the button is disabled, so this press adds no third call.
  press("btnGive");
  expect(give.mock.calls).toEqual([[3], [3]]);
});

test("the player parts from a friend only when sure", async () => {
  const part = vi.spyOn(FriendPto, "rpc_server_friend_delete").mockReturnValue(true);
  FriendPto.rpc_client_friend_list([friend(3)]);
  view = await open(ViewConfig.FRIEND);
  // Keeps the question from opening and records its parameters, so that the test can answer it
  // itself.
  const ask = vi.spyOn(ViewManager.Instance, "showView").mockResolvedValue(view);
  press("btnDelete");
  expect(part).not.toHaveBeenCalled();
  const [, question] = ask.mock.lastCall as [ViewInfo, SureTipParams];
  // Stands for the player's yes; until then no request may have gone out.
  question.sureFun?.();
  expect(part).toHaveBeenCalledWith(3);
});

test("a long rank does not run below the way to part", async () => {
  FriendPto.rpc_client_friend_list([friend(3, { grade: 936, lordLv: 33 })]);
  view = await open(ViewConfig.FRIEND);
  const rank = view.seek("lblRank")!;
  // The picture inside the button is measured, not the button's own box.
  const bin = view.seek("btnDelete")!.seek("picture")!;
  expect(rank.getComponent(Label)!.text).toBe("936级 诸侯(上) 一百八十六阶");
  // A height of zero or less means that the two boxes share no vertical stretch.
  expect(overlap(rank.boxToWorld(extent(rank)), bin.boxToWorld(bin.box)).height).toBeLessThanOrEqual(0);
});

test("somebody whom the player has no room for goes on asking, and the player reads why", () => {
  const sent = hearRequests();
  // As many friends as the table allows; leaving out the first one frees exactly one place.
  const friends = Array.from({ length: FriendPto.most }, (_, i) => friend(i + 100));
  FriendPto.rpc_client_friend_list(friends.slice(1));
  // There is still room for one, so the answer is sent.
  FriendPto.accept(7);
  // The last place is taken before the server hears of it.
  FriendPto.rpc_client_friend_list(friends);
  // The answered call was an acceptance of 7, the list is full by now and 7 is still in it: this
  // gives the first tip.
  FriendPto.rpc_client_friend_apply_list([friend(7)]);
  // Now the check before sending fails, which gives the second tip and no second request.
  FriendPto.accept(7);
  expect({ sent, tips }).toEqual({
    sent: [["friend_answer", 7, 1]],
    tips: ["好友数量已达上限", "好友数量已达上限"],
  });
});

test("a stranger is asked once, and once more should they part again", async () => {
  // The view asks for suggestions as it opens; the spy keeps that from being sent, and the player
  // set below stays in the list.
  vi.spyOn(FriendPto, "rpc_server_friend_recommend").mockReturnValue();
  FriendPto.rpc_client_friend_list([]);
  FriendPto.rpc_client_friend_recommend([friend(7)]);
  view = await open(ViewConfig.FRIEND_REC);
  const state = () => {
    const button = view.seek("btnAdd")!;
    return {
      text: button.getComponentInChildren(Label)!.text,
      canPress: button.getComponent(Button)!.interactable,
    };
  };
  expect(state()).toEqual({ text: "加好友", canPress: true });
  FriendPto.rpc_client_friend_apply(7, 1);
  expect(state()).toEqual({ text: "已申请", canPress: false });
  // Becoming a friend also takes 7 out of `asked`. Without that, the button would go back to "已申请"
  // after the parting below.
  FriendPto.rpc_client_friend_list([friend(7)]);
  expect(state()).toEqual({ text: "已是好友", canPress: false });
  FriendPto.rpc_client_friend_list([]);
  expect(state()).toEqual({ text: "加好友", canPress: true });
  // Only the successful application shows a tip; the changes of the friend list are silent.
  expect(tips).toEqual(["好友申请已发送"]);
});
