import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { Stage } from "@/foundation/unlock/Stage";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { ItemPto } from "@/home/items/ItemPto";

/** Tells of the item that draws are paid with, and leads to where it is sold. */
export class RecruitBuyView extends BaseView {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView(ItemBase) private item!: ItemBase;
  @BindView(Label) private lblDesc!: Label;
  @BindView(Button) private btnBuy!: Button;

  private itemId = 0;

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
  }

  override initView(entry: ViewInfo, itemId: number) {
    super.initView(entry, itemId);
    const { name = "", desc = "" } = ItemPto.getTable(itemId) ?? {};
    this.itemId = itemId;
    this.bg.setTitle(name);
    this.item.updateData(itemId, ItemPto.getItemCounts(itemId));
    this.lblDesc.text = desc;
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnBuy) return;
    AudioManager.ins.playSound(AudioConfig.BTN_NORMAL_CLICK);
    this.closeView();
    Stage.views.showView(ViewConfig.ITEM_FAST_BUY, { itemId: this.itemId, fastBuyKey: "", counts: 1 });
  }
}
