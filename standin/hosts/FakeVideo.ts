import type { Failure, RewardedVideoAd } from "@/startup/sdk/wechat/WechatServices";

/** A video that the test ends. */
export class FakeVideo implements RewardedVideoAd {
  /** The player ends it; `isEnded` after seeing all of it. */
  close!: (result: { isEnded: boolean }) => void;
  /** The host reports a failure. */
  break!: (failure: Failure) => void;
  /** Why it cannot be loaded, if so. */
  fault?: Error;

  async load(): Promise<void> {
    if (this.fault) throw this.fault;
  }

  async show(): Promise<void> {}

  onClose(listener: FakeVideo["close"]): void {
    this.close = listener;
  }

  onError(listener: FakeVideo["break"]): void {
    this.break = listener;
  }
}
