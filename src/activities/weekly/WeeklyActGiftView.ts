/*
 * Lists the gift packs of whichever weekly activity the page was opened for. The entries come from
 * `WeeklyActPto`, are sorted with the help of the gift table and fill one row each; every gift
 * update draws the list anew.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, hear } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { sortedPacks } from "@/shop/common/rows";
import { ACT_Id } from "../ACT_Id";
import { ActPage } from "../common/ActPage";
import { weeklyAct } from "../common/acts";
import { WeeklyActGiftItem } from "./WeeklyActGiftItem";
import { WeeklyActPto } from "./WeeklyActPto";
import type { ActParams } from "./weeklyActs";

/** The gift packs of a weekly activity. */
export class WeeklyActGiftView extends ActPage {
  /**
   * Only a starting value: `initView` must set the real activity before it calls `updateList`,
   * which picks the packs by this field.
   */
  private actId = ACT_Id.GUY_HUNT;

  override onEnable() {
    hear(this, this.updateList, EventConfig.ACT_GIFT_UPDATE);
  }

  override initView(entry: ViewInfo, params: ActParams) {
    super.initView(entry, params);
    this.actId = params.actId;
    this.head.show(weeklyAct(this.actId));
    this.updateList();
  }

  private updateList() {
    // The entries hold only the player's side of a pack, so the sorting needs the table and the id
    // that leads to its row.
    const gifts = sortedPacks(
      WeeklyActPto.getGiftList(this.actId),
      TableConfig.INFO_WEEKLY_ACT_GIFT,
      ({ giftId }) => giftId,
    );
    fillList(this.list, WeeklyActGiftItem, knownBy(gifts, "giftId"), (row, gift) => row.updateData(gift));
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    WEEKLY_ACT_GIFT: WeeklyActGiftView;
  }
}
