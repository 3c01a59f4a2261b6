import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import type { ItemAmount } from "@/foundation/text/MapTools";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ItemBase } from "./ItemBase";

/** What a score brings, as its box shows it. */
export interface Prize {
  item: ItemAmount;
  /** Below the box: the score that it needs. */
  caption: string;
  isReached: boolean;
  isClaimed: boolean;
  /** Asks for it. */
  claim(): void;
}

/** A box of a score bar that shows its item: a touch claims it when that is due, and else tells what it is. */
export class PrizeBox extends BaseComponent {
  @BindView(Button) protected btnBox!: Button;
  @BindView(ItemBase) private item!: ItemBase;
  @BindView(Label) private lblPoints!: Label;
  @BindView() private redBox!: Node;

  private due: Prize | undefined;

  /** Shows a prize. */
  show(prize: Prize) {
    const isDue = prize.isReached && !prize.isClaimed;
    this.due = isDue ? prize : undefined;
    this.lblPoints.text = prize.caption;
    this.item.updateData(prize.item.id, prize.item.amount, false);
    this.item.setTaken(prize.isClaimed);
    this.item.updateEft(isDue);
    this.redBox.active = isDue;
  }

  override onClickHandler() {
    if (this.due) this.due.claim();
    else this.item.openView();
    playClick();
  }
}
