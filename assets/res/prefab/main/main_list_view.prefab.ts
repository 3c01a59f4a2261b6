import { prefab } from "@/engine/layout";
import { MainListView } from "@/home/main/MainListView";
import { featureList } from "./feature_list";

export default prefab(() => featureList(MainListView, "main_list_view", "领 地"));
