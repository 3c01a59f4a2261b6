/*
 * Shows the price of `count` researches and starts them on a press. `showPrice` runs on enabling
 * and at each update of the item counts, so a new `count` reaches the label at the next of these.
 * The press works out the price again from `drawCost` and checks it before `zhanfaClick`.
 */
import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { hear } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { ItemPto } from "@/home/items/ItemPto";
import { ZhanfaPto } from "./ZhanfaPto";

/** The button of so many researches, with their price and a red dot while the pages pay it. */
export class WarDrawBtn extends ListItem {
  @BindView(Button) private btnRecurit!: Button;
  @BindView(PriceLabel) private lblPrice!: PriceLabel;
  @BindView() private red!: Node;

  /** Researches that one press buys. */
  count = 1;

  override onEnable() {
    hear(this, this.showPrice, EventConfig.ITEM_COUNTS_UPDATE);
    this.showPrice();
  }

  override onClickHandler(button: Button) {
    const { id, amount } = ZhanfaPto.drawCost;
    if (button === this.btnRecurit && ItemPto.checkItemEnough(id, amount * this.count))
      ZhanfaPto.zhanfaClick(this.count);
  }

  private showPrice() {
    const { id, amount } = ZhanfaPto.drawCost;
    this.lblPrice.show(id, amount * this.count);
    // Read after `show`, so the dot follows the price just set.
    this.red.active = this.lblPrice.enough;
  }
}
