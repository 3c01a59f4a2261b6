/*
 * Sets up the shared settings popup for drawing talents automatically, with this feature's view,
 * words and pictures. The sphere of the talent page serves as its landmark, shrunk to 0.4.
 */
import { node, prefab } from "@/engine/layout";
import { TalentAutoView } from "@/forge/talent/TalentAutoView";
import { autoSetting } from "../box/autoSetting";
import { armillary } from "./armillary";

export default prefab(() =>
  autoSetting(TalentAutoView, "talent_auto_view", {
    caption: "自动领悟",
    head: "res/ui/forge/stars",
    landmark: [node("sphere", { y: 128, scale: 0.4 }, ...armillary())],
    noun: "天赋",
    several: ["同时领悟", "个天赋"],
  }),
);
