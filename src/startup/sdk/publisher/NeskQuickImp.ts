import { BaseSdk, type LoginCallback, type PayCallback } from "@/startup/sdk/BaseSdk";

/** The publisher's quick-game channels, for which there are no services yet: no login leads here. */
export class NeskQuickImp extends BaseSdk {
  init(): void {
    console.log("call NeskQuickImp init");
  }

  login(_reconnect: boolean, _callback: LoginCallback): void {
    console.log("call NeskQuickImp login");
  }

  override logout(): void {
    console.log("call NeskQuickImp logout");
  }

  override pay(
    _order: string,
    _productId: string,
    _productName: string,
    _ybCount: number,
    _callback: PayCallback,
  ): void {}
}
