/*
 * Keeps the state of the award that counts days with a top-up. The server's info call replaces
 * that state through `ChargeAward.set`, which raises `CHARGE_DAYS_UPDATE` with this award's type.
 * A claim goes out as the pick-reward call.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { ChargeAward } from "./ChargeAward";
import { ChargeType } from "./ChargeType";
import { type ChargeInfo, calls } from "./protocol";

/** The award for topping up on many days. */
export class ChargeDaysPto {
  /** Where the player stands in it. */
  static readonly award = new ChargeAward({
    type: ChargeType.day,
    tables: [TableConfig.INFO_CHARGE_DAYS_NEW, TableConfig.INFO_CHARGE_DAYS_ALL],
    dot: RedDotConfig.CHARGE_DAY,
    event: EventConfig.CHARGE_DAYS_UPDATE,
  });

  @c2s(calls)
  static rpc_server_accumulated_charge_days_pick_reward: Send<
    typeof calls.rpc_server_accumulated_charge_days_pick_reward
  >;

  /**
   * Here `cnt` counts days, and the rows' `charge_days_demand` is compared with it.
   */
  @s2c(calls) static rpc_client_accumulated_charge_days_info(info: ChargeInfo): void {
    ChargeDaysPto.award.set(info);
  }
}
