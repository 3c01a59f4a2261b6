/*
 * Trades the universal fragment of a treasure's quality for that treasure's own fragments. Opening
 * it stores both ids, draws the two sides and gives the picker its limits; showNeed then decides
 * whether a trade is offered at all. Item and treasure events run showNeed again, and a click
 * sends the picked amount to the server.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { follow, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { AmountPicker } from "@/foundation/widget/AmountPicker";
import { Popup } from "@/foundation/widget/frames/Popup";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { ItemPto } from "@/home/items/ItemPto";
import { qualityRowOf } from "./catalogue";
import { TreasureMainPto } from "./TreasureMainPto";

/** Turns universal fragments into those of one treasure, one for one, and never more than it can still use. */
export class TreasureExchangeView extends Popup {
  @BindView(ItemBase) private from!: ItemBase;
  @BindView() private arrow!: Node;
  @BindView(ItemBase) private to!: ItemBase;
  @BindView(Label) private lblHint!: Label;
  @BindView(AmountPicker) private picker!: AmountPicker;
  @BindView(Button) private btnExchange!: Button;

  private tid = 0;
  /** The universal fragment of the treasure's quality; 0 where there is none. */
  private universal = 0;

  override onEnable() {
    follow(this, this.showNeed, EventConfig.ITEM_COUNTS_UPDATE, EventConfig.TREASURE_LIST);
  }

  override initView(entry: ViewInfo, tid: number) {
    super.initView(entry, tid);
    const universal = qualityRowOf(tid)?.convertItem ?? 0;
    this.tid = tid;
    this.universal = universal;
    this.from.node.active = this.arrow.active = universal > 0;
    if (universal) this.from.showHeld(universal, true, true);
    this.to.showHeld(TreasureMainPto.getTable(tid)?.fragmentId ?? 0, true, true);
    // With a source shown, the target mirrors it: a source at x -120 puts the target at 120.
    // Without one the target stands alone at 0.
    this.to.node.x = universal ? -this.from.node.x : 0;
    // The upper limit is a function, so it reads the counts whenever it is called: 40 held and 25
    // lacking give 25, 10 held give 10.
    this.picker.setLimits(1, () =>
      Math.min(ItemPto.getItemCounts(universal), TreasureMainPto.needToExchangeCounts(tid)),
    );
    this.showNeed();
  }

  override onClickHandler() {
    playClick();
    const { amount } = this.picker;
    // The window closes only if enough is held and the request returns a truthy value; otherwise
    // it stays open.
    if (
      ItemPto.checkItemEnough(this.universal, amount) &&
      TreasureMainPto.rpc_server_treasure_convert(this.tid, amount)
    )
      this.closeView();
  }

  private showNeed() {
    // Composing counts, too: a treasure not owned, with a compose cost of 10, star costs of 50 in
    // all and 15 held, lacks 45.
    const lacking = TreasureMainPto.needToExchangeCounts(this.tid);
    const isPossible = this.universal > 0 && lacking > 0;
    if (!this.universal) this.lblHint.text = "该品质的宝物碎片无法转换";
    else this.lblHint.text = lacking > 0 ? `按1:1转换，升至满阶还需${lacking}个碎片` : "碎片已足够升至满阶";
    this.picker.node.active = this.btnExchange.node.active = isPossible;
    if (isPossible) this.picker.refresh();
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    TREASURE_EXCHANGE: TreasureExchangeView;
  }
}
