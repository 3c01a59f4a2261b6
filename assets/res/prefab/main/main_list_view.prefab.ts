import { prefab } from "@/engine/layout";
import { hubView } from "@/foundation/kit/hubs";
import { FeatureItem } from "@/home/main/FeatureItem";
import { MainListView } from "@/home/main/MainListView";

export default prefab(() => hubView(MainListView, "main_list_view", "领地", 4, FeatureItem));
