import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { ShowQueue } from "@/foundation/unlock/ShowQueue";
import { openView, showTips } from "@/foundation/view/habits";
import { ViewManager } from "@/foundation/view/ViewManager";
import { PlayerBag } from "@/foundation/widget/items/PlayerBag";
import { AssuredReports } from "@/startup/AssuredReports";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { GameConst } from "@/startup/config/GameConst";
import { host } from "@/startup/hosts/current";
import { OS_ID } from "@/startup/hosts/platforms";
import { KeptReports } from "@/startup/KeptReports";
import { Repetition } from "@/startup/Repetition";
import { firstRequests } from "@/startup/requestQueue";
import { isUnderWay } from "@/startup/rpc/isUnderWay";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import type { ReceiptCallback } from "@/startup/sdk/BaseSdk";
import { SDK } from "@/startup/sdk/SDK";
import { CHANNEL_LIST, PayStatus } from "@/startup/sdk/SDKConst";
import { PaidProducts } from "./PaidProducts";
import { Money, Product_Type, RechargeType, VOUCHERS_PER_YUAN } from "./payKinds";
import { type ProductRow, productOf } from "./product";
import { type CheckedReceipt, calls, type FirstPurchases } from "./protocol";

export { Product_Type, RechargeType } from "./payKinds";

/** Seconds after an order in which another one counts as the same. */
const ORDER_PAUSE = 5;

/** Why the host does not sell a product again. */
const NOT_CREDITED = "上一笔同价付款到账后，才能再次购买。<br/>若购于其他服务器，请先进入该服领取。";

/** The device's system as the server knows it. */
const SYSTEMS: Partial<Record<OS_ID, string>> = { [OS_ID.ANDROID]: "Android", [OS_ID.IOS]: "iOS" };

/** Purchases with money and vouchers. What they bring arrives by itself, as items and records of the features. */
export class PayPto {
  /** Server time of the last order in seconds. */
  private static _payTimeCamp = Number.NEGATIVE_INFINITY;
  private static _firstDonate?: FirstPurchases;
  private static _firstRecharge?: FirstPurchases;
  /** What the host has said of payments. Whoever has paid may close the game before the server knows. */
  private static readonly confirmations = new AssuredReports((confirmation: string) => {
    if (PayPto.rpc_server_pay_confirm(confirmation)) PayPto.sent.push(confirmation);
  }, new KeptReports("pay_confirmations"));
  /** Those that have left on this connection, each as often as it has; and how many answers have come. */
  private static sent: string[] = [];
  private static answers = 0;
  private static readonly paid = new PaidProducts();
  /** What the host has last refused to sell, where purchases are receipts. */
  private static refused = "";
  /** Nobody who has paid has to leave the game for his goods, because the server has passed over what it was told. */
  private static readonly repetition = new Repetition(() => {
    const waiting = PendingCall.waitingArgs(PayPto.rpc_server_pay_confirm).flat();
    PayPto.confirmations.repeat((confirmation) => !waiting.includes(confirmation));
    PayPto.checkPurchasesStatus();
  });

  @c2s(calls) static rpc_server_pay_create_order: Send<typeof calls.rpc_server_pay_create_order>;
  @c2s(calls)
  static rpc_server_pay_by_voucher: Send<typeof calls.rpc_server_pay_by_voucher>;
  @c2s(calls)
  static rpc_server_pay_internal_buy: Send<typeof calls.rpc_server_pay_internal_buy>;
  @c2s(calls) static rpc_server_pay_confirm: Send<typeof calls.rpc_server_pay_confirm>;
  @c2s(calls) static rpc_server_pay_first_donate: Send<typeof calls.rpc_server_pay_first_donate>;
  @c2s(calls) static rpc_server_pay_update_consume_receipt: Send<
    typeof calls.rpc_server_pay_update_consume_receipt
  >;

  static {
    firstRequests.register({
      rank: 13,
      fun: () => PayPto.rpc_server_pay_first_donate(),
      when: () => ClientConfig.isSupportPayment,
    });
    firstRequests.register({ rank: 100, fun: PayPto.checkPurchasesStatus });
    EventManager.Instance.on(EventConfig.GAME_NETWORK_DISCONN, PayPto.onLoss, PayPto);
    EventManager.Instance.on(EventConfig.CALL_PASSED_OVER, PayPto.onPassedOver, PayPto);
  }

