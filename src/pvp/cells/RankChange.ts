import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { KIT } from "@/foundation/kit/basics";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";

/** By how many places somebody fell or rose. */
export class RankChange extends BaseComponent {
  @BindView(Label) private lblChange!: Label;
  @BindView() private tapNo!: Node;
  @BindView() private tagDown!: Node;
  @BindView() private tagUp!: Node;

  /** Shows the change of a rank's number: above 0 is a fall. */
  show(change: number) {
    this.node.getComponent(SpriteExtends)!.picture = change ? `${KIT}/price_tag` : "";
    this.tapNo.active = change === 0;
    this.tagDown.active = change > 0;
    this.tagUp.active = change < 0;
    this.lblChange.text = change ? String(Math.abs(change)) : "";
    this.lblChange.color = change > 0 ? "#FC4F3D" : "#8DFB51";
  }
}
