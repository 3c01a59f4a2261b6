/*
 * Drives the chat window in a scene: server messages come in through direct calls of ChatPto's
 * rpc_client methods, the player acts by presses, touches and scrolling, and results are read from
 * nodes, tips and a spied rpc_server_chat. The tests concentrate on what depends on state and
 * timing, such as where the list scrolls, when a conversation counts as read and which unsent
 * words outlast a lost connection. What ChatPto and LegionPto hold outlives a window, so the setup
 * resets it, and a test brings in the legion or partners it needs.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { EditBox } from "@/engine/components/EditBox";
import { RichText } from "@/engine/components/RichText";
import { engine } from "@/engine/Engine";
import { eventually } from "@/engine/testing";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { ServerTime } from "@/foundation/service/ServerTime";
import {
  loseConnection,
  open,
  openEmptyScene,
  pass,
  press,
  shown,
  touchDown,
  unlockAll,
  wordsOf,
} from "@/foundation/view/testing";
import { ViewManager } from "@/foundation/view/ViewManager";
import { List } from "@/foundation/widget/list/List";
import { LegionPto } from "@/legion/LegionPto";
import { playersKey } from "@/startup/playersKey";
import { hearRequests } from "@/startup/rpc/testing";
import layout from "../../../../assets/res/prefab/chat/chat_view.prefab";
import { ChatMsgType, ChatPto, ChatType } from "../ChatPto";
import type { ChatMessage } from "../protocol";
import { TextTools } from "../TextTools";

const FRIENDS = [
  { uid: 8, name: "周瑜", avatar: "" },
  { uid: 9, name: "孙策", avatar: "" },
];

let tips: string[];

beforeEach(async () => {
  tips = await openEmptyScene({ [ViewConfig.CHAT.path]: layout });
  vi.spyOn(AudioManager.ins, "playSound").mockReturnValue();
  // Without this, sendText would stop at its tip about the chat being prepared, and no message
  // would reach ChatPto.
  vi.spyOn(TextTools, "isReady", "get").mockReturnValue(true);
  hearRequests();
  unlockAll();
  ChatPto.cleanMap();
  // The tab for single players shows as soon as this map has an entry, so a leftover partner would
  // shift the tab indexes the tests rely on.
  ChatPto.privateInfo.clear();
  for (const { uid } of FRIENDS) ChatPto.updateRed(uid, 0);
  be("");
});

const part = (name: string) => engine.scene.seek(name)!;
const box = () => part("editBox").getComponent(EditBox)!;
/**
 * The list's ids are the tabs' types as strings, in the order shown: world alone gives ["1"], and
 * with a legion it is ["1", "2"].
 */
const tabs = () => part("tapList").getComponent(List)!.ids;
/** The kind of channel that shows. */
const place = () => tabs()[part("tapList").getComponent(List)!.selectedId];

/**
 * The uid doubles as the name, so a row's label tells whose message it shows. ChatItem adds the
 * time in brackets after it.
 */
const said = (uid: number, message = "好", kind = ChatType.WORLD): ChatMessage => ({
  uid,
  name: String(uid),
  icon: "",
  time: 1,
  type: ChatMsgType.TEXT,
  message,
  msgArgs: "",
  channel: kind,
});

/** The player is in this legion, or in none. */
const be = (legionId: string) =>
  LegionPto.rpc_client_legion_my_status({ legionId, pos: 0, signCnt: 0, icon: "" });

/** Writes a message and presses the button beside it. */
function write(message: string) {
  box().text = message;
  press("btnSend");
}

/** The player writes this, and the keyboard still composes it: the text has it once the writing ends. */
function compose(words: string) {
  // Works for one blur only: the real method is put back first, so later blurs change nothing.
  // Code that reads or replaces the text without ending the writing first would miss these words.
  const blur = vi.spyOn(box(), "blur").mockImplementation(() => {
    blur.mockRestore();
    box().text = words;
  });
}

test("opened with a partner it shows that conversation, which is then read", async () => {
  for (const friend of FRIENDS)
    ChatPto.rpc_client_private_chat(friend, [said(friend.uid, `我是${friend.name}`, ChatType.PLAYER)]);
  await open(ViewConfig.CHAT, 9);
  // In no legion, the tabs are world and single players, so the latter has index 1. The partner's
  // 1 is the place of uid 9 after uid 8.
  expect(part("tapList").getComponent(List)!.selectedId).toBe(1);
  expect(part("playerList").getComponent(List)!.selectedId).toBe(1);
  expect(part("chatList").seek("lblText")!.getComponent(RichText)!.text).toBe("我是孙策");
  expect([ChatPto.getRed(8), ChatPto.getRed(9)]).toEqual([1, 0]);

  const send = vi.spyOn(ChatPto, "rpc_server_chat").mockReturnValue();
  write("久违了");
  expect(send).toHaveBeenCalledWith(ChatType.PLAYER, "久违了", ChatMsgType.TEXT, '{"targetUid":9}');
});

