import { isRedDot, light } from "@/foundation/service/light";
import { UserCmdPto } from "@/startup/login/UserCmdPto";

/** Puts out a dot that marks something new, and tells the server that the player has seen it. */
export function clearNews(path: string, seenFlag: string): void {
  if (!isRedDot(path)) return;
  UserCmdPto.setCommonTips(seenFlag);
  light(path, false);
}
