/*
 * Shows a plate behind the chosen tab and holds the caption and red dot, which subclasses fill in
 * their own `updateDate`; the plate stays private to this base.
 */
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";

/** Base of the tabs whose caption is a picture. */
export abstract class PictureTab extends ListItem {
  @BindView(SpriteExtends) protected imgCaption!: SpriteExtends;
  @BindView() protected red!: Node;
  @BindView() private plate!: Node;

  override itemChoose(chosen: boolean) {
    this.plate.active = chosen;
  }
}
