import { ForgeSettingPto } from "@/forge/drum/ForgeSettingPto";
import { MagicBoxPto } from "@/forge/drum/MagicBoxPto";
import { ViewManager } from "@/foundation/view/ViewManager";
import { LoginHandler } from "@/startup/login/LoginHandler";
import { PendingCall } from "@/startup/rpc/PendingCall";

/**
 * Whether something is on its way to the player: an answer, a view that comes or goes, what he has let the drum forge, or
 * the connection itself.
 */
export const isUnderway = (): boolean =>
  PendingCall.isAwaited ||
  ViewManager.Instance.isOpening ||
  ViewManager.Instance.isLeaving ||
  (MagicBoxPto.isBusy && !ForgeSettingPto.isRepeat) ||
  !LoginHandler.ins.userNetworkConnect;
