/*
 * Runs the shop hub, a row of tabs over four lists of which at most one is visible. `initView`
 * builds the tabs and picks one, `turnPage` switches title, painting and lists to it, and `show`
 * fills the list of that page alone. Events and advertisement updates call `show` directly, so
 * they refresh the rows without turning the page. First-purchase data is fetched when a page needs
 * it, and that page offers no wares until the data is there.
 */
import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ShopType, type ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { BaseView } from "@/foundation/view/BaseView";
import { fillList, hear, openView, playClick, saysLocked, whenChosen } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ResItem } from "@/foundation/widget/items/ResItem";
import { List } from "@/foundation/widget/list/List";
import { fillTabs } from "@/foundation/widget/tabs/fillTabs";
import { ItemId } from "@/home/items/ItemId";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { PayPto } from "@/startup/pay/PayPto";
import { MarketPto } from "../market/MarketPto";
import { ActivityItem } from "./ActivityItem";
import { type OfferDoor, openDoors } from "./doors";
import { type HubTab, hubTabs } from "./hubTabs";
import { RechargeItem } from "./RechargeItem";
import { RechargeVoucherItem } from "./RechargeVoucherItem";
import { ShopAdItem } from "./ShopAdItem";
import { NO_WARES, voucherWares, yuanbaoWares } from "./topUps";

/**
 * Each of these repaints the current page through `show`; the two first-purchase events matter to
 * pages that were left empty while waiting for that data.
 */
const EVENTS = [
  EventConfig.DEVELOP_GIFT_UPDATE,
  EventConfig.MONTH_CARD_UPDATE,
  EventConfig.PAY_FIRST_DONATE,
  EventConfig.RECHARGE_FIRST_DONATE,
];

/** The hub of all that is paid for: the doors of the offers, gifts for advertisements, yuanbao and vouchers. */
export class ActivityView extends BaseView {
  @BindView(Button) private btnClose!: Button;
  @BindView(Label) private title!: Label;
  @BindView(ResItem) private resYuanbao!: ResItem;
  @BindView(ResItem) private resVoucher!: ResItem;
  @BindView() private head!: Node;
  @BindView(SpriteExtends) private imgScene!: SpriteExtends;
  @BindView() private lblVoucherHint!: Node;
  @BindView() private nodeEmpty!: Node;
  @BindView(List) private tabs!: List;
  @BindView(List) private grid!: List;
  @BindView(List) private adList!: List;
  @BindView(List) private payList!: List;
  @BindView(List) private voucherList!: List;

  private pages: HubTab[] = [];
  /**
   * The doors as last drawn. The grid reports a click by index, so this must stay the very array
   * the grid was filled from.
   */
  private doors: OfferDoor[] = [];

  /**
   * Undefined when there are no tabs or the selected index lies outside them; callers have to
   * allow for that.
   */
  private get page(): HubTab | undefined {
    return this.pages[this.tabs.selectedId];
  }

  override onLoad() {
    super.onLoad();
    // Paired with the removal in `onDestroy`, without which the handler would keep a reference to
    // a destroyed view.
    RewardAdHandler.addAdInfoUpdate(this, this.show);
    whenChosen(this.tabs, () => this.turnPage());
    // Reads `doors` at the time of the click, not now, because `show` replaces the array on each
    // fill.
    this.grid.setSelectHandler(this, (_row, index) => this.enter(this.doors[index]));
  }

  override onEnable() {
    hear(this, this.show, ...EVENTS);
  }

