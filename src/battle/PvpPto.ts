import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { UserCmdPto } from "@/startup/login/UserCmdPto";

/** Sieges of other players' bases. */
export class PvpPto {
  /** Whether there are reports of the own base's defence that the player has not read. */
  static logRedFlag = false;

  static {
    UserCmdPto.onCommonTips(CommonTipsConfig.PVP_DEF_REPORT, (isNew) => {
      PvpPto.logRedFlag = isNew;
    });
  }
}
