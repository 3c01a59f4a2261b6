import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { getInt64 } from "@/foundation/text/NumberText";
import { ShowQueue } from "@/foundation/unlock/ShowQueue";
import { showTips } from "@/foundation/view/habits";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { DONE } from "../HorseConst";
import { HorseFormationPto } from "../HorseFormationPto";
import { HorsePto } from "../HorsePto";
import * as dots from "../horseDots";
import { calls, type HorseRecord } from "../protocol";
import { misc, qualityOf } from "../tables";

type Calls = typeof calls;

/** A horse before and after it has grown. */
export interface HorseChange {
  pre: HorseRecord;
  now: HorseRecord;
}

/** The bag and the horses that nobody rides, which are released or fused. */
export class HorseStablePto {
  /** Slots of the bag that were bought. */
  static extSize = 0;

  /** Slots of the bag; ridden horses and those on patrol take one, too. */
  static get capacity(): number {
    return misc().initSlotCnt + HorseStablePto.extSize;
  }

  /** Whether there is no room for another horse. */
  static isBagFulled(): boolean {
    return HorsePto.getAllHorse().length >= HorseStablePto.capacity;
  }

  /** The horses of this quality that nobody rides; 0 is any quality. */
  static getBreakList(quality: number): HorseRecord[] {
    return HorsePto.getHorseList(HorseFormationPto.formationMap).filter(
      (horse) => !quality || qualityOf(horse) === quality,
    );
  }

  /** The horses that could be fused into this ridden one. */
  static getFusionList(hid: string): HorseRecord[] {
    const main = HorsePto.getHorseItem(hid);
    return HorseStablePto.getBreakList(0).filter(({ tmpId }) => tmpId === main?.tmpId);
  }

  /** The horses of a kind that nobody rides, the strongest first. */
  static getListByTmpId(tmpId: number): HorseRecord[] {
    const horses = HorseStablePto.getBreakList(0).filter((horse) => horse.tmpId === tmpId);
    return horses.sort((a, b) => getInt64(b.force) - getInt64(a.force));
  }

  /** The passive skills that a horse is to keep in fusions, also before the server has agreed. */
  static wantedLocks(hid: string): string[] {
    const choices = PendingCall.waitingArgs(HorseStablePto.rpc_server_horse_lock_skill);
    const [, wanted] = choices.findLast(([one]) => one === hid) ?? [];
    return wanted ?? HorsePto.getHorseItem(hid)?.lockSkills ?? [];
  }

  /** Asks to keep exactly these passive skills of a horse in fusions; its record has them once the server agrees. */
  static lockSkills(hid: string, lockSkills: string[]): void {
    HorseStablePto.rpc_server_horse_lock_skill(hid, lockSkills);
  }

  @c2s(calls)
  static rpc_server_horse_pack_size_upgrade: Send<Calls["rpc_server_horse_pack_size_upgrade"]>;
  @c2s(calls) static rpc_server_horse_break: Send<Calls["rpc_server_horse_break"]>;
  @c2s(calls)
  static rpc_server_horse_fusion: Send<Calls["rpc_server_horse_fusion"]>;
  @c2s(calls)
  static rpc_server_horse_lock_skill: Send<Calls["rpc_server_horse_lock_skill"]>;

  @s2c(calls) static rpc_client_horse_pack_size(extSize: number): void {
    HorseStablePto.extSize = extSize;
    EventManager.Instance.emit(EventConfig.HORSE_PACK_SIZE_UPDATE);
    dots.checkCatchRed();
  }

  @s2c(calls) static rpc_client_horse_pack_size_upgrade(result: number): void {
    if (result === DONE) showTips("解锁成功");
  }

  @s2c(calls) static rpc_client_horse_break(result: number): void {
    if (result === DONE) EventManager.Instance.emit(EventConfig.HORSE_BREAK_BACK);
  }

  /** The new record is stored by the update that follows. */
  @s2c(calls) static rpc_client_horse_fusion(result: number, now: HorseRecord): void {
    if (result !== DONE) return;
    EventManager.Instance.emit(EventConfig.HORSE_FUSION_BACK);
    ShowQueue.show(ViewConfig.HORSE_FUSION_RESULT, {
      pre: HorsePto.getHorseItem(now.hid) ?? now,
      now,
    });
  }

  @s2c(calls) static rpc_client_horse_lock_skill(result: number): void {
    if (result !== DONE) return;
    const [hid = "", lockSkills = []] =
      PendingCall.answeredArgs(HorseStablePto.rpc_server_horse_lock_skill) ?? [];
    const horse = HorsePto.getHorseItem(hid);
    if (horse) horse.lockSkills = lockSkills;
    EventManager.Instance.emit(EventConfig.HORSE_LOCK_SKILL_BACK);
  }
}
