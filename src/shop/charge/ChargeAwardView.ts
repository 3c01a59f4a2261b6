/*
 * Draws the top-up awards that are running and sends claims for their top reward. `show` rebuilds
 * the tabs and then the chosen award, while choosing a tab redraws only the award. The selected
 * index is turned into an award type through `types`, so the tabs and that array must stay in the
 * same order.
 */
import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { isRedDot } from "@/foundation/service/light";
import { rewardsToArray } from "@/foundation/text/MapTools";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { fillList, playClick, whenChosen } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CountdownLabel } from "@/foundation/widget/CountdownLabel";
import { ItemBase } from "@/foundation/widget/items/ItemBase";
import { List } from "@/foundation/widget/list/List";
import { OfferView } from "../common/OfferView";
import { awardOf, claimCharge } from "./awards";
import { ChargeAwardItem } from "./ChargeAwardItem";
import { ChargeTapItem } from "./ChargeTapItem";
import { ChargeType } from "./ChargeType";

const CAPTIONS = { [ChargeType.add]: "text_recharge_01", [ChargeType.day]: "text_recharge_02" };

/** The awards for topping up: a tab for each that runs, with its top reward and its rows. */
export class ChargeAwardView extends OfferView {
  @BindView(List) private tabs!: List;
  @BindView(List) private list!: List;
  @BindView(CountdownLabel) private lblTime!: CountdownLabel;
  @BindView(ItemBase) private topItem!: ItemBase;
  @BindView(Button) private btnTop!: Button;
  @BindView() private topGot!: Node;

  /** Both awards raise it whenever they change or end. */
  protected readonly events = [EventConfig.CHARGE_MAIN_UPDATE];

  /** The award behind each tab. */
  private types: ChargeType[] = [];

  /**
   * Undefined while the selected index matches no entry of `types`, for instance at -1.
   */
  private get type() {
    return this.types[this.tabs.selectedId];
  }

  override initView(entry?: ViewInfo) {
    this.tabs.alwaysChosen = true;
    this.tabs.selectedIdNoCallBack = -1;
    whenChosen(this.tabs, () => {
      this.showAward();
      // Only a change of tab scrolls back to the top; a redraw by an event doesn't ask for it.
      this.list.scrollTo(0);
    });
    super.initView(entry);
  }

  override updateARedPointNum() {
    this.tabs.updateAll();
  }

  override onClickHandler(button: Button) {
    // Without a chosen award there would be no row whose key could be claimed.
    if (button !== this.btnTop || !this.type) return;
    playClick();
    claimCharge(this.type, awardOf(this.type).steps[0].key);
  }

  protected show() {
    // Set before the tabs are filled, since their index is looked up in it; if only the days award
    // runs, index 0 means `ChargeType.day`.
    this.types = [ChargeType.add, ChargeType.day].filter((type) => awardOf(type).isOpen);
    fillList(this.tabs, ChargeTapItem, this.types, (tab, type) => {
      // Read inside the row callback, so that drawing the tabs again picks up the present state of
      // the dot.
      const isRed = isRedDot(awardOf(type).dot);
      tab.updateDate(CAPTIONS[type], UrlConfig.ACTIVITY_ATLAS, isRed);
    });
    if (!this.types.length) return this.end();
    this.showAward();
  }

  private showAward() {
    const { type } = this;
    const award = awardOf(type);
    const [top] = award.steps;
    // Only the first item of the top reward is shown, so its table row must hold at least one.
    const [{ id, amount }] = rewardsToArray(top.reward);
    const isClaimed = award.isClaimed(top.key);
    // The edition matters for the amount award alone: days gives `img_recharge_02`, amount gives
    // `img_recharge_01` for newcomers and `img_recharge_03` otherwise.
    const banner = type === ChargeType.day ? 2 : award.isForNewcomers ? 1 : 3;
    this.imgScene.loadSpriteFrame(`img_recharge_0${banner}`, UrlConfig.ACTIVITY_ATLAS);
    this.lblTime.countTo(award.endTs);
    this.topItem.updateData(id, amount);
    this.topItem.updateEft(!isClaimed);
    this.btnTop.node.active = !isClaimed;
    this.topGot.active = isClaimed;
    fillList(this.list, ChargeAwardItem, award.listed, (row, key) => row.updateDate(key, type));
  }
}
