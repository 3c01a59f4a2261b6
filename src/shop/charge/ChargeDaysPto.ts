import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { c2sOnce, s2c } from "@/startup/rpc/RPCDecotator";
import type { SendOnce } from "@/startup/rpc/vocabulary";
import { ChargeAward } from "./ChargeAward";
import { ChargeType } from "./ChargeType";
import { type ChargeInfo, calls } from "./protocol";

/** The award for topping up on many days. */
export class ChargeDaysPto {
  /** Its state and rules, in the form that both awards share. */
  static readonly award: ChargeAward = new ChargeAward({
    type: ChargeType.day,
    tables: [TableConfig.INFO_CHARGE_DAYS_NEW, TableConfig.INFO_CHARGE_DAYS_ALL],
    dot: RedDotConfig.CHARGE_DAY,
    event: EventConfig.CHARGE_DAYS_UPDATE,
    claim: (key) => ChargeDaysPto.rpc_server_accumulated_charge_days_pick_reward(key),
  });

  /** Whether it runs. */
  static get isOpen(): boolean {
    return ChargeDaysPto.award.isOpen;
  }

  /** Server time in seconds at which it ends. */
  static get endTs(): number {
    return ChargeDaysPto.award.info.endTime;
  }

  /** 1 for the edition of newcomers. */
  static get actType(): number {
    return ChargeDaysPto.award.info.actType;
  }

  /** Keys of the rows that are claimed. */
  static get ids(): number[] {
    return ChargeDaysPto.award.info.ids;
  }

  /** Days with a top-up since it began. */
  static get cnt(): number {
    return ChargeDaysPto.award.info.cnt;
  }

  @c2sOnce(calls, "rpc_client_accumulated_charge_days_info")
  static rpc_server_accumulated_charge_days_pick_reward: SendOnce<
    typeof calls.rpc_server_accumulated_charge_days_pick_reward
  >;

  @s2c(calls) static rpc_client_accumulated_charge_days_info(info: ChargeInfo): void {
    ChargeDaysPto.award.set(info);
  }
}
