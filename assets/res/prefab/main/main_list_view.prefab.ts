/*
 * Hands hubView what the 领地 hub needs; FeatureItem is the one from the hubs folder.
 */
import { prefab } from "@/engine/layout";
import { hubView } from "@/foundation/kit/hubs";
import { FeatureItem } from "@/home/main/hubs/FeatureItem";
import { MainListView } from "@/home/main/hubs/MainListView";

export default prefab(() => hubView(MainListView, "main_list_view", "领地", 4, FeatureItem));
