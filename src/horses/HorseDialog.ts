/*
 * Gives dialogs two habits: onLoad hands closeView to the frame as its close callback, and a click
 * plays the normal button sound.
 */
import type { Button } from "@/engine/components/Button";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { BaseView } from "@/foundation/view/BaseView";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { WindowCommonBg } from "@/foundation/widget/frames/WindowCommonBg";

/** Base of the horses' dialogs: its frame "bg" closes it. */
export abstract class HorseDialog extends BaseView {
  override onLoad() {
    super.onLoad();
    const bg = this.node.seek("bg");
    // The frame may be of either kind, the first being preferred; with neither, no callback is
    // set.
    (bg?.getComponent(CommonPopupBg1) ?? bg?.getComponent(WindowCommonBg))?.setCloseCallBack(
      this.closeView,
      this,
    );
  }

  /** Whoever overrides it calls this one. */
  override onClickHandler(_button?: Button) {
    AudioManager.ins.playSound(AudioConfig.BTN_NORMAL_CLICK);
  }
}
