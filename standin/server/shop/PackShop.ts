import type { Pack } from "@/shop/common/protocol";
import type { OfferPackRow } from "@/shop/common/rows";
import type { Player } from "../../Player";
import type { ProductKind } from "./ProductKind";
import { Shelf } from "./Shelf";
import type { TimedOffer } from "./TimedOffer";

/** Sells the packs of a table for as long as an offer stands. */
export class PackShop<Row extends OfferPackRow = OfferPackRow> extends Shelf<Row> {
  /** `fits` chooses the packs that the player is offered. */
  constructor(
    tableName: string,
    kind: ProductKind,
    private readonly offer: TimedOffer,
    private readonly fits: (player: Player, row: Row) => boolean = () => true,
  ) {
    super(tableName, ({ buyLimit }) => buyLimit);
    this.sell(kind, (player, giftId) => this.isOffered(player, giftId), offer.announce);
  }

  /** The packs as the client is told of them. */
  packsOf(player: Player): Pack[] {
    const entries = this.entries(player, (row) => this.fits(player, row));
    return entries.map(({ giftId }) => ({ giftId, boughtCnt: this.timesBought(player, giftId) }));
  }

  /** Answers the request for a free pack. */
  draw(player: Player, giftId: string): void {
    if (this.isOffered(player, giftId)) this.take(player, giftId);
    this.offer.announce(player);
  }

  private isOffered(player: Player, giftId: string) {
    return this.offer.stands(player) && giftId in this.rows && this.fits(player, this.rows[giftId]);
  }
}
