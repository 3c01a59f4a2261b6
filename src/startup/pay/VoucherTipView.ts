/*
 * Shows a product's price in vouchers beside the amount held, and turns the player's choice into a
 * request through PayPto. PayPto opens it with a product key when the bag holds enough; initView
 * keeps that key, and every later step reads it. The amount follows changes of the bag, and the
 * news that the same product was bought closes the dialog.
 */
import { Button } from "@/engine/components/Button";
import { RichText } from "@/engine/components/RichText";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { fullPath } from "@/foundation/picture/fullPath";
import type { ItemRow } from "@/foundation/service/rows";
import { tableRow } from "@/foundation/service/tables";
import { getNumberSimplify } from "@/foundation/text/NumberText";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { BaseView } from "@/foundation/view/BaseView";
import { follow, hear, playClick } from "@/foundation/view/habits";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";
import { PlayerBag } from "@/foundation/widget/items/PlayerBag";
import { PayPto } from "./PayPto";
import { Money, RechargeType, VOUCHERS_PER_YUAN } from "./payKinds";
import { productOf } from "./product";

/** Asks whether to pay with vouchers; the close control goes on with money, a touch beside the dialog buys nothing. */
export class VoucherTipView extends BaseView {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView(RichText) private desc!: RichText;
  @BindView(RichText) private held!: RichText;
  @BindView(Button) private btnSure!: Button;

  /** What is to be bought. */
  private key = "";

  override onLoad() {
    super.onLoad();
    // The close control is a choice here, not a cancel: it may lead to an order with money.
    this.bg.setCloseCallBack(this.payWithMoney, this);
  }

  override onEnable() {
    follow(this, this.showHeld, EventConfig.ITEM_COUNTS_UPDATE);
    hear(this, this.onBought, EventConfig.PAY_SUCCESS);
  }

  override initView(entry: ViewInfo, key: string) {
    super.initView(entry, key);
    // Kept before the product is looked up, because the buttons and onBought work with the key
    // alone.
    this.key = key;
    const product = productOf(key);
    if (!product) return;
    const [icon, atlas = ""] = UrlConfig.getItemSmallIconById(Money.VOUCHER);
    const price = (words: string) => `<size=36><color=#fff263>${words}</color></size>`;
    // A product of 6 yuan shows 600 here.
    const vouchers = price(`${product.CNY * VOUCHERS_PER_YUAN}`);
    this.desc.atlas = fullPath(atlas);
    this.desc.text = `是否使用<img src='${icon}'/> ${vouchers} 代替${price(`￥${product.CNY}`)}<br/>进行购买`;
    this.held.atlas = fullPath(atlas);
    this.showHeld();
  }

  /** It has been paid on another device meanwhile: nobody is asked to buy it once more. */
  private onBought(key: string) {
    if (key === this.key) this.closeView();
  }

  /**
   * Runs again whenever item counts change. It sets only the text; the atlas for the icon comes
   * from initView.
   */
  private showHeld() {
    const [icon] = UrlConfig.getItemSmallIconById(Money.VOUCHER);
    const name = tableRow<ItemRow>(TableConfig.INFO_ITEMS, Money.VOUCHER)?.name ?? "";
    this.held.text = `当前${name}：<img src='${icon}'/>${getNumberSimplify(PlayerBag.count(Money.VOUCHER))}`;
  }

  override onClickHandler(button: Button) {
    if (button !== this.btnSure) return;
    playClick();
    // Closes only if the request has left; otherwise the dialog stays and the player can press
    // again.
    if (PayPto.useVoucher(this.key)) this.closeView();
  }

  private payWithMoney() {
    this.closeView();
    const product = productOf(this.key);
    // A product for vouchers only just closes the dialog. One without a fixed method may be paid
    // with money, and callCreateOrder still drops it within 5 seconds of the last order.
    if (product && product.permit_pay_method !== RechargeType.VOUCHER) PayPto.callCreateOrder(this.key);
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    VOUCHER_TIP: VoucherTipView;
  }
}