  /** The yuanbao packs that the player has bought before; nothing until the server has told. */
  static get firstDonate(): FirstPurchases | undefined {
    return PayPto._firstDonate;
  }

  /** The voucher packs that the player has bought before; nothing until the server has told. */
  static get firstRecharge(): FirstPurchases | undefined {
    return PayPto._firstRecharge;
  }

  /** Whether purchases on this host are receipts, which the server checks. */
  private static get givesReceipts(): boolean {
    return GameConst.CHANNEL === CHANNEL_LIST.NESK_HUAWEI;
  }

  // ---- buying ------------------------------------------------------------------------------------------------------

  /** Buys the product of this key: with vouchers, if the player has enough and agrees, or else with money. */
  static createOrder(key: string): void {
    console.log(`--- createOrder ${key} ----`);
    const product = productOf(key);
    if (product && !PayPto.isOrdered(key)) PayPto.paid.beforeBuying(key, () => PayPto.buy(key, product));
  }

  private static buy(key: string, { CNY, permit_pay_method: method }: ProductRow): void {
    const isEnough = PlayerBag.count(Money.VOUCHER) >= CNY * VOUCHERS_PER_YUAN;
    if (method !== RechargeType.MONEY && isEnough) openView(ViewConfig.VOUCHER_TIP, key);
    else if (method === RechargeType.VOUCHER) JumpViewUtils.gotoVoucher();
    else PayPto.callCreateOrder(key);
  }

  /** Whether this product has been ordered and is still to come; who presses on is told to wait. */
  private static isOrdered(key: string): boolean {
    return (
      isUnderWay(PayPto.rpc_server_pay_by_voucher, key) ||
      isUnderWay(PayPto.rpc_server_pay_create_order, key) ||
      isUnderWay(PayPto.rpc_server_pay_internal_buy, key)
    );
  }

  /** Pays with vouchers. */
  static useVoucher(key: string): boolean {
    return PayPto.rpc_server_pay_by_voucher(key, extra());
  }

  /** Asks for an order to pay with money; internal builds have the product at once. */
  static callCreateOrder(key: string): void {
    if (ClientConfig.isInternalPack) {
      PayPto.rpc_server_pay_internal_buy(key);
      return;
    }
    const now = ServerTime.now();
    const since = now - PayPto._payTimeCamp;
    // The server's clock may have gone back.
    if (since >= 0 && since < ORDER_PAUSE) return;
    PayPto._payTimeCamp = now;
    PayPto.rpc_server_pay_create_order(key, extra());
  }

  @s2c(calls) static rpc_client_pay_create_order(order: string, key: string): void {
    const product = productOf(key);
    // Who waits no longer has been told so, and may have ordered anew: he is not asked for his money twice.
    if (!product || !PendingCall.answeredArgs(PayPto.rpc_server_pay_create_order)) return;
    PayPto.repetition.renew();
    const purchase = [
      order,
      product.real_pay_product_id,
      product.product_name,
      PlayerBag.count(Money.YUANBAO),
    ] as const;
    if (PayPto.givesReceipts) {
      SDK.consumePay(...purchase, (status, receipts, error) => {
        PayPto.onReceipts(status, receipts, error);
        PayPto.refused = error ? product.real_pay_product_id : "";
        // The host sells nothing twice that was paid and never credited.
        if (error) PayPto.checkPurchasesStatus();
      });
      return;
    }
    PayPto.paid.order(key);
    SDK.pay(...purchase, (status, _, confirmation, error) => {
      if (status === PayStatus.PAID) {
        console.log("--- sdk pay success ---");
        PayPto.paid.add(key);
      }
      if (confirmation) PayPto.confirmations.send(confirmation);
      if (error) console.error(`payment: ${error.message}`);
    });
  }

  @s2c(calls) static rpc_client_pay_confirm(status: number): void {
    console.log(`--- pay confirm status: ${status} ---`);
    const { sent } = PayPto;
    // The answer does not say to which of them, and one that was passed over may still be answered: the last answer settles all.
    PayPto.answers = Math.min(PayPto.answers + 1, sent.length);
    if (PayPto.answers < sent.length) return;
    PayPto.confirmations.settle((confirmation) => sent.includes(confirmation));
    PayPto.paid.clear();
  }

