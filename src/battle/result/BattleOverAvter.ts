import { Label } from "@/engine/components/Label";
import { RichText } from "@/engine/components/RichText";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";
import type { ManeuverScoreChange } from "@/pve/maneuver/protocol";

/** One side of a maneuver duel on the result: who it is, and what has become of the score. */
export class BattleOverAvter extends BaseComponent {
  @BindView(SpriteExtends) private imgHead!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView(RichText) private progress!: RichText;

  /** Shows the side. */
  setItemData({ avatar, name, score, delta }: ManeuverScoreChange): void {
    this.imgHead.loadHeadSpriteFrame(avatar);
    this.lblName.text = name;
    const change = delta > 0 ? `<color=#00ff00>(+${delta})` : `<color=#ff0000>(${delta})`;
    this.progress.text = `${score}${change}</color>`;
  }
}
