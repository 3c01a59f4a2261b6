import type { Rewards } from "@/foundation/text/MapTools";
import { type ItemAmount, rewardsToArray } from "@/foundation/text/MapTools";
import { CellRack } from "@/foundation/widget/list/CellRack";
import { ItemBase } from "./ItemBase";

/** A few rewards side by side that never scroll, and so need no mask. */
export class ItemRack extends CellRack {
  /** Shows a reward map or a list of rewards; they glow while they wait to be taken. */
  showItems(rewards: Rewards | ItemAmount[], glow = false) {
    this.show(Array.isArray(rewards) ? rewards : rewardsToArray(rewards), (node, { id, amount }) => {
      const cell = node.getComponent(ItemBase)!;
      cell.updateData(id, amount);
      cell.updateEft(glow);
    });
  }
}
