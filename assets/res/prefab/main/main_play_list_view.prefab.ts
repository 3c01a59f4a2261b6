import { prefab } from "@/engine/layout";
import { MainPlayListView } from "@/home/main/MainPlayListView";
import { featureList } from "./feature_list";

export default prefab(() => featureList(MainPlayListView, "main_play_list_view", "历 练", 5));
