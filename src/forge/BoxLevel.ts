import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import { TableManager } from "@/foundation/service/TableManager";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { ItemPto } from "@/home/items/ItemPto";
import { celebrate } from "./drum";
import { MagicBoxPto } from "./MagicBoxPto";
import type { MboxGradeInfo } from "./protocol";
import { UpType } from "./UpType";

/** Row of `info_box_lv`. */
interface BoxLevelRow {
  /** Money for the next level. */
  costAmount: number;
  /** Stages that the next level takes. */
  stage: number;
  /** Chance of each quality in ten-thousandths, from the lowest quality up. */
  qualityRate: [rate: number, quality: number][];
}

/** The forge's level, which decides the chances for good magicals. */
export class BoxLevel {
  private static _info: MboxGradeInfo | undefined;

  static {
    FuncOpenManager.ins.whenOpened(UnLockConfig.DZT, () => BoxLevel.updateRed());
  }

  /** The level as the server has sent it last; nothing before. */
  static get info(): MboxGradeInfo | undefined {
    return BoxLevel._info;
  }

  /** The lowest quality that the forge can still bring. */
  static get lowestQuality(): number {
    return BoxLevel.row?.qualityRate.find(([rate]) => rate > 0)?.[1] ?? 1;
  }

  /** What the next level waits for. */
  static get upType(): UpType {
    const { grade, stage, endTime } = BoxLevel._info ?? { grade: 0, stage: 0, endTime: 0 };
    if (grade === MagicBoxPto.boxOtherTabel?.maxGrade) return UpType.MAX;
    if (endTime > ServerTime.now()) return UpType.SPEED;
    return stage === BoxLevel.row?.stage ? UpType.UP : UpType.STAGE;
  }

  /** Takes a new level. */
  static set(info: MboxGradeInfo): void {
    const before = BoxLevel._info;
    BoxLevel._info = info;
    if (before && info.grade > before.grade) GlobalSchedule.Instance.scheduleOnce(BoxLevel.celebrate, 0.4);
    GlobalSchedule.Instance.unscheduleByRealTime(BoxLevel.ask);
    if (BoxLevel.upType === UpType.SPEED)
      GlobalSchedule.Instance.scheduleOnceByRealTime(BoxLevel.ask, info.endTime - ServerTime.now());
    EventManager.Instance.on(EventConfig.ITEM_COUNTS_UPDATE, BoxLevel.updateRed, BoxLevel);
    BoxLevel.updateRed();
    EventManager.Instance.emit(EventConfig.BOX_LV_UPDATE);
  }

  /** Lights the dot while the player can pay for the next level, or for the time to it. */
  static updateRed(): void {
    const misc = MagicBoxPto.boxOtherTabel;
    const { row, upType } = BoxLevel;
    if (!misc || !row || openLock(UnLockConfig.DZT)) return;
    const canHurry = upType === UpType.SPEED && ItemPto.getItemCounts(misc.speedUpItemId) > 0;
    const canPay = upType === UpType.STAGE && ItemPto.getItemCounts(misc.upstageCostItemId) >= row.costAmount;
    RedDotManager.Instance.setRedPointCnt(RedDotConfig.BOX_LV, Number(canHurry || canPay));
  }

  private static get row() {
    return TableManager.Instance.getTable<BoxLevelRow>(TableConfig.INFO_BOX_LV, BoxLevel._info?.grade ?? 0);
  }

  private static celebrate() {
    AudioManager.ins.playSound(AudioConfig.OBJ_LEVEL_UP);
    celebrate();
  }

  /** The time is over: the server knows the next level. */
  private static ask() {
    MagicBoxPto.rpc_server_mbox_grade();
  }
}
