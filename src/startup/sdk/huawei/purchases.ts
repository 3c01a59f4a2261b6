import { ClientConfig } from "@/startup/config/ClientConfig";
import type { CheckedReceipt, Receipt } from "@/startup/pay/protocol";
import { hostSettings } from "@/startup/sdk/hostSettings";
import type { Answer, HuaweiServices, OwnedPurchases, Purchase } from "./HuaweiServices";
import { log } from "./log";
import { receiptOf } from "./receipt";

/** The game, in every call about purchases. */
const game = () => ({ applicationID: hostSettings.huaweiAppId });
/** The game with the key that its purchases are signed for. */
const seller = () => ({ ...game(), publicKey: hostSettings.huaweiPublicKey });

/** Lets the player pay a product; the server's order travels with it. */
export async function buy(services: HuaweiServices, order: string, productId: string): Promise<Receipt[]> {
  await check(services, "isEnvReady");
  log("pay isEnvReady true");
  if (ClientConfig.payEnv === 1) {
    await check(services, "isSandboxActivated");
    log("pay with sandbox");
  }
  const purchase = await ask<Purchase>("createPurchaseIntent", (answer) =>
    services.createPurchaseIntent({
      ...seller(),
      productId,
      priceType: 0,
      developerPayload: order,
      ...answer,
    }),
  );
  log("createPurchaseIntent resp");
  return [receiptOf(purchase.inAppPurchaseData, purchase.inAppDataSignature)];
}

/** Finds what the player has paid and the game has not consumed. */
export async function ownedPurchases(services: HuaweiServices): Promise<Receipt[]> {
  await check(services, "isEnvReady");
  const { inAppPurchaseDataList, inAppSignature } = await ask<OwnedPurchases>(
    "obtainOwnedPurchases",
    (answer) => services.obtainOwnedPurchases({ ...seller(), priceType: 0, ...answer }),
  );
  const receipts = inAppPurchaseDataList.map((data, i) => receiptOf(data, inAppSignature[i]));
  for (const { orderId, productId, purchaseState, sandbox, price, currency } of receipts)
    log(`owned: ${JSON.stringify({ orderId, productId, purchaseState, sandbox, price, currency })}`);
  log("obtainOwnedPurchases callback");
  return receipts;
}

/** Ends the purchases that the server has credited. */
export function consume(services: HuaweiServices, receipts: CheckedReceipt[]): void {
  for (const { purchaseToken } of receipts.filter(({ status }) => status)) {
    services.consumeOwnedPurchase({
      ...seller(),
      developerPayload: "Purchase",
      purchaseToken,
      success: () => log("consumeOwnedPurchase success"),
      fail: (code, message) => log(`consumeOwnedPurchase fail ${code}(${message})`),
    });
  }
}

async function check(services: HuaweiServices, question: "isEnvReady" | "isSandboxActivated"): Promise<void> {
  try {
    await ask(`check ${question}`, (answer) => services[question]({ ...game(), ...answer }));
  } catch (refusal) {
    throw new Error(`check ${question} fail ${refusal instanceof Error ? refusal.message : refusal}`);
  }
}

/** Turns a call of the host into a promise, which fails with the host's code and message. */
function ask<T>(question: string, call: (answer: Answer<T>) => void): Promise<T> {
  return new Promise((success, refuse) => {
    const fail = (code: number, message: string) => {
      log(`${question} fail ${code}(${message})`);
      refuse(new Error(`${code}(${message})`));
    };
    call({ success, fail });
  });
}
