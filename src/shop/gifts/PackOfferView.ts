import { fillList } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CountdownLabel } from "@/foundation/widget/CountdownLabel";
import { List } from "@/foundation/widget/list/List";
import { PackRowItem } from "../cells/PackRowItem";
import { OfferView } from "../common/OfferView";
import type { Packs } from "../common/Packs";

/** An offer that is nothing but packs for a time. */
export interface PackOffer {
  isOpen: boolean;
  /** Server time in seconds. */
  endTime: number;
  packs: Packs;
  /** Asks for a free pack. */
  take(giftId: string): void;
}

/** Base of the popups that list an offer's packs until it ends. */
export abstract class PackOfferView extends OfferView {
  @BindView(List) private list!: List;
  @BindView(CountdownLabel) private lblTime!: CountdownLabel;

  /** The offer as it stands. */
  protected abstract get offer(): PackOffer;

  protected show() {
    const { isOpen, endTime, packs, take } = this.offer;
    if (!isOpen) return this.end();
    this.lblTime.countTo(endTime);
    fillList(this.list, PackRowItem, knownBy(packs.all, "giftId"), (cell, { giftId, boughtCnt }) => {
      const row = packs.rowOf(giftId)!;
      cell.showPack(giftId, row, { bought: boughtCnt, limit: row.buyLimit, take: () => take(giftId) });
    });
  }
}
