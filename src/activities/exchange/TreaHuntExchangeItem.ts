/*
 * Lays a vault's offers out in a grid, one cell each, and then sets the row's own height from the
 * number of lines, since vaults differ in how many offers they have.
 */
import { Grid } from "@/engine/components/Grid";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { ListItem } from "@/foundation/widget/list/ListItem";
import type { ACT_Id } from "../ACT_Id";
import type { Vault } from "./vaults";
import { WeeklyActExchangeItem } from "./WeeklyActExchangeItem";

/** The offers of one vault, as high as their lines. */
export class TreaHuntExchangeItem extends ListItem {
  @BindView(CellRack) private nodeItem!: CellRack;

  /** Shows a vault. */
  updateData(actId: ACT_Id, { list }: Vault) {
    const { nodeItem } = this;
    nodeItem.show(knownBy(list, "exchangeId"), (cell, entry, i) => {
      cell.name = `item_${i}`;
      cell.getComponent(WeeklyActExchangeItem)?.updateData(actId, entry);
    });
    const { columns, gapY } = nodeItem.getComponent(Grid)!;
    // Measured on the first cell, so the rack must have been filled before.
    const line = (nodeItem.node.children[0]?.height ?? 0) + gapY;
    // The last line has no gap below it: 7 offers in 3 columns, with cells 100 high and a gap of
    // 10, make 3 * 110 - 10 = 320. An empty vault would give -10, which becomes 0.
    this.node.height = Math.max(0, Math.ceil(list.length / columns) * line - gapY);
    nodeItem.node.height = this.node.height;
  }
}
