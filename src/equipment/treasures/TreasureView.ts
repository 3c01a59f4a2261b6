/*
 * Shows the treasures of the chosen fight type in rows, with tabs to change the type and buttons
 * to related windows. Choosing a tab scrolls to the top and fills the shelves; a new treasure list
 * or a successful appraisal fills them again. Smaller changes go to the existing shelves: a
 * changed treasure redraws its own cell, and changed items are passed on to every shelf.
 */
import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { FIGHT_TYPES } from "@/foundation/config/ToolConst";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { BaseView } from "@/foundation/view/BaseView";
import {
  fillList,
  followDot,
  hear,
  openView,
  playClick,
  showRules,
  whenChosen,
} from "@/foundation/view/habits";
import { known } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { CollectType } from "@/generals/bonds/CollectType";
import { shelvesOf } from "./rules";
import { TreasureDetailsItem } from "./TreasureDetailsItem";
import { TreasureTypeTap } from "./TreasureTypeTap";
import type { TreasureChange } from "./TreasureUp";

/** The cabinet: all treasures of one fight type on their shelves. */
export class TreasureView extends BaseView {
  @BindView(List) private tapList!: List;
  @BindView(List) private list!: List;
  @BindView(Button) private btnAttr!: Button;
  @BindView(Button) private btnTips!: Button;
  @BindView(Button) private btnCollect!: Button;
  @BindView() private collectRed!: Node;

  private get shelves() {
    return this.list.content.children.flatMap((row) => row.getComponent(TreasureDetailsItem) ?? []);
  }

  override onLoad() {
    super.onLoad();
    this.tapList.repeatEventSingle = true;
    // Registered on loading, so that it is in place before initView selects the first tab.
    whenChosen(this.tapList, () => this.onTab());
    followDot(this, RedDotConfig.TREASURE_COLLECT, this.collectRed);
  }

  override onEnable() {
    hear(this, this.onChanged, EventConfig.TREASURE_UP_BACK);
    hear(this, this.onItems, EventConfig.ITEM_UPDATE);
    hear(this, this.fillShelves, EventConfig.TREASURE_RECRUIT_SUCESS, EventConfig.TREASURE_LIST);
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    fillList(this.tapList, TreasureTypeTap, FIGHT_TYPES, (tab, type) => tab.updateData({ type }));
    // The tabs must be filled before one is selected.
    this.tapList.selectedId = 0;
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnAttr) openView(ViewConfig.TREASURE_ATTR);
    if (button === this.btnTips) showRules(TextConfig.TREASURE);
    if (button === this.btnCollect) openView(ViewConfig.COLLECT, CollectType.Treasure);
  }

  private onTab() {
    // Done only for a change of tab; a refill caused by an event does not ask for a scroll.
    this.list.scrollView.scrollToTop();
    this.fillShelves();
  }

  private fillShelves() {
    // Index 0 stands for fight type 1, so FIGHT_TYPES has to run upwards from 1 without gaps for
    // tabs and shelves to agree.
    const curList = shelvesOf(this.tapList.selectedId + 1);
    fillList(
      this.list,
      TreasureDetailsItem,
      known(curList, ([first]) => first),
      (shelf, ids) => shelf.updateData(ids),
    );
    EventManager.Instance.emit(EventConfig.LIST_CHILDREN_CREATE_COMPLETE, this.list.node);
  }

  private onChanged({ tid }: TreasureChange) {
    // A treasure of another fight type is on no shelf here, and the event then changes nothing.
    this.shelves.find(({ ids }) => ids.includes(tid))?.updateItem(tid);
  }

  private onItems(itemIds: number[]) {
    for (const shelf of this.shelves) shelf.itemCountsChange(itemIds);
  }
}
