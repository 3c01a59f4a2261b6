import { PLATFORM_ID, Platform } from "@/startup/config/Platform";
import { wechat } from "./hosts";

/** Begins the game anew; a mini game can only be left. */
export function reloadGame(): void {
  if (Platform.id === PLATFORM_ID.WECHAT_MINI_GAME) wechat()?.exitMiniProgram();
  else location.reload();
}
