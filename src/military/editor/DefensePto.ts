import type { Component } from "@/engine/Component";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { Replies } from "@/startup/rpc/Replies";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type DefenseEntry } from "../protocol";

/** The layout of the player's base as the server keeps it, and the one that it recommends. */
export class DefensePto {
  /** Changes that a fight has taken out of the player's hands. */
  static draft: DefenseEntry[] | undefined;

  private static saved: DefenseEntry[] = [];
  private static recommended: DefenseEntry[] = [];
  private static readonly saves = new Replies<boolean>();

  /** The saved layout. */
  static getDefenseData(): readonly DefenseEntry[] {
    return DefensePto.saved;
  }

  /** The recommended layout, once it has been asked for. */
  static getRecommData(): readonly DefenseEntry[] {
    return DefensePto.recommended;
  }

  @s2c(calls) static rpc_client_defense_info(entries: DefenseEntry[]): void {
    DefensePto.saved = entries;
    EventManager.Instance.emit(EventConfig.DEFENSE_FORAMT_DATA_UPDATE);
  }

  /** Sends a whole layout, and tells whether it was kept, unless the owner is gone by then. */
  static sendDefenseSave(
    entries: DefenseEntry[],
    onAnswer: (isKept: boolean) => void,
    owner: Component,
  ): void {
    DefensePto.rpc_server_defense_save(entries);
    DefensePto.saves.expect(onAnswer, owner);
  }

  @c2s(calls) static rpc_server_defense_save: Send<typeof calls.rpc_server_defense_save>;

  @s2c(calls) static rpc_client_defense_save(result: number): void {
    DefensePto.saves.give(result === 1);
    if (result === 1) EventManager.Instance.emit(EventConfig.DEFENSE_UPDATE_MISSION);
  }

  @c2s(calls) static rpc_server_fetch_cur_recommend_defense: Send<
    typeof calls.rpc_server_fetch_cur_recommend_defense
  >;

  @s2c(calls) static rpc_client_fetch_cur_recommend_defense(entries: DefenseEntry[]): void {
    DefensePto.recommended = entries;
    EventManager.Instance.emit(EventConfig.DEFENSE_RECOMM_DATA_UPDATE);
  }
}
