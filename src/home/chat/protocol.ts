import {
  int,
  list,
  named,
  nickname,
  procedures,
  record,
  repeatable,
  text,
  userId,
  type Value,
} from "@/startup/rpc/vocabulary";

/** Something that a player has written, or that the game tells a channel. */
export const ChatMessage = record("ChatObj", {
  /** Who wrote it; 0 for the game itself. */
  uid: userId,
  name: nickname,
  /** The writer's avatar: a number or the address of a picture. */
  icon: text,
  /** Server time in seconds. */
  time: int,
  /** A `ChatMsgType`. */
  type: int,
  /** The words, or the number of an emoticon; empty when `msgArgs` names the words. */
  message: text,
  /** JSON with what the words need, or empty: `{"fmtArgs":"[\"Ann\"]"}` fills a "%s" with a name, which may hold any sign. */
  msgArgs: text,
  /** The channel's key, a `ChatType`. */
  channel: text,
});
export type ChatMessage = Value<typeof ChatMessage>;

/** Somebody with whom the player talks alone. */
export const ChatPartner = record("chat_partner_t", { uid: userId, name: nickname, avatar: text });
export type ChatPartner = Value<typeof ChatPartner>;

/** What holds for the player in the chat; `worldCdTime` is the server time from which the world may be written to. */
export const ChatInfo = record("chat_info_t", { worldCdTime: int });
export type ChatInfo = Value<typeof ChatInfo>;

export const calls = procedures({
  rpc_server_chat: repeatable(
    named("channel", text),
    named("message", text),
    named("type", int),
    named("extra", text),
  ),
  /** To the world or to the player's legion. What two say to each other comes with `rpc_client_private_chat`. */
  rpc_client_chat: [named("channel", text), list(ChatMessage)],
  rpc_client_chat_info: [ChatInfo],
  rpc_client_chat_channel_list: [named("channels", list(text))],
  rpc_client_private_chat: [ChatPartner, list(ChatMessage)],
  rpc_client_tell_me: [named("kind", int), named("notice", text)],
});
