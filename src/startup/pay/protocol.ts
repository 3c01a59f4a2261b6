import {
  assured,
  int,
  list,
  named,
  onceEach,
  procedures,
  record,
  repeatable,
  secret,
  slowly,
  text,
  type Value,
} from "@/startup/rpc/vocabulary";

/** A purchase as the host has signed it. */
const receipt = {
  /** The server's order. */
  developerPayload: text,
  orderId: text,
  purchaseState: int,
  consumptionState: int,
  purchaseToken: secret,
  /** 1 when no money was paid. */
  sandbox: int,
  inAppDataSignature: secret,
  productId: text,
  price: int,
  currency: text,
  /** The host's own text, which the signature belongs to. */
  srcData: secret,
};

export const Receipt = record("pay_receipt_t", receipt);
export type Receipt = Value<typeof Receipt>;

/** A receipt that the server has checked: `status` is set once the purchase is credited. */
export const CheckedReceipt = record("pay_checked_receipt_t", { ...receipt, status: int });
export type CheckedReceipt = Value<typeof CheckedReceipt>;

/** Products that the player has bought before, so that they no longer bring the bonus of a first purchase. */
export const FirstPurchases = record("pay_first_t", { productIds: list(text) });
export type FirstPurchases = Value<typeof FirstPurchases>;

/** A key of `info_ios_iap`; the answers repeat it, so that each is known to belong to its purchase. */
const productId = named("productId", text);

/** Purchases with money and with vouchers. */
export const calls = procedures({
  rpc_server_pay_create_order: slowly(
    onceEach(["rpc_client_pay_create_order", "rpc_client_pay_clear"], productId, named("extra", text)),
  ),
  rpc_client_pay_create_order: [named("order", text), productId],
  rpc_server_pay_by_voucher: onceEach(
    ["rpc_client_pay_sent", "rpc_client_pay_clear"],
    productId,
    named("extra", text),
  ),
  /** Without money: for developers alone. */
  rpc_server_pay_internal_buy: onceEach(["rpc_client_pay_sent", "rpc_client_pay_clear"], productId),
  /** May come again, also after it was answered. */
  rpc_server_pay_confirm: assured(slowly(onceEach("rpc_client_pay_confirm", named("confirmation", text)))),
  rpc_client_pay_confirm: [named("status", int)],
  rpc_client_pay_sent: [productId],
  rpc_client_pay_clear: [],
  rpc_server_pay_update_consume_receipt: repeatable(named("receipts", list(Receipt))),
  rpc_client_pay_update_consume_receipt: [named("receipts", list(CheckedReceipt))],
  rpc_server_pay_first_donate: repeatable(),
  rpc_client_pay_first_donate: [named("bought", FirstPurchases)],
  rpc_client_voucher_market_buy_info: [named("bought", FirstPurchases)],
});
