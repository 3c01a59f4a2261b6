import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { DeviceStore } from "@/foundation/service/DeviceStore";
import { EventManager } from "@/foundation/service/EventManager";
import { LoginRecords } from "@/foundation/service/LoginRecords";
import { light } from "@/foundation/service/light";
import { ServerTime } from "@/foundation/service/ServerTime";
import { tableRow } from "@/foundation/service/tables";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { openView, showTips } from "@/foundation/view/habits";
import { isSelf } from "@/home/player/isSelf";
import { Milestone, whenReached } from "@/startup/milestones";
import { playersKey } from "@/startup/playersKey";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import type { ChatMsgType } from "./ChatMsgType";
import { ChatType } from "./ChatType";
import { readArgs } from "./messageText";
import { newMessages } from "./newMessages";
import { type ChatInfo, type ChatMessage, type ChatPartner, calls } from "./protocol";
import type { ChatRow, EmoRow } from "./rows";
import { noticeText } from "./serverNotice";
import { TextTools } from "./TextTools";

export { ChatMsgType } from "./ChatMsgType";
export { ChatType } from "./ChatType";

/** A message that is held: the server gives it no id, and two may say the same in one second. */
export interface ChatLine extends ChatMessage {
  /** Counts the messages as they come. */
  id: number;
}

/** What people write to each other: to the world, to the legion, and to single players. */
export class ChatPto {
  /** Kind of channel → its messages, the oldest first. */
  static readonly chatMsgMap = new Map<string, ChatLine[]>();
  /** Partner's uid → the conversation, in the order in which they began. */
  static readonly privateInfo = new Map<number, ChatLine[]>();
  /** The newest message, for the home screen. */
  static newChat: ChatMessage | undefined;
  /** True until the home screen has shown a message: what came before the player was there is no news. */
  static isFirst = true;

  private static readonly partners = new Map<number, ChatPartner>();
  /** Uids of the partners whose words the player has not read. */
  private static readonly unread = new Set<number>();
  /** Uids of the partners whose conversation the server may send whole again, after a lost connection. */
  private static readonly repeated = new Set<number>();
  /** Server time in seconds from which the player may write to the world. */
  private static worldCdTime = 0;
  /** How many messages have come so far. */
  private static lineCount = 0;

  static {
    whenReached(Milestone.CONFIGURED, () => TextTools.init());
    EventManager.Instance.on(EventConfig.GAME_NETWORK_DISCONN, ChatPto.onLost, ChatPto);
    EventManager.Instance.on(EventConfig.USER_LOGIN_FINISH, ChatPto.findUnread, ChatPto);
  }

  // ---- writing -----------------------------------------------------------------------------------------------------

  @c2s(calls) static rpc_server_chat: Send<typeof calls.rpc_server_chat>;

  /**
   * Writes to a channel, unless the player may not: then a tip says why. `extra` names the partner of a private message:
   * `{"targetUid":1001}`. Answers whether the message has left.
   */
  static sendChat(channel: string, message: string, type: ChatMsgType, extra: string): boolean {
    const wait = kindOf(channel) === ChatType.WORLD ? ChatPto.worldCdTime - ServerTime.now() : 0;
    const refusal =
      openLock(UnLockConfig.LT) || (wait > 0 ? `主公,您的发言过于频繁,下次发言还需${wait}秒!` : "");
    if (refusal) showTips(refusal);
    else ChatPto.rpc_server_chat(channel, message, type, extra);
    return !refusal;
  }

  @s2c(calls) static rpc_client_chat_info({ worldCdTime }: ChatInfo): void {
    ChatPto.worldCdTime = worldCdTime;
  }

  // ---- channels ----------------------------------------------------------------------------------------------------

  /** The messages of a channel, the oldest first. */
  static getChatInfos(channel: string): ChatLine[] {
    return ChatPto.chatMsgMap.get(kindOf(channel)) ?? [];
  }

  @s2c(calls) static rpc_client_chat(channel: string, messages: ChatMessage[]): void {
    const kind = kindOf(channel);
    if (kind !== ChatType.WORLD && kind !== ChatType.LEGION)
      console.error(`nobody can read the chat's channel "${channel}"`);
    const held = ChatPto.getChatInfos(kind);
    const news = inOrder(messages);
    ChatPto.chatMsgMap.set(kind, ChatPto.join(held, news));
    const newest = news.findLast(({ uid, msgArgs }) => uid !== 0 && !readArgs(msgArgs).isRedPacket);
    if (held.length || !ChatPto.isFirst) ChatPto.announce(newest);
    EventManager.Instance.emit(EventConfig.CHAT_UPDATE, kind);
  }

  /** There is one channel of each kind: the client needs no list. */
  @s2c(calls) static rpc_client_chat_channel_list(_channels: string[]): void {}

  /** The server sends everything again to whoever comes back. */
  private static onLost() {
    ChatPto.cleanMap();
    for (const uid of ChatPto.privateInfo.keys()) ChatPto.repeated.add(uid);
  }

  /** Forgets all channels; private conversations stay. */
  static cleanMap(): void {
    ChatPto.chatMsgMap.clear();
  }

