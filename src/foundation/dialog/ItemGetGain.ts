/*
 * Explains one item and lists its sources from the item table. The id is stored because the held
 * count is drawn both when the view is filled and whenever the item counts change, while the rest
 * is written once per initView.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import type { ItemRow } from "@/foundation/service/rows";
import { tableRow } from "@/foundation/service/tables";
import { BaseView } from "@/foundation/view/BaseView";
import { follow } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { GainItem } from "@/foundation/widget/items/GainItem";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { PlayerBag } from "@/foundation/widget/items/PlayerBag";
import { List } from "@/foundation/widget/list/List";

/** Shows the ways to get an item. */
export class ItemGetGain extends BaseView {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView(ItemBase) private item!: ItemBase;
  @BindView(Label) private lblName!: Label;
  @BindView(Label) private lblHeld!: Label;
  @BindView(Label) private lblDesc!: Label;
  @BindView(List) private list!: List;
  @BindView() private nodeEmpty!: Node;

  private itemId = 0;

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
  }

  override onEnable() {
    follow(this, this.showHeld, EventConfig.ITEM_COUNTS_UPDATE);
  }

  override initView(entry: ViewInfo, itemId: number) {
    super.initView(entry, itemId);
    // Has to be set before showHeld runs, which reads the id from the field.
    this.itemId = itemId;
    const row = tableRow<ItemRow>(TableConfig.INFO_ITEMS, itemId);
    // An unknown item and an item without sources both give an empty array: the list gets no rows
    // and nodeEmpty shows instead.
    const ways = row?.source ?? [];
    this.item.updateData(itemId, 0, false);
    this.lblName.text = row?.name ?? "";
    this.showHeld();
    this.lblDesc.text = row?.desc ?? "";
    this.nodeEmpty.active = !ways.length;
    // The handler holds the ways of this call, so it is set anew for each item, and before
    // numItems asks for rows. With three ways the flag is true for rows 0 and 1 and false for the
    // last.
    this.list.setRenderHandler(this, (one, index) =>
      one.getComponent(GainItem)?.updateData(ways[index], index < ways.length - 1),
    );
    this.list.numItems = ways.length;
  }

  /**
   * Writes the count in full, whereas ItemCommonTips shortens it with getNumberSimplify.
   */
  private showHeld() {
    this.lblHeld.text = `拥有：${PlayerBag.count(this.itemId)}`;
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    GAIN_VIEW: ItemGetGain;
  }
}
