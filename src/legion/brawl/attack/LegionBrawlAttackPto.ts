import { EventConfig } from "@/foundation/config/EventConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { closeViews } from "@/foundation/unlock/closeViews";
import { openView } from "@/foundation/view/habits";
import { GameConst } from "@/startup/config/GameConst";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { type BrawlAttr, type BrawlEnemy, type BrawlRival, calls } from "../protocol";

/** An attack of the brawl: the matched legion, its members and the boost. */
export class LegionBrawlAttackPto {
  private static enemy: BrawlEnemy | undefined;
  private static rivals: BrawlRival[] | undefined;

  /** The legion that is attacked, as it came last. */
  static get lbl(): BrawlEnemy | undefined {
    return LegionBrawlAttackPto.enemy;
  }
  /** Its members who may be challenged next. */
  static get lbb(): BrawlRival[] | undefined {
    return LegionBrawlAttackPto.rivals;
  }

  @c2s(calls) static rpc_server_legion_brawl_enemy_info: Send<
    typeof calls.rpc_server_legion_brawl_enemy_info
  >;
  @c2s(calls) static rpc_server_legion_brawl_property: Send<typeof calls.rpc_server_legion_brawl_property>;
  @c2s(calls)
  static rpc_server_legion_brawl_match_enemy: Send<typeof calls.rpc_server_legion_brawl_match_enemy>;
  @c2s(calls)
  static rpc_server_legion_brawl_select_prop: Send<typeof calls.rpc_server_legion_brawl_select_prop>;

  @s2c(calls) static rpc_client_legion_brawl_match_enemy(ok: number): void {
    // Over a fight that has begun meanwhile it has no place: from the hall the matched enemy is found all the same.
    if (ok && !GameConst.IS_IN_BATTLE) openView(ViewConfig.LEGION_BRAWL_MATCH);
  }

  @s2c(calls) static rpc_client_legion_brawl_enemy_info(enemy: BrawlEnemy): void {
    LegionBrawlAttackPto.enemy = enemy;
    EventManager.Instance.emit(EventConfig.LEGION_BRAWL_ENEMY_INFO_UPDATE);
  }

  @s2c(calls) static rpc_client_legion_brawl_battle_list(rivals: BrawlRival[]): void {
    LegionBrawlAttackPto.rivals = rivals;
    EventManager.Instance.emit(EventConfig.LEGION_BRAWL_ENEMY_LIST_UPDATE);
  }

  @s2c(calls) static rpc_client_legion_brawl_select_prop(_propIdx: number, ok: number): void {
    if (ok) closeViews(ViewConfig.LEGION_BRAWL_BUFF);
  }

  @s2c(calls) static rpc_client_legion_brawl_property(attrs: BrawlAttr[]): void {
    EventManager.Instance.emit(EventConfig.LEGION_BRAWL_ATTR_UPDATE, attrs);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.LEGION_BRAWL_ATTR_UPDATE]: [attrs: BrawlAttr[]];
  }
}
