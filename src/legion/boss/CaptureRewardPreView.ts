import { Label } from "@/engine/components/Label";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { sortByQuality } from "@/foundation/widget/items/sortByQuality";
import { CellRack } from "@/foundation/widget/list/CellRack";
import type { Rewards } from "../rows";

/** What a box may hold. */
export interface BoxPreview {
  /** The box's name, and the line above its contents. */
  titleStr: string;
  title: string;
  reward: Rewards;
}

/** Looks into a box that cannot be opened yet. */
export class CaptureRewardPreView extends Popup {
  @BindView(Label) private lblRule!: Label;
  @BindView(CellRack) private cells!: CellRack;

  override initView(entry: ViewInfo, preview: BoxPreview) {
    super.initView(entry, preview);
    this.bg.setTitle(preview.titleStr);
    this.lblRule.text = preview.title;
    this.cells.show(sortByQuality(preview.reward), (cell, { id, amount }) =>
      cell.getComponent(ItemBase)?.updateData(id, amount),
    );
  }
}
