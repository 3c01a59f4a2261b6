import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { ACT_Id } from "../ACT_Id";
import { PickMode } from "../PickMode";
import { lastEntry, setPickDots } from "../rules";
import { type DrawMiscRow, weeklyMisc } from "../weekly/rows";
import { WeeklyActPto } from "../weekly/WeeklyActPto";
import { checkExchangeRed, checkRankRed } from "../weekly/weeklyDots";
import { weeklyGame } from "../weekly/weeklyGames";
import { calls } from "./protocol";

/** The war simulation: picks drawn by weight, so many in each round. */
export class WarSimulatePto {
  private static info = { simuled: 0, progress: 0, round: 0, rankRwrdDrawed: 0 };
  /** Picks that the round still needed when the last request left: the new progress may come before its answer. */
  private static leftWhenAsked: number | undefined;

  static {
    weeklyGame(ACT_Id.WAR_SIMULATE, {
      round: () => WarSimulatePto.warSimulateRound,
      checkRed: () => WarSimulatePto.checkWarSimDoRed(),
      rankDrawed: () => WarSimulatePto.warSimRankRwrdDrawed,
    });
  }

  /** Its constants. */
  static get misc(): DrawMiscRow {
    return weeklyMisc(ACT_Id.WAR_SIMULATE);
  }

  /** Picks since the last certain reward. */
  static get warSimulateSimuled(): number {
    return WarSimulatePto.info.simuled;
  }

  /** Picks made in this round. */
  static get warSimulateProgress(): number {
    return WarSimulatePto.info.progress;
  }

  /** The round, from 1; 0 before the server has told. */
  static get warSimulateRound(): number {
    return WarSimulatePto.info.round;
  }

  /** 1 once the rank reward has been claimed. */
  static get warSimRankRwrdDrawed(): number {
    return WarSimulatePto.info.rankRwrdDrawed;
  }

  /** Picks that finish this round. */
  static get target(): number {
    return WeeklyActPto.misc.war_simul_round_target[WarSimulatePto.warSimulateRound - 1] ?? 0;
  }

  /** Picks that this round still lacks. */
  static get picksLeft(): number {
    return Math.max(0, WarSimulatePto.target - WarSimulatePto.warSimulateProgress);
  }

  /** Sets the dots of the picks. */
  static checkWarSimDoRed(): void {
    const { pickCost, multiTimes } = WarSimulatePto.misc;
    const canPick = WeeklyActPto.canPlay(ACT_Id.WAR_SIMULATE) && WarSimulatePto.picksLeft > 0;
    setPickDots(
      [RedDotConfig.WAR_SIM_DO_1, RedDotConfig.WAR_SIM_DO_10],
      canPick,
      lastEntry(pickCost),
      multiTimes,
    );
  }

  /** Asks for one pick or several; answers whether the request left. */
  static simulate(mode: PickMode): boolean {
    const isSent = WarSimulatePto.rpc_server_war_simulate_simul(mode);
    if (isSent) WarSimulatePto.leftWhenAsked = WarSimulatePto.picksLeft;
    return isSent;
  }

  @c2s(calls) static rpc_server_war_simulate_simul: Send<typeof calls.rpc_server_war_simulate_simul>;
  /** Begins the next round. */
  @c2s(calls) static rpc_server_war_simulate_iterate: Send<typeof calls.rpc_server_war_simulate_iterate>;

  @s2c(calls) static rpc_client_war_simulate_info(
    simuled: number,
    progress: number,
    round: number,
    rankRwrdDrawed: number,
  ): void {
    WarSimulatePto.info = { simuled, progress, round, rankRwrdDrawed };
    WarSimulatePto.checkWarSimDoRed();
    checkExchangeRed(ACT_Id.WAR_SIMULATE);
    checkRankRed(ACT_Id.WAR_SIMULATE);
    EventManager.Instance.emit(EventConfig.WAR_SIMULATE_INFO_UPDATE);
  }

  @s2c(calls) static rpc_client_war_simulate_simul(mode: PickMode, result: number): void {
    const left = WarSimulatePto.leftWhenAsked ?? WarSimulatePto.picksLeft;
    const picks = mode === PickMode.MULTI ? Math.min(WarSimulatePto.misc.multiTimes, left) : 1;
    WarSimulatePto.leftWhenAsked = undefined;
    if (result === 1) EventManager.Instance.emit(EventConfig.WAR_SIMULATE_MISSION, picks);
  }

  /** The new round comes in a push of its own. */
  @s2c(calls) static rpc_client_war_simulate_iterate(_result: number): void {}
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.WAR_SIMULATE_MISSION]: [picks: number];
  }
}
