import { BaseView } from "@/foundation/view/BaseView";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";

/** Base of the dialogs of tactics, seals and treasures: the close control of their frame closes them. */
export abstract class Dialog extends BaseView {
  /** The popup's frame. */
  protected get frame() {
    return this.node.getComponentInChildren(CommonPopupBg1)!;
  }

  override onLoad() {
    super.onLoad();
    this.frame.setCloseCallBack(this.closeView, this);
  }
}
