import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemPto } from "@/home/items/ItemPto";
import type { PointRow } from "@/pve/mine/rows";
import { rewardOf } from "./PointSpot";

/** The cart of a point, with what it brings on a disc in the colour of its quality. */
export class MineCart extends BaseComponent {
  @BindView(SpriteExtends) private imgCart!: SpriteExtends;
  @BindView(SpriteExtends) private imgMedal!: SpriteExtends;
  @BindView(SpriteExtends) private imgReward!: SpriteExtends;

  /** Loads it for a point; an exhausted one has left nothing but stones. */
  load(row: PointRow, isEmpty = false) {
    const { id } = rewardOf(row);
    this.imgCart.loadSpriteFrame(isEmpty ? "img_ore_active4" : row.icon, UrlConfig.MINE_ATLAS);
    this.imgMedal.loadSpriteFrame(`medal_${ItemPto.getTable(id)?.quality ?? 0}`, UrlConfig.MINE_ATLAS);
    this.imgReward.loadSpriteFrame(UrlConfig.getItemIconById(id));
    this.imgMedal.node.active = this.imgReward.node.active = !isEmpty;
  }
}
