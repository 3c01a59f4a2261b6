import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { Stage } from "@/foundation/unlock/Stage";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";

/** An attribute with its value as text; `idx` is its place in its group. */
export interface AttLabel {
  name: string;
  num: string;
  color: string;
  desc: string;
  idx: number;
}

/** One attribute of a general; a touch explains it. */
export class AttLabelItem extends BaseComponent {
  @BindView(Button) private btnLine!: Button;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblNum!: Label;

  private desc = "";

  /** Fills the line. */
  updateData({ name, num, color, desc }: AttLabel) {
    this.lblName.text = name;
    this.lblName.color = color;
    this.lblNum.text = num;
    this.desc = desc;
  }

  override onClickHandler() {
    AudioManager.ins.playSound(AudioConfig.BTN_NORMAL_CLICK);
    Stage.views.showView(ViewConfig.BUFF_TIP, { desc: this.desc, clickNode: this.btnLine.node, y: 24 });
  }
}
