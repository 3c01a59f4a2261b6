/*
 * Builds the legion shop from the shared stallView with the "camp" argument.
 */
import { prefab } from "@/engine/layout";
import { LegionShopView } from "@/shop/market/LegionShopView";
import { stallView } from "../shop/stall";

export default prefab(() => stallView(LegionShopView, "legion_shop_view", "军团商店", "camp"));
