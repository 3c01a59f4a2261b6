/*
 * Opens the real card view on its prefab in an empty scene and checks what it shows and which
 * calls its buttons make. The request to the server is mocked, so a test decides when, or whether,
 * the answer comes: `open` delivers it by hand, while the waiting and reconnection tests leave a
 * request unanswered. The player is always uid 7, which makes uid 8 somebody else.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { BattleType } from "@/battle/BattleType";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { openView } from "@/foundation/view/habits";
import { allWordsOf, hearTips, openEmptyScene, pass, press } from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ChatPto } from "@/home/chat/ChatPto";
import { playAs } from "@/home/player/testing";
import layout from "../../../assets/res/prefab/player_info/player_info_view.prefab";
import { PlayerType } from "./PlayerType";
import type { PlayerCard } from "./protocol";
import { ViewPto } from "./ViewPto";

const STRANGER: PlayerCard = {
  uid: 8,
  name: "荀攸",
  avatar: "3",
  grade: 12,
  lordLv: 3,
  force: [0, 90_000],
  serverName: "桃园结义",
  legionId: "",
  legionName: "",
  legionLv: 0,
  legionMemCnt: 0,
  legionIcon: "",
};
const GENERAL = {
  gid: "a",
  gTmpId: 201001,
  name: "",
  grade: 12,
  star: 0,
  headSkinId: 0,
  force: [0, 88_000],
};
const OWN = 7;

let view: Node;

/** Opens the card of a player whose team has one general and a free place. */
async function open(uid: number) {
  vi.spyOn(ViewPto, "rpc_server_view_player").mockReturnValue();
  view = await openView(ViewConfig.PLAYER_INFO, { uid, type: PlayerType.RANK });
  const gis = [GENERAL, { ...GENERAL, gid: "" }];
  // `gis` and `pis` run in parallel, so the free place gets an entry in both.
  const lineUp = { vinfo: { ...STRANGER, uid }, gis, pis: gis.map(() => ({ extra: "{}" })) };
  // Plays the server's part: the same uid, as a string, and the same battle type that the card has
  // asked with.
  ViewPto.rpc_client_view_player(String(uid), BattleType.Friend, lineUp);
  pass(0.5);
}

beforeEach(async () => {
  await openEmptyScene({ "prefab/player_info/player_info_view": layout });
  playAs({ uid: OWN });
});

test("a card tells rank, legion and the force of each general; a free place has none", async () => {
  await open(STRANGER.uid);
  expect(allWordsOf("lblRank")).toEqual(["12级 伍长(上) 二阶"]);
  expect(allWordsOf("lblMembers")).toEqual([""]);
  expect(allWordsOf("plate")).toEqual(["许褚", ""]);
  // Four labels for two records: the first has a general, the second is a free place, and the last
  // two have no record at all. All but the first fall back to 0.
  expect(allWordsOf("forceList")).toEqual(["88000", "0", "0", "0"]);
  // Replaced only now, because `open` needs the real `showView` to build the card.
  const show = vi.spyOn(ViewManager.Instance, "showView").mockResolvedValue(view);
  // No magicals were delivered with the answer, so this press must open nothing, while the press
  // on the general below must.
  press("magicals");
  expect(show).not.toHaveBeenCalled();
  press("general_item");
  expect(show).toHaveBeenCalledWith(ViewConfig.GENERAL_DESC, expect.anything());
});

test("the player talks to others, not to himself", async () => {
  const talk = vi.spyOn(ChatPto, "openPrivateChat").mockReturnValue();
  await open(STRANGER.uid);
  press("btnChat");
  expect(talk).toHaveBeenCalledWith({ uid: 8, name: "荀攸", avatar: "3" });
  pass(0.5);
  // The same view with the player's own uid, 7, hides the whole group of actions.
  await open(OWN);
  expect(view.seek("actions")!.active).toBe(false);
});

test("who wants to talk before the card has come is asked to wait", async () => {
  vi.spyOn(ViewPto, "rpc_server_view_player").mockReturnValue();
  const tips = hearTips();
  // Opened without the helper, so that no line-up is there when the chat button is pressed.
  view = await openView(ViewConfig.PLAYER_INFO, { uid: STRANGER.uid, type: PlayerType.RANK });
  pass(0.5);
  press("btnChat");
  expect(tips).toEqual(["请稍候"]);
});

test("a card whose answer was lost is asked for again after a reconnection, and no other", async () => {
  await open(STRANGER.uid);
  const ask = vi.mocked(ViewPto.rpc_server_view_player);
  // Uid 8 has been answered, uid 9 stays open.
  await openView(ViewConfig.PLAYER_INFO, { uid: 9, type: PlayerType.RANK });
  // Forgets the requests of both openings, so that only those after the reconnection are counted.
  ask.mockClear();
  EventManager.Instance.emit(EventConfig.GAME_RECONNECT);
  expect(ask.mock.calls).toEqual([["9", BattleType.Friend]]);
});
