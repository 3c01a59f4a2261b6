import { BaseView } from "@/foundation/view/BaseView";
import { CommonPopupBg1 } from "./CommonPopupBg1";

/** A dialog whose frame closes it. */
export abstract class Popup extends BaseView {
  /** The frame, whatever the layout calls it. */
  protected get bg() {
    return this.node.getComponentInChildren(CommonPopupBg1)!;
  }

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
  }
}
