/*
 * Fills a long-text popup with one of two texts, chosen by the kind handed over at opening: the
 * title by comparison, the message from the table row with that key.
 */
import { RichText } from "@/engine/components/RichText";
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { LongTextView } from "@/foundation/dialog/LongTextView";
import { tableRow } from "@/foundation/service/tables";
import { BindView } from "@/foundation/view/ViewDecorator";
import { TextType } from "./TextType";

export { TextType } from "./TextType";

/** Shows the user agreement or the privacy policy. */
export class TextView extends LongTextView {
  @BindView(RichText) private desc!: RichText;

  override initView(entry: ViewInfo, kind: TextType) {
    super.initView(entry, kind);
    this.bg.setTitle(kind === TextType.USER ? "用户协议" : "隐私协议");
    // A missing row leaves the text empty.
    this.desc.text = tableRow<{ message: string }>(TableConfig.INFO_TEXT, kind)?.message ?? "";
    // Comes after the text is set, as the height depends on it.
    this.fitTo(this.desc.textHeight);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    TEXT_VIEW: TextView;
  }
}