  /** Forgets what the legion wrote, when the player has left it. */
  static cleanLegionMsg(): void {
    ChatPto.cleanMsgByChannel(ChatType.LEGION);
    if (!ChatPto.newChat || kindOf(ChatPto.newChat.channel) !== ChatType.LEGION) return;
    ChatPto.newChat = undefined;
    EventManager.Instance.emit(EventConfig.CHAT_NEW);
  }

  /** Forgets what was written to a channel. */
  static cleanMsgByChannel(channel: string): void {
    ChatPto.chatMsgMap.delete(kindOf(channel));
  }

  // ---- private conversations ---------------------------------------------------------------------------------------

  /** The conversation with a partner, the oldest message first. */
  static getPrivateInfo(uid: number): ChatLine[] {
    return ChatPto.privateInfo.get(uid) ?? [];
  }

  /** A partner's name and avatar. */
  static getNameInfo(uid: number): ChatPartner {
    return ChatPto.partners.get(uid) ?? { uid: 0, name: "", avatar: "" };
  }

  /** Opens the chat on the conversation with this player. */
  static openPrivateChat(partner: ChatPartner): void {
    ChatPto.privateInfo.set(partner.uid, ChatPto.getPrivateInfo(partner.uid));
    ChatPto.partners.set(partner.uid, partner);
    openView(ViewConfig.CHAT, partner.uid);
  }

  @s2c(calls) static rpc_client_private_chat(partner: ChatPartner, messages: ChatMessage[]): void {
    const { uid } = partner;
    const isNew = !ChatPto.privateInfo.has(uid);
    const held = ChatPto.getPrivateInfo(uid);
    const news = inOrder(ChatPto.repeated.has(uid) ? newMessages(held, messages) : messages);
    // A login may tell of a conversation in pieces.
    if (!LoginRecords.areArriving) ChatPto.repeated.delete(uid);
    ChatPto.privateInfo.set(uid, ChatPto.join(held, news));
    ChatPto.partners.set(uid, partner);
    const newest = news.at(-1);
    if (!isNew || !ChatPto.isFirst) ChatPto.announce(newest);
    if (!LoginRecords.areArriving) {
      // A conversation that is new here may be an old one of which the server tells late.
      if (isNew) ChatPto.findUnread();
      else if (newest && !isSelf(newest.uid)) ChatPto.updateRed(uid, 1);
    }
    EventManager.Instance.emit(EventConfig.CHAT_PRIVATE_UPDATE, isNew);
  }

  /** 1 while the player has not read what this partner wrote. */
  static getRed(uid: number): number {
    return Number(ChatPto.unread.has(uid));
  }

  /** Marks a conversation as unread (1) or read (0); the device remembers how far it was read. */
  static updateRed(uid: number, value: number): void {
    if (value === ChatPto.getRed(uid)) return;
    if (value) ChatPto.unread.add(uid);
    else {
      ChatPto.unread.delete(uid);
      DeviceStore.set(readKey(uid), String(ChatPto.getPrivateInfo(uid).at(-1)?.time ?? 0));
    }
    EventManager.Instance.emit(EventConfig.CHAT_PRIVATE_RED_UPDATE);
    light(RedDotConfig.CHAT, ChatPto.unread.size > 0);
  }

  /**
   * Marks the conversations in which the partner has had the last word since the player read them. A login tells of all of
   * them anew, and who plays is certain only at its end.
   */
  private static findUnread() {
    for (const [uid, messages] of ChatPto.privateInfo) {
      const newest = messages.at(-1);
      const readUntil = Number(DeviceStore.get(readKey(uid)) ?? 0);
      if (newest && !isSelf(newest.uid) && newest.time > readUntil) ChatPto.updateRed(uid, 1);
    }
  }

  // ---- notices and tables ------------------------------------------------------------------------------------------

  /** The server has something to say to this player alone. */
  @s2c(calls) static rpc_client_tell_me(_kind: number, notice: string): void {
    showTips(noticeText(notice));
  }

  /** How long a message may be and how many are kept. */
  static get getChatTabel(): ChatRow {
    return tableRow<ChatRow>(TableConfig.INFO_CHAT, 1) ?? { msgLen: 200, showMsgNum: 50 };
  }

  /** The emoticon with this number. */
  static getChatEmoTabel(id: number): EmoRow | undefined {
    return tableRow<EmoRow>(TableConfig.INFO_EMO, id);
  }

  /** Adds news to a list, which loses its oldest messages for them; a first list stays whole. */
  private static join(held: ChatLine[], news: ChatMessage[]): ChatLine[] {
    const lines = news.map((message) => ({ ...message, id: ++ChatPto.lineCount }));
    return held.length ? [...held, ...lines].slice(-ChatPto.getChatTabel.showMsgNum) : lines;
  }

  private static announce(message: ChatMessage | undefined) {
    if (!message) return;
    ChatPto.newChat = message;
    EventManager.Instance.emit(EventConfig.CHAT_NEW);
  }
}

/** Device key for the time of the newest message that the player has read of this partner. */
const readKey = (uid: number) => playersKey(`chat_read_${uid}`);

const inOrder = (messages: ChatMessage[]) => messages.toSorted((a, b) => a.time - b.time);

/** A channel's kind: what stands before the first "_" of its key. */
export function kindOf(channel: string): string {
  return channel.split("_", 1)[0];
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.CHAT_UPDATE]: [kind: string];
    [EventConfig.CHAT_PRIVATE_UPDATE]: [isNew: boolean];
  }
}
