import { Money, VOUCHERS_PER_YUAN } from "@/startup/pay/payKinds";
import type { ProductRow, VoucherPackRow } from "@/startup/pay/product";
import { calls } from "@/startup/pay/protocol";
import { WxPayType } from "@/startup/sdk/wechat/WxPayType";
import { anyBelow } from "../../chance";
import { feature, settle as followUp, resultOf } from "../../feature";
import { type Player, state } from "../../Player";
import { together } from "../../rewards";
import { table } from "../../tables";
import { gain, pay } from "../home/items";
import { ProductKind } from "../shop/ProductKind";

const products = table<ProductRow>("info_ios_iap");
const voucherPacks = Object.values(table<VoucherPackRow>("info_rechange_voucher"));
const CARDS = [ProductKind.MONTH_CARD, ProductKind.LIFETIME_CARD];

/** Kind of product → what it brings besides its items, like a month card. */
const extras = new Map<number, (player: Player, productId: string) => void>();

/** Kind of product → whether one is to be had now. */
const conditions = new Map<number, (player: Player, productId: string) => boolean>();

/** Those who hear of every payment with money. */
const cashiers: ((player: Player, yuan: number) => void)[] = [];

const purse = state(() => ({
  /** Number of an order that is not paid yet → its product. */
  orders: new Map<string, string>(),
  /** Numbers of those that are paid. */
  paid: new Set<string>(),
  /** Products bought at least once. */
  bought: new Set<string>(),
  /** How the WeChat host is to take the money. */
  way: WxPayType.MidasPay,
  /** Seconds that the WeChat host takes to tell this server whether an order is paid. */
  inquiry: 0,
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

/** Lets a feature count the money that players pay; vouchers are not money. */
export function whenPaid(count: (player: Player, yuan: number) => void): void {
  cashiers.push(count);
}

function sendFirstPurchases(player: Player<typeof calls>) {
  const firstPurchases = { productIds: [...player.get(purse).bought] };
  player.send("rpc_client_pay_first_donate", firstPurchases);
  player.send("rpc_client_voucher_market_buy_info", firstPurchases);
}

function isOnSale(player: Player, productId: string) {
  const product = products[productId];
  return product !== undefined && (conditions.get(product.productType)?.(player, productId) ?? true);
}

function deliver(player: Player<typeof calls>, productId: string) {
  const { reward, firstPayDonateReward, productType } = products[productId];
  const { bought } = player.get(purse);
  const voucherPack = voucherPacks.find(({ product_id }) => product_id === productId);
  const firstGift = firstPayDonateReward ?? voucherPack?.first_pay_extra_reward ?? {};
  const goods = together([reward ?? {}, bought.has(productId) ? {} : firstGift]);
  bought.add(productId);
  gain(player, CARDS.includes(productType) ? "payYuekaZhongshenka" : "pay.buy", goods);
  if (voucherPack) sendFirstPurchases(player);
  extras.get(productType)?.(player, productId);
  player.send("rpc_client_pay_sent", productId);
}

function deliverForMoney(player: Player<typeof calls>, productId: string) {
  deliver(player, productId);
  for (const count of cashiers) count(player, products[productId].CNY);
}

/**
 * Delivers a paid order, once. Answers whether the player has his goods: what the same account has bought in another game
 * world is delivered there.
 */
function settle(player: Player<typeof calls>, orderId: string): boolean {
  const { orders, paid } = player.get(purse);
  const productId = orders.get(orderId);
  if (productId) {
    orders.delete(orderId);
    paid.add(orderId);
    deliverForMoney(player, productId);
  }
  return paid.has(orderId);
}

/** What a host tells of an order; a text that says nothing stands for one that is not paid. */
function outcomeIn(told: string): { orderId: string; status: number } {
  try {
    return JSON.parse(told);
  } catch {
    return { orderId: "", status: 0 };
  }
}

feature(calls, {
  answers: {
    rpc_server_pay_internal_buy(player, productId) {
      if (isOnSale(player, productId)) deliverForMoney(player, productId);
      else player.send("rpc_client_pay_clear");
    },

    rpc_server_pay_by_voucher(player, productId) {
      const { CNY = 0 } = products[productId] ?? {};
      if (CNY && isOnSale(player, productId) && pay(player, { [Money.VOUCHER]: VOUCHERS_PER_YUAN * CNY }))
        deliver(player, productId);
      else player.send("rpc_client_pay_clear");
    },

    rpc_server_pay_create_order(player, productId) {
      const product = products[productId];
      if (!isOnSale(player, productId)) {
        player.send("rpc_client_pay_clear");
        return;
      }
      const { orders, way } = player.get(purse);
      const orderId = `${player.uid}-${anyBelow(player, 1e9)}`;
      orders.set(orderId, productId);
      const order = { orderId, type: way, amount: product.CNY, payUrl: `standin://pay/${orderId}` };
      player.send("rpc_client_pay_create_order", JSON.stringify(order), productId);
    },

    rpc_server_pay_confirm(player, confirmation) {
      const { orderId, status } = outcomeIn(confirmation);
      const { peer } = player;
      const answer = () => {
        // What was asked on a connection that is lost is forgotten.
        if (player.peer !== peer) return;
        player.send("rpc_client_pay_confirm", status);
        if (status === 1) settle(player, orderId);
        followUp(player);
      };
      const { inquiry } = player.get(purse);
      if (inquiry) setTimeout(answer, inquiry * 1000);
      else answer();
    },

    rpc_server_pay_update_consume_receipt(player, receipts) {
      const checked = receipts.map((receipt) => {
        const { orderId } = outcomeIn(receipt.developerPayload);
        return { ...receipt, status: resultOf(settle(player, orderId)) };
      });
      player.send("rpc_client_pay_update_consume_receipt", checked);
    },

    rpc_server_pay_first_donate: sendFirstPurchases,
  },
  commands: {
    /** From now on the WeChat host shows a code for another device. */
    "pay elsewhere"(player) {
      player.get(purse).way = WxPayType.NativePay;
    },
    /** From now on it takes so many seconds to find out whether an order is paid. */
    "pay slowly"(player, seconds = "0") {
      player.get(purse).inquiry = Number(seconds);
    },
    /** The other device pays the last order. */
    "scan code": (player) => settle(player, [...player.get(purse).orders.keys()].at(-1) ?? ""),
  },
});
