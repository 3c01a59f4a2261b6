/*
 * Keeps the cards the server reports by type, with two flags for which of them are active, and
 * lights a dot per card while its reward waits. A message updates map and flags first, then the
 * dots, and emits the event last, so listeners find everything current.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { s2c } from "@/startup/rpc/RPCDecotator";
import { type CardInfo, calls } from "./protocol";

const MONTH = 1;
const LIFETIME = 2;

/** The month card and the lifetime card. */
export class YuekaPto {
  private static readonly _monthMap = new Map<number, CardInfo>();
  private static _isOpenMonth = false;
  private static _isOpenForever = false;

  static {
    // Either unlock works out the dots of both cards.
    for (const id of [UnLockConfig.YK, UnLockConfig.YKZSK])
      FuncOpenManager.ins.whenOpened(id, () => YuekaPto.redDot());
  }

  /** Whether the month card runs. */
  static get isOpenMonth(): boolean {
    return YuekaPto._isOpenMonth;
  }

  /** Whether the player has the lifetime card. */
  static get isOpenForever(): boolean {
    return YuekaPto._isOpenForever;
  }

  /** Lights a card's dot while its reward of this day waits. */
  static redDot(): void {
    if (!ClientConfig.isSupportPayment) return;
    const light = (type: number, path: string) => {
      const card = YuekaPto._monthMap.get(type);
      // An `expireDay` of 0 means the card is not held. A card with 12 days and no reward drawn
      // lights its dot; once drawn, or never received, it gives 0.
      const waits = card !== undefined && card.expireDay !== 0 && !card.rwrdDrawed;
      RedDotManager.Instance.setRedPointCnt(path, Number(waits));
    };
    light(MONTH, RedDotConfig.ACTIVITY_MOUTH_GET);
    light(LIFETIME, RedDotConfig.ACTIVITY_FOREVER_GET);
  }

  @s2c(calls) static rpc_client_yueka_info(cards: CardInfo[]): void {
    for (const card of cards) YuekaPto._monthMap.set(card.type, card);
    // With type 1 at 12 days and type 2 at 0, just the first stays in, so the month flag is true
    // and the lifetime flag false.
    const active = cards.filter(({ expireDay }) => expireDay);
    YuekaPto._isOpenMonth = active.some(({ type }) => type === MONTH);
    YuekaPto._isOpenForever = active.some(({ type }) => type !== MONTH);
    YuekaPto.redDot();
    EventManager.Instance.emit(EventConfig.MONTH_CARD_UPDATE);
  }
}
