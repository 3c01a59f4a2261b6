import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "./CommonPopupBg1";

/** A dialog whose frame "bg" closes it. */
export abstract class Popup extends BaseView {
  @BindView(CommonPopupBg1) protected bg!: CommonPopupBg1;

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
  }
}
