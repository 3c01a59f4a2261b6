import { BindView } from "@/foundation/view/ViewDecorator";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { TreasureCommonItem } from "./TreasureCommonItem";

/** A shelf of up to three treasures. */
export class TreasureDetailsItem extends ListItem {
  @BindView(CellRack) private rack!: CellRack;

  /** Its treasures. */
  ids: number[] = [];

  private get cells() {
    return this.rack.node.children.flatMap((cell) => cell.getComponent(TreasureCommonItem) ?? []);
  }

  updateData(ids: number[]) {
    this.ids = ids;
    this.rack.show(ids, (cell, tid, i) => {
      cell.name = `item_${i}`;
      cell.x = (i - 1) * (this.node.width / 3);
      cell.getComponent(TreasureCommonItem)?.updateData(tid);
    });
  }

  /** Draws one treasure anew, if it stands here. */
  updateItem(tid: number) {
    this.cells.find(({ _tid }) => _tid === tid)?.updateData(tid);
  }

  /** Hears which items have changed. */
  itemCountsChange(itemIds: number[]) {
    for (const cell of this.cells) cell.itemCountsChange(itemIds);
  }
}
