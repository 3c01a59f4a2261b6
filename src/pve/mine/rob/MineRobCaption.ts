/*
 * Writes a caption's `desc` into its label; `MineRobView` calls it for the rows that hold no area.
 */
import { Label } from "@/engine/components/Label";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";

/** A caption of the rob list. */
export class MineRobCaption extends ListItem {
  @BindView(Label) private label!: Label;

  updateData({ desc }: { desc: string }) {
    this.label.text = desc;
  }
}
