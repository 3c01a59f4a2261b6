/*
 * Sets a rank panel in a window 400 high with the levelUp crest, bound to UpResultView.
 */
import { prefab } from "@/engine/layout";
import { windowView } from "@/foundation/kit/windows";
import { UpResultView } from "@/home/lord/UpResultView";
import { rankPanel } from "./rankPanel";

export default prefab(() =>
  windowView(UpResultView, "up_result_view", { height: 400, crest: "levelUp" }, rankPanel("ranks", {})),
);
