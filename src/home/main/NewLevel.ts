import type { Node } from "@/engine/Node";
import { ease, tween } from "@/engine/tween";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { hear, playEffect } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ViewManager } from "@/foundation/view/ViewManager";
import { BasicPto } from "@/home/player/BasicPto";

/** A new level flashes at the lord's own head, as soon as nothing hides it from the player. */
export class NewLevel extends BaseComponent {
  @BindView() private btnHead!: Node;
  @BindView() private genLvNode!: Node;

  /** The level that the player has seen; 0 before the first one. */
  private seen = 0;

  override onEnable() {
    hear(this, this.look, EventConfig.PLAYER_GRADE_UP, EventConfig.ON_VIEW_CLOSE);
    this.look();
  }

  private look() {
    const { grade = 0 } = BasicPto.playerInfo ?? {};
    const { seen } = this;
    if (grade <= seen || (seen && !ViewManager.Instance.checkViewIsTop(ViewConfig.MAIN))) return;
    this.seen = grade;
    if (!seen) return;
    playEffect("tx_ui_wj_shengji", this.btnHead);
    tween(this.genLvNode).to(0.15, { scale: 1.6 }).to(0.35, { scale: 1 }, ease.backOut).start();
  }
}