  private static onPassedOver(sender: unknown): void {
    const { rpc_server_pay_confirm, rpc_server_pay_update_consume_receipt } = PayPto;
    if (sender !== rpc_server_pay_confirm && sender !== rpc_server_pay_update_consume_receipt) return;
    PayPto.repetition.start();
  }

  /** The next entry into the game tells everything anew, and brings all records. */
  private static onLoss(): void {
    PayPto.sent = [];
    PayPto.answers = 0;
    PayPto.forgetFirstPurchases();
  }

  @s2c(calls) static rpc_client_pay_sent(key: string): void {
    PayPto.paid.remove(key);
    const { _firstDonate, _firstRecharge } = PayPto;
    // Nobody may pay for the same bonus again while the server's records are on their way.
    if (_firstDonate) PayPto.keepFirstDonate([..._firstDonate.productIds, key]);
    if (_firstRecharge) PayPto.keepFirstRecharge([..._firstRecharge.productIds, key]);
    if (productOf(key)?.productType === Product_Type.YUANBAO) PayPto.rpc_server_pay_first_donate();
    const { QRCODE_PAY_VIEW } = ViewConfig;
    if (ViewManager.Instance.isOpen(QRCODE_PAY_VIEW)) ViewManager.Instance.closeView(QRCODE_PAY_VIEW);
    showTips("充值成功");
    EventManager.Instance.emit(EventConfig.PAY_SUCCESS, key);
  }

  @s2c(calls) static rpc_client_pay_clear(): void {
    showTips("创建订单失败");
  }

  // ---- receipts ----------------------------------------------------------------------------------------------------

  /** Finds purchases that were paid when the game was closed, and has the server credit them. */
  static checkPurchasesStatus(): void {
    if (PayPto.givesReceipts) SDK.checkPurchasesStatus(PayPto.onReceipts);
  }

  private static readonly onReceipts: ReceiptCallback = (status, receipts = [], error) => {
    if (status === PayStatus.PAID && receipts.length) PayPto.rpc_server_pay_update_consume_receipt(receipts);
    if (error) console.error(`payment: ${error.message}`);
  };

  @s2c(calls) static rpc_client_pay_update_consume_receipt(receipts: CheckedReceipt[]): void {
    SDK.consumeOwnedPurchase(receipts);
    if (!receipts.some(({ productId, status }) => !status && productId === PayPto.refused)) return;
    PayPto.refused = "";
    ShowQueue.show(ViewConfig.SURE_TIP, { text: NOT_CREDITED, btnCount: 1 });
  }

  // ---- first purchases ---------------------------------------------------------------------------------------------

  @s2c(calls) static rpc_client_pay_first_donate({ productIds }: FirstPurchases): void {
    PayPto.keepFirstDonate(productIds);
  }

  @s2c(calls) static rpc_client_voucher_market_buy_info({ productIds }: FirstPurchases): void {
    PayPto.keepFirstRecharge(productIds);
  }

  private static keepFirstDonate(productIds: string[]): void {
    PayPto._firstDonate = { productIds };
    EventManager.Instance.emit(EventConfig.PAY_FIRST_DONATE);
  }

  private static keepFirstRecharge(productIds: string[]): void {
    PayPto._firstRecharge = { productIds };
    EventManager.Instance.emit(EventConfig.RECHARGE_FIRST_DONATE);
  }

  /** A purchase may have been made whose answer was lost: no bonus is promised until the next entry into the game. */
  private static forgetFirstPurchases(): void {
    PayPto._firstDonate = undefined;
    PayPto._firstRecharge = undefined;
    EventManager.Instance.emit(EventConfig.PAY_FIRST_DONATE);
    EventManager.Instance.emit(EventConfig.RECHARGE_FIRST_DONATE);
  }
}

/** What the server wants to know about every purchase. */
function extra(): string {
  return JSON.stringify({ pay_method: SYSTEMS[host.os] ?? "other" });
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    /** The product that has been bought. */
    [EventConfig.PAY_SUCCESS]: [key: string];
  }
}
