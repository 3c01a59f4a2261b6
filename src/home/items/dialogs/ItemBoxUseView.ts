/*
 * Adds a strip with the contents of one box to the dialog for using items; picker, limits and
 * request come from the base class.
 */
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { tableRow } from "@/foundation/service/tables";
import { BindView } from "@/foundation/view/ViewDecorator";
import { RewardStrip } from "@/foundation/widget/items/RewardStrip";
import { ItemUseView } from "./ItemUseView";

/** Asks how many boxes the player wants to open, and shows what one holds. */
export class ItemBoxUseView extends ItemUseView {
  @BindView(RewardStrip) private content!: RewardStrip;

  protected override readonly success = "";

  override initView(entry: ViewInfo, itemId: number) {
    super.initView(entry, itemId);
    const box = tableRow<{ reward: Record<string, number> }>(TableConfig.INFO_ITEM_BOX, itemId);
    // The strip shows one box, whatever amount is picked; without a table row it gets an empty
    // reward.
    this.content.show(box?.reward ?? {});
  }
}

declare module "@/foundation/config/ViewConfig" {
  // Merges into the shared interface, so that the entry is typed with this class.
  interface ViewClasses {
    ITEM_BOX_USE: ItemBoxUseView;
  }
}
