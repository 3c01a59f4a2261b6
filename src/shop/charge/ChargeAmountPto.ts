/*
 * Keeps the state of the award that is measured by the amount topped up. The server's info call
 * replaces that state through `ChargeAward.set`, which raises `CHARGE_UPDATE` with this award's
 * type. A claim goes out as the pick-reward call.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { ChargeAward } from "./ChargeAward";
import { ChargeType } from "./ChargeType";
import { type ChargeInfo, calls } from "./protocol";

/** The award for topping up much money. */
export class ChargeAmountPto {
  /** Where the player stands in it. */
  static readonly award = new ChargeAward({
    type: ChargeType.add,
    tables: [TableConfig.INFO_CHARGE_NEW, TableConfig.INFO_CHARGE_ALL],
    dot: RedDotConfig.CHARGE_ADD,
    event: EventConfig.CHARGE_UPDATE,
  });

  @c2s(calls)
  static rpc_server_accumulated_charge_amount_pick_reward: Send<
    typeof calls.rpc_server_accumulated_charge_amount_pick_reward
  >;

  /**
   * The message carries the whole standing, so claimed keys and count are replaced, not merged.
   */
  @s2c(calls) static rpc_client_accumulated_charge_amount_info(info: ChargeInfo): void {
    ChargeAmountPto.award.set(info);
  }
}
