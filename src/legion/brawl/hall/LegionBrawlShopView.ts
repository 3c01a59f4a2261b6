/*
 * Shows the player's score above the shop's goods. The goods come from `MarketPto`, which is asked
 * through `keepFresh`, and the view draws whatever is there at once and again on each update.
 */
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { EventConfig } from "@/foundation/config/EventConfig";
import { ShopType, type ViewInfo } from "@/foundation/config/ViewConfig";
import { fillList, hear } from "@/foundation/view/habits";
import { knownBy } from "@/foundation/view/things";
import { BindView } from "@/foundation/view/ViewDecorator";
import { Popup } from "@/foundation/widget/frames/Popup";
import { List } from "@/foundation/widget/list/List";
import { MarketPto } from "@/shop/market/MarketPto";
import { LegionBrawlPto } from "../LegionBrawlPto";
import { LegionBrawlShopItem } from "./LegionBrawlShopItem";

/** The brawl's shop, whose best goods open with the player's score. */
export class LegionBrawlShopView extends Popup {
  @BindView(Label) private lblScore!: Label;
  @BindView(List) private list!: List;
  @BindView() private nodeEmpty!: Node;

  override onEnable() {
    // The score's event matters too, since rows compare it with their unlock score.
    hear(this, this.show, EventConfig.MARKET_INFO_UPDATE, EventConfig.LEGION_BRAWL_USER_INFO_UPDATE);
  }

  override initView(entry?: ViewInfo) {
    super.initView(entry);
    this.keepFresh(() => MarketPto.fetch(ShopType.LEGION_BRAWL));
    this.show();
  }

  private show() {
    // Before the shop has come, `mps` is undefined and `ver` is 0.
    const { mps, ver = 0 } = MarketPto.getMarketInfo(ShopType.LEGION_BRAWL) ?? {};
    this.lblScore.text = `我的积分：${LegionBrawlPto.lbu?.score ?? 0}`;
    // Goods are known by `pid`. While there are none, `fillList` gets undefined in place of an
    // array.
    fillList(
      this.list,
      LegionBrawlShopItem,
      mps && knownBy(mps, "pid"),
      (cell, goods) => cell.updateData(goods, ver),
      this.nodeEmpty,
    );
  }
}
