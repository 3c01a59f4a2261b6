import { fillList } from "../common/screens";
import { ExchangePage } from "./ExchangePage";
import type { Vault } from "./vaults";
import { WeeklyActExchangeItem } from "./WeeklyActExchangeItem";

/** The exchange of the guy hunt and of the war simulation: all offers side by side. */
export class WeeklyActExchangeView extends ExchangePage {
  protected showVaults(vaults: Vault[]) {
    const entries = vaults.flatMap(({ list }) => list);
    fillList(this.list, entries, (cell, entry) =>
      cell.getComponent(WeeklyActExchangeItem)?.updateData(this.actId, entry),
    );
  }
}
