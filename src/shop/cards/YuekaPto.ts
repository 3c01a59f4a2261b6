import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { tableRow } from "@/foundation/service/tables";
import type { Rewards } from "@/foundation/text/MapTools";
import { keepDots } from "@/foundation/unlock/keepDots";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { CardType } from "./CardType";
import { type CardInfo, calls } from "./protocol";

/** Row of `info_month_card`. */
export interface CardRow {
  /** What each card grants, as rich text. */
  month: string;
  forever: string;
  yk_product_id: string;
  zs_product_id: string;
  yk_daily_reward: Rewards;
  zs_daily_reward: Rewards;
}

/** The month card and the lifetime card. */
export class YuekaPto {
  private static readonly _monthMap = new Map<number, CardInfo>();

  static {
    for (const id of [UnLockConfig.YK, UnLockConfig.YKZSK]) keepDots(id, () => YuekaPto.redDot());
  }

  /** Whether the month card runs. */
  static get isOpenMonth(): boolean {
    return Boolean(YuekaPto.getMonthInfo(CardType.MONTH)?.expireDay);
  }

  /** Whether the player has the lifetime card. */
  static get isOpenForever(): boolean {
    return Boolean(YuekaPto.getMonthInfo(CardType.LIFETIME)?.expireDay);
  }

  /** Texts and products of both cards. */
  static get monthCardTabel(): CardRow {
    return tableRow<CardRow>(TableConfig.INFO_MONTH_CARD, 1)!;
  }

  /** A card as the server has told of it last, or nothing. */
  static getMonthInfo(type: CardType): CardInfo | undefined {
    return YuekaPto._monthMap.get(type);
  }

  /** Whether the player holds the card and has not had its reward of this day. */
  static canDraw(type: CardType): boolean {
    const card = YuekaPto.getMonthInfo(type);
    return Boolean(card?.expireDay && !card.rwrdDrawed);
  }

  /** Lights a card's dot while its reward of this day waits. */
  static redDot(): void {
    if (!ClientConfig.isSupportPayment) return;
    light(RedDotConfig.ACTIVITY_MOUTH_GET, YuekaPto.canDraw(CardType.MONTH));
    light(RedDotConfig.ACTIVITY_FOREVER_GET, YuekaPto.canDraw(CardType.LIFETIME));
  }

  @c2s(calls)
  static rpc_server_yueka_draw_reward: Send<typeof calls.rpc_server_yueka_draw_reward>;

  @s2c(calls) static rpc_client_yueka_info(cards: CardInfo[]): void {
    for (const card of cards) YuekaPto._monthMap.set(card.type, card);
    YuekaPto.redDot();
    EventManager.Instance.emit(EventConfig.MONTH_CARD_UPDATE);
  }
}
