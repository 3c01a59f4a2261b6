import { RichText } from "@/engine/components/RichText";
import type { Node } from "@/engine/Node";
import { fullPath } from "@/foundation/picture/fullPath";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";

/** Units that stay free beside the title. */
const MARGIN = 20;

/** The title of a timed offer, which is also its tab. */
export class GiftRecItem extends ListItem {
  @BindView(RichText) private lblTitle!: RichText;
  @BindView() private plate!: Node;

  /** Shows words, and before them a frame of an atlas if one is named. */
  updateData(words: string, atlas?: string, image?: string) {
    this.lblTitle.atlas = fullPath(atlas ?? "");
    this.lblTitle.text = atlas
      ? `<outline color=#231f13 width=3><img src='${image}'/><color=#ffffff>${words}</color></outline>`
      : words;
    this.lblTitle.node.scale = Math.min(1, (this.node.width - MARGIN) / this.lblTitle.textWidth);
  }

  override itemChoose(chosen: boolean) {
    this.plate.active = chosen;
  }
}
