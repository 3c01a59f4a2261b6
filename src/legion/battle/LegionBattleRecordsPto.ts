/*
 * Keeps the latest reports and results of the two turns as the server has sent them. A request
 * goes out through an rpc_server field, and the answer comes to the rpc_client handler of the same
 * name, which replaces the turn's entry and then emits an event that carries only the turn.
 * Readers fetch the data through the getters, where undefined means that no answer is stored.
 */
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { type BattleReport, calls, type MemberResult, type TurnResult } from "./protocol";

const TURNS = [1, 2];

/** The reports and the results of the legion battle's turns. */
export class LegionBattleRecordsPto {
  private static readonly reports = new Map<number, { attacks: BattleReport[]; defences: BattleReport[] }>();
  /**
   * Result and members share one entry, so the two getters cannot mix different answers for a
   * turn.
   */
  private static readonly results = new Map<number, { result: TurnResult; members: MemberResult[] }>();

  /** The attacks of a turn for kind 1, else its defences; nothing before they have come. */
  static getFightReports(turn: number, kind: number): BattleReport[] | undefined {
    // Any kind other than 1 gives the defences.
    return LegionBattleRecordsPto.reports.get(turn)?.[kind === 1 ? "attacks" : "defences"];
  }
  /** How a turn has ended. */
  static getFightResult(turn: number): TurnResult | undefined {
    return LegionBattleRecordsPto.results.get(turn)?.result;
  }
  /** What the members have added to it. */
  static getFightResultPlayerList(turn: number): MemberResult[] | undefined {
    return LegionBattleRecordsPto.results.get(turn)?.members;
  }

  /** Forgets them all. */
  static cleanRecords(): void {
    // Called by cleanContest too, so that the reports of a legion that was left do not show up in
    // the next one.
    LegionBattleRecordsPto.reports.clear();
    LegionBattleRecordsPto.results.clear();
  }

  @c2s(calls) static rpc_server_legion_battle_report: Send<typeof calls.rpc_server_legion_battle_report>;
  @c2s(calls) static rpc_server_legion_battle_fight_result: Send<
    typeof calls.rpc_server_legion_battle_fight_result
  >;

  @s2c(calls) static rpc_client_legion_battle_report(
    turn: number,
    attacks: BattleReport[],
    defences: BattleReport[],
  ): void {
    // Stored before the event, so that a listener can read the new lists at once. A turn such as 0
    // is not kept, but its event still goes out.
    if (TURNS.includes(turn)) LegionBattleRecordsPto.reports.set(turn, { attacks, defences });
    EventManager.Instance.emit(EventConfig.LEGION_BATTLE_FIGHT_REPORT, turn);
  }

  @s2c(calls) static rpc_client_legion_battle_fight_result(
    turn: number,
    result: TurnResult,
    members: MemberResult[],
  ): void {
    // Replaces the earlier answer for the turn, as a fight that was still running may have ended
    // since.
    if (TURNS.includes(turn)) LegionBattleRecordsPto.results.set(turn, { result, members });
    EventManager.Instance.emit(EventConfig.LEGION_BATTLE_FIGHT_RESULT, turn);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.LEGION_BATTLE_FIGHT_REPORT]: [turn: number];
    [EventConfig.LEGION_BATTLE_FIGHT_RESULT]: [turn: number];
  }
}
