/*
 * Sets up the million forge's menu as data: `weeklyMenu` builds it from the activity's id, its
 * rules and three tabs, and `ActMenuView` takes it from the `menu` field.
 */
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { ACT_Id } from "../ACT_Id";
import { ActMenuView, tabOf } from "../common/ActMenuView";
import type { ActParams } from "../weekly/weeklyActs";
import { weeklyMenu } from "../weekly/weeklyMenu";

/** The million forge: score, gifts and vaults. */
export class MillionForgeMenuView extends ActMenuView<ActParams> {
  /**
   * The tabs are numbered 1, 3 and 4, so a tab's number is not its place in this array.
   */
  protected readonly menu = weeklyMenu(ACT_Id.MILLION_FORGE, TextConfig.MILLION_FORGE, [
    tabOf(1, "炼 兵", ViewConfig.MILLION_FORGE_VIEW, RedDotConfig.MILLION_FORGE_LIANBING),
    tabOf(3, "礼 包", ViewConfig.WEEKLY_ACT_GIFT, RedDotConfig.MILLION_FORGE_GIFT),
    tabOf(4, "兑 换", ViewConfig.TREWA_HUNT_EXCHANGE, RedDotConfig.MILLION_FORGE_EXCHANGE),
  ]);
}
