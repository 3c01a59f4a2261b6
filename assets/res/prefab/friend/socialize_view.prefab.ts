import { prefab } from "@/engine/layout";
import { SocializeView } from "@/home/friend/SocializeView";
import { featureList } from "../main/feature_list";

export default prefab(() => {
  const menu = featureList(SocializeView, "socialize_view", "社 交");
  const list = menu.children.find(({ name }) => name === "list")!;
  // Room for two entries, not four.
  menu.settings.height = 474;
  list.settings.height = 340;
  return menu;
});
