import { Button } from "@/engine/components/Button";
import { Label } from "@/engine/components/Label";
import type { Node } from "@/engine/Node";
import { SpriteExtends } from "@/foundation/picture/SpriteExtends";
import type { Rewards } from "@/foundation/text/MapTools";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { ListItem } from "@/foundation/widget/list/ListItem";
import { PayPto } from "@/startup/pay/PayPto";
import { productOf } from "@/startup/pay/product";
import type { FirstPurchases } from "@/startup/pay/protocol";
import { priceOf } from "../common/rows";

/** Base of the cards of what money buys: a hoard, its name, the bonus of a first purchase and the price. */
export abstract class ProductItem extends ListItem {
  @BindView(SpriteExtends) private imgHoard!: SpriteExtends;
  @BindView(Label) private lblName!: Label;
  @BindView() private bonus!: Node;
  @BindView(Label) private lblPrice!: Label;
  @BindView(Button) private btnBuy!: Button;

  private productId = "";

  override onClickHandler(button: Button) {
    if (button !== this.btnBuy) return;
    playClick();
    PayPto.createOrder(this.productId);
  }

  /** Shows a product; its bonus only while it is not among those bought before. */
  protected show(productId: string, symbol: string, bonus: Rewards = {}, bought?: FirstPurchases) {
    const { icon, product_name = "" } = productOf(productId) ?? {};
    const [extra] = Object.values(bonus);
    this.productId = productId;
    this.imgHoard.loadSpriteFrame(icon, UrlConfig.ACTIVITY_SHOP_ATLAS);
    this.lblName.text = product_name;
    this.lblPrice.text = priceOf(productId, symbol);
    this.bonus.active = extra > 0 && !bought?.productIds.includes(productId);
    this.bonus.getComponentInChildren(Label)!.text = `首充+${extra ?? 0}`;
  }
}