test("a long message is cut between two characters and then filtered", async () => {
  const send = vi.spyOn(ChatPto, "rpc_server_chat").mockReturnValue();
  // Answers with the number of characters it was given and the last two UTF-16 units, which is
  // exactly the emoji. 99 characters and the emoji make "100😀"; filtering before cutting would
  // give 150 and end in "二二".
  vi.spyOn(TextTools, "fliterStr").mockImplementation((text) => `${[...text].length}${text.slice(-2)}`);
  await open(ViewConfig.CHAT);
  write(`${"一".repeat(99)}😀${"二".repeat(50)}`);
  expect(send).toHaveBeenCalledWith(ChatType.WORLD, "100😀", ChatMsgType.TEXT, "");
  expect(box().text).toBe("");

  write("");
  expect(tips).toEqual(["请先输入消息"]);
});

test("who may not write yet keeps his words", async () => {
  const send = vi.spyOn(ChatPto, "rpc_server_chat").mockReturnValue();
  await open(ViewConfig.CHAT);
  // Starts a wait of 8 seconds, the number the tip must name. sendChat then answers false, and
  // sendText returns before it empties the box.
  ChatPto.rpc_client_chat_info({ worldCdTime: ServerTime.now() + 8 });
  write("军团招人");
  expect({ words: box().text, tips }).toEqual({
    words: "军团招人",
    tips: ["主公,您的发言过于频繁,下次发言还需8秒!"],
  });
  ChatPto.rpc_client_chat_info({ worldCdTime: 0 });
  press("btnSend");
  // One call for two presses: the first never got as far as the server.
  expect({ words: box().text, sent: send.mock.calls.length }).toEqual({ words: "", sent: 1 });
});

test("who reads the newest line goes on with it, and to others their lines stay, also when the chat forgets them", async () => {
  vi.spyOn(ChatPto, "rpc_server_chat").mockReturnValue();
  const say = (count: number) => {
    for (let i = 0; i < count; i++) ChatPto.rpc_client_chat(ChatType.WORLD, [said(8)]);
    // Lets the animated scroll to a new message come to rest, so that offset can be compared with
    // range.
    pass(1);
  };
  say(50);
  await open(ViewConfig.CHAT);
  const { scrollView } = part("chatList").getComponent(List)!;
  const isAtEnd = () => scrollView.offset === scrollView.range;
  say(5);
  expect(isAtEnd()).toBe(true);

  scrollView.scrollTo(100);
  pass(1);
  const first = () => part("chatList").getComponent(List)!.ids[0];
  // The offset alone would not do: with the oldest rows dropped, the same offset would show other
  // messages. The first id proves that addNews kept the forgotten ones in front.
  const read = { first: first(), offset: scrollView.offset };
  say(60);
  expect({ first: first(), offset: scrollView.offset }).toEqual(read);

  // Who writes wants to see it; who then reads on is left alone when it comes.
  write("好");
  // No time passes before this check, as one's own message makes the list jump to the end without
  // animation. The server call is mocked, so the message itself has not come yet.
  expect(isAtEnd()).toBe(true);
  scrollView.scrollTo(100);
  say(1);
  expect(scrollView.offset).toBe(100);
});

test("what one partner writes leaves those alone who read what another one has said", async () => {
  const [one, other] = FRIENDS;
  const talk = Array.from({ length: 20 }, () => said(one.uid, "好", ChatType.PLAYER));
  ChatPto.rpc_client_private_chat(one, talk);
  await open(ViewConfig.CHAT, one.uid);
  const { scrollView } = part("chatList").getComponent(List)!;
  scrollView.scrollTo(100);
  // The first time the other one is new among the partners.
  for (let i = 0; i < 2; i++) {
    // The first round rebuilds tabs and partners, the second does not. Both times the conversation
    // in view has the same newest id, so addNews leaves the list alone.
    ChatPto.rpc_client_private_chat(other, [said(other.uid, "在吗", ChatType.PLAYER)]);
    pass(1);
    expect({ offset: scrollView.offset, partner: part("playerList").getComponent(List)!.selectedId }).toEqual(
      {
        offset: 100,
        partner: 0,
      },
    );
  }
});

test("what a partner writes is unread until the player has come to it", async () => {
  const [one] = FRIENDS;
  const say = () => ChatPto.rpc_client_private_chat(one, [said(one.uid, "好", ChatType.PLAYER)]);
  for (let i = 0; i < 20; i++) say();
  await open(ViewConfig.CHAT, one.uid);
  expect(shown("red", part("tapList"))).toEqual([]);
  const { scrollView } = part("chatList").getComponent(List)!;
  scrollView.scrollTo(100);
  say();
  const isUnread = [ChatPto.getRed(one.uid)];
  // Arriving at the end raises the scrolled event, and noticeRead clears the mark without a new
  // message.
  scrollView.scrollTo(scrollView.range);
  isUnread.push(ChatPto.getRed(one.uid));
  say();
  // Checked while the list is still on its way to the new line: noticeRead goes by the scroll's
  // aim, not by the offset reached so far.
  isUnread.push(ChatPto.getRed(one.uid));
  expect(isUnread).toEqual([1, 0, 0]);
});

