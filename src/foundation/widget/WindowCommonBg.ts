import { Button } from "@/engine/components/Button";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { AudioManager } from "@/foundation/service/AudioManager";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";

/** Folder of the title pictures. */
const TITLES = "ui/textImg";

/** Frame of what the player is congratulated on: rewards, a new star. Its title is a picture. */
export class WindowCommonBg extends BaseComponent {
  @BindView(SpriteExtends) private imgTitle!: SpriteExtends;
  @BindView(Button) protected btnClose!: Button;
  /** The line that says how to leave leaves, too. */
  @BindView(Button) protected lblTips!: Button;

  private onClose: (() => void) | undefined;

  /** Shows a title picture: "img_js_txt01" is 恭喜获得. */
  setTitleImg(picture: string) {
    this.imgTitle.loadSpriteFrame(`${TITLES}/${picture}`);
  }

  /** What a touch beside the content does. */
  setCloseCallBack(handler: () => void, target: object) {
    this.onClose = () => handler.call(target);
  }

  override onClickHandler() {
    if (!this.onClose) return;
    AudioManager.ins.playSound(AudioConfig.BTN_NORMAL_CLICK);
    this.onClose();
  }
}
