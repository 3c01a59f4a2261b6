/*
 * Puts `ReconnectView` on the shared cover with fixed words.
 */
import { prefab } from "@/engine/layout";
import { ReconnectView } from "@/startup/login/views/ReconnectView";
import { cover } from "./cover";

export default prefab(() => cover(ReconnectView, "reconnect_cover_view", "游戏重连中..."));
