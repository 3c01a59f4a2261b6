import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { MAIL_PAGES } from "./mailPages";
import { calls, type Mail } from "./protocol";

/** The player's letters. */
export class MailPto {
  private static mails: Mail[] = [];

  /** The letter with this id, or nothing. */
  static getMail(id: number): Mail | undefined {
    return MailPto.mails.find((mail) => mail.id === id);
  }

  /** The letters of a page, the newest first. */
  static getMails(tag: number): Mail[] {
    return MailPto.mails.filter((mail) => mail.tag === tag);
  }

  /** Whether a letter brought something that the player has not taken. */
  static hasItems({ items, isDrawn }: Mail): boolean {
    return items.length > 0 && !isDrawn;
  }

  /** Whether a letter still waits for the player. */
  static isNew(mail: Mail): boolean {
    return !mail.isRead || MailPto.hasItems(mail);
  }

  @s2c(calls) static rpc_client_mail_list(mails: Mail[]): void {
    MailPto.mails = mails.toSorted((a, b) => b.time - a.time);
    for (const { id, tag } of mails)
      if (!MAIL_PAGES[tag]) console.error(`letter ${id} has the tag ${tag}, for which there is no page`);
    MAIL_PAGES.forEach(({ dot }, tag) => {
      RedDotManager.Instance.setRedPointCnt(dot, MailPto.getMails(tag).filter(MailPto.isNew).length);
    });
    EventManager.Instance.emit(EventConfig.MAIL_UPDATE);
  }

  /** Tells that the player has opened a letter. */
  @c2s(calls) static rpc_server_mail_read: Send<typeof calls.rpc_server_mail_read>;

  /** Takes what came with these letters. */
  @c2s(calls) static rpc_server_mail_draw: Send<typeof calls.rpc_server_mail_draw>;

  /** Throws letters away. */
  @c2s(calls) static rpc_server_mail_delete: Send<typeof calls.rpc_server_mail_delete>;
}
