import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import { ShowQueue } from "@/foundation/unlock/ShowQueue";
import { Place } from "@/foundation/unlock/turns";
import { YuekaPto } from "@/shop/cards/YuekaPto";

/** Row 1 of `info_month_card`: the levels at which the cards are offered. */
interface CardRow {
  ykOpenLv?: number;
  zsOpenLv?: number;
}

const MONTH_CARD_JUMP = 16;
const LIFETIME_CARD_JUMP = 17;

/** Offers the card of this level to a player who has just reached it. */
export function offerCards(grade: number): void {
  const { ykOpenLv, zsOpenLv } = tableRow<CardRow>(TableConfig.INFO_MONTH_CARD, 1) ?? {};
  const lacksMonth = () => !YuekaPto.isOpenMonth;
  const lacksLifetime = () => !YuekaPto.isOpenForever;
  if (grade === ykOpenLv && lacksMonth()) ShowQueue.offer(MONTH_CARD_JUMP, Place.HOME, lacksMonth);
  else if (grade === zsOpenLv) ShowQueue.offer(LIFETIME_CARD_JUMP, Place.HOME, lacksLifetime);
}
