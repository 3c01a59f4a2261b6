/*
 * Puts `WattingCoverView` on the shared cover with a request to wait.
 */
import { prefab } from "@/engine/layout";
import { WattingCoverView } from "@/startup/login/views/WattingCoverView";
import { cover } from "./cover";

export default prefab(() => cover(WattingCoverView, "watting_cover_view", "请稍等..."));
