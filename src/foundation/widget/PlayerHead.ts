import { Button } from "@/engine/components/Button";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { showPlayer } from "./showPlayer";

/** A player's head in its frame; a touch shows who that is. */
export class PlayerHead extends BaseComponent {
  @BindView(SpriteExtends) private imgHead!: SpriteExtends;

  private uid: number | "" = "";

  /** Shows a player; without a uid a touch does nothing. */
  updateData(avatar: string | number, uid: number | "" = "") {
    this.uid = uid;
    this.imgHead.loadHeadSpriteFrame(avatar);
  }

  override onLoad() {
    this.getComponent(Button)?.onClick(() => {
      if (!this.uid) return;
      playClick();
      showPlayer(this.uid);
    });
  }
}
