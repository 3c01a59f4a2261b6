import type { GiftEntry } from "@/activities/protocol";
import type { PackRow } from "@/shop/common/rows";
import { type Player, state } from "../../Player";
import { table } from "../../tables";
import { gain, pay } from "../home/items";
import { sellWhile, whenBought } from "../startup/pay";
import type { ProductKind } from "./ProductKind";

/** The gift packs of one table, and how often each player has bought them. */
export class Shelf<Row extends PackRow> {
  /** The packs by their ids. */
  readonly rows: Record<string, Row>;

  private readonly bought = state(() => new Map<string, number>());

  constructor(
    tableName: string,
    private readonly limitOf: (row: Row) => number,
  ) {
    this.rows = table<Row>(tableName);
  }

  /** The packs that `fits` chooses, with the purchases that are left. */
  entries(player: Player, fits: (row: Row) => boolean = () => true): GiftEntry[] {
    return Object.keys(this.rows)
      .filter((giftId) => fits(this.rows[giftId]))
      .map((giftId) => ({ giftId, leftCnt: this.left(player, giftId) }));
  }

  /** Purchases of a pack that are left. */
  left(player: Player, giftId: string): number {
    const row = this.rows[giftId];
    return row ? Math.max(0, this.limitOf(row) - this.timesBought(player, giftId)) : 0;
  }

  /** Purchases of it since it was last filled. */
  timesBought(player: Player, giftId: string): number {
    return player.get(this.bought).get(giftId) ?? 0;
  }

  /** Hands over a pack that is free or priced in items; false when it is not to be had. */
  take(player: Player, giftId: string): boolean {
    const { freeReward, cost = {} } = this.rows[giftId] ?? {};
    if (!freeReward || !this.left(player, giftId) || !pay(player, cost)) return false;
    this.count(player, giftId);
    gain(player, "activity.gift", freeReward);
    return true;
  }

  /** Sells the packs that cost money as products of this kind, while they are offered and left. */
  sell(
    kind: ProductKind,
    isOffered: (player: Player, giftId: string) => boolean,
    onBought: (player: Player, giftId: string) => void,
  ): void {
    sellWhile(kind, (player, giftId) => isOffered(player, giftId) && this.left(player, giftId) > 0);
    whenBought(kind, (player, giftId) => {
      this.count(player, giftId);
      onBought(player, giftId);
    });
  }

  /** Lifts the limits of the packs that `fits` chooses. */
  refill(player: Player, fits?: (row: Row) => boolean): void {
    for (const { giftId } of this.entries(player, fits)) player.get(this.bought).delete(giftId);
  }

  private count(player: Player, giftId: string) {
    player.get(this.bought).set(giftId, this.timesBought(player, giftId) + 1);
  }
}
