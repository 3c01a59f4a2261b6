import { ShopType, type ViewInfo } from "@/foundation/config/ViewConfig";
import { ResItem } from "@/foundation/widget/items/ResItem";
import { ItemId } from "@/home/items/ItemId";
import { ShopView } from "./ShopView";

/** What members earn in their legion. */
const CONTRIBUTION = 103002;

/** The legion's shop: the quartermaster's stall. */
export class LegionShopView extends ShopView {
  protected override readonly shop = {
    type: ShopType.LEGION_ID,
    name: "军团商店",
    currencies: [CONTRIBUTION, ItemId.yuanbao],
  };

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    // No shop sells it.
    this.node.seek("resIcon")?.children[0].getComponent(ResItem)?.hidePlusBtn();
  }
}
