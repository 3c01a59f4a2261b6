import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import type { ChatPartner } from "../protocol";

/** Characters of a name that fit beside the head. */
const MOST = 5;

/** Somebody with whom the player talks alone. */
export class PlayerTapItem extends ListItem {
  @BindView(SpriteExtends) private img!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView() private plate!: Node;
  @BindView() private red!: Node;

  /** Shows the partner; `isUnread` lights the red dot. */
  updateData({ name, avatar }: ChatPartner, isUnread = false) {
    const letters = [...name];
    this.lblName.text = letters.length > MOST ? `${letters.slice(0, MOST).join("")}...` : name;
    this.img.loadHeadSpriteFrame(avatar);
    this.red.active = isUnread;
  }

  override itemChoose(chosen: boolean) {
    this.plate.active = chosen;
    this.lblName.color = chosen ? "#FFF3D2" : "#CBD8D3";
  }
}
