import { Button } from "@/engine/components/Button";
import { BaseView } from "./BaseView";
import { BindView } from "./ViewDecorator";

/** Stands where a screen has no layout yet: its name, and a way back. */
export class PlaceholderView extends BaseView {
  @BindView(Button) private btnClose!: Button;

  override onClickHandler(button: Button) {
    if (button === this.btnClose) this.closeView();
  }
}
