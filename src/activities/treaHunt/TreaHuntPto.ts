/*
 * Keeps the player's state in the treasure hunt and turns server pushes into red dots and events.
 * An info push replaces the stored state first and only then refreshes dots and tells listeners,
 * so that they read the new values through the getters. The answer to a pick changes no state
 * here; it only reports finished picks to the missions.
 */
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

/** The treasure hunt: picks drawn by weight, with vaults that open one after another. */
export class TreaHuntPto {
  /**
   * Each info push replaces this object whole; the zeros stand until the first one.
   */
  private static info = { hunted: 0, round: 0, rankRwrdDrawed: 0 };

  /**
   * The entries are functions, so the shared weekly code reads the state at the time of its call
   * and not as it was at registration.
   */
  static {
    weeklyGame(ACT_Id.TREA_HUNT, {
      round: () => TreaHuntPto.treaHuntRound,
      checkRed: () => TreaHuntPto.checkTreaHuntDoHuntRed(),
      rankDrawed: () => TreaHuntPto.treaHuntRankRwrdDrawed,
    });
  }

  /** Its constants. */
  static get misc(): DrawMiscRow {
    return weeklyMisc(ACT_Id.TREA_HUNT);
  }

  /** Picks since the last certain reward. */
  static get treaHuntCurHunted(): number {
    return TreaHuntPto.info.hunted;
  }

  /** The level of the highest open vault; 0 before the server has told. */
  static get treaHuntRound(): number {
    return TreaHuntPto.info.round;
  }

  /** 1 once the rank reward has been claimed. */
  static get treaHuntRankRwrdDrawed(): number {
    return TreaHuntPto.info.rankRwrdDrawed;
  }

  /** Sets the dots of the picks. */
  static checkTreaHuntDoHuntRed(): void {
    const { pickCost, multiTimes } = TreaHuntPto.misc;
    const dots = [RedDotConfig.TREA_HUNT_DO_1, RedDotConfig.TREA_HUNT_DO_10];
    // The dots follow the last entry of `pickCost`, the same price that the page offers.
    setPickDots(dots, WeeklyActPto.canPlay(ACT_Id.TREA_HUNT), lastEntry(pickCost), multiTimes);
  }

  @c2s(calls) static rpc_server_trea_hunting_hunt: Send<typeof calls.rpc_server_trea_hunting_hunt>;

  @s2c(calls) static rpc_client_trea_hunting_info(
    hunted: number,
    round: number,
    rankRwrdDrawed: number,
  ): void {
    // Must be worked out before `info` is replaced, or the rounds would always be equal. The first
    // push counts as new too: a pushed round 1 differs from the initial 0.
    const isNewRound = round !== TreaHuntPto.treaHuntRound;
    TreaHuntPto.info = { hunted, round, rankRwrdDrawed };
    if (isNewRound) EventManager.Instance.emit(EventConfig.ACT_EXCHANGE_ROUND_UPDATE);
    TreaHuntPto.checkTreaHuntDoHuntRed();
    checkExchangeRed(ACT_Id.TREA_HUNT);
    checkRankRed(ACT_Id.TREA_HUNT);
    EventManager.Instance.emit(EventConfig.TREA_HUNT_INFO_UPDATE);
  }

  @s2c(calls) static rpc_client_trea_hunting_hunt(mode: PickMode, result: number): void {
    // The answer carries the mode but no count, so a multiple pick is counted as `multiTimes` and
    // any other as 1.
    const picks = mode === PickMode.MULTI ? TreaHuntPto.misc.multiTimes : 1;
    if (result === 1) EventManager.Instance.emit(EventConfig.TREA_HUNT_HUNT_MISSION, picks);
  }
}

/**
 * Types the event's payload, so emitters and listeners agree on a single number of picks.
 */
declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.TREA_HUNT_HUNT_MISSION]: [picks: number];
  }
}
