/*
 * Sets up the market's shop by giving the shared stall its view, name, caption and look.
 */
import { prefab } from "@/engine/layout";
import { ShopView } from "@/shop/market/ShopView";
import { stallView } from "./stall";

export default prefab(() => stallView(ShopView, "shop_view", "黑 市", "night"));
