import type { Receipt } from "@/startup/pay/protocol";

/** What the host's text about a purchase holds, as far as the game server asks for it. */
interface PurchaseData {
  developerPayload: string;
  orderId: string;
  purchaseState: number;
  consumptionState: number;
  purchaseToken: string;
  /** 0 for a purchase without money; absent for a real one. */
  purchaseType?: number;
  productId: string;
  price?: number;
  country: string;
}

/** The receipt of a purchase: the host's text, taken apart and whole, with its signature. */
export function receiptOf(srcData: string, inAppDataSignature: string): Receipt {
  const data: PurchaseData = JSON.parse(srcData);
  return {
    developerPayload: data.developerPayload,
    orderId: data.orderId,
    purchaseState: data.purchaseState,
    consumptionState: data.consumptionState,
    purchaseToken: data.purchaseToken,
    sandbox: Number(data.purchaseType === 0),
    inAppDataSignature,
    productId: data.productId,
    price: Math.round(data.price ?? 0),
    // The server expects the country here.
    currency: data.country,
    srcData,
  };
}
