import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { hear } from "@/foundation/view/habits";
import { ACT_Id } from "../ACT_Id";
import { ActPage } from "../common/ActPage";
import { weeklyAct } from "../common/acts";
import { WeeklyActPto } from "../weekly/WeeklyActPto";
import type { ActParams } from "../weekly/weeklyActs";
import { type Vault, vaultsOf } from "./vaults";

/** A page on which a weekly activity's currency is exchanged. */
export abstract class ExchangePage extends ActPage {
  protected actId = ACT_Id.GUY_HUNT;

  override onEnable() {
    const { ACT_EXCHANGE_UPDATE, ACT_EXCHANGE_ROUND_UPDATE, ITEM_UPDATE } = EventConfig;
    // The colour of a price follows what the player holds.
    hear(this, this.updateList, ACT_EXCHANGE_UPDATE, ACT_EXCHANGE_ROUND_UPDATE, ITEM_UPDATE);
  }

  override initView(entry: ViewInfo, params: ActParams) {
    super.initView(entry, params);
    this.actId = params.actId;
    this.head.show(weeklyAct(this.actId));
    this.updateList();
  }

  /** Fills the list. */
  protected abstract showVaults(vaults: Vault[]): void;

  private updateList() {
    this.showVaults(vaultsOf(WeeklyActPto.getExchangeList(this.actId)));
  }
}
