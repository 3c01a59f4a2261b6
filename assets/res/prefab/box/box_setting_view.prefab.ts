/*
 * Fills the shared layout of automatic draws with the words and the extra switches for forging.
 */
import { prefab } from "@/engine/layout";
import { BoxSettingView } from "@/forge/drum/BoxSettingView";
import { text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { tickBox } from "@/foundation/kit/controls";
import { autoSetting, TICK_X } from "./autoSetting";

/**
 * Because `more` is not empty, the popup grows by one line, from 1130 to 1198. The switches need
 * no y, as their node already has it.
 */
export default prefab(() =>
  autoSetting(BoxSettingView, "box_setting_view", {
    caption: "委托锻造",
    head: "res/ui/forge/smithy",
    noun: "神兵",
    several: ["同时锻造", "把神兵"],
    more: [
      tickBox("btnSpeedTick", "锻造加速", { x: TICK_X }),
      text("speedLabel", "（开通月卡激活）", { x: -158, anchorX: 0, size: 22, color: onPaper.minor }),
      tickBox("btnCount", "战书满时停止", { x: 110 }),
    ],
  }),
);
