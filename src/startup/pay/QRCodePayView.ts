/*
 * Draws an order's link as a QR code, module by module, into a Graphics component. Every initView
 * starts a drawing that first waits for the encoder to load, and only the latest one may paint.
 */
import { Graphics } from "@/engine/components/Graphics";
import type { ViewInfo } from "@/foundation/config/ViewConfig";
import { latest } from "@/foundation/service/latest";
import { BaseView } from "@/foundation/view/BaseView";
import { BindView } from "@/foundation/view/ViewDecorator";
import { CommonPopupBg1 } from "@/foundation/widget/frames/CommonPopupBg1";

/** Shows the link of an order as a picture, which the player reads with another device to pay there. */
export class QRCodePayView extends BaseView {
  @BindView(CommonPopupBg1) private bg!: CommonPopupBg1;
  @BindView(Graphics) private code!: Graphics;

  private request = latest();

  override onLoad() {
    super.onLoad();
    this.bg.setCloseCallBack(this.closeView, this);
  }

  override initView(entry: ViewInfo, link: string) {
    super.initView(entry, link);
    this.draw(link);
  }

  private async draw(link: string) {
    const { code } = this;
    const isWanted = this.request();
    code.clear();
    // Few players ever need it.
    const { default: qrcode } = await import("qrcode-generator");
    // During the wait the view may have been destroyed or been given another link, whose drawing
    // would otherwise mix with this one.
    if (!this.isValid || !isWanted()) return;
    // Type 0 lets the library choose the smallest code that holds the link.
    const picture = qrcode(0, "M");
    picture.addData(link);
    picture.make();
    const count = picture.getModuleCount();
    const size = code.node.width / count;
    // The origin is the centre and y points up: with 25 modules of size 10, the first one starts
    // at (-125, 115).
    for (let row = 0; row < count; row++)
      for (let column = 0; column < count; column++)
        if (picture.isDark(row, column))
          code.rect((column - count / 2) * size, (count / 2 - row - 1) * size, size, size);
    code.fill("#000000");
  }
}

declare module "@/foundation/config/ViewConfig" {
  interface ViewClasses {
    QRCODE_PAY_VIEW: QRCodePayView;
  }
}
