import { tableRow } from "@/foundation/service/tables";
import type { Pack } from "./protocol";
import { isFreePack, type OfferPackRow, sortedPacks } from "./rows";

/** The gift packs that one offer has for the player. */
export class Packs {
  private packs: Pack[] = [];

  constructor(private readonly table: string) {}

  /** In the order of the table's `sort`. */
  get all(): Pack[] {
    return sortedPacks(this.packs, this.table, ({ giftId }) => giftId);
  }

  /** Whether one that costs nothing waits. */
  get hasFree(): boolean {
    return this.packs.some(({ giftId, boughtCnt }) => {
      const row = this.rowOf(giftId);
      return row && isFreePack(row) && boughtCnt < row.buyLimit;
    });
  }

  /** Takes what the server has sent. */
  set(packs: Pack[]): void {
    this.packs = packs;
  }

  /** A pack's row of the table. */
  rowOf(giftId: string): OfferPackRow | undefined {
    return tableRow<OfferPackRow>(this.table, giftId);
  }

  /** How often the player has had a pack. */
  boughtOf(giftId: string): number {
    return this.packs.find((pack) => pack.giftId === giftId)?.boughtCnt ?? 0;
  }
}
