import { int, procedures, record, type Value } from "@/startup/rpc/vocabulary";

/** How far the player has come in the defence pavilion. */
export const DefenceWarInfo = record("defence_war_info_t", {
  /** The layer to fight next, from 1; beyond the last one when all are passed. */
  curLayerId: int,
  /** The highest layer ever passed. */
  maxPassLayerId: int,
  /** The server's number of this day, which each fight names. */
  dayNo: int,
  /** Additions that the player may choose now. */
  selectPropCnt: int,
});
export type DefenceWarInfo = Value<typeof DefenceWarInfo>;

export const calls = procedures({
  rpc_server_defence_war_info: [],
  rpc_client_defence_war_info: [DefenceWarInfo],
});
