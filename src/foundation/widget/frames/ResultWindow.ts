import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { WindowCommonBg } from "./WindowCommonBg";

/** A view in the result frame "bg"; a touch beside its content closes it. */
export abstract class ResultWindow extends BaseView {
  @BindView(WindowCommonBg) protected bg!: WindowCommonBg;

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
  }
}
