/*
 * Builds a whole shop page that takes its view class, name, caption and look from the caller, so
 * one layout can serve several shops. Pictures are stacked from back to front, then come the
 * title, the list of goods, the foot with its countdown and refresh button, and the counters on
 * top. The list makes its cells from the `niche` prefab, which binds `ShopItem`. Texts and
 * pictures given as empty strings have no content until run time.
 */
import type { ComponentClass } from "@/engine/Component";
import { InputBlocker } from "@/engine/components/InputBlocker";
import { type NodeSpec, node, prefab, use } from "@/engine/layout";
import { button, image, pictureButton, redDot, text, title } from "@/foundation/kit/basics";
import { onPaper } from "@/foundation/kit/colors";
import { WHOLE } from "@/foundation/kit/frames";
import { countdown, counter, itemCell } from "@/foundation/kit/items";
import { scrollList } from "@/foundation/kit/lists";
import { bobbing, moving, turning } from "@/foundation/kit/motion";
import { inkPanel, stamp } from "@/foundation/kit/panels";
import { ShopItem } from "@/shop/market/ShopItem";
import type { ShopView } from "@/shop/market/ShopView";

const STALL = "res/ui/shop/stall";
const SHOP = "res/ui/shop/atlas/shop";

/**
 * The size fits the list exactly: three across take 8 + 3 * 216 + 2 * 8 = 672 of its 680, and
 * three down take 2 + 3 * 244 + 2 * 8 = 750 of its 752. A larger niche or gap would break the
 * three by three. Here `lblPrice` stands beside `priceTag`, not inside it, so hiding the tag
 * leaves the text.
 */
const niche = prefab(() =>
  node(
    "shop_item",
    { width: 216, height: 244 },
    use(ShopItem),
    image("niche", `${SHOP}/niche`),
    image("light", "", { y: 4, width: 208, height: 168 }),
    text("itemName", "", { y: 100, bold: true, color: onPaper.title, fit: 140 }),
    text("lblCount", "", { y: -36, size: 22, bold: true, color: "#F2E4C4", outline: 4 }),
    button(
      "btnGet",
      "",
      { y: -84, width: 184, height: 64, kind: "jade" },
      image(
        "priceTag",
        "price_tag",
        { width: 136, height: 38 },
        image("iconRes", "", { x: -46, width: 30, height: 30 }),
      ),
      text("lblPrice", "", { size: 26, bold: true, fit: 94 }),
    ),
    redDot("red", { x: 84, y: -58 }),
    itemCell("item", { y: 27, size: 96 }),
    node("priceNode", { x: -76, y: 52, angle: -5 }, image("discountLabel", "", { width: 60, height: 66 })),
    stamp("imgSellOut", "sold_out", { y: -20, scale: 0.9 }),
  ),
);

/** A shop as a stall: its keeper behind the counter, nine niches below. `look` names its pictures. */
export function stallView(
  view: ComponentClass<ShopView>,
  name: string,
  caption: string,
  look: string,
): NodeSpec {
  // Lane, keeper and counter share this place and size, so their pictures must be drawn to one
  // common canvas to line up.
  const upper = { y: 440, width: 750, height: 460 };
  // The order of the children matters: the keeper comes after the lane and before the counter,
  // which therefore covers the keeper's lower part while it bobs. With the look "night" the sky is
  // `night_sky`, and lane, keeper and counter follow the same pattern; paving and cabinet are the
  // same for every look.
  return node(
    name,
    WHOLE,
    use(view),
    use(InputBlocker),
    image("night", "white", { width: 750, height: 1800, tint: 0x0a1216 }),
    image("sky", `${STALL}/${look}_sky`, { y: 700 }),
    image("paving", `${STALL}/paving`, { y: -810 }),
    image("cabinet", `${STALL}/cabinet`, { y: -220 }),
    image("lane", `${STALL}/${look}_lane`, upper),
    moving(image("shine", "rays_white", { x: 143, y: 384, tint: 0xbffff0, opacity: 170 }), turning(24)),
    moving(image("keeper", `${STALL}/${look}_keeper`, upper), bobbing(436, 4, 3)),
    image("counter", `${STALL}/${look}_counter`, upper),
    title("title", caption, { y: 564, size: 46, fit: 200 }),
    scrollList("list", {
      y: -162,
      width: 680,
      height: 752,
      topGap: 2,
      leftGap: 8,
      columnGap: 8,
      lineGap: 8,
      fade: false,
      tmpPrefab: niche,
    }),
    inkPanel(
      "foot",
      { y: -593, width: 664, height: 98 },
      countdown("lblTime", { x: -264, size: 28, after: "后刷新" }),
      button(
        "btnRefresh",
        "刷新",
        { x: 184, width: 268, height: 76, kind: "jade", label: "lblRefresh" },
        image(
          "nodeCoin",
          "price_tag",
          { x: -58, width: 120, height: 40 },
          image("refreshRes", "", { x: -38, width: 30, height: 30 }),
          text("refreshPrice", "", { x: 16, size: 26, bold: true, fit: 78 }),
        ),
      ),
    ),
    node(
      "resIcon",
      { y: 636 },
      counter("first", { x: -256, width: 190 }),
      counter("second", { x: -50, width: 200 }),
    ),
    pictureButton("btnClose", "close", { x: 329, y: 630 }),
  );
}
