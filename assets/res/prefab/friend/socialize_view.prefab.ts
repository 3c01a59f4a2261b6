/*
 * Builds the social hub page from the shared hub layout, with `FeatureItem` for its entries.
 */
import { prefab } from "@/engine/layout";
import { hubView } from "@/foundation/kit/hubs";
import { SocializeView } from "@/home/friend/SocializeView";
import { FeatureItem } from "@/home/main/hubs/FeatureItem";

export default prefab(() => hubView(SocializeView, "socialize_view", "社交", 2, FeatureItem));
