import type { ChatMessage } from "./protocol";

const mark = ({ time, uid, type, message, msgArgs }: ChatMessage) =>
  JSON.stringify([time, uid, type, message, msgArgs]);

/** Of a conversation that the server sends whole, the messages that are not yet held. */
export function newMessages(held: ChatMessage[], sent: ChatMessage[]): ChatMessage[] {
  const known = held.map(mark);
  return sent.filter((message) => {
    const place = known.indexOf(mark(message));
    // Each counts once: somebody may say the same twice in a second.
    if (place >= 0) known.splice(place, 1);
    return place < 0;
  });
}
