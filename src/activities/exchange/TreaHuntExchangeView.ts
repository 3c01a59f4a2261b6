import type { Prefab } from "@/engine/layout";
import { fillList } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { ExchangePage } from "./ExchangePage";
import { TreaHuntExchangeItem } from "./TreaHuntExchangeItem";
import { TreaHuntExchangeTitleItem } from "./TreaHuntExchangeTitleItem";
import type { Vault } from "./vaults";

/** The exchange of the treasure hunt and of the million forge: vault below vault, each with its title. */
export class TreaHuntExchangeView extends ExchangePage {
  /** Layouts of a vault's title and of its offers. */
  titleItem!: Prefab;
  exchangeItem!: Prefab;

  protected showVaults(vaults: Vault[]) {
    const { list, actId } = this;
    list.setProviderHandler(this, (index) => (index % 2 ? this.exchangeItem : this.titleItem));
    const rows = vaults.flatMap((vault) => [vault, vault]);
    fillList(list, ListItem, knownBy(rows, "round"), (row, vault) => {
      if (row instanceof TreaHuntExchangeTitleItem || row instanceof TreaHuntExchangeItem)
        row.updateData(actId, vault);
    });
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    TREWA_HUNT_EXCHANGE: TreaHuntExchangeView;
  }
}
