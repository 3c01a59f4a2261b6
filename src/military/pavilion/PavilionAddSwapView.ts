import { Button } from "@/engine/components/Button";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, hear, playClick, showTips, whenChosen } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { DefenceWarPto } from "./DefenceWarPto";
import { AdditionStatus, PavilionAdditionItem } from "./PavilionAdditionItem";

/** The slot that means doing without the new addition. */
const NO_SLOT = 0;

/** All open slots are full: the player says which addition the new one replaces, or does without it. */
export class PavilionAddSwapView extends Popup {
  @BindView(PavilionAdditionItem) private newAddition!: PavilionAdditionItem;
  @BindView(List) private listAddition!: List;
  @BindView(Button) private btnSwap!: Button;
  @BindView(Button) private btnGiveUp!: Button;

  /** Place of the new addition among those on offer, and what stands there. */
  private offer = 0;
  private addition: number | undefined;

  override onLoad() {
    super.onLoad();
    whenChosen(this.listAddition);
  }

  override onEnable() {
    hear(this, this.closeView, EventConfig.DEFENSE_WAR_SWAP_PROP);
    hear(this, this.onOffers, EventConfig.DEFENSE_WAR_PROP_LIST);
  }

  override initView(entry: ViewInfo, params: { offer: number }) {
    super.initView(entry, params);
    this.offer = params.offer;
    this.addition = DefenceWarPto.getPropSelectList()[this.offer];
    this.newAddition.setAddition(NO_SLOT, AdditionStatus.FILL, this.addition);
    this.listAddition.selectedIdNoCallBack = -1;
    fillList(this.listAddition, PavilionAdditionItem, DefenceWarPto.getCurPropList(), (cell, addition, i) =>
      cell.setAddition(i + 1, AdditionStatus.FILL, addition),
    );
  }

  /** On a new day nothing of this is on offer any more. */
  private onOffers() {
    if (DefenceWarPto.getPropSelectList()[this.offer] !== this.addition) this.closeView();
  }

  override onClickHandler(button: Button) {
    playClick();
    const slot = this.listAddition.selectedId + 1;
    if (button === this.btnGiveUp) DefenceWarPto.rpc_server_defence_war_swap_prop(NO_SLOT, this.offer);
    else if (button === this.btnSwap && slot)
      DefenceWarPto.rpc_server_defence_war_swap_prop(slot, this.offer);
    else showTips("请先选择要替换的加成");
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    PAVILION_ADDITION_SWAP_VIEW: PavilionAddSwapView;
  }
}
