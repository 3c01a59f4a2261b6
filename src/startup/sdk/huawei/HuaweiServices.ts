import { globals } from "@/startup/hosts/current";
import type { HuaweiHost } from "@/startup/hosts/huawei";

/** How the host answers. */
export interface Answer<T = unknown> {
  success(result: T): void;
  fail(code: number, message: string): void;
}

/** What the host tells of a payment: its data as JSON, and their signature. */
export interface Purchase {
  inAppPurchaseData: string;
  inAppDataSignature: string;
}

/** What the host tells of all payments that were never consumed: their data and their signatures, in two lists. */
export interface OwnedPurchases {
  inAppPurchaseDataList: string[];
  inAppSignature: string[];
}

/** The game in a call of the host. */
interface Application {
  applicationID: string;
}

/** What login, role reports and purchases ask of the Huawei quick-game host. */
export interface HuaweiServices extends HuaweiHost {
  gameLoginWithReal(
    options: { forceLogin: 1; appid: string } & Answer<{
      playerId: string;
      gameAuthSign: string;
      displayName: string;
      hiResImageUri: string;
      ts: string;
      playerLevel: number;
    }>,
  ): void;
  savePlayerInfoWithReal(options: { appid: string; rank: string; role: string; area: string } & Answer): void;

  /** Whether the player can buy anything here. */
  isEnvReady(options: Application & Answer): void;
  /** Whether the player's account may buy without paying. */
  isSandboxActivated(options: Application & Answer): void;
  /** Lets the player pay a product; `priceType` 0 stands for goods that are used up. */
  createPurchaseIntent(
    options: Application & {
      productId: string;
      priceType: 0;
      developerPayload: string;
      publicKey: string;
    } & Answer<Purchase>,
  ): void;
  /** Lists what was paid and not consumed. */
  obtainOwnedPurchases(
    options: Application & { priceType: 0; publicKey: string } & Answer<OwnedPurchases>,
  ): void;
  /** Ends a purchase, so that the product can be bought again. */
  consumeOwnedPurchase(
    options: Application & {
      developerPayload: string;
      purchaseToken: string;
      publicKey: string;
    } & Answer,
  ): void;
}

/** The host, when the client runs there. */
export function huaweiServices(): HuaweiServices | undefined {
  return globals.hbs as HuaweiServices | undefined;
}
