import { fillList } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { ExchangePage } from "./ExchangePage";
import type { Vault } from "./vaults";
import { WeeklyActExchangeItem } from "./WeeklyActExchangeItem";

/** The exchange of the guy hunt and of the war simulation: all offers side by side. */
export class WeeklyActExchangeView extends ExchangePage {
  protected showVaults(vaults: Vault[]) {
    const entries = vaults.flatMap(({ list }) => list);
    fillList(this.list, WeeklyActExchangeItem, knownBy(entries, "exchangeId"), (cell, entry) =>
      cell.updateData(this.actId, entry),
    );
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    WEEKLY_ACT_EXCHANGE: WeeklyActExchangeView;
  }
}
