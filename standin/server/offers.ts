import { type CardInfo, calls, type GrowthGift } from "@/shop/protocol";
import { feature } from "../feature";
import { type Player, state } from "../Player";
import { table } from "../tables";
import { whenBought } from "./pay";

/** Kinds of product that are more than their items. */
enum Kind {
  MONTH_CARD = 2,
  LIFETIME_CARD = 3,
  NEWBIE_GIFT = 4,
  VALUE_GIFT = 5,
  GROWTH_FUND = 6,
}

/** Key of an offer → the product that sells it. */
const newbieGifts = table<{ productId: string }>("info_newbie_gift_misc");
const valueGifts = table<{ product_id?: string }>("info_cz_gift");

const purchases = state(() => ({
  /** Days left of the month card, then of the lifetime card, which has no end. */
  cards: [0, 0],
  /** Newbie gifts that are still to be had. */
  newbie: Object.keys(newbieGifts).map(Number),
  /** Value gift → how many were bought; the free one of this week has been taken. */
  value: new Map([
    [101, 0],
    [201, 1],
  ]),
  /** Numbers of the growth funds. */
  funds: new Set<number>(),
}));
type Purchases = ReturnType<typeof purchases.initial>;

/** Whether the player holds the month card (1) or the lifetime card (2). */
export const holdsCard = (player: Player, type: number) => player.get(purchases).cards[type - 1] > 0;

function sendOffers(player: Player<typeof calls>) {
  const { cards, newbie, value, funds } = player.get(purchases);
  player.send(
    "rpc_client_yueka_info",
    cards.map((expireDay, i): CardInfo => ({ type: i + 1, expireDay, rwrdDrawed: 0 })),
  );
  player.send("rpc_client_gift_newbie_info", newbie);
  player.send(
    "rpc_client_gift_grow_info",
    Array.from(funds, (type): GrowthGift => ({ type, rewardList: [], paied: 1, curLevel: player.grade })),
  );
  player.send(
    "rpc_client_gift_chaozhi_info",
    Array.from(value, ([giftId, bought]) => ({ giftId, bought })),
  );
}

feature(calls, { login: sendOffers });

/** What a product of each kind changes. */
const changes: Record<Kind, (own: Purchases, productId: string) => void> = {
  [Kind.MONTH_CARD](own) {
    own.cards[0] += 30;
  },
  [Kind.LIFETIME_CARD](own) {
    own.cards[1] = 1;
  },
  [Kind.NEWBIE_GIFT](own, productId) {
    own.newbie = own.newbie.filter((id) => newbieGifts[id].productId !== productId);
  },
  [Kind.VALUE_GIFT]({ value }, productId) {
    const gift = Number(Object.keys(valueGifts).find((id) => valueGifts[id].product_id === productId));
    value.set(gift, (value.get(gift) ?? 0) + 1);
  },
  [Kind.GROWTH_FUND]({ funds }, productId) {
    // "grow_product_id_type_3" sells the third fund.
    funds.add(Number(productId.at(-1)));
  },
};

for (const [kind, change] of Object.entries(changes)) {
  whenBought(Number(kind), (player, productId) => {
    change(player.get(purchases), productId);
    sendOffers(player);
  });
}
