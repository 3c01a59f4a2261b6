import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import { itemIcon } from "@/foundation/widget/items/itemIcon";
import { ItemPto } from "@/home/items/ItemPto";
import { lastEntry } from "../rules";
import { GuyHuntPto } from "./GuyHuntPto";

/** A cell of the guy hunt's board; until it is flipped, a touch tells what it holds. */
export abstract class GuyHuntCell extends BaseComponent {
  @BindView(SpriteExtends) private itemIcon!: SpriteExtends;
  @BindView(Label) private lblCounts!: Label;

  private cellId = 0;
  private reward: ItemAmount = { id: 0, amount: 0 };

  protected get isOpen() {
    return GuyHuntPto.checkGuyHuntRewardIsOpen(this.cellId);
  }

  /** Its row of the item table. */
  protected get item() {
    return ItemPto.getTable(this.reward.id);
  }

  override onLoad() {
    this.getComponent(Button)?.onClick(() => {
      if (this.item && !this.isOpen)
        JumpViewUtils.clickItemShowView(this.reward.id, this.reward.amount, this.node);
    });
  }

  /** Shows what a cell holds in this round. */
  updateData(cellId: number) {
    this.cellId = cellId;
    this.reward = lastEntry(GuyHuntPto.getCellReward(cellId));
    const icon = this.item && itemIcon(this.reward.id, this.item);
    if (!icon) return;
    this.itemIcon.loadSpriteFrame(...icon);
    this.lblCounts.text = String(this.reward.amount);
    this.updateOpen();
  }

  /** Shows whether it is flipped. */
  abstract updateOpen(): void;
}