test("a tap on a head means who stood there, also when a new line comes and the oldest goes", async () => {
  ChatPto.rpc_client_chat(
    ChatType.WORLD,
    Array.from({ length: 50 }, (_, i) => said(i + 1)),
  );
  await open(ViewConfig.CHAT);
  // Answers with a node that exists already, so the tap is recorded and no player card opens.
  const openCard = vi.spyOn(ViewManager.Instance, "showView").mockResolvedValue(part("chatNode"));
  const head = shown("btnHead", part("chatList"))[3];
  touchDown(head.toWorld());
  // Read before the next message arrives, because the list may move or refill its rows then.
  const writer = wordsOf("lblName", head.parent);
  ChatPto.rpc_client_chat(ChatType.WORLD, [said(99)]);
  // The finger lifts where the head is now, which may differ from where it went down. The tap must
  // still mean uid 47.
  engine.touches.end(1, head.toWorld());
  expect(writer).toMatch(/^47\(/);
  expect(openCard).toHaveBeenCalledWith(ViewConfig.PLAYER_INFO, expect.objectContaining({ uid: 47 }));
});

test("the tab of the legion comes and goes with it, and with it what was meant for the legion", async () => {
  await open(ViewConfig.CHAT);
  box().text = "有人吗";
  be("7");
  expect({ tabs: tabs(), place: place(), words: box().text }).toEqual({
    tabs: ["1", "2"],
    place: "1",
    words: "有人吗",
  });
  part("tapList").getComponent(List)!.selectedId = 1;
  compose("今夜偷袭");
  be("");
  // Had followLegion emptied the box without ending the writing, this blur would bring the
  // composed words back, now in the world channel.
  box().blur();
  expect({ tabs: tabs(), place: place(), words: box().text }).toEqual({ tabs: ["1"], place: "1", words: "" });
});

test("what was half written when the connection was lost waits where it was meant", async () => {
  be("7");
  await open(ViewConfig.CHAT, ChatType.LEGION);
  compose("今晚八点");
  // onLost reads the words through the getter, which ends the composing, and stores them with the
  // legion as their place before the window closes.
  loseConnection();
  expect(shown("chat_view")).toEqual([]);

  // An explicit wish goes before the stored place. As the places differ, the words stay on the
  // device and the box is empty.
  await open(ViewConfig.CHAT, ChatType.WORLD);
  expect(box().text).toBe("");
  ViewManager.Instance.closeView(ViewConfig.CHAT);
  await open(ViewConfig.CHAT);
  expect({ place: place(), words: box().text }).toEqual({ place: "2", words: "今晚八点" });
  ViewManager.Instance.closeView(ViewConfig.CHAT);
  // The words were removed from the device when they were put back, so this opening finds none and
  // falls back to the world.
  await open(ViewConfig.CHAT);
  expect({ place: place(), words: box().text }).toEqual({ place: "1", words: "" });
});

test("what was half written waits for a place that is not there yet, and leads nobody elsewhere", async () => {
  ChatPto.rpc_client_private_chat(FRIENDS[0], [said(8, "好", ChatType.PLAYER)]);
  ChatPto.openPrivateChat(FRIENDS[1]);
  // openPrivateChat is not awaited, so the test waits until the window shows the right tab.
  await eventually(() => expect(place()).toBe(ChatType.PLAYER));
  box().text = "久仰";
  loseConnection();
  // The game has begun anew, and the server has yet to tell of this conversation.
  ChatPto.privateInfo.delete(9);
  await open(ViewConfig.CHAT);
  // Uid 8 still has a conversation, so the tab for single players exists. The stored place is
  // looked up by its own uid, 9, which keeps the words from landing with the wrong partner.
  expect({ place: place(), words: box().text }).toEqual({ place: ChatType.WORLD, words: "" });
  ViewManager.Instance.closeView(ViewConfig.CHAT);
  ChatPto.rpc_client_private_chat(FRIENDS[1], [said(9, "好", ChatType.PLAYER)]);
  await open(ViewConfig.CHAT);
  expect({ place: place(), words: box().text }).toEqual({ place: ChatType.PLAYER, words: "久仰" });
});

test("a broken text on the device keeps nobody from the chat", async () => {
  // Cut off in the middle, so JSON.parse throws. The getter then answers undefined, as if nothing
  // had been stored.
  DeviceStore.set(playersKey("chat_unsent"), '{"words":');
  await open(ViewConfig.CHAT);
  expect(place()).toBe(ChatType.WORLD);
});
