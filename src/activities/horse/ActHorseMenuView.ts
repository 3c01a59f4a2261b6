/*
 * Sets up the horse draw's menu purely as data for `ActMenuView`: one object names the act, its
 * ticket, its rules and three tabs, each with a number, caption, view and red dot.
 */
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { type ActMenu, ActMenuView, tabOf } from "../common/ActMenuView";
import { HORSE_DRAW } from "../common/acts";
import { ActivityHorsePto } from "./ActivityHorsePto";

/** The horse draw: smithy, missions and gifts. */
export class ActHorseMenuView extends ActMenuView {
  /**
   * Built with the view, so the misc table must be loaded by then.
   */
  protected readonly menu: ActMenu = {
    act: HORSE_DRAW,
    ticket: ActivityHorsePto.misc.drawCostItemId,
    rules: TextConfig.ACT_HORSE,
    params: {},
    tabs: [
      tabOf(1, "整 备", ViewConfig.ACT_HORSE, RedDotConfig.ACT_HORSE_DRAW),
      tabOf(2, "任 务", ViewConfig.ACT_HORSE_MISSION, RedDotConfig.ACT_HORSE_MISSION),
      tabOf(3, "礼 包", ViewConfig.ACT_HORSE_GIFT, RedDotConfig.ACT_HORSE_GIFT),
    ],
  };
}
