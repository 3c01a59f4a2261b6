import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";

/** One line of "now → next": what grows, what it is, what it will be. */
export class Growth extends BaseComponent {
  @BindView(Label) private lblWhat!: Label;
  @BindView(Label) private lblNow!: Label;
  @BindView(Label) private lblNext!: Label;
  @BindView() private arrow!: Node;

  /** Without a next value, at the highest level, the present one stands alone; without a name the layout's stays. */
  show(now: string, next?: string, name = this.lblWhat.text) {
    const grows = next !== undefined;
    this.lblWhat.text = name;
    this.lblNow.text = now;
    this.lblNext.text = next ?? "";
    this.arrow.active = grows;
    // The two values mirror each other at the arrow.
    this.lblNow.node.x = grows ? 2 * this.arrow.x - this.lblNext.node.x : this.arrow.x;
  }
}
