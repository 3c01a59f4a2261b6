/*
 * Sets up the prayer draw's menu of three tabs, with its ticket, rules and red dots, and leaves
 * the running of it to `ActMenuView`. It adapts the shared `PRAYER_DRAW` entry so that the menu
 * belongs to the draw it was opened for.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { type ActMenu, ActMenuView, tabOf } from "../common/ActMenuView";
import { PRAYER_DRAW } from "../common/acts";
import { ActTalentPto } from "./ActTalentPto";

/** The prayer draw: shrine, missions and gifts. */
export class ActTalentMenuView extends ActMenuView {
  /**
   * Must stay above `menu`: fields are initialised in order, and `menu` takes its ticket from
   * here. `isOpen` later compares the running draw with this row.
   */
  private readonly actCfg = ActTalentPto.actCfg;
  protected readonly menu: ActMenu = {
    act: {
      ...PRAYER_DRAW,
      // Another draw that takes the place of this one has other tickets and rewards.
      isOpen: () => PRAYER_DRAW.isOpen() && ActTalentPto.actCfg === this.actCfg,
      news: [...PRAYER_DRAW.news, EventConfig.ACT_TALENT_UPDATE_INFO],
    },
    ticket: this.actCfg?.actItemId ?? 0,
    rules: TextConfig.ACT_TALENT,
    params: {},
    tabs: [
      tabOf(1, "祈 福", ViewConfig.ACT_TALENT, RedDotConfig.ACT_TALENT_DRAW),
      tabOf(2, "任 务", ViewConfig.ACT_TALENT_MISSION, RedDotConfig.ACT_TALENT_MISSION),
      tabOf(3, "礼 包", ViewConfig.ACT_TALENT_GIFT, RedDotConfig.ACT_TALENT_GIFT),
    ],
  };
}
