/*
 * Builds the exchange popup, with a stall and the score strip in its head and a list of goods
 * below. `goodsCell` is the template that `rows` repeats, bound to `LegionBrawlShopItem`.
 */
import { prefab } from "@/engine/layout";
import { button, image, text } from "@/foundation/kit/basics";
import { onInk, onPaper } from "@/foundation/kit/colors";
import { price } from "@/foundation/kit/controls";
import { popupView } from "@/foundation/kit/frames";
import { itemCell } from "@/foundation/kit/items";
import { stamp } from "@/foundation/kit/panels";
import { LegionBrawlShopItem } from "@/legion/brawl/hall/LegionBrawlShopItem";
import { LegionBrawlShopView } from "@/legion/brawl/hall/LegionBrawlShopView";
import { cardRow, rows } from "../legion/pieces";
import { headOf, landmark } from "../legion/scenes";
import { gateScene } from "./brawlPieces";

/**
 * The lock text, the buy button and the sold-out stamp share y -84, so one state at a time should
 * show there. Inside the button the price and the word for free share the centre in the same way.
 */
const goodsCell = cardRow(
  LegionBrawlShopItem,
  "legion_brawl_shop_item",
  { width: 204, height: 270 },
  itemCell("item", { y: 58 }),
  text("lblLimit", "", { y: -24, size: 22, color: onPaper.minor }),
  text("lblLock", "", { y: -84, size: 24, bold: true, color: onPaper.short }),
  button(
    "btnBuy",
    "",
    { y: -84, width: 172, height: 72, kind: "jade", red: "buyRed" },
    price("cost", { width: 136 }),
    text("free", "免费", { size: 28, bold: true, outline: 5 }),
  ),
  stamp("soldOut", "sold_out", { y: -84 }),
);

/**
 * The strip is 300 wide around x 170, so it covers 20 to 320 and leaves the left half of the head
 * to the stall.
 */
export default prefab(() =>
  popupView(
    LegionBrawlShopView,
    "legion_brawl_shop_view",
    "乱斗兑换",
    { height: 980 },
    headOf(
      gateScene(
        240,
        landmark("stall", -150, 16, 1.2),
        image(
          "score",
          "strip_ink",
          { x: 170, y: 60, width: 300, height: 48 },
          text("lblScore", "", { size: 28, bold: true, color: onInk.title }),
        ),
      ),
    ),
    rows(goodsCell, "暂无可兑换的道具", { top: 354 }),
  ),
);
