import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { firstRequests } from "@/startup/requestQueue";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type TreasureInfo, type TreasureRecruitInfo } from "./protocol";

/** The player's treasures, and the appraisal in which new ones are drawn. */
export class TreasureMainPto {
  /** How far the next certain prize is; nothing before the server has told. */
  static recruitInfo: TreasureRecruitInfo | undefined;

  private static readonly _treasures = new Map<number, TreasureInfo>();

  static {
    firstRequests.register({ rank: 8, fun: () => TreasureMainPto.rpc_server_treasure_recruit_info() });
  }

  /** A treasure of the player, or nothing. */
  static getTreasure(tid: number): TreasureInfo | undefined {
    return TreasureMainPto._treasures.get(tid);
  }

  @c2s(calls) static rpc_server_treasure_recruit_info: Send<typeof calls.rpc_server_treasure_recruit_info>;

  /** Draws once or five times. */
  @c2s(calls) static rpc_server_treasure_recruit: Send<typeof calls.rpc_server_treasure_recruit>;

  @s2c(calls) static rpc_client_treasure_all_info(treasures: TreasureInfo[]): void {
    for (const treasure of treasures) TreasureMainPto._treasures.set(treasure.tid, treasure);
  }

  @s2c(calls) static rpc_client_treasure_recruit_info(info: TreasureRecruitInfo): void {
    TreasureMainPto.recruitInfo = info;
    EventManager.Instance.emit(EventConfig.TREASURE_RECRUIT_INFO_UPDATE);
  }
}
