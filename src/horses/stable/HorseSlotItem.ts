import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { type HorseBagCell, nextSlotPrice } from "./bagRules";

/** Base of the cells of the bag's grids: what a slot without a horse looks like. */
export abstract class HorseSlotItem extends ListItem {
  @BindView() private bgEmpty!: Node;
  @BindView() private nodeCost!: Node;
  @BindView(SpriteExtends) private imgIcon!: SpriteExtends;
  @BindView(Label) private lblPrice!: Label;
  @BindView() private imgLock!: Node;

  /** Shows the slot as free, for sale or locked, unless a horse stands in it. */
  protected showVacancy({ horse, open, showCost = false }: HorseBagCell) {
    this.bgEmpty.active = !horse;
    this.imgLock.active = !open && !showCost;
    this.nodeCost.active = showCost;
    if (!showCost) return;
    const { id, amount } = nextSlotPrice();
    this.imgIcon.loadSpriteFrame(...UrlConfig.getItemSmallIconById(id));
    this.lblPrice.text = String(amount);
  }
}
