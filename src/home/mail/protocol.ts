import { ItemInfo } from "@/home/items/protocol";
import {
  int,
  list,
  named,
  nickname,
  onceEach,
  procedures,
  record,
  repeatable,
  text,
  userId,
  type Value,
} from "@/startup/rpc/vocabulary";

/** Who wrote a letter; the game itself has the uid 0. */
export const MailSender = record("mail_sender_t", { uid: userId, name: nickname });

/** What a letter says; the game itself, a sender without a uid, writes rich text. */
export const MailMessage = record("mail_message_t", { title: text, content: text });

/** A letter, and what came with it. */
export const Mail = record("mail_t", {
  id: int,
  /** The page that it lies on: 0 系统, 1 奖励, 2 军团. */
  tag: int,
  sender: MailSender,
  message: MailMessage,
  /** Server time in seconds at which it was sent. */
  time: int,
  /** 1 once the player has opened it. */
  isRead: int,
  items: list(ItemInfo),
  /** 1 once the player has taken the items. */
  isDrawn: int,
});
export type Mail = Value<typeof Mail>;

export const calls = procedures({
  /** All letters; they come again whenever one has come, changed or gone. */
  rpc_client_mail_list: [list(Mail)],
  rpc_server_mail_read: repeatable(named("id", int)),
  rpc_server_mail_draw: onceEach("rpc_client_mail_list", named("ids", list(int))),
  rpc_server_mail_delete: onceEach("rpc_client_mail_list", named("ids", list(int))),
});
