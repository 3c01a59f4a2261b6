import { Component } from "@/engine/Component";
import type { Node } from "@/engine/Node";
import type { Rewards } from "@/foundation/text/MapTools";
import { type ItemAmount, rewardsToArray } from "@/foundation/text/MapTools";
import { List } from "@/foundation/widget/list/List";
import { sizeOf } from "@/foundation/widget/list/ListRows";
import { ItemBase } from "./ItemBase";

/** Fills the list on its node with rewards, one cell each, and keeps the list as wide as they are. */
export class RewardStrip extends Component {
  /** Width that the strip never exceeds: more rewards are scrolled. Left out, the layout's. */
  most = 0;

  private rewards: ItemAmount[] = [];
  private taken = false;

  /** Shows a reward map or a list of rewards; `taken` puts a tick over each. */
  show(rewards: Rewards | ItemAmount[], taken = false) {
    this.rewards = Array.isArray(rewards) ? rewards : rewardsToArray(rewards);
    this.taken = taken;
    const list = this.getComponent(List)!;
    this.most ||= this.node.width;
    const { width } = sizeOf(list.itemRender?.root.settings ?? list.tmpPrefab.root.settings);
    const { length } = this.rewards;
    const needed = Math.max(0, list.leftGap + length * (width + list.columnGap) - list.columnGap);
    // One unit more, so that the last cell never counts as cut off.
    this.node.width = Math.min(needed, this.most) + 1;
    list.setRenderHandler(this, this.render);
    list.numItems = length;
  }

  private render(row: Node, index: number) {
    const { id, amount } = this.rewards[index];
    const cell = row.getComponent(ItemBase);
    cell?.updateData(id, amount);
    cell?.setTaken(this.taken);
  }
}
