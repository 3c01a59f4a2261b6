/*
 * Lets the player spread boxes over the things they offer, and opens them with one request. The
 * rows write their counts to `ItemPto.selectMap`, which this dialog creates, trims and removes. A
 * changed choice redraws the total alone; a changed bag first cuts the choices to the boxes left
 * and then redraws rows and total.
 */
import { Button } from "@/engine/components/Button";
import { RichText } from "@/engine/components/RichText";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, follow, playClick } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { closeWhenDone } from "@/startup/rpc/closeWhenDone";
import { ItemPto } from "../ItemPto";
import { choicesOf, chosenBoxes, keepChoices } from "./choices";
import { ItemHead } from "./ItemHead";
import { ItemSelectUseRender } from "./ItemSelectUseRender";

/** Opens boxes whose content the player chooses. */
export class ItemSelectUseView extends Popup {
  @BindView(ItemHead) private head!: ItemHead;
  @BindView(List) private itemList!: List;
  @BindView(RichText) private lblChosen!: RichText;
  @BindView(Button) private btnUse!: Button;

  private itemId = 0;

  override onEnable() {
    follow(this, this.showChosen, EventConfig.ITEM_SELECT_USE_UPDATE);
    follow(this, this.onBag, EventConfig.ITEM_COUNTS_UPDATE);
  }

  override initView(entry: ViewInfo, itemId: number) {
    super.initView(entry, itemId);
    this.itemId = itemId;
    // A fresh map drops the choices of an earlier box, and it must stand before the list is
    // filled, as the rows read their counts from it.
    ItemPto.selectMap = new Map();
    this.head.show(itemId);
    fillList(this.itemList, ItemSelectUseRender, knownBy(choicesOf(itemId), "key"), (row, choice) =>
      row.updateData(choice, itemId),
    );
    this.showChosen();
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnUse) return;
    playClick();
    // Turns each entry, place and count, into the form that the request takes: place 1 with 2
    // boxes becomes `{ idx: 1, num: 2 }`.
    const choices = Array.from(ItemPto.selectMap ?? [], ([idx, num]) => ({ idx, num }));
    // Without a choice no request leaves, and the dialog stays open.
    if (!choices.length) return;
    closeWhenDone(this, ItemPto.rpc_server_item_choose(this.itemId, choices, ""));
  }

  override onDestroy() {
    super.onDestroy();
    // The choices end with the dialog; without the map the rows' counts read as 0.
    ItemPto.selectMap = undefined;
  }

  private get held() {
    return ItemPto.getItemCounts(this.itemId);
  }

  private onBag() {
    // Must come before both redraws, which read the map. With counts 2 and 2 and 3 boxes left, the
    // entry made first keeps 2 and the other 1.
    keepChoices(this.held);
    this.itemList.updateAll();
    this.showChosen();
  }

  private showChosen() {
    const count = `${chosenBoxes()}/${this.held}`;
    this.lblChosen.text = `<color=#5e5550>已选择：</color><color=#4b8b50>${count}</color>`;
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    ITEM_SELECT_USE_VIEW: ItemSelectUseView;
  }
}
