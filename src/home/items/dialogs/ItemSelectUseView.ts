import { Button } from "@/engine/components/Button";
import { RichText } from "@/engine/components/RichText";
import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { List } from "@/foundation/widget/list/List";
import { ItemPto } from "../ItemPto";
import { choicesOf, chosenBoxes } from "./choices";
import { ItemHead } from "./ItemHead";
import { ItemSelectUseRender } from "./ItemSelectUseRender";

/** Opens boxes whose content the player chooses. */
export class ItemSelectUseView extends BaseView {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView(ItemHead) private head!: ItemHead;
  @BindView(List) private itemList!: List;
  @BindView(RichText) private lblChosen!: RichText;
  @BindView(Button) private btnUse!: Button;

  private itemId = 0;
  /** Boxes held. */
  private held = 0;

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
  }

  override onEnable() {
    EventManager.Instance.on(EventConfig.ITEM_SELECT_USE_UPDATE, this.showChosen, this);
  }

  override initView(entry: ViewInfo, itemId: number) {
    super.initView(entry, itemId);
    this.itemId = itemId;
    ItemPto.selectMap = new Map();
    const box = ItemPto.getItem(itemId);
    if (!box) return;
    this.held = box.amount;
    this.head.show(itemId);
    const choices = choicesOf(itemId);
    this.itemList.setRenderHandler(this, (row, index) =>
      row.getComponent(ItemSelectUseRender)?.updateData(choices[index], box.amount),
    );
    this.itemList.numItems = choices.length;
    this.showChosen();
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnUse) return;
    AudioManager.ins.playSound(AudioConfig.BTN_NORMAL_CLICK);
    const choices = Array.from(ItemPto.selectMap ?? [], ([idx, num]) => ({ idx, num }));
    if (choices.length) ItemPto.rpc_server_item_choose(this.itemId, choices, "");
  }

  override onDestroy() {
    super.onDestroy();
    ItemPto.selectMap = undefined;
  }

  private showChosen() {
    const count = `${chosenBoxes()}/${this.held}`;
    this.lblChosen.text = `<color=#5e5550>已选择：</color><color=#4b8b50>${count}</color>`;
  }
}
