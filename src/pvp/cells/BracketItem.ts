import type { Node } from "@/engine/Node";
import { KIT } from "@/foundation/kit/basics";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemRack } from "@/foundation/widget/items/ItemRack";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { RankBadge } from "@/foundation/widget/RankBadge";

/** What some places of a board bring. */
export class BracketItem extends ListItem {
  @BindView(SpriteExtends) private card!: SpriteExtends;
  @BindView(RankBadge) private place!: RankBadge;
  @BindView(ItemRack) private rewards!: ItemRack;
  @BindView() private imgSelf!: Node;

  /** Shows one place, which may have a medal, or several in words; marked when the player holds one of them. */
  show(places: number | string, rewards: ItemAmount[], isOwn: boolean) {
    this.card.loadSpriteFrame(isOwn ? "card_own" : "card", KIT);
    this.place.show(places);
    this.rewards.showItems(rewards);
    this.imgSelf.active = isOwn;
  }
}
