import { Label } from "@/engine/components/Label";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import type { Rewards } from "@/foundation/text/MapTools";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { ItemRack } from "@/foundation/widget/items/ItemRack";
import { sortByQuality } from "@/foundation/widget/items/sortByQuality";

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
  @BindView(ItemRack) private cells!: ItemRack;

  override initView(entry: ViewInfo, preview: BoxPreview) {
    super.initView(entry, preview);
    this.bg.setTitle(preview.titleStr);
    this.lblRule.text = preview.title;
    this.cells.showItems(sortByQuality(preview.reward));
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    CAPTURE_REWARD_PRE: CaptureRewardPreView;
  }
}
