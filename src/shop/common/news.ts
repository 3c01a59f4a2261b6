import { light } from "@/foundation/service/light";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { UserCmdPto } from "@/startup/login/UserCmdPto";

/** Puts out a dot that marks something new, and tells the server that the player has seen it. */
export function clearNews(path: string, seenFlag: string): void {
  if (!RedDotManager.Instance.isRedDot(path)) return;
  UserCmdPto.setCommonTips(seenFlag);
  light(path, false);
}
