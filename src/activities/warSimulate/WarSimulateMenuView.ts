/*
 * Builds the war simulation's menu of four tabs. Unlike the treasure hunt's menu, it gives each
 * tab a background: one for the simulation itself and another shared by the other three.
 */
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import type { MenuTapData } from "@/foundation/widget/tabs/MenuTapData";
import { ACT_Id } from "../ACT_Id";
import { ActMenuView, tabOf } from "../common/ActMenuView";
import type { ActParams } from "../weekly/weeklyActs";
import { weeklyMenu } from "../weekly/weeklyMenu";

/**
 * Returns a copy of the tab with its background added. The number follows a fixed 0, so 2 gives
 * `bg_drill_02`; only single digits keep the two-digit form.
 */
const on = (ground: number, tab: MenuTapData<ActParams>): MenuTapData<ActParams> => ({
  ...tab,
  bgImage: `ui/weekly_act/bg_drill_0${ground}`,
});

/** The war simulation: sand table, challenges, gifts and exchange. */
export class WarSimulateMenuView extends ActMenuView<ActParams> {
  protected readonly menu = weeklyMenu(ACT_Id.WAR_SIMULATE, TextConfig.WAR_SIMULATE, [
    on(1, tabOf(1, "演 武", ViewConfig.WAR_SIMULATE_VIEW, RedDotConfig.WAR_SIM_HUNT)),
    on(2, tabOf(2, "挑 战", ViewConfig.WEEKLY_ACT_CHALLENGE, RedDotConfig.WAR_SIM_CHALLENGE)),
    on(2, tabOf(3, "礼 包", ViewConfig.WEEKLY_ACT_GIFT, RedDotConfig.WAR_SIM_GIFT)),
    on(2, tabOf(4, "兑 换", ViewConfig.WEEKLY_ACT_EXCHANGE, RedDotConfig.WAR_SIM_EXCHANGE)),
  ]);
}
