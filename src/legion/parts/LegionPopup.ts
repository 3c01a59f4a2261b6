import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/CommonPopupBg1";

/** Base of the legion's dialogs on paper, which the close control of their frame "bg" closes. */
export abstract class LegionPopup extends BaseView {
  @BindView(CommonPopupBg1) protected bg!: CommonPopupBg1;

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
  }
}
