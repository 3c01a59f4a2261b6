import { Label } from "@/engine/components/Label";
import { onInk } from "@/foundation/kit/colors";
import { attrName } from "@/foundation/text/attrText";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { bonusText } from "../bonuses";

/** One attribute that the camp adds to the team. */
export class MilitaryPropItem extends ListItem {
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblNum!: Label;

  /** Shows an attribute with its sum; one that adds nothing yet stays pale. */
  setPropData(key: string, value: number) {
    this.lblName.text = attrName(key);
    this.lblNum.text = bonusText(key, value);
    this.lblNum.color = value ? onInk.gain : onInk.minor;
    this.node.width = Math.max(this.lblName.textWidth, this.lblNum.textWidth);
  }
}
