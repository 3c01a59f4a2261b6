import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";

/** One side at a point: its miners and whose they are, or that nobody is there. */
export class MineCollectItem extends BaseComponent {
  @BindView() private manned!: Node;
  @BindView(Label) private lblNum!: Label;
  @BindView(Label) private lblName!: Label;
  @BindView() private lblEmpty!: Node;

  /** Shows a side. */
  updateData(miners: number, name: string) {
    this.lblNum.text = `×${miners}`;
    this.lblName.text = name;
    this.manned.active = miners > 0;
    this.lblEmpty.active = miners <= 0;
  }
}
