import { ScrollView } from "@/engine/components/ScrollView";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";

/** Heights of the dialog: with a line or two, and the most before its text is scrolled. */
const LEAST = 420;
const MOST = 1100;
/** Room that the frame and the margins take. */
const AROUND = 184;

/** Base of the dialogs that show a text of any length. */
export abstract class LongTextView extends BaseView {
  @BindView(CommonPopupBg1) protected bg!: CommonPopupBg1;
  @BindView(ScrollView) private text!: ScrollView;

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
  }

  /** Makes the dialog as high as its text needs, which shows from its beginning. */
  protected fitTo(textHeight: number) {
    this.node.height = Math.max(LEAST, Math.min(MOST, textHeight + AROUND));
    this.text.scrollToTop();
  }
}
