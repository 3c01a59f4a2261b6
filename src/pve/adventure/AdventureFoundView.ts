/*
 * Shows the finds of a travel under the place's ordinary text, as one large item or as a rack.
 * AdventureView opens it for whatever is not a top prize, ten-fold travels included.
 */
import { Label } from "@/engine/components/Label";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ResultWindow } from "@/foundation/widget/frames/ResultWindow";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { ItemRack } from "@/foundation/widget/items/ItemRack";
import type { ItemInfo } from "@/home/items/protocol";
import { AdventurePto } from "./AdventurePto";

/** What a travel has found. */
export class AdventureFoundView extends ResultWindow {
  @BindView(Label) private lblContent!: Label;
  @BindView(ItemBase) private itemReward!: ItemBase;
  @BindView(ItemRack) private rewardList!: ItemRack;

  override initView(entry: ViewInfo | undefined, found: { placeId: number; list: ItemInfo[] }) {
    super.initView(entry, found);
    const { placeId, list } = found;
    // Exactly one find uses the single item; two or more, or none, go to the rack. The two nodes
    // are switched oppositely, so they never show together.
    const isSingle = list.length === 1;
    this.lblContent.text = AdventurePto.getPlace(placeId)?.normalDesc ?? "";
    this.itemReward.node.active = isSingle;
    this.rewardList.node.active = !isSingle;
    if (isSingle) this.itemReward.updateData(list[0].id, list[0].amount, true, false, true);
    else this.rewardList.showItems(list);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    ADVENTURE_FOUND_VIEW: AdventureFoundView;
  }
}
