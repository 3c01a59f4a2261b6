import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { c2sOnce, s2c } from "@/startup/rpc/RPCDecotator";
import type { SendOnce } from "@/startup/rpc/vocabulary";
import { ChargeAward } from "./ChargeAward";
import { ChargeType } from "./ChargeType";
import { type ChargeInfo, calls } from "./protocol";

/** The award for topping up much money. */
export class ChargeAmountPto {
  /** Its state and rules, in the form that both awards share. */
  static readonly award: ChargeAward = new ChargeAward({
    type: ChargeType.add,
    tables: [TableConfig.INFO_CHARGE_NEW, TableConfig.INFO_CHARGE_ALL],
    dot: RedDotConfig.CHARGE_ADD,
    event: EventConfig.CHARGE_UPDATE,
    claim: (key) => ChargeAmountPto.rpc_server_accumulated_charge_amount_pick_reward(key),
  });

  /** Whether it runs. */
  static get isOpen(): boolean {
    return ChargeAmountPto.award.isOpen;
  }

  /** Server time in seconds at which it ends. */
  static get endTs(): number {
    return ChargeAmountPto.award.info.endTime;
  }

  /** 1 for the edition of newcomers. */
  static get actType(): number {
    return ChargeAmountPto.award.info.actType;
  }

  /** Keys of the rows that are claimed. */
  static get ids(): number[] {
    return ChargeAmountPto.award.info.ids;
  }

  /** Yuan topped up since it began. */
  static get cnt(): number {
    return ChargeAmountPto.award.info.cnt;
  }

  @c2sOnce(calls, "rpc_client_accumulated_charge_amount_info")
  static rpc_server_accumulated_charge_amount_pick_reward: SendOnce<
    typeof calls.rpc_server_accumulated_charge_amount_pick_reward
  >;

  @s2c(calls) static rpc_client_accumulated_charge_amount_info(info: ChargeInfo): void {
    ChargeAmountPto.award.set(info);
  }
}
