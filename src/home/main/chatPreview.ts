import { inOneLine } from "@/foundation/text/inOneLine";
import { ChatMsgType } from "@/home/chat/ChatMsgType";
import { ChatPto, kindOf } from "@/home/chat/ChatPto";
import { ChatType } from "@/home/chat/ChatType";
import type { ChatMessage } from "@/home/chat/protocol";

const CHANNELS: Record<string, string> = { [ChatType.WORLD]: "[世界] ", [ChatType.LEGION]: "[军团] " };
const PRIVATE = "[私聊] ";
/** Characters of a message that fit into the line. */
const MOST = 14;

/** The newest message; on the way in the last one of the world, if there is one. */
export function messageToShow(): ChatMessage | undefined {
  if (!ChatPto.isFirst && ChatPto.newChat) return ChatPto.newChat;
  ChatPto.isFirst = false;
  return ChatPto.getChatInfos(ChatType.WORLD).at(-1);
}

/** Where a message was written, and how it begins. */
export function chatPreview({
  channel,
  type,
  message,
}: Pick<ChatMessage, "channel" | "type" | "message">): [channel: string, words: string] {
  const words =
    type === ChatMsgType.TEXT
      ? [...inOneLine(message)].slice(0, MOST).join("")
      : (ChatPto.getChatEmoTabel(Number(message))?.emoStr ?? "");
  return [CHANNELS[kindOf(channel)] ?? PRIVATE, words];
}
