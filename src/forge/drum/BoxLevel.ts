import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { light } from "@/foundation/service/light";
import { ServerTime } from "@/foundation/service/ServerTime";
import { keepDots } from "@/foundation/unlock/keepDots";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { ItemPto } from "@/home/items/ItemPto";
import { RewardAdHandler } from "@/startup/ads/RewardAdHandler";
import { ClientConfig } from "@/startup/config/ClientConfig";
import type { MboxGradeInfo } from "../protocol";
import { celebrate } from "./drum";
import { ForgeUpgradesPto } from "./ForgeUpgradesPto";
import { type BoxLevelRow, FORGE_AD } from "./rows";
import { UpType } from "./UpType";

/** Seconds from a new level to its effect. */
const CELEBRATION = 0.4;

/** The forge's level, which decides the chances for good magicals. */
export class BoxLevel {
  /** The level as the server has sent it last; nothing before. */
  static info: MboxGradeInfo | undefined;
  /** What the next level waited for at that time. */
  static upType: UpType | undefined;

  static {
    keepDots(UnLockConfig.DZT, () => BoxLevel.updateRed());
    EventManager.Instance.on(EventConfig.ITEM_COUNTS_UPDATE, BoxLevel.updateRed, BoxLevel);
  }

  /** The level's row of the design table. */
  static get row(): BoxLevelRow | undefined {
    return ForgeUpgradesPto.getBoxLvTabel(BoxLevel.info?.grade ?? 0);
  }

  /** The lowest quality that the forge can still bring. */
  static get lowestQuality(): number {
    return BoxLevel.row?.qualityRate.find(([rate]) => rate > 0)?.[1] ?? 1;
  }

  /** Takes a new level. */
  static set(info: MboxGradeInfo): void {
    const timers = GlobalSchedule.Instance;
    if (BoxLevel.info && info.grade > BoxLevel.info.grade) timers.scheduleOnce(celebrate, CELEBRATION);
    BoxLevel.info = info;
    BoxLevel.upType = BoxLevel.judge(info);
    if (BoxLevel.upType === UpType.SPEED) timers.schedule(BoxLevel.countDown, 1);
    else timers.unschedule(BoxLevel.countDown);
    BoxLevel.updateRed();
    BoxLevel.updateFree();
    EventManager.Instance.emit(EventConfig.BOX_LV_UPDATE);
  }

  /** Lights the dot while the player can pay for the next level, or for the time to it. */
  static updateRed(): void {
    const { row, upType } = BoxLevel;
    if (!row || openLock(UnLockConfig.DZT)) return;
    const { speedUpItemId, upstageCostItemId } = ForgeUpgradesPto.boxOtherTabel;
    const canHurry = upType === UpType.SPEED && ItemPto.getItemCounts(speedUpItemId) > 0;
    const canPay =
      upType === UpType.STAGE && ItemPto.getItemCounts(upstageCostItemId) >= (row.costAmount ?? 0);
    light(RedDotConfig.BOX_LV, canHurry || canPay);
  }

  /** Lights the dot while an advertisement would shorten the wait. */
  static updateFree(): void {
    const isFree =
      BoxLevel.upType === UpType.SPEED &&
      ClientConfig.isSupportAds &&
      RewardAdHandler.checkAdCanPlay(FORGE_AD);
    light(RedDotConfig.BOX_FREE, isFree);
  }

  private static judge({ grade, stage, endTime }: MboxGradeInfo) {
    if (grade === ForgeUpgradesPto.boxOtherTabel.maxGrade) return UpType.MAX;
    if (endTime > ServerTime.now()) return UpType.SPEED;
    return stage === BoxLevel.row?.stage ? UpType.UP : UpType.STAGE;
  }

  /** Once the time is over it asks for the next level, until that has come. */
  private static countDown() {
    if ((BoxLevel.info?.endTime ?? 0) <= ServerTime.now()) ForgeUpgradesPto.rpc_server_mbox_grade();
    BoxLevel.updateFree();
  }
}
