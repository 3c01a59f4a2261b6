/*
 * Shows one item that can be composed and sends the order for it when the player confirms. The
 * recipe is looked up once, as the view is filled, and kept until the press.
 */
import { Button } from "@/engine/components/Button";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/CommonPopupBg1";
import { ItemHead } from "./ItemHead";
import { ItemPto } from "./ItemPto";

/** Composes an item from others. */
export class ItemComposeView extends BaseView {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView(ItemHead) private head!: ItemHead;
  @BindView(Button) private btnSure!: Button;

  private recipe = 0;

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
  }

  override initView(entry: ViewInfo, itemId: number) {
    super.initView(entry, itemId);
    // The order names the row of the compose table, not the item; 0 means that no row composes it.
    this.recipe = ItemPto.getComposeFragmentId(itemId) ?? 0;
    this.head.show(itemId);
  }

  override onClickHandler(button: Button) {
    AudioManager.ins.playSound(AudioConfig.BTN_NORMAL_CLICK);
    // Each press orders one piece; what it changes arrives later through the item updates.
    if (button === this.btnSure) ItemPto.rpc_server_item_compose(this.recipe, 1);
  }
}
