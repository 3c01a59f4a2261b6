/*
 * Builds the voucher popup with a message panel, a line beneath it and one button.
 */
import { RichText } from "@/engine/components/RichText";
import { node, prefab, use } from "@/engine/layout";
import { button } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { popupView } from "@/foundation/kit/frames";
import { messagePanel } from "@/foundation/kit/panels";
import { VoucherTipView } from "@/startup/pay/VoucherTipView";

/**
 * The panel ends at y −37, so the separate `held` text at −72 lies on the popup's paper. That is
 * why it takes a paper colour, while the text on the panel has an outline.
 */
export default prefab(() =>
  popupView(
    VoucherTipView,
    "voucher_tip_view",
    "点 券",
    { width: 640, height: 470 },
    messagePanel(
      "panel",
      { width: 568, height: 156, y: 41 },
      node("desc", {}, use(RichText, { size: 28, outline: 3, outlineColor: "#231F13" })),
    ),
    node("held", { y: -72 }, use(RichText, { size: 26, color: onPaper.body })),
    button("btnSure", "确 认", { y: -159 }),
  ),
);
