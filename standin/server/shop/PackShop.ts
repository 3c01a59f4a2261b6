import type { Pack } from "@/shop/common/protocol";
import type { OfferPackRow } from "@/shop/common/rows";
import type { Player } from "../../Player";
import { Shelf } from "../activities/Shelf";
import { sellWhile, whenBought } from "../pay";
import type { ProductKind } from "./ProductKind";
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
    sellWhile(kind, (player, giftId) => this.isOffered(player, giftId));
    whenBought(kind, (player, giftId) => {
      this.count(player, giftId);
      offer.announce(player);
    });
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
    return this.offer.stands(player) && this.left(player, giftId) > 0 && this.fits(player, this.rows[giftId]);
  }
}
