import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { type ActMenu, ActMenuView, tabOf } from "../common/ActMenuView";
import { PRAYER_DRAW } from "../common/acts";
import { ActTalentPto } from "./ActTalentPto";

/** The prayer draw: shrine, missions and gifts. */
export class ActTalentMenuView extends ActMenuView {
  protected readonly menu: ActMenu = {
    act: PRAYER_DRAW,
    ticket: ActTalentPto.actCfg?.actItemId ?? 0,
    rules: TextConfig.ACT_TALENT,
    params: {},
    tabs: [
      tabOf(1, "祈 福", ViewConfig.ACT_TALENT, RedDotConfig.ACT_TALENT_DRAW),
      tabOf(2, "任 务", ViewConfig.ACT_TALENT_MISSION, RedDotConfig.ACT_TALENT_MISSION),
      tabOf(3, "礼 包", ViewConfig.ACT_TALENT_GIFT, RedDotConfig.ACT_TALENT_GIFT),
    ],
  };

  override onEnable() {
    super.onEnable();
    const { actCfg } = ActTalentPto;
    // Another draw has taken the place of this one, with other tickets and rewards.
    EventManager.Instance.on(
      EventConfig.ACT_TALENT_UPDATE_INFO,
      () => ActTalentPto.actCfg === actCfg || this.closeView(),
      this,
    );
  }
}
