import { prefab } from "@/engine/layout";
import { SocializeView } from "@/home/friend/SocializeView";
import { featureList } from "../main/feature_list";

export default prefab(() => featureList(SocializeView, "socialize_view", "社 交", 2));
