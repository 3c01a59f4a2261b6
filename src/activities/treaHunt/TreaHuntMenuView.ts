/*
 * Builds the treasure hunt's menu of four tabs, each pairing a view with the red dot shown for it.
 */
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { ACT_Id } from "../ACT_Id";
import { ActMenuView, tabOf } from "../common/ActMenuView";
import type { ActParams } from "../weekly/weeklyActs";
import { weeklyMenu } from "../weekly/weeklyMenu";

/** The treasure hunt: picks, challenges, gifts and vaults. */
export class TreaHuntMenuView extends ActMenuView<ActParams> {
  /**
   * Challenges and gifts open the same views as the war simulation's menu, so changes there reach
   * both; the hunt and its exchange have views of their own.
   */
  protected readonly menu = weeklyMenu(ACT_Id.TREA_HUNT, TextConfig.TREA_HUNT, [
    tabOf(1, "寻 宝", ViewConfig.TREWA_HUNT_VIEW, RedDotConfig.TREA_HUNT_HUNT),
    tabOf(2, "挑 战", ViewConfig.WEEKLY_ACT_CHALLENGE, RedDotConfig.TREA_HUNT_CHALLENGE),
    tabOf(3, "礼 包", ViewConfig.WEEKLY_ACT_GIFT, RedDotConfig.TREA_HUNT_GIFT),
    tabOf(4, "兑 换", ViewConfig.TREWA_HUNT_EXCHANGE, RedDotConfig.TREA_HUNT_EXCHANGE),
  ]);
}
