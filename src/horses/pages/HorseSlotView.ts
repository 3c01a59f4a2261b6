/*
 * Keeps a page in step with one slot of the formation: which horse is in it, what its next level
 * costs, and its red dots. A subclass fills its tabs through chooseTab and calls showSlot when a
 * tab is picked; showSlot sets `fightType` and `hid`, and updateInfo draws from these. Server
 * events either correct `hid` or cause a redraw, and some do both. Upgrades are only requested
 * here, and the page changes when the resulting events arrive.
 */
import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { FIGHT_TYPES } from "@/foundation/config/ToolConst";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { follow, followDot, hear, openView, showTips } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { PriceLabel } from "@/foundation/widget/items/PriceLabel";
import type { List } from "@/foundation/widget/list/List";
import { fillTypeTabs } from "@/foundation/widget/tabs/fillTabs";
import { ItemPto } from "@/home/items/ItemPto";
import { HorseSheetView } from "../details/HorseSheetView";
import { HorseFormationPto } from "../HorseFormationPto";
import { HorsePto } from "../HorsePto";
import { slotPath } from "../horseDots";
import type { HorseRecord } from "../protocol";
import { misc, qualityOf } from "../tables";

/** Base of the two pages that show the horse in one slot of the formation, and feed it. */
export abstract class HorseSlotView extends HorseSheetView {
  @BindView() private nodeHave!: Node;
  @BindView() private nodeEmpty!: Node;
  @BindView(Button) protected btnStrength!: Button;
  @BindView(PriceLabel) private nodeCost!: PriceLabel;
  @BindView() private lblGradeMax!: Node;
  @BindView(Button) private btnFusion!: Button;
  @BindView() private lvRed!: Node;
  @BindView() private fusionRed!: Node;

  /** The slot shown, and its horse; "" for none. */
  protected fightType = FIGHT_TYPES[0];
  protected hid = "";

  override onEnable() {
    // These two handlers change only `hid`; the drawing is left to the follow below, which names
    // the same events again for that reason.
    hear(this, this.onApply, EventConfig.HORSE_APPLY_BACK);
    hear(this, this.onFormation, EventConfig.HORSE_APPLY_UPDATE, EventConfig.GAME_RECONNECT);
    follow(
      this,
      () => this.updateInfo(),
      EventConfig.HORSE_UPGRADE_BACK,
      EventConfig.HORSE_UPDATE_INFO,
      EventConfig.HORSE_DELETE_BACK,
      EventConfig.HORSE_PACK_SIZE_UPDATE,
      EventConfig.HORSE_APPLY_BACK,
      EventConfig.HORSE_APPLY_UPDATE,
      EventConfig.GAME_RECONNECT,
    );
  }

  override onClickHandler(button: Button) {
    super.onClickHandler(button);
    // Fusion needs a horse to work on. In an empty slot that button and `btnTips2` answer with a
    // hint instead of doing nothing.
    if (this.horse && button === this.btnFusion) openView(ViewConfig.HORSE_FUSION, this.horse.hid);
    else if (!this.horse && [this.btnFusion, this.btnTips2].includes(button)) showTips("请先上阵坐骑");
  }

  /** Fills the tabs and chooses that of this fight type, else the first. */
  protected chooseTab(tabs: List, width: number, fightType = 0) {
    fillTypeTabs(tabs, width, slotPath);
    // indexOf gives -1 for a fight type that has no tab, such as the default 0 if it is not
    // listed, and Math.max turns that into the first tab.
    tabs.selectedId = Math.max(0, FIGHT_TYPES.indexOf(fightType));
  }

  /** Turns to a slot. */
  protected showSlot(fightType: number) {
    // Slot and hid have to be set before updateInfo, which reads them, also through what
    // subclasses add to it.
    this.fightType = fightType;
    this.hid = HorseFormationPto.getFormationHid(fightType);
    this.updateInfo();
    // The paths contain the fight type, so both dots must be followed anew at each turn to a slot;
    // otherwise they would go on showing the former slot's state.
    followDot(this, slotPath(fightType, "lvup"), this.lvRed);
    followDot(this, slotPath(fightType, "fusion"), this.fusionRed);
  }

  /** Shows the slot's horse, or that it has none. */
  protected updateInfo() {
    const horse = HorsePto.getHorseItem(this.hid);
    // Cleared before the early return, so that an empty slot leaves no former horse behind for
    // doUpgrade or the fusion button to act on.
    this.horse = undefined;
    this.nodeHave.active = horse !== undefined;
    this.nodeEmpty.active = !horse;
    if (!horse) return;
    this.draw(horse);
    this.updateCost(horse);
  }

  /** Asks for the horse's next level; false when it has none, or the feed does not suffice. */
  protected doUpgrade(): boolean {
    const { horse } = this;
    // True means only that a request went out, not that the level has risen. Both checks come
    // first, so a caller that repeats the call can stop at the first false.
    if (!horse || horse.lv >= HorsePto.getMaxLv()) return false;
    if (!ItemPto.checkItemEnough(misc().upGradeCostItemId, feedFor(horse))) return false;
    HorsePto.rpc_server_horse_upgrade(horse.hid);
    return true;
  }

  private updateCost(horse: HorseRecord) {
    const canRise = horse.lv < HorsePto.getMaxLv();
    this.lblGradeMax.active = !canRise;
    this.btnStrength.node.active = canRise;
    this.nodeCost.node.active = canRise;
    // At the highest level there is no next price to work out, so the cost is left as it was, on a
    // hidden node.
    if (!canRise) return;
    this.nodeCost.show(misc().upGradeCostItemId, feedFor(horse));
    EventManager.Instance.emit(EventConfig.VIEW_NODE_VISIBLE_UPDATE, this.btnStrength.node);
  }

  /** The answer may come before the formation. */
  private onApply(fightType: number, hid: string) {
    // An answer for a slot that the player has since left must not replace the horse of the slot
    // now shown.
    if (fightType === this.fightType) this.hid = hid;
  }

  private onFormation() {
    this.hid = HorseFormationPto.getFormationHid(this.fightType);
  }
}

/**
 * The price shown and the check before the request both use this, so they cannot disagree.
 */
const feedFor = (horse: HorseRecord) => HorsePto.getGradeCost(horse.lv, qualityOf(horse));
