import { Button } from "@/engine/components/Button";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { AmountPicker } from "@/foundation/widget/AmountPicker";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { ItemPto } from "../ItemPto";
import { ItemHead } from "./ItemHead";

/** Asks how many of an item the player wants to use. */
export class ItemUseView extends BaseView {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView(ItemHead) private head!: ItemHead;
  @BindView(AmountPicker) private picker!: AmountPicker;
  @BindView(Button) private btnUse!: Button;

  private itemId = 0;

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
  }

  override initView(entry: ViewInfo, itemId: number) {
    super.initView(entry, itemId);
    this.itemId = itemId;
    const usenum = ItemPto.getTable(itemId)?.usenum;
    const held = ItemPto.getItemCounts(itemId);
    this.head.show(itemId);
    this.picker.setLimits(1, Math.min(held, usenum || held));
  }

  override onClickHandler(button: Button) {
    AudioManager.ins.playSound(AudioConfig.BTN_NORMAL_CLICK);
    const { itemId } = this;
    const { amount } = this.picker;
    if (button === this.btnUse && ItemPto.checkItemEnough(itemId, amount))
      ItemPto.rpc_server_item_use(itemId, amount, "");
  }
}
