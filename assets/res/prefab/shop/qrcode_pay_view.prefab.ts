/*
 * Lays out the popup for paying by a scanned code: a hint, a white square with the code's node on
 * it, and a second hint below. The code's node has nothing but a `Graphics`, so its content has to
 * be drawn at run time.
 */
import { Graphics } from "@/engine/components/Graphics";
import { InputBlocker } from "@/engine/components/InputBlocker";
import { node, prefab, use } from "@/engine/layout";
import { image, text } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { QRCodePayView } from "@/startup/pay/QRCodePayView";

/** Side of the picture, and of its white ground: readers need some white around it. */
const CODE = 360;
/**
 * With 420 against 360, 30 of white stay on each side of the code. Keep that margin when changing
 * either size.
 */
const GROUND = 420;

/**
 * The ground and the code share y -36; the ground reaches from 174 down to -246, so the hints at
 * 212 and -284 stay clear of it.
 */
export default prefab(() => {
  const view = popupView(
    QRCodePayView,
    "qrcode_pay_view",
    "扫码支付",
    { width: 640, height: 700 },
    text("hint", "请用微信扫描二维码完成支付", { y: 212, size: 28, bold: true, color: onPaper.title }),
    image("ground", "white", { y: -36, width: GROUND, height: GROUND }),
    node("code", { y: -36, width: CODE, height: CODE }, use(Graphics)),
    text("hint2", "支付成功后，此窗口会自动关闭", { y: -284, size: 24, color: onPaper.minor }),
  );
  const mask = node(
    "bgMask",
    { width: 2000, height: 2000 },
    use(InputBlocker),
    image("veil", "veil", { width: 2000, height: 2000 }),
  );
  // The mask goes first so that it lies under the popup's own nodes; placed last it would cover
  // them and take their touches.
  return { ...view, children: [mask, ...view.children] };
});
