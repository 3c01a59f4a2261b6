/*
 * Turns a status record into the object that shows it, choosing the class by a string key. The
 * shorthand entries use the class name as that key, so renaming such a class breaks its lookup
 * without an error, and the status falls back to plain `BaseStatus`.
 */
import type { AddStatusRecord } from "../../map/commands";
import type { FightObject } from "../../map/FightObject";
import { AttrBuff } from "./AttrBuff";
import { BaseStatus } from "./BaseStatus";
import { BurnFire } from "./BurnFire";
import { Dizzy } from "./Dizzy";
import { IceFreeze } from "./IceFreeze";
import { jn203009_frozen } from "./jn203009_frozen";
import { Shield } from "./Shield";
import { tp201002_3 } from "./tp201002_3";
import { tp201012_2 } from "./tp201012_2";
import { wj201001_tp_buff3 } from "./wj201001_tp_buff3";
import { wj202006_tp_buff3 } from "./wj202006_tp_buff3";
import { wj202007_tp_buff3 } from "./wj202007_tp_buff3";

/** The statuses that show more than their row's effect. */
export const StatusClassMap: Record<string, typeof BaseStatus | undefined> = {
  shield: Shield,
  frozen: IceFreeze,
  jn203009_frozen,
  dizzy: Dizzy,
  burning_hurt: BurnFire,
  atk_percent: AttrBuff,
  atk_percent_ne: AttrBuff,
  atk_speed_percent: AttrBuff,
  atk_speed_percent_ne: AttrBuff,
  move_speed_percent: AttrBuff,
  atk_speed_percent_cover: AttrBuff,
  tp201002_3,
  tp201012_2,
  wj201001_tp_buff3,
  wj202006_tp_buff3,
  wj202007_tp_buff3,
};

/** The status that a record puts on a fighter; a breakthrough looks different on each general. */
export function statusOf(record: AddStatusRecord, owner: FightObject): BaseStatus {
  const { id, type, args } = record;
  // `tp_buff3` on the general with gid 201001 is looked up as `wj201001_tp_buff3`; on a fighter
  // who is no general it stays `tp_buff3`.
  const isOwn = owner.isGeneral && type.startsWith("tp_buff");
  const Status = StatusClassMap[isOwn ? `wj${owner.gid}_${type}` : type] ?? BaseStatus;
  // The plain type is passed on, not the general's key, since `BaseStatus` finds its table row by
  // it.
  return new Status(id, type, owner.getStatusSuffix(args), record, owner);
}
