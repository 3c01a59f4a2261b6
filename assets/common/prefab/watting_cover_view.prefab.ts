import { prefab } from "@/engine/layout";
import { WattingCoverView } from "@/startup/login/WattingCoverView";
import { cover } from "./cover";

export default prefab(() => cover(WattingCoverView, "watting_cover_view", "请稍等..."));
