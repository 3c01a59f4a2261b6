/*
 * Writes a choice's name in its colour; white is set when none is given, so a reused row keeps no
 * old colour.
 */
import { Label } from "@/engine/components/Label";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "./ListItem";

/** One choice in a list that unfolds. */
export class LegionExaminItem extends ListItem {
  @BindView(Label) private lblName!: Label;

  updateData({ name, color = "#FFFFFF" }: { name: string; color?: string }) {
    this.lblName.text = name;
    this.lblName.color = color;
  }
}
