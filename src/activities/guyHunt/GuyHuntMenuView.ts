/*
 * Sets up the guy hunt's menu by handing its id, title and four tabs to the menu builder of the
 * weekly activities.
 */
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { ACT_Id } from "../ACT_Id";
import { ActMenuView, tabOf } from "../common/ActMenuView";
import type { ActParams } from "../weekly/weeklyActs";
import { weeklyMenu } from "../weekly/weeklyMenu";

/** The guy hunt: board, challenges, gifts and exchange. */
export class GuyHuntMenuView extends ActMenuView<ActParams> {
  /**
   * Only the first tab has a view of its own; the other three open WEEKLY_ACT views, so their dots
   * must be the guy hunt's.
   */
  protected readonly menu = weeklyMenu(ACT_Id.GUY_HUNT, TextConfig.GUY_HUNT, [
    tabOf(1, "寻 访", ViewConfig.GUY_HUNT, RedDotConfig.GUY_HUNT_HUNT),
    tabOf(2, "挑 战", ViewConfig.WEEKLY_ACT_CHALLENGE, RedDotConfig.GUY_HUNT_CHALLENGE),
    tabOf(3, "礼 包", ViewConfig.WEEKLY_ACT_GIFT, RedDotConfig.GUY_HUNT_GIFT),
    tabOf(4, "兑 换", ViewConfig.WEEKLY_ACT_EXCHANGE, RedDotConfig.GUY_HUNT_EXCHANGE),
  ]);
}
