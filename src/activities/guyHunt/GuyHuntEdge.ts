import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { getGuyHuntBg } from "@/foundation/text/QualityArt";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { GuyHuntCell } from "./GuyHuntCell";

/** A cell of the board's edge: a plate of its item's quality, which stays when the item is gone. */
export class GuyHuntEdge extends GuyHuntCell {
  @BindView(SpriteExtends) private imgQuality!: SpriteExtends;
  @BindView() private goods!: Node;
  @BindView() private emptied!: Node;

  updateOpen() {
    this.imgQuality.loadSpriteFrame(getGuyHuntBg(this.item?.quality ?? 1), UrlConfig.VISIT_ATLAS);
    this.goods.active = !this.isOpen;
    this.emptied.active = this.isOpen;
  }
}
