/*
 * Adds up the force of the owned treasures and lists their combined attributes by fight type. Both
 * come from the same treasure list, read again at each drawing, so the popup keeps no totals of
 * its own that could grow stale.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { getInt64, getNumberSimplify } from "@/foundation/text/NumberText";
import { fillList, follow } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { summarise } from "./rules";
import { TreasureAttrItem } from "./TreasureAttrItem";
import { TreasureMainPto } from "./TreasureMainPto";

/** The force of all owned treasures, and what they give to each fight type. */
export class TreasureAttrView extends Popup {
  @BindView(Label) private lblForce!: Label;
  @BindView(List) private list!: List;
  @BindView() private nodeEmpty!: Node;

  override onEnable() {
    follow(this, this.show, EventConfig.TREASURE_LIST, EventConfig.TREASURE_UP_BACK);
  }

  override initView(entry: ViewInfo) {
    super.initView(entry);
    this.show();
  }

  private show() {
    const treasures = TreasureMainPto.treasureList;
    const curList = summarise(treasures);
    // Each force is converted by `getInt64` before it is added. The starting 0 also covers a
    // player without treasures, for whom `reduce` would otherwise throw.
    this.lblForce.text = getNumberSimplify(treasures.reduce((sum, { force }) => sum + getInt64(force), 0));
    // With no summaries the list's node is hidden.
    this.list.node.active = curList.length > 0;
    fillList(
      this.list,
      TreasureAttrItem,
      knownBy(curList, "type"),
      (row, sums) => row.updateData(sums),
      this.nodeEmpty,
    );
  }
}
