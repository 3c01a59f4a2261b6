import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { UserCmdPto } from "@/startup/login/UserCmdPto";

/** The player's soldiers. */
export class SoldierPto {
  private static _condUnlockDot = false;

  static {
    UserCmdPto.onCommonTips(CommonTipsConfig.SOLDIER_UNLOCK, (isNew) => {
      SoldierPto.condUnlockDot = isNew;
    });
  }

  /** Whether a kind of soldiers can be unlocked that the player has not seen. */
  static get condUnlockDot(): boolean {
    return SoldierPto._condUnlockDot;
  }
  static set condUnlockDot(isNew: boolean) {
    SoldierPto._condUnlockDot = isNew;
    if (isNew && !openLock(UnLockConfig.JS))
      RedDotManager.Instance.setRedPointCnt(RedDotConfig.MILITARY_SOLDIER, 1);
  }
}
