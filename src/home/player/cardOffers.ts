import { TableConfig } from "@/foundation/config/TableConfig";
import { tableRow } from "@/foundation/service/tables";
import { HomeQueue } from "@/foundation/unlock/HomeQueue";
import { YuekaPto } from "@/shop/cards/YuekaPto";
import { GameConst } from "@/startup/config/GameConst";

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
  if (grade === ykOpenLv && !YuekaPto.isOpenMonth) offer(MONTH_CARD_JUMP);
  else if (grade === zsOpenLv && !YuekaPto.isOpenForever) offer(LIFETIME_CARD_JUMP);
}

function offer(jumpId: number) {
  if (GameConst.IS_HOT_UPATE) HomeQueue.funcShowViewlist.push(jumpId);
  else HomeQueue.jump(jumpId);
}
