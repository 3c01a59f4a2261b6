/*
 * Sample for the reward preview, checked against `BoxPreview`: two texts and seven rewards.
 */
import type { BoxPreview } from "@/legion/boss/CaptureRewardPreView";

export default {
  titleStr: "伤害宝箱",
  title: "开启时可随机开出1份奖励",
  reward: { "103000": 60, "103001": 10, "103005": 1, "103006": 20, "104000": 20, "105007": 1, "106000": 20 },
} satisfies BoxPreview;
