import { ClientConfig } from "@/startup/config/ClientConfig";
import type { AdCallback } from "@/startup/sdk/BaseSdk";
import { type RewardedVideoAd, wechatServices } from "./WechatServices";

/** The rewarded advertisements of the WeChat host. Each showing is answered once. */
export class WxVideos {
  /** The host's advertisement unit → its video. */
  private readonly preAdClientList = new Map<string, RewardedVideoAd>();
  /** Who waits for the video that is shown. */
  private adCallback?: AdCallback;
  private adLoading = false;

  /** Loads and shows the video of this advertisement. */
  async show(adId: number, callback: AdCallback): Promise<void> {
    if (this.adLoading) {
      console.warn("an advertisement is loading");
      callback(false, false, new Error("广告加载中，请稍后重试"));
      return;
    }
    this.adCallback = callback;
    const unit = ClientConfig.getAdUnitId(adId);
    if (!unit) {
      console.log(`get ad unit fail ${adId}`);
      this.fail("获取广告位ID失败");
      return;
    }
    const video = this.videoOf(unit);
    if (!video) {
      this.fail("广告组件创建失败，请稍后重试");
      return;
    }
    this.adLoading = true;
    try {
      await video.load();
      this.adLoading = false;
      console.log("---- on ad show ----");
      await video.show();
    } catch (error) {
      console.error("the advertisement does not play", error);
      this.fail("广告播放失败，请稍后重试");
    }
  }

  private videoOf(unit: string): RewardedVideoAd | undefined {
    const known = this.preAdClientList.get(unit);
    if (known) return known;
    try {
      const video = wechatServices().createRewardedVideoAd({ adUnitId: unit, multiton: true });
      video.onError(({ errCode, errMsg }) => {
        console.warn(`advertisement: ${errMsg}(${errCode})`);
        this.fail(`广告播放失败，${errMsg}(${errCode}), 请稍后再试`);
      });
      video.onClose(({ isEnded }) => {
        console.log(`---- on ad close, finish:${isEnded} ----`);
        this.answer(true, isEnded);
      });
      this.preAdClientList.set(unit, video);
      return video;
    } catch (error) {
      console.error("the host makes no advertisement", error);
      return undefined;
    }
  }

  private fail(reason: string): void {
    this.adLoading = false;
    this.answer(false, false, new Error(reason));
  }

  /** The host may report one failure twice: as an error, and as a video that cannot be loaded. */
  private answer(...result: Parameters<AdCallback>): void {
    const { adCallback } = this;
    this.adCallback = undefined;
    adCallback?.(...result);
  }
}
