import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { showDot } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import type { OfferDoor } from "./doors";

const DOT_KEY = "ActivityItem";

/** A painted door of the hub. */
export class ActivityItem extends ListItem {
  @BindView(SpriteExtends) private imgDoor!: SpriteExtends;
  @BindView() private red!: Node;

  private path = "";

  /** Shows a door, and from now on the red dot of this path. */
  updateData({ image }: OfferDoor, path: string, isLocked: boolean) {
    this.deleteCb(this.path, DOT_KEY);
    this.path = path;
    this.red.active = false;
    if (path) this.setRedCb(path, DOT_KEY, () => showDot(this.red, path));
    this.imgDoor.loadSpriteFrame(image, UrlConfig.ACTIVITY_SHOP_ATLAS);
    this.imgDoor.gray = isLocked;
  }
}
