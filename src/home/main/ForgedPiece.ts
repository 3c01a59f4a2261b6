import { ease, stopTweens, tween } from "@/engine/tween";
import { BoxItem, BoxScale } from "@/forge/cells/BoxItem";
import { MagicBoxPto } from "@/forge/drum/MagicBoxPto";
import { MagicalPto } from "@/forge/magicals/MagicalPto";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { BindView } from "@/foundation/view/ViewDecorator";

/** How high a piece leaps, and the seconds until it does, on its way up and down. */
const LEAP = { height: 110, after: 0.1, up: 0.2, down: 0.18 };

/** What was forged last: it leaps out of the drum and lies there until the player keeps or sells it. */
export class ForgedPiece extends BaseComponent {
  @BindView(BoxItem) private boxItem!: BoxItem;

  /** Lets the piece lie there, if one waits. */
  show() {
    const { node } = this;
    const slot = MagicBoxPto.getBoxId();
    stopTweens(node);
    Object.assign(node, { active: slot !== undefined, y: 0, scale: 1, opacity: 255 });
    if (!slot) return;
    const magical = MagicalPto.getMagicalById(slot.openId);
    const kind = MagicalPto.getMagicalTabel(magical?.sbTmpId ?? 0)?.kind;
    this.boxItem.updateData(magical, kind, false, BoxScale.SM);
  }

  /** Lets the drum throw it up, before anybody decides on it; `onLanded` is called as it falls on the drumhead. */
  leap(speed: number, onLanded: () => void) {
    this.show();
    const { after, up, down, height } = LEAP;
    Object.assign(this.node, { scale: 0.2, opacity: 0 });
    tween(this.node)
      .delay(after / speed)
      .to(up / speed, { y: height, scale: 1.15, opacity: 255 }, ease.cubicOut)
      .to(down / speed, { y: 0, scale: 1 }, ease.quadIn)
      .call(onLanded)
      .start();
  }
}
