import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ShopType, type ViewInfo } from "@/foundation/config/ViewConfig";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import { EventManager } from "@/foundation/service/EventManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { fillList, playClick } from "@/foundation/view/habits";
import { noticeOthers } from "@/foundation/view/noticeOthers";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CountdownLabel } from "@/foundation/widget/CountdownLabel";
import { ResItem } from "@/foundation/widget/items/ResItem";
import { List } from "@/foundation/widget/list/List";
import { askToPay } from "@/home/items/askToPay";
import { ItemId } from "@/home/items/ItemId";
import { ItemPto } from "@/home/items/ItemPto";
import { isSoldOut, priceColor } from "./goods";
import { MarketPto } from "./MarketPto";
import { ShopItem } from "./ShopItem";

/** Seconds between two requests for goods whose time has come, and how many are sent before the shop closes. */
const ASK_PAUSE = 2.5;
const MOST_ASKS = 5;

/** The black market: a stall whose goods change after some hours, or at once for a price. */
export class ShopView extends BaseView {
  @BindView(Button) private btnClose!: Button;
  @BindView(List) private list!: List;
  @BindView(Button) private btnRefresh!: Button;
  @BindView(Label) private lblRefresh!: Label;
  @BindView() private nodeCoin!: Node;
  @BindView(Label) private refreshPrice!: Label;
  @BindView(SpriteExtends) private refreshRes!: SpriteExtends;
  @BindView(CountdownLabel) private lblTime!: CountdownLabel;
  @BindView() private resIcon!: Node;

  /** The shop, what questions call it, and the two currencies above it. */
  protected readonly shop = {
    type: ShopType.SECRET_ID,
    name: "黑市",
    currencies: [ItemId.yuanbao, ItemId.jinBi],
  };

  private asks = 0;
  private pause = 0;

  private get market() {
    return MarketPto.getMarketInfo(this.shop.type);
  }

  override onEnable() {
    const events = EventManager.Instance;
    events.on(EventConfig.MARKET_LIST_UPDATE, this.askAndShow, this);
    events.on(EventConfig.MARKET_INFO_UPDATE, this.onRecord, this);
    events.on(EventConfig.ITEM_UPDATE, this.show, this);
  }

  /** Jumps name a kind of shop, but there is only one here. */
  override initView(entry?: ViewInfo, _type?: ShopType) {
    super.initView(entry);
    for (const [i, id] of this.shop.currencies.entries())
      this.resIcon.children[i].getComponent(ResItem)?.setResType(id);
    this.asks = 0;
    this.keepFresh(() => this.askAndShow());
  }

  /** Asks for the next goods once their time has come. */
  override update(dt: number) {
    const { ts = 0 } = this.market?.mu ?? {};
    this.pause -= dt;
    if (!ts || ServerTime.now() < ts || this.pause > 0) return;
    this.pause = ASK_PAUSE;
    if (this.asks++ < MOST_ASKS) MarketPto.fetch(this.shop.type);
    else this.closeView();
  }

  override onClickHandler(button: Button) {
    playClick();
    if (button === this.btnClose) this.closeView();
    else if (button === this.btnRefresh) this.refresh();
  }

  private askAndShow() {
    this.pause = ASK_PAUSE;
    MarketPto.fetch(this.shop.type);
    this.show();
  }

  private onRecord(type: ShopType) {
    if (type === this.shop.type) this.asks = 0;
    this.show();
  }

  private show() {
    const { type } = this.shop;
    const { mps = [], ver = 0, mu: { k = 0, v = 0, ts = 0 } = {} } = this.market ?? {};
    const goods = mps.toSorted((a, b) => Number(isSoldOut(a)) - Number(isSoldOut(b)));
    fillList(this.list, ShopItem, knownBy(goods, "pid"), (row, one) => row.updateData(one, type, ver));
    // A refresh would send the new ones away unseen.
    noticeOthers(this.btnRefresh.node, [ver]);
    // A guide may wait for the goods.
    EventManager.Instance.emit(EventConfig.LIST_CHILDREN_CREATE_COMPLETE, this.list.node);
    this.lblTime.node.active = ts > 0;
    this.lblTime.countTo(ts);
    this.btnRefresh.node.active = k > 0;
    this.nodeCoin.active = k > 0 && v > 0;
    this.lblRefresh.node.x = this.nodeCoin.active ? 66 : 0;
    if (!this.nodeCoin.active) return;
    this.refreshRes.loadSpriteFrame(...UrlConfig.getItemSmallIconById(k));
    this.refreshPrice.text = String(v);
    this.refreshPrice.color = priceColor(ItemPto.getItemCounts(k) < v);
  }

  private refresh() {
    if (!this.market) return;
    const { type, ver, mu } = this.market;
    if (mu.v <= 0) return void MarketPto.sendRefresh(type);
    const offer = { id: mu.k, amount: mu.v, question: `是否确认使用%s刷新${this.shop.name}?` };
    askToPay(
      // Once other goods have come, nobody has seen yet what he would send away.
      () => (this.market?.ver === ver ? offer : undefined),
      () => MarketPto.sendRefresh(type),
      EventConfig.MARKET_INFO_UPDATE,
      MarketPto.rpc_server_market_update,
    );
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    SHOP: ShopView;
  }
}
