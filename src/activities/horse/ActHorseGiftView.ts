/*
 * Keeps the page's packs in step with `ActivityHorsePto`. The list is filled on opening and again
 * at each gift event, both times from the stored `giftList`, so the event needs to carry no data.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, hear } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { sortedPacks } from "@/shop/common/rows";
import { ActPage } from "../common/ActPage";
import { HORSE_DRAW } from "../common/acts";
import { ActHorseGiftItem } from "./ActHorseGiftItem";
import { ActivityHorsePto } from "./ActivityHorsePto";

/** The daily gift packs of the horse draw. */
export class ActHorseGiftView extends ActPage {
  override onEnable() {
    hear(this, this.updateList, EventConfig.ACT_HORSE_UPDATE_GIFT);
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    this.head.show(HORSE_DRAW);
    // The event tells only of later changes, so the packs already stored have to be shown here.
    this.updateList();
  }

  private updateList() {
    const gifts = sortedPacks(
      ActivityHorsePto.giftList,
      TableConfig.INFO_ACT_HORSE_GIFT,
      ({ giftId }) => giftId,
    );
    fillList(this.list, ActHorseGiftItem, knownBy(gifts, "giftId"), (row, gift) => row.updateData(gift));
  }
}
