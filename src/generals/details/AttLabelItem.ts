import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { keepApart } from "@/foundation/widget/keepApart";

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
    keepApart(this.lblName, this.lblNum);
    this.desc = desc;
  }

  override onClickHandler() {
    playClick();
    openView(ViewConfig.BUFF_TIP, { desc: this.desc, clickNode: this.btnLine.node, y: 24 });
  }
}
