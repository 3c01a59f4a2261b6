import type { Prefab } from "@/engine/layout";
import { fillList } from "../common/screens";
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
    fillList(
      list,
      vaults.flatMap((vault) => [vault, vault]),
      (row, vault) => {
        (row.getComponent(TreaHuntExchangeTitleItem) ?? row.getComponent(TreaHuntExchangeItem))?.updateData(
          actId,
          vault,
        );
      },
    );
  }
}
