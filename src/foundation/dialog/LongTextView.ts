import { ScrollView } from "@/engine/components/ScrollView";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";

/** The least height of the paper, and the greatest of the dialog before its text is scrolled. */
const LEAST = 220;
const MOST = 1100;
/** Above and below the text together. */
const MARGINS = 64;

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
    const frame = this.node.height - this.text.node.height;
    this.node.height = Math.min(MOST, frame + Math.max(LEAST, textHeight + MARGINS));
    this.text.scrollToTop();
  }
}
