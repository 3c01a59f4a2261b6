import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { TipsManager } from "@/foundation/dialog/TipsManager";
import { EventManager } from "@/foundation/service/EventManager";
import { fillList } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ResultWindow } from "@/foundation/widget/frames/ResultWindow";
import { popIn, standStill } from "@/foundation/widget/items/DrawResult";
import { List } from "@/foundation/widget/list/List";
import type { ItemInfo } from "../protocol";
import { ItemGetItem } from "./ItemGetItem";

/** Seconds that the rewards stay. */
const STAY = 3;
/** Seconds before the first reward appears, and between two. */
const UNROLLED = 0.16;
const PACE = 0.05;
/** Seconds for the first two lines, and in which those below them come up by themselves. */
const READING = 1.2;
const GLIDE = 0.8;
/** Rewards in one line. */
const COLUMNS = 4;

/** Shows what the player has gained, and goes by itself. */
export class ItemGetView extends ResultWindow {
  @BindView(List) private list!: List;
  @BindView(Button) private lblTips!: Button;

  private items: ItemInfo[] = [];
  /** Seconds until it closes. */
  private left = 0;

  override onLoad() {
    super.onLoad();
    this.bg.setTitleImg("img_js_txt01");
  }

  override initView(entry: ViewInfo, items: ItemInfo[]) {
    super.initView(entry, items);
    if (this.isNew) TipsManager.Instance.showItemTips(this.items);
    this.items = items;
    this.fit(items.length);
    // A list measures its cells, and those of the rewards before may still be growing.
    this.list.content.children.forEach(standStill);
    this.list.scrollView.scrollToTop();
    fillList(this.list, ItemGetItem, items, (cell, { id, amount }) => cell.updateData(id, amount));
    for (const [i, row] of this.list.content.children.entries()) popIn(row, UNROLLED + i * PACE);
    this.unscheduleAll();
    this.left = STAY + 1;
    this.countDown();
    this.schedule(this.countDown, 1);
    this.scheduleOnce(this.showRest, READING);
    EventManager.Instance.emit(EventConfig.ITEM_GET_VIEW_INIT);
  }

  /** Whether nobody can have read yet what it shows. */
  private get isNew() {
    return this.left === STAY;
  }

  override onClickHandler() {
    this.closeView();
  }

  override closeView() {
    this.unscheduleAll();
    this.left = 0;
    super.closeView();
  }

  /** A second line of rewards needs more room. */
  private fit(count: number) {
    const { list } = this;
    const isShort = count <= COLUMNS;
    const columns = Math.min(COLUMNS, count);
    const { width = 0 } = list.tmpPrefab.root.settings;
    // One unit more, so that the last cell never counts as cut off.
    const length = Math.max(0, width * columns + list.columnGap * (columns - 1)) + 1;
    this.node.height = isShort ? 380 : 560;
    list.node.resize(length, isShort ? 218 : 400);
  }

  private readonly showRest = () => {
    // Unless the player has begun to look through them.
    if (!this.list.scrollView.offset) this.list.scrollTo(this.items.length - 1, GLIDE);
  };

  private readonly countDown = () => {
    this.left--;
    this.lblTips.node.getComponentInChildren(Label)!.text = `${this.left}s后退出`;
    if (this.left > 0) return;
    const views = ViewManager.Instance;
    if (views.isOpen(ViewConfig.ITEM_COMMON_TIPS)) views.closeView(ViewConfig.ITEM_COMMON_TIPS);
    this.closeView();
  };
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    ITEM_GET_VIEW: ItemGetView;
  }
}
