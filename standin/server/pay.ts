import type { ProductRow } from "@/startup/pay/product";
import { calls } from "@/startup/pay/protocol";
import { WxPayType } from "@/startup/sdk/wechat/WxPayType";
import { feature } from "../feature";
import { type Player, state } from "../Player";
import { table } from "../tables";
import { gain, pay } from "./items";

const products = table<ProductRow>("info_ios_iap");
const VOUCHER = "101003";

/** Kind of product → what it brings besides its items, like a month card. */
const extras = new Map<number, (player: Player, productId: string) => void>();

/** Kind of product → whether one is to be had now. */
const conditions = new Map<number, (player: Player, productId: string) => boolean>();

const purse = state(() => ({
  /** Number of an order that is not paid yet → its product. */
  orders: new Map<string, string>(),
  /** Products bought at least once. */
  bought: new Set<string>(),
}));

/** Lets the feature that sells products of this kind hand over what is no item. */
export function whenBought(productType: number, handOver: (player: Player, productId: string) => void): void {
  extras.set(productType, handOver);
}

/** Lets the feature that sells products of this kind refuse one: its limit is reached, its time is over. */
export function sellWhile(
  productType: number,
  isOffered: (player: Player, productId: string) => boolean,
): void {
  conditions.set(productType, isOffered);
}

function isOnSale(player: Player, productId: string) {
  const product = products[productId];
  return product !== undefined && (conditions.get(product.productType)?.(player, productId) ?? true);
}

function deliver(player: Player<typeof calls>, productId: string) {
  const { reward, firstPayDonateReward, productType } = products[productId];
  const { bought } = player.get(purse);
  const goods = { ...reward };
  if (!bought.has(productId))
    for (const [id, amount] of Object.entries(firstPayDonateReward ?? {}))
      goods[id] = (goods[id] ?? 0) + amount;
  bought.add(productId);
  gain(player, "pay.buy", goods);
  extras.get(productType)?.(player, productId);
  player.send("rpc_client_pay_sent", productId);
}

/** Delivers a paid order, once. */
function settle(player: Player<typeof calls>, orderId: string) {
  const { orders } = player.get(purse);
  const productId = orders.get(orderId);
  orders.delete(orderId);
  if (productId) deliver(player, productId);
}

feature(calls, {
  answers: {
    rpc_server_pay_internal_buy(player, productId) {
      if (isOnSale(player, productId)) deliver(player, productId);
      else player.send("rpc_client_pay_clear");
    },

    rpc_server_pay_by_voucher(player, productId) {
      const { CNY = 0 } = products[productId] ?? {};
      if (CNY && isOnSale(player, productId) && pay(player, { [VOUCHER]: 100 * CNY }))
        deliver(player, productId);
      else player.send("rpc_client_pay_clear");
    },

    rpc_server_pay_create_order(player, productId) {
      const product = products[productId];
      if (!isOnSale(player, productId)) {
        player.send("rpc_client_pay_clear");
        return;
      }
      const { orders } = player.get(purse);
      const orderId = `${player.uid}-${Math.floor(player.random() * 1e9)}`;
      orders.set(orderId, productId);
      const order = { orderId, type: WxPayType.MidasPay, amount: product.CNY };
      player.send("rpc_client_pay_create_order", JSON.stringify(order), productId);
    },

    rpc_server_pay_confirm(player, confirmation) {
      const { orderId, status } = JSON.parse(confirmation);
      player.send("rpc_client_pay_confirm", status);
      if (status === 1) settle(player, orderId);
    },

    rpc_server_pay_update_consume_receipt(player, receipts) {
      for (const { developerPayload } of receipts) settle(player, JSON.parse(developerPayload).orderId);
      const checked = receipts.map((receipt) => ({ ...receipt, status: 1 }));
      player.send("rpc_client_pay_update_consume_receipt", checked);
    },

    rpc_server_pay_first_donate(player) {
      const firstPurchases = { productIds: [...player.get(purse).bought] };
      player.send("rpc_client_pay_first_donate", firstPurchases);
      player.send("rpc_client_voucher_market_buy_info", firstPurchases);
    },
  },
});
