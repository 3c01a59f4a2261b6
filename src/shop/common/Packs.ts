import { TableManager } from "@/foundation/service/TableManager";
import type { Pack } from "./protocol";
import type { OfferPackRow } from "./rows";

/** The gift packs that one offer has for the player. */
export class Packs {
  private packs: Pack[] = [];

  constructor(private readonly table: string) {}

  /** In the order of the table's `sort`. */
  get all(): Pack[] {
    const sortOf = ({ giftId }: Pack) => this.rowOf(giftId)?.sort ?? 0;
    return this.packs.filter(({ giftId }) => this.rowOf(giftId)).sort((a, b) => sortOf(a) - sortOf(b));
  }

  /** Whether one that costs nothing waits. */
  get hasFree(): boolean {
    return this.packs.some(({ giftId, boughtCnt }) => {
      const row = this.rowOf(giftId);
      return row?.freeReward !== undefined && boughtCnt < row.buyLimit;
    });
  }

  /** Takes what the server has sent. */
  set(packs: Pack[]): void {
    this.packs = packs;
  }

  /** A pack's row of the table. */
  rowOf(giftId: string): OfferPackRow | undefined {
    return TableManager.Instance.getTable<OfferPackRow>(this.table, giftId);
  }

  /** How often the player has had a pack. */
  boughtOf(giftId: string): number {
    return this.packs.find((pack) => pack.giftId === giftId)?.boughtCnt ?? 0;
  }
}
