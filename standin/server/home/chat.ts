import { ChatMsgType } from "@/home/chat/ChatMsgType";
import { ChatType } from "@/home/chat/ChatType";
import { type ChatMessage, type ChatPartner, calls } from "@/home/chat/protocol";
import { anyBelow, anyOf } from "../../chance";
import { clock } from "../../clock";
import { feature } from "../../feature";
import { kept } from "../../kept";
import { type Player, state } from "../../Player";
import { personOf, strangerOf } from "../../people";
import { playersOnline, playerWith } from "../../players";
import { type Legion, legions, placeOf, playersIn } from "../legion/legions";
import { career } from "./player";
import { cardWith } from "./profile";

/** What people say to the world, one after the other; a number is an emoticon. */
const TALK = [
  "大家好，新人报到，请多关照！",
  "有没有军团收人的？每天都在线",
  2,
  "今晚八点讨伐异族，别迟到\n集合地点：虎牢关",
  "刚锻造出一把红色神兵，手气真好",
  "求教：剑将带什么战法好？",
  "关羽配青龙偃月刀，攻城掠地无往不利",
  12,
  "一统天下第三章的首领怎么过？",
  "先升星，再把坐骑强化到五十级",
  "点将十次出了赵云，哈哈",
  "军团竞赛报名了吗？差两个人",
];
/** What somebody answers to the player. */
const ANSWERS = ["说得好！", "主公所言极是", "加油，一起变强", "同意，我也这么想", 7, "哈哈，有意思"];
/** Seconds between two messages to the world, before an answer, and for which a player must then be silent. */
const PAUSE = 25;
const THINKING = 2;
const SILENCE = 10;

/** Messages that a channel keeps. */
const KEPT = 50;

/** So many people talk; one more is the player's friend. */
const TALKERS = 40;
const FRIEND = personOf(20_003);

const write = (
  { uid, name, avatar }: ChatPartner,
  channel: string,
  words: string | number,
  msgArgs = "",
): ChatMessage => {
  const type = typeof words === "number" ? ChatMsgType.IMAGE : ChatMsgType.TEXT;
  return { uid, name, icon: avatar, time: clock.now(), type, message: String(words), msgArgs, channel };
};

/** What comes with the words: values for their places, and what their links lead to. */
const argsOf = (values: string[], links: object, more = {}) =>
  JSON.stringify({ fmtArgs: JSON.stringify(values), hFmtArgs: JSON.stringify(links), ...more });

let said = 0;
function sayNext(): ChatMessage {
  said++;
  return write(strangerOf((said * 7) % TALKERS), ChatType.WORLD, TALK[said % TALK.length]);
}

const world = TALK.map((_, i) => ({ ...sayNext(), time: clock.now() - 300 * (TALK.length - i) }));

const game: ChatPartner = { uid: 0, name: "系统", avatar: "" };
const { uid, name } = personOf(20_007);
/** The legion's channel: the game's own lines, a red packet, and what its members say. */
const legion = [
  write(
    game,
    ChatType.LEGION,
    "欢迎 <on click='onClicked' param='uid:uid,2'><color=#2C5FA8>%s</color></on> 加入军团",
    argsOf([name], { uid }),
  ),
  write(FRIEND, ChatType.LEGION, "", argsOf([], { msgId: 17 }, { msgRedPack: 1 })),
  write(game, ChatType.LEGION, "", argsOf([name, "元宝"], { msgId: 18, uid, itemId: 101000 })),
  write(personOf(20_005), ChatType.LEGION, "军团任务还差两个，大家帮帮忙"),
].map((message, i) => ({ ...message, time: message.time - 600 * (4 - i) }));

/** Partner's uid → what the two have written. */
const conversations = state(
  () => new Map([[FRIEND.uid, [write(FRIEND, ChatType.PLAYER, "主公别来无恙？有空一起攻城掠地！")]]]),
);

/** Server time in seconds from which the player may write to the world again. */
const silence = state(() => ({ until: 0 }));

/** What has been written in a legion; only the first has a past. */
const linesOf = kept((one: Legion) => (one === legions[0] ? legion : []));

/** Writes to the members of a legion, or without one to the world. */
function tellChannel(message: ChatMessage, to?: Legion) {
  const lines = to ? linesOf(to) : world;
  lines.push(message);
  lines.splice(0, lines.length - KEPT);
  for (const player of to ? playersIn(to) : playersOnline())
    player.send("rpc_client_chat", message.channel, [message]);
}

function tellPrivate(player: Player<typeof calls>, partner: ChatPartner, message: ChatMessage) {
  const own = player.get(conversations);
  own.set(partner.uid, [...(own.get(partner.uid) ?? []), message]);
  player.send("rpc_client_private_chat", partner, [message]);
}

/** Shows the player what has been written in the own legion. */
export function sendLegionChat(player: Player<typeof calls>) {
  const place = placeOf(player);
  if (place) player.send("rpc_client_chat", ChatType.LEGION, linesOf(place.legion));
}

// The world talks only while somebody listens.
setInterval(() => {
  if (playersOnline().length) tellChannel(sayNext());
}, PAUSE * 1000).unref();

/** Shows the player these words as a tip. */
export function tell(player: Player<typeof calls>, words: string): void {
  player.send("rpc_client_tell_me", 0, `["%s",${words}]`);
}

feature(calls, {
  login(player) {
    player.send("rpc_client_chat_info", { worldCdTime: player.get(silence).until });
    player.send("rpc_client_chat", ChatType.WORLD, world);
    sendLegionChat(player);
    for (const [uid, messages] of player.get(conversations))
      player.send("rpc_client_private_chat", cardWith(uid), messages);
  },

  answers: {
    rpc_server_chat(player, channel, message, type, extra) {
      const { uid, name } = player;
      const own = { uid, name, avatar: player.get(career).avatar };
      const written = write(own, channel, type === ChatMsgType.IMAGE ? Number(message) : message);
      const answer = anyOf(player, ANSWERS);
      if (channel === ChatType.PLAYER) {
        const partner = cardWith(Number(JSON.parse(extra).targetUid));
        const other = playerWith(partner.uid);
        tellPrivate(player, partner, written);
        if (other) tellPrivate(other, own, written);
        else setTimeout(() => tellPrivate(player, partner, write(partner, channel, answer)), THINKING * 1000);
        return;
      }
      const to = channel === ChatType.WORLD ? undefined : placeOf(player)?.legion;
      if (channel !== ChatType.WORLD && !to) return;
      if (channel === ChatType.WORLD) {
        const own = player.get(silence);
        if (clock.now() < own.until) {
          tell(player, "您的发言过于频繁");
          return;
        }
        own.until = clock.now() + SILENCE;
        player.send("rpc_client_chat_info", { worldCdTime: own.until });
      }
      tellChannel(written, to);
      const talkers = to?.members.flatMap((one) => (one.player ? [] : personOf(one.uid)));
      const other = talkers ? talkers.at(-1) : strangerOf(anyBelow(player, TALKERS));
      if (other) setTimeout(() => tellChannel(write(other, channel, answer), to), THINKING * 1000);
    },
  },

  commands: {
    "tell me"(player, ...words) {
      tell(player, words.join(" "));
    },
  },
});
