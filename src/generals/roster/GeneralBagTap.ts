import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { showDot } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";

/** A camp's tab in the roster. */
export class GeneralBagTap extends ListItem {
  @BindView(Label) private caption!: Label;
  @BindView() private plate!: Node;
  @BindView() private line!: Node;
  @BindView() private red!: Node;

  /** Fills the tab; `separator` draws the line to the next one. */
  updateData(caption: string, separator = true, dot?: string) {
    this.caption.text = caption;
    this.line.active = separator;
    showDot(this.red, dot);
  }

  override itemChoose(isChosen: boolean) {
    this.plate.active = isChosen;
    this.caption.color = isChosen ? "#985a3c" : "#70594d";
  }
}
