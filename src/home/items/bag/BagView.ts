/*
 * Shows what the player holds and, where there are recipes, a second page of what can be composed.
 * Opening it sets up the tabs, goes back to the held page and clears the gift dot. After that a
 * chosen tab, an item update or a reconnect leads to `showPage`, which computes the list anew and
 * draws it. A touched row is looked up in the same list and opens a dialog or an explanation.
 */
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig, type ViewInfo } from "@/foundation/config/ViewConfig";
import { JumpViewUtils } from "@/foundation/unlock/JumpViewUtils";
import { fillList, hear, openView, playClick, whenChosen } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { fillTabs } from "@/foundation/widget/tabs/fillTabs";
import { ItemPto } from "../ItemPto";
import { recipes } from "../recipes";
import { useViewOf } from "../useViewOf";
import { BagItem } from "./BagItem";
import { BagPage, type BagTap } from "./BagPage";
import { bagList } from "./bagList";

const TAPS: BagTap[] = [
  { type: BagPage.HELD, name: "道具" },
  { type: BagPage.COMPOSE, name: "合成" },
];

/** All things that the player holds; a touch uses or explains one. */
export class BagView extends Popup {
  @BindView(List) private itemTap!: List;
  @BindView(List) private itemList!: List;
  @BindView() private nodeEmpty!: Node;

  private page = BagPage.HELD;
  private items: number[] = [];
  private taps: BagTap[] = [];

  override onLoad() {
    super.onLoad();
    this.itemList.repeatEventSingle = true;
    // `items` is read at the touch, not when the handler is set, so the index must fit the list
    // drawn last. `showPage` therefore replaces `items` and the rows together.
    this.itemList.setSelectHandler(this, (row, index) => this.openItem(this.items[index], row));
    whenChosen(this.itemTap, (index) => {
      // Only a change of tab goes back to the top; `showPage` does not scroll by itself, as it
      // also runs for updates while the player is reading.
      this.itemList.scrollView.scrollToTop();
      this.showPage(this.taps[index].type);
    });
  }

  override onEnable() {
    // Draws the page that is open, so an update does not throw the player back to the first one.
    hear(this, () => this.showPage(this.page), EventConfig.ITEM_SHOW_UPDATE, EventConfig.GAME_RECONNECT);
  }

  override initView(entry: ViewInfo) {
    super.initView(entry);
    this.showTaps();
    this.showPage(BagPage.HELD);
    ItemPto.giftRed = 0;
  }

  /** Without recipes there is one page, which needs no tabs and leaves their room to the items. */
  private showTaps() {
    this.taps = Object.keys(recipes()).length ? TAPS : [];
    this.itemTap.node.active = this.taps.length > 0;
    this.itemList.node.height = this.taps.length ? 840 : 930;
    fillTabs(this.itemTap, this.taps);
    // `initView` shows the first page itself right after this, so the tab is marked without
    // calling its handler.
    this.itemTap.selectedIdNoCallBack = 0;
  }

  private showPage(page: BagPage) {
    this.page = page;
    this.items = bagList(page);
    this.itemList.node.active = this.items.length > 0;
    fillList(
      this.itemList,
      BagItem,
      this.items,
      (cell, itemId) => cell.updateData(itemId, page),
      this.nodeEmpty,
    );
  }

  private openItem(itemId: number, row: Node) {
    playClick();
    // On the compose page a touch leads to composing, held or not. On the held page an item
    // without a view of its own falls through to the explanation below.
    const view = this.page === BagPage.HELD ? useViewOf(itemId) : ViewConfig.ITEM_COMPOSE_VIEW;
    if (view) openView(view, itemId);
    else JumpViewUtils.clickItemShowView(itemId, ItemPto.getItemCounts(itemId), row);
  }
}
