/*
 * Fills a long-text dialog with the message that a text id finds in the table, and fits the dialog
 * to its height. The text goes either to the rich or to the plain label, and the other one is
 * hidden.
 */
import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import { TableConfig } from "@/foundation/config/TableConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { tableRow } from "@/foundation/service/tables";
import { BindView } from "@/foundation/view/ViewDecorator";
import { LongTextView } from "./LongTextView";

/** Explains the rules of a feature: one row of the table of texts. */
export class TipsTextView extends LongTextView {
  @BindView(RichText) private desc!: RichText;
  @BindView(Label) private lblDesc!: Label;

  override initView(entry?: ViewInfo, textId?: number) {
    super.initView(entry, textId);
    // Without an id or a row the message is empty, and the dialog still opens.
    const row = tableRow<{ message: string }>(TableConfig.INFO_TEXT, textId ?? "");
    const plain = textId === TextConfig.LEGION_BOSS;
    const shown = plain ? this.lblDesc : this.desc;
    this.lblDesc.node.active = plain;
    this.desc.node.active = !plain;
    shown.text = row?.message ?? "";
    // Must follow the setting of the text, whose height it measures.
    this.fitTo(shown.textHeight);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    TIPS_TEXT_VIEW: TipsTextView;
  }
}
