/*
 * Hands the static handlers of `ChatPto` what a server would send and checks the lists, the newest
 * line and the red dot that follow. The tests share that static state: channels, conversations and
 * the newest line are reset before each test, but unread marks, the world's waiting time and what
 * the device remembers as read live on. A test that needs the dot out therefore calls `updateRed`
 * with 0 first. The login test drives the event bus as well, since unread conversations are sought
 * when a login ends.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { isRedDot } from "@/foundation/service/light";
import { ServerTime } from "@/foundation/service/ServerTime";
import { TableManager } from "@/foundation/service/TableManager";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { hearTips } from "@/foundation/view/testing";
import { BasicPto } from "@/home/player/BasicPto";
import { LegionPto } from "@/legion/LegionPto";
import { hearRequests } from "@/startup/rpc/testing";
import { SDK } from "@/startup/sdk/SDK";
import type { GameRoleInfo } from "@/startup/sdk/SDKConst";
import { ChatMsgType, ChatPto, ChatType } from "./ChatPto";
import type { ChatMessage } from "./protocol";

const { WORLD, LEGION, PLAYER } = ChatType;
const FRIEND = { uid: 9, name: "孙策", avatar: "" };

/** Messages that say when they were written. */
const messages = (...times: number[]): ChatMessage[] => times.map((time) => said(`${time}`, { time }));

/**
 * The fixed time makes two calls with the same words equal in every field, as the test of repeated
 * words needs.
 */
const said = (message: string, more: Partial<ChatMessage> = {}): ChatMessage => ({
  uid: 5,
  name: "",
  icon: "",
  time: 1000,
  type: ChatMsgType.TEXT,
  message,
  msgArgs: "",
  channel: WORLD,
  ...more,
});

const words = (list: ChatMessage[]) => list.map(({ message }) => message);
/**
 * Both ends count: `count(3, 52)` gives fifty numbers.
 */
const count = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, i) => from + i);

beforeAll(async () => {
  hearRequests();
  // `ChatPto` reads the number of kept messages from a table row.
  await TableManager.Instance.init();
});

beforeEach(() => {
  ChatPto.cleanMap();
  ChatPto.privateInfo.clear();
  ChatPto.newChat = undefined;
  // With true, messages for an empty list would not be announced, and `newChat` would stay
  // undefined.
  ChatPto.isFirst = false;
});

test("a channel takes all news in the order of their time, and loses its oldest messages beyond fifty", () => {
  ChatPto.rpc_client_chat(WORLD, messages(...count(1, 49)));
  // The key "1_3" is of kind "1", so these join the 49 held ones. Sorted they end in 50, 51, 52;
  // of 52 messages the last fifty remain, 3 to 52.
  ChatPto.rpc_client_chat(`${WORLD}_3`, messages(52, 50, 51));
  expect(words(ChatPto.getChatInfos(WORLD))).toEqual(count(3, 52).map(String));
  expect(ChatPto.newChat?.message).toBe("52");
});

test("a first list stays whole, and is no news to somebody who has just come in", () => {
  // The limit applies only when a list already holds something, so all 80 stay. Both handlers hold
  // back the announcement while this is true and nothing was held before.
  ChatPto.isFirst = true;
  ChatPto.rpc_client_chat(WORLD, messages(...count(1, 80)));
  ChatPto.rpc_client_private_chat(FRIEND, messages(1));
  expect(ChatPto.getChatInfos(WORLD)).toHaveLength(80);
  expect(ChatPto.newChat).toBeUndefined();
});

test("the home screen shows neither the game's own lines nor red packets", () => {
  const packet = said("", { time: 3, msgArgs: '{"msgRedPack":1}' });
  ChatPto.rpc_client_chat(LEGION, [said("加油", { time: 1 }), said("欢迎", { uid: 0, time: 2 }), packet]);
  // This list has no line fit for the home screen, so nothing is announced and the earlier one
  // stays.
  ChatPto.rpc_client_chat(LEGION, [{ ...packet, time: 4 }]);
  expect(ChatPto.newChat?.message).toBe("加油");
});

test("what the legion wrote is gone once the player has left it", () => {
  const join = (legionId: string) =>
    LegionPto.rpc_client_legion_my_status({ legionId, pos: 0, signCnt: 0, icon: "" });
  join("7");
  ChatPto.rpc_client_chat(WORLD, messages(1));
  // The channel must be named here: `newChat` is dropped only if its own channel is the legion's,
  // and `said` defaults to the world.
  ChatPto.rpc_client_chat(LEGION, [said("加油", { channel: LEGION })]);
  join("");
  expect({ messages: ChatPto.getChatInfos(LEGION), latest: ChatPto.newChat }).toEqual({
    messages: [],
    latest: undefined,
  });
  expect(ChatPto.getChatInfos(WORLD)).toHaveLength(1);
});

test("who says the same twice in a second is heard twice", () => {
  // Private messages are compared with held ones only after a lost connection; here both copies
  // must stay.
  for (const message of [said("好"), said("好")]) {
    ChatPto.rpc_client_chat(WORLD, [message]);
    ChatPto.rpc_client_private_chat(FRIEND, [message]);
  }
  expect([ChatPto.getChatInfos(WORLD), ChatPto.getPrivateInfo(FRIEND.uid)].map(words)).toEqual([
    ["好", "好"],
    ["好", "好"],
  ]);
});

