import { Button } from "@/engine/components/Button";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TextConfig } from "@/foundation/config/TextConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { BaseView } from "@/foundation/view/BaseView";
import { followDot, openView, playClick, showRules, whenChosen } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { List } from "@/foundation/widget/list/List";
import { CollectType } from "@/generals/bonds/CollectType";
import { shelvesOf } from "./rules";
import { TreasureDetailsItem } from "./TreasureDetailsItem";
import { TreasureTypeTap } from "./TreasureTypeTap";
import type { TreasureChange } from "./TreasureUp";

/** Tabs for shield, sword, bow and fan. */
const TABS = 4;

/** The cabinet: all treasures of one fight type on their shelves. */
export class TreasureView extends BaseView {
  @BindView(List) private tapList!: List;
  @BindView(List) private list!: List;
  @BindView(Button) private btnAttr!: Button;
  @BindView(Button) private btnTips!: Button;
  @BindView(Button) private btnCollect!: Button;
  @BindView() private collectRed!: Node;

  private curList: number[][] = [];

  private get shelves() {
    return this.list.content.children.flatMap((row) => row.getComponent(TreasureDetailsItem) ?? []);
  }

  override onLoad() {
    super.onLoad();
    this.tapList.repeatEventSingle = true;
    this.tapList.setRenderHandler(this, (tab, i) =>
      tab.getComponent(TreasureTypeTap)?.updateData({ type: i + 1 }),
    );
    whenChosen(this.tapList, () => this.onTab());
    this.list.setRenderHandler(this, (row, i) =>
      row.getComponent(TreasureDetailsItem)?.updateData(this.curList[i]),
    );
    followDot(this, RedDotConfig.TREASURE_COLLECT, this.collectRed);
  }

  override onEnable() {
    const events = EventManager.Instance;
    events.on(EventConfig.TREASURE_UP_BACK, this.onChanged, this);
    events.on(EventConfig.ITEM_UPDATE, this.onItems, this);
    events.on(EventConfig.TREASURE_RECRUIT_SUCESS, this.fillShelves, this);
  }

  override initView(entry?: ViewInfo, params?: unknown) {
    super.initView(entry, params);
    this.tapList.numItems = TABS;
    this.tapList.selectedId = 0;
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnAttr) openView(ViewConfig.TREASURE_ATTR);
    if (button === this.btnTips) showRules(TextConfig.TREASURE);
    if (button === this.btnCollect) openView(ViewConfig.COLLECT, CollectType.Treasure);
  }

  private onTab() {
    this.list.scrollView.scrollToTop();
    this.fillShelves();
  }

  private fillShelves() {
    this.curList = shelvesOf(this.tapList.selectedId + 1);
    this.list.numItems = this.curList.length;
    EventManager.Instance.emit(EventConfig.LIST_CHILDREN_CREATE_COMPLETE, this.list.node);
  }

  private onChanged({ tid }: TreasureChange) {
    this.shelves.find(({ ids }) => ids.includes(tid))?.updateItem(tid);
  }

  private onItems(itemIds: number[]) {
    for (const shelf of this.shelves) shelf.itemCountsChange(itemIds);
  }
}