  override initView(entry?: ViewInfo, tabId?: ShopType) {
    super.initView(entry, tabId);
    this.resYuanbao.setResType(ItemId.yuanbao);
    this.resVoucher.setResType(ItemId.VOUCHER);
    for (const counter of [this.resYuanbao, this.resVoucher]) counter.hidePlusBtn();
    this.pages = hubTabs();
    // An absent or unknown tab id makes `findIndex` return -1, which is raised to 0, so the first
    // tab opens.
    const index = Math.max(
      0,
      this.pages.findIndex(({ id }) => id === tabId),
    );
    this.tabs.node.active = this.pages.length > 0;
    fillTabs(this.tabs, this.pages, this.pages.length < 4 ? 200 : 155);
    // Set without the callback, since `turnPage` is called explicitly below. That way the page is
    // turned once, even when the index is the same as before.
    this.tabs.selectedIdNoCallBack = index;
    this.tabs.scrollTo(index, 0.2);
    this.turnPage();
  }

  override onDestroy() {
    super.onDestroy();
    RewardAdHandler.removeAdInfoUpdate(this);
  }

  override updateARedPointNum() {
    this.tabs.updateAll();
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnClose) return;
    playClick();
    this.closeView();
  }

  private turnPage() {
    // Without a page every field here is undefined: the title takes the default, the head and all
    // four lists are hidden, and the empty notice appears.
    const { id, name = "超值礼包", painting } = this.page ?? {};
    this.title.text = name;
    this.head.active = painting !== undefined;
    if (painting) this.imgScene.loadSpriteFrame(`${UrlConfig.ACTIVITY_PATH}/${painting}`);
    this.nodeEmpty.active = !this.page;
    this.grid.node.active = id === ShopType.ACTIVITY_ID;
    this.adList.node.active = id === ShopType.AD_VIEW_ID;
    this.payList.node.active = id === ShopType.PAY_VIEW_ID;
    this.voucherList.node.active = id === ShopType.RECHANGE_ID;
    this.lblVoucherHint.active = id === ShopType.RECHANGE_ID;
    // Each pay page depends on its own record, yuanbao on `firstDonate` and vouchers on
    // `firstRecharge`, but one request serves both. It is sent again on a later turn to the page
    // if the record is still missing.
    const isUnknown =
      (id === ShopType.PAY_VIEW_ID && !PayPto.firstDonate) ||
      (id === ShopType.RECHANGE_ID && !PayPto.firstRecharge);
    if (isUnknown) PayPto.rpc_server_pay_first_donate();
    // Runs right after the request without waiting for an answer, so a page still lacking its
    // record is first filled with NO_WARES.
    this.show();
  }

  /**
   * Fills only the list of the current page. The others may hold old rows while hidden, which does
   * no harm because `turnPage` ends here and refills a list whenever its page is chosen.
   */
  private show() {
    const id = this.page?.id;
    if (id === ShopType.ACTIVITY_ID) {
      // Asked for again on each fill, so the grid follows changes in which offers are open.
      this.doors = openDoors();
      fillList(this.grid, ActivityItem, knownBy(this.doors, "image"), (cell, door) =>
        cell.updateData(door, door.dot, Boolean(openLock(door.unlock))),
      );
    } else if (id === ShopType.AD_VIEW_ID) {
      fillList(this.adList, ShopAdItem, MarketPto.giftAds, (row, adId) => row.updateData(adId));
    } else if (id === ShopType.PAY_VIEW_ID) {
      // Nothing is offered before it is known what the first purchase still brings.
      const { keys, symbol } = PayPto.firstDonate ? yuanbaoWares() : NO_WARES;
      fillList(this.payList, RechargeItem, keys, (cell, key) => cell.updateData(key, symbol));
    } else if (id === ShopType.RECHANGE_ID) {
      // The same rule as for yuanbao, but tested on the voucher record: one page can have wares
      // while the other is still waiting.
      const { keys, symbol } = PayPto.firstRecharge ? voucherWares() : NO_WARES;
      fillList(this.voucherList, RechargeVoucherItem, keys, (cell, key) => cell.updateData(key, symbol));
    }
  }

  private enter({ unlock, toView, param }: OfferDoor) {
    // A truthy result means the offer is locked, and the click ends here without opening the view
    // or playing the sound.
    if (saysLocked(unlock)) return;
    openView(toView, param);
    playClick();
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    ACTIVITY: ActivityView;
  }
}
