/*
 * Hands hubView what the 历练 hub needs, with 5 where the 领地 hub passes 4.
 */
import { prefab } from "@/engine/layout";
import { hubView } from "@/foundation/kit/hubs";
import { FeatureItem } from "@/home/main/hubs/FeatureItem";
import { MainPlayListView } from "@/home/main/hubs/MainPlayListView";

export default prefab(() => hubView(MainPlayListView, "main_play_list_view", "历练", 5, FeatureItem));
