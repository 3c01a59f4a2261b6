import type { Answer, HuaweiServices } from "@/startup/sdk/huawei/HuaweiServices";

/** A Huawei host whose purchases and refusals are the test's. It answers at once. */
export class FakeHuawei implements HuaweiServices {
  /** The operations that were asked for, in order. */
  readonly operations: string[] = [];
  /** The operation that the host refuses. */
  refused?: keyof HuaweiServices;
  /** The host's texts about purchases that are paid and not consumed. */
  owned: string[] = [];
  /** Tokens of the purchases that were consumed. */
  readonly consumed: string[] = [];

  private answer<T>(
    operation: keyof HuaweiServices,
    { success, fail }: Answer<T>,
    result: T,
    isRefused = operation === this.refused,
  ): void {
    this.operations.push(operation);
    if (isRefused) fail(907, "refused");
    else success(result);
  }

  exitApplication = () => void this.operations.push("exitApplication");
  gameLoginWithReal: HuaweiServices["gameLoginWithReal"] = (call) =>
    this.answer("gameLoginWithReal", call, {
      playerId: "p1",
      gameAuthSign: "sign",
      displayName: "云长",
      hiResImageUri: "https://heads/2",
      ts: "1",
      playerLevel: 3,
    });
  savePlayerInfoWithReal: HuaweiServices["savePlayerInfoWithReal"] = (call) =>
    this.answer("savePlayerInfoWithReal", call, undefined);
  isEnvReady: HuaweiServices["isEnvReady"] = (call) => this.answer("isEnvReady", call, undefined);
  isSandboxActivated: HuaweiServices["isSandboxActivated"] = (call) =>
    this.answer("isSandboxActivated", call, undefined);
  createPurchaseIntent: HuaweiServices["createPurchaseIntent"] = (call) => {
    const { productId, developerPayload } = call;
    const inAppPurchaseData = JSON.stringify({
      productId,
      developerPayload,
      purchaseToken: developerPayload,
      price: 600.4,
      country: "CN",
    });
    // It sells nothing twice that was not consumed.
    const isOwned = this.owned.some((data) => JSON.parse(data).productId === productId);
    const isRefused = isOwned || this.refused === "createPurchaseIntent";
    if (!isRefused) this.owned.push(inAppPurchaseData);
    const purchase = { inAppPurchaseData, inAppDataSignature: "signature" };
    this.answer("createPurchaseIntent", call, purchase, isRefused);
  };
  obtainOwnedPurchases: HuaweiServices["obtainOwnedPurchases"] = (call) =>
    this.answer("obtainOwnedPurchases", call, {
      inAppPurchaseDataList: this.owned,
      inAppSignature: this.owned.map(() => "signature"),
    });
  consumeOwnedPurchase: HuaweiServices["consumeOwnedPurchase"] = (call) => {
    this.consumed.push(call.purchaseToken);
    this.owned = this.owned.filter((data) => JSON.parse(data).purchaseToken !== call.purchaseToken);
    this.answer("consumeOwnedPurchase", call, undefined);
  };
}
