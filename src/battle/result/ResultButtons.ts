import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { stopTweens, tween } from "@/engine/tween";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import type { Ways } from "./resultRules";

/** From the middle to each of two buttons. */
const APART = 144;

/** The two buttons below a result; their owner binds them too, and hears their presses. */
export class ResultButtons extends BaseComponent {
  @BindView(Button) private btnExit!: Button;
  @BindView(Button) private btnNext!: Button;
  @BindView(Label) private exitLabel!: Label;
  @BindView(Label) private nextLabel!: Label;

  /** Whether they can be pressed. */
  set interactable(isOn: boolean) {
    this.btnExit.interactable = this.btnNext.interactable = isOn;
  }

  /** Shows those that have a caption, fading in over so many seconds. */
  show({ exit = "", next = "" }: Ways, seconds: number, onShown = () => {}): void {
    const apart = exit && next ? APART : 0;
    this.exitLabel.text = exit;
    this.nextLabel.text = next;
    Object.assign(this.btnExit.node, { active: exit !== "", x: -apart });
    Object.assign(this.btnNext.node, { active: next !== "", x: apart });
    for (const { node } of [this.btnExit, this.btnNext])
      if (node.active) EventManager.Instance.emit(EventConfig.VIEW_NODE_VISIBLE_UPDATE, node);
    stopTweens(this.node);
    this.node.opacity = 0;
    tween(this.node).to(seconds, { opacity: 255 }).call(onShown).start();
  }
}
