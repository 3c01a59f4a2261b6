/*
 * Sends the orders of the mine and handles their answers. A request leaves through a c2s member,
 * and the s2c method of the matching name takes the reply, in which 1 is success; any other result
 * is passed over in silence here. No handler changes the mine's record itself: that comes through
 * MinePto, which also ends the renewal when a record arrives.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { showTips } from "@/foundation/view/habits";
import { Renewal } from "@/startup/ads/Renewal";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { MINE_AD_ID, type MineCategory } from "./MineConst";
import { MinePto } from "./MinePto";
import { calls } from "./protocol";

/** What the player orders in the mine: miners sent and called home, and what is bought. */
export class MineOrdersPto {
  // ---- miners ------------------------------------------------------------------------------------------------------

  @c2s(calls)
  static rpc_server_mine_dispatch: Send<typeof calls.rpc_server_mine_dispatch>;
  @c2s(calls)
  static rpc_server_mine_anti_rob: Send<typeof calls.rpc_server_mine_anti_rob>;

  /** Makes the player's group at a point so large; 0 calls it home. */
  static rpcMineDispatch(areaId: string, category: MineCategory, index: number, miners: number): boolean {
    // The number of miners must stay the last argument, because the handler of the answer reads it
    // from there.
    return MineOrdersPto.rpc_server_mine_dispatch(areaId, category, index, miners);
  }

  @s2c(calls) static rpc_client_mine_dispatch(_areaId: string, result: number): void {
    // The answer does not carry the number of miners, so it is taken from the request being
    // answered: a last argument of 0 gives the tip for a recall, 5 the one for a dispatch. Without
    // a request found, the value is undefined and a success counts as a dispatch.
    const miners = PendingCall.answeredArgs(MineOrdersPto.rpc_server_mine_dispatch)?.at(-1);
    if (result === 1) showTips(miners === 0 ? "已撤回所有矿工" : "派遣成功");
  }

  /** The fight comes by itself. */
  @s2c(calls) static rpc_client_mine_anti_rob(): void {}

  // ---- purchases ---------------------------------------------------------------------------------------------------

  /** The refresh of the player's points. */
  static readonly refresh = new Renewal(
    MINE_AD_ID,
    () => [MineOrdersPto.rpc_server_refresh_all_mine],
    () => MinePto.rpc_server_mine_info(),
  );

  @c2s(calls) static rpc_server_buy_miner: Send<typeof calls.rpc_server_buy_miner>;
  @c2s(calls) static rpc_server_buy_energy: Send<typeof calls.rpc_server_buy_energy>;
  @c2s(calls)
  static rpc_server_unlock_pro_mine: Send<typeof calls.rpc_server_unlock_pro_mine>;
  @c2s(calls)
  static rpc_server_refresh_all_mine: Send<typeof calls.rpc_server_refresh_all_mine>;

  @s2c(calls) static rpc_client_buy_miner(result: number): void {
    if (result === 1) showTips("购买成功");
  }

  @s2c(calls) static rpc_client_buy_energy(result: number): void {
    if (result === 1) showTips("购买成功");
  }

  @s2c(calls) static rpc_client_unlock_pro_mine(result: number): void {
    if (result !== 1) return;
    showTips("解锁成功");
    // The answer holds only a result, so the mine is asked for again to learn of the unlocked
    // point.
    MinePto.rpc_server_mine_info();
  }

  @s2c(calls) static rpc_client_refresh_all_mine(result: number): void {
    if (result !== 1) return;
    showTips("刷新成功");
    // Unlike the unlock, this handler does not ask for the mine; that request is handed to the
    // renewal above.
    EventManager.Instance.emit(EventConfig.MINE_REFRESH_ALL_MINE);
  }
}
