/*
 * Lists the prayer draw's packs under the draw's header. A pushed list replaces the one in
 * `ActTalentPto`, whose event makes `updateList` sort and fill the rows again, so the page holds
 * no packs itself.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, hear } from "@/foundation/view/habits";
import { sortedPacks } from "@/shop/common/rows";
import { ActPage } from "../common/ActPage";
import { PRAYER_DRAW } from "../common/acts";
import { ActTalentGiftItem } from "./ActTalentGiftItem";
import { ActTalentPto } from "./ActTalentPto";

/** The daily gift packs of the prayer draw. */
export class ActTalentGiftView extends ActPage {
  override onEnable() {
    hear(this, this.updateList, EventConfig.ACT_TALENT_UPDATE_GIFT);
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    this.head.show(PRAYER_DRAW);
    // Fills the rows from the list already received; the listener covers only later pushes.
    this.updateList();
  }

  private updateList() {
    const gifts = sortedPacks(ActTalentPto.giftList, TableConfig.INFO_ACT_DRAW_GIFT, ({ id }) => id);
    fillList(this.list, ActTalentGiftItem, gifts, (row, gift) => row.updateData(gift));
  }
}
