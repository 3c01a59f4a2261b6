import { int, list, named, onceEach, procedures, record, result, type Value } from "@/startup/rpc/vocabulary";

/** A bond of the player: a key of `info_collect`, and its level, 0 until it is activated. */
export const BondInfo = record("bond_info_t", { bondId: int, lv: int });
export type BondInfo = Value<typeof BondInfo>;

export const calls = procedures({
  rpc_client_bond_list: [named("type", int), list(BondInfo)],
  rpc_server_bond_upgrade: onceEach("rpc_client_bond_upgrade", named("bondId", int)),
  rpc_client_bond_upgrade: [BondInfo, result("升级失败")],
});