test("after a lost connection the channels come anew, and nothing is there twice", () => {
  ChatPto.rpc_client_chat(WORLD, messages(1, 2));
  ChatPto.rpc_client_private_chat(FRIEND, messages(1, 2));
  ChatPto.updateRed(FRIEND.uid, 0);
  // Empties the channels but keeps the conversation, and marks the partner as one whose messages
  // may come again.
  EventManager.Instance.emit(EventConfig.GAME_NETWORK_DISCONN);
  expect(ChatPto.getChatInfos(WORLD)).toEqual([]);

  ChatPto.rpc_client_chat(WORLD, messages(1, 2, 3));
  // Both are already held, so no news is left and the dot stays out. This also ends the comparing,
  // and message 3 below counts as usual.
  ChatPto.rpc_client_private_chat(FRIEND, messages(1, 2));
  expect(words(ChatPto.getChatInfos(WORLD))).toEqual(["1", "2", "3"]);
  expect(words(ChatPto.getPrivateInfo(FRIEND.uid))).toEqual(["1", "2"]);
  expect(isRedDot(RedDotConfig.CHAT)).toBe(false);
  ChatPto.rpc_client_private_chat(FRIEND, messages(3));
  expect(isRedDot(RedDotConfig.CHAT)).toBe(true);
});

test("a login tells of conversations in pieces and before it is known who plays: only what was written since is news", () => {
  const { Instance: events } = EventManager;
  const own = { uid: 7 };
  vi.spyOn(BasicPto, "playerInfo", "get").mockReturnValue(own as never);
  const login = (...pieces: ChatMessage[][]) => {
    SDK.role = undefined;
    events.emit(EventConfig.LOGIN_CONNECT_SUCCESS);
    for (const piece of pieces) ChatPto.rpc_client_private_chat(FRIEND, piece);
    // The role is known only after the pieces have come, so the dot has to be settled by the
    // finish event.
    SDK.role = { serverID: "1", gameRoleId: "7" } as GameRoleInfo;
    events.emit(EventConfig.USER_LOGIN_FINISH);
    return isRedDot(RedDotConfig.CHAT);
  };
  const isNews = [login(messages(1), messages(2))];
  // Reading stores the time of the last message, 2, on the device; the later logins are measured
  // against it.
  ChatPto.updateRed(FRIEND.uid, 0);
  events.emit(EventConfig.GAME_NETWORK_DISCONN);
  isNews.push(login(messages(1), messages(2)));
  expect(words(ChatPto.getPrivateInfo(FRIEND.uid))).toEqual(["1", "2"]);
  // The game begins anew.
  ChatPto.privateInfo.clear();
  // The conversation is gone but the stored time is not: 2 is not later than 2, so nothing is
  // unread.
  isNews.push(login(messages(1), messages(2)));
  ChatPto.privateInfo.clear();
  // Message 3 is later than 2, but the last word, at 4, is the player's own.
  isNews.push(login(messages(1, 2, 3), [said("answered on another device", { ...own, time: 4 })]));
  ChatPto.privateInfo.clear();
  isNews.push(login(messages(1, 2, 3)));
  expect(isNews).toEqual([true, false, false, false, true]);
});

test("the player's own words are no news to him", () => {
  vi.spyOn(BasicPto, "playerInfo", "get").mockReturnValue({ uid: 7 } as never);
  // The login test leaves this partner unread, and the mark outlives the reset.
  ChatPto.updateRed(FRIEND.uid, 0);
  // The time lies beyond what was read, so only the writer's uid can keep the dot out.
  ChatPto.rpc_client_private_chat(FRIEND, [said("再见", { uid: 7, time: 5000 })]);
  expect(isRedDot(RedDotConfig.CHAT)).toBe(false);
});

test("only the world has to wait for a player who writes too often, and nobody writes before the chat is open", () => {
  const send = vi.spyOn(ChatPto, "rpc_server_chat").mockReturnValue();
  const tips = hearTips();
  ServerTime.now = () => 1000;
  PlayerProgress.grade = () => 14;
  // Counts calls of the mocked request, so a refused message shows as no new call.
  const goesOut = (channel: string) => {
    const before = send.mock.calls.length;
    ChatPto.sendChat(channel, "好", ChatMsgType.TEXT, "");
    return send.mock.calls.length > before;
  };

  ChatPto.rpc_client_chat_info({ worldCdTime: 1007 });
  // For the world 1007 - 1000 leaves 7 seconds; other kinds skip the waiting time and show no tip.
  expect([WORLD, LEGION, PLAYER].map(goesOut)).toEqual([false, true, true]);
  expect(tips).toEqual(["主公,您的发言过于频繁,下次发言还需7秒!"]);
  // At 1007 the wait is 0, which no longer refuses.
  ServerTime.now = () => 1007;
  expect(goesOut(WORLD)).toBe(true);

  PlayerProgress.grade = () => 13;
  expect(goesOut(LEGION)).toBe(false);
});

// Unquoted names make the first notice invalid JSON, so its quoted pattern is cut out and the rest
// split at commas. The last has brackets but neither JSON nor a quoted text, and stays whole.
test.each([
  ['["%s加入了%s",孙策,虎豹营]', "孙策加入了虎豹营"],
  ['["服务器即将维护"]', "服务器即将维护"],
  ['["%s\\u52a0\\u5165\\u4e86%s", "孙策", "虎豹营"]', "孙策加入了虎豹营"],
  ['["\\u7b2c%d\\u540d\\uff1a%s", 3, "孙策"]', "第3名：孙策"],
  ["服务器即将维护", "服务器即将维护"],
  ["[系统]服务器即将维护[5分钟]", "[系统]服务器即将维护[5分钟]"],
])("the notice %s says %s", (notice, told) => {
  const tips = hearTips();
  ChatPto.rpc_client_tell_me(0, notice);
  expect(tips).toEqual([told]);
});
