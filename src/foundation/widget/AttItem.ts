import { Label } from "@/engine/components/Label";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "./list/ListItem";

/** One line of attributes: a name and a value. */
export class AttItem extends ListItem {
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblNum!: Label;

  updateData({ name, num }: { name: string; num: string | number }) {
    this.lblName.text = name;
    this.lblNum.text = String(num);
  }
}
