import type { ChatMessage } from "./protocol";

const mark = ({ time, uid, type, message, msgArgs }: ChatMessage) =>
  JSON.stringify([time, uid, type, message, msgArgs]);

/** Of the messages that the server sends, those not yet held, the oldest first: after a lost connection all come again. */
export function newMessages(held: ChatMessage[], sent: ChatMessage[]): ChatMessage[] {
  const known = new Set(held.map(mark));
  return sent.filter((message) => !known.has(mark(message))).sort((a, b) => a.time - b.time);
}
