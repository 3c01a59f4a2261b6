import { Button } from "@/engine/components/Button";
import { engine } from "@/engine/Engine";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { EventManager } from "@/foundation/service/EventManager";
import { BaseComponent } from "@/foundation/view/BaseComponent";
import { playClick } from "@/foundation/view/habits";
import { BindIfThere, BindView } from "@/foundation/view/ViewDecorator";
import { viewOf } from "@/foundation/view/ViewStack";
import { tellLoadFailure } from "@/foundation/view/viewLayout";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { List } from "@/foundation/widget/list/List";
import { CommonMenuTap } from "./CommonMenuTap";
import type { MenuTapData, TabChoice } from "./MenuTapData";
import { loadPage } from "./menuPage";

/** A window with tabs. Each tab has a page of its own, which is fetched when the tab is first chosen and then kept. */
export class CommonMenuView extends BaseComponent {
  @BindView(CommonPopupBg1) private bgCommon!: CommonPopupBg1;
  @BindView(List) private itemTap!: List;
  @BindView() private nodeContent!: Node;
  @BindIfThere(Button) private btnClose1?: Button;
  @BindIfThere() private nodeIconTitle?: Node;
  @BindIfThere(SpriteExtends) private iconTitle?: SpriteExtends;

  private tabs: MenuTapData<never>[] = [];
  private params: TabChoice = {};
  private tabWidth = 0;
  /** Pages that are there, by the type of their tab. */
  private pages = new Map<number, Node>();
  private loading = new Set<number>();
  private shown: Node | undefined;
  private onClose: (() => void) | undefined;

  /** Before any view can hand over its tabs. */
  override preload() {
    super.preload();
    this.itemTap.setRenderHandler(this, this.fillTab);
    this.itemTap.setSelectHandler(this, this.chooseTab);
  }

  override onLoad() {
    if (this.bgCommon.node.active) this.bgCommon.setTitle("");
  }

  /** Shows these tabs and chooses the one that the arguments name, else the first. */
  initView<Params extends TabChoice>(tabs: MenuTapData<Params>[], params: Params) {
    const { itemTap } = this;
    this.tabs = tabs;
    this.params = params;
    this.tabWidth = itemTap.node.width / tabs.length;
    itemTap.numItems = tabs.length;
    EventManager.Instance.emit(EventConfig.LIST_CHILDREN_CREATE_COMPLETE, itemTap.node);
    itemTap.selectedId = Math.max(
      0,
      tabs.findIndex(({ type }) => type === params.selectType),
    );
  }

  /** What the way back does. */
  setCloseCallBack(handler: () => void, target: object) {
    this.onClose = () => handler.call(target);
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnClose1 || !this.onClose) return;
    playClick();
    this.onClose();
  }

  /** Lets a tab's red dot show another path, if the tab is in view. */
  updateRedKey(tabIndex: number, path: string) {
    this.tabAt(tabIndex)?.updateRedKey(path);
  }

  /** The tabs, as they were given. */
  getTapData() {
    return this.tabs;
  }

  /** Type of the chosen tab. */
  selectType(): number | undefined {
    return this.tabs[this.itemTap.selectedId]?.type;
  }

  /** Chooses the tab at this place. */
  jumpToIndex(index: number) {
    this.itemTap.selectedId = index;
  }

  setBgImage(path: string, atlas?: string) {
    this.bgCommon.setCustomBgImage(path, atlas);
  }

  setTitle(words: string) {
    this.bgCommon.setTitle(words);
  }

  /** Puts a node into the frame's top area. */
  setContent1(node: Node) {
    this.bgCommon.setTopContent(node);
  }

  override onDestroy() {
    super.onDestroy();
    // Pages that are not shown hang on nothing that could take them along.
    for (const page of this.pages.values()) page.destroy();
  }

  private tabAt(index: number) {
    return this.itemTap.getItemByListId(index)?.getComponent(CommonMenuTap);
  }

  private fillTab(row: Node, index: number) {
    row.getComponent(CommonMenuTap)?.updateData(this.tabs[index], this.tabWidth);
  }

  private chooseTab(_row: Node, index: number, previous: number | null, byTouch: boolean) {
    const tab = this.tabs[index];
    if (previous !== null) playClick();
    const { title, titleAtlas, bgImage, checkFun } = tab;
    if (checkFun && !checkFun.callback.call(checkFun.thisArg)) {
      this.itemTap.selectedIdNoCallBack = previous ?? -1;
      return;
    }
    if (tab.heading) this.setTitle(tab.heading);
    if (title && this.nodeIconTitle) {
      this.nodeIconTitle.active = true;
      this.iconTitle?.loadSpriteFrame(title, titleAtlas);
    }
    this.tabAt(index)?.setSelect(true, byTouch);
    this.showPage(tab);
    if (bgImage) this.setBgImage(bgImage);
  }

  private showPage(tab: MenuTapData<never>) {
    const page = this.pages.get(tab.type);
    if (page && page === this.shown) return;
    this.shown?.detach();
    this.shown = undefined;
    if (page) this.attach(page, tab);
    else if (!this.loading.has(tab.type)) this.fetchPage(tab);
  }

  private async fetchPage(tab: MenuTapData<never>) {
    const { type, view } = tab;
    this.loading.add(type);
    const page = await loadPage(view);
    this.loading.delete(type);
    if (!page) {
      if (this.isValid) tellLoadFailure();
      return;
    }
    if (!this.isValid) {
      page.destroy();
      return;
    }
    this.pages.set(type, page);
    // It stays in waiting when the player has gone on to another tab.
    if (this.selectType() === type) this.attach(page, tab);
  }

  private attach(page: Node, { parent, view }: MenuTapData<never>) {
    const areas = [this.bgCommon.getNodeContent(), this.bgCommon.getTopNodeContent()];
    this.shown = page;
    page.active = true;
    (areas[parent ?? -1] ?? this.nodeContent).addChild(page);
    engine.touches.ground.renew(page);
    viewOf(page)?.initView(view, this.params);
  }
}
