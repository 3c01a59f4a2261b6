import type { Node } from "@/engine/Node";
import { ForgeSettingPto } from "@/forge/drum/ForgeSettingPto";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { hear } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ViewManager } from "@/foundation/view/ViewManager";
import { GuideManager } from "@/home/guide/GuideManager";

/** Seconds after which a player who does nothing is shown the way. */
const PATIENCE = 30;
/** The guide that points at the mission strip. */
const MISSION_GUIDE = 116;

/** Points at the mission when the player has stood on the home screen for a while. */
export class IdleGuide extends BaseComponent {
  @BindView() private missionPanel!: Node;

  /** Begins to wait if there is a mission to point at; a wait that has begun goes on. */
  arm() {
    const isIdle = ViewManager.Instance.checkViewIsTop(ViewConfig.MAIN) && !ForgeSettingPto.isRepeat;
    if (this.missionPanel.active && isIdle) this.scheduleOnce(this.remind, PATIENCE);
  }

  /** The player has found something to do. */
  cancel() {
    this.unschedule(this.remind);
  }

  override onEnable() {
    hear(this, this.cancel, EventConfig.ON_VIEW_SHOW);
    hear(this, this.arm, EventConfig.ON_VIEW_CLOSE);
  }

  private remind = () => GuideManager.ins.startTaskGuide([MISSION_GUIDE]);
}
