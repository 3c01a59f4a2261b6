import { prefab } from "@/engine/layout";
import { TalentAutoView } from "@/forge/talent/TalentAutoView";
import { autoSetting } from "../box/autoSetting";

export default prefab(() =>
  autoSetting(TalentAutoView, "talent_auto_view", {
    caption: "自动领悟",
    head: "res/ui/forge/stars",
    noun: "天赋",
    several: ["同时领悟", "个天赋"],
  }),
);
