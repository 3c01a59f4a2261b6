import { Button } from "@/engine/components/Button";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { hear, openView, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { BasicPto } from "../BasicPto";
import { setType } from "../setType";
import { TextType } from "./TextType";

/** Sound, music and power, and the legal texts. */
export class SetUpView extends Popup {
  @BindView(Button) private btnMusic!: Button;
  @BindView(Button) private btnSound!: Button;
  @BindView(Button) private btnPower!: Button;
  @BindView(Button) private btnUser!: Button;
  @BindView(Button) private btnConceal!: Button;

  override onEnable() {
    hear(this, this.showSettings, EventConfig.SET_UP_UPDATE);
  }

  override initView(entry: ViewInfo) {
    super.initView(entry);
    this.showSettings();
  }

  override onClickHandler(button: Button) {
    const setting = this.switches.get(button);
    if (setting !== undefined) BasicPto.setUp(setting, String(!BasicPto.isOn(setting)));
    if (button === this.btnUser) openView(ViewConfig.TEXT_VIEW, TextType.USER);
    if (button === this.btnConceal) openView(ViewConfig.TEXT_VIEW, TextType.CONCEAL);
    // Last, so that sounds are heard as soon as they are switched on, and not once they are off.
    playClick();
  }

  private get switches() {
    return new Map([
      [this.btnMusic, setType.MUSIC],
      [this.btnSound, setType.SOUND],
      [this.btnPower, setType.DDL],
    ]);
  }

  /** The first child of a switch lies over it while the setting is off. */
  private showSettings() {
    for (const [{ node }, setting] of this.switches) node.children[0].active = !BasicPto.isOn(setting);
  }
}
