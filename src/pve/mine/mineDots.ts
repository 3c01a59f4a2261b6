import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { Deadline } from "@/foundation/service/Deadline";
import { isRedDot } from "@/foundation/service/light";
import { ServerTime } from "@/foundation/service/ServerTime";
import { lightIfOpen } from "@/foundation/unlock/lightIfOpen";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { ClientConfig } from "@/startup/config/ClientConfig";
import { MINE_AD_ID } from "./MineConst";
import { MineLogbookPto } from "./MineLogbookPto";
import { MinePto } from "./MinePto";
import type { MinePoint } from "./protocol";

// The mine's red dots; while it is locked they stay as they are.

const adCooledDown = new Deadline(checkActiveRefreshRed);

/** Whether a robber works at this point whom its owner has not seen yet. */
export const hasUnseenRobber = ({ robNum, robOneId, redList }: MinePoint) =>
  robNum > 0 && !redList.includes(robOneId);

/** Whether a dot of the mine leads to this point: a robber is new there, or it waits for miners. */
export const callsOwner = (point: MinePoint) =>
  hasUnseenRobber(point) ||
  (!point.dispatchNum && [RedDotConfig.MINE_REFRESH, RedDotConfig.MINE_WORKER].some(isRedDot));

/** New points wait. */
export function checkRefreshRed(): void {
  for (const path of [RedDotConfig.MINE_REFRESH, RedDotConfig.RES_MINE_REFRESH])
    lightIfOpen(UnLockConfig.KQ, path, MinePto.refreshRedFlag);
}

/** The log has news. */
export function checkLogRed(): void {
  lightIfOpen(UnLockConfig.KQ, RedDotConfig.MINE_LOG, MineLogbookPto.logRedFlag);
}

/** Somebody has begun to rob. */
export function checkIsRobbedRed(): void {
  const area = MinePto.getMineInfo();
  if (!area) return;
  for (const path of [RedDotConfig.MINE_ROB, RedDotConfig.RES_MINE_ROB])
    lightIfOpen(UnLockConfig.KQ, path, area.publicMines.some(hasUnseenRobber));
}

/** Miners are idle who could work. */
export function checkMineWorkerRed(): void {
  const area = MinePto.getMineInfo();
  if (area)
    lightIfOpen(UnLockConfig.KQ, RedDotConfig.MINE_WORKER, area.energy > 0 && MinePto.getLeftMiner() > 0);
}

/** All points are used up, and an advertisement would bring new ones. */
export function checkActiveRefreshRed(): void {
  if (!ClientConfig.isSupportAds || openLock(UnLockConfig.KQ)) return;
  const wait = RewardAdHandler.getAdCdWithSec(MINE_AD_ID);
  if (wait > 0) adCooledDown.at(ServerTime.now() + wait);
  else adCooledDown.cancel();
  const isUsedUp = MinePto.getMineInfo()?.publicMines.every(({ isEnd }) => isEnd) ?? false;
  lightIfOpen(
    UnLockConfig.KQ,
    RedDotConfig.MINE_ACTIVE_REFRESH,
    isUsedUp && RewardAdHandler.checkAdCanPlay(MINE_AD_ID),
  );
}
