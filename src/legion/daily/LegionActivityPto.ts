import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { keepDots } from "@/foundation/unlock/keepDots";
import { lightIfOpen } from "@/foundation/unlock/lightIfOpen";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { Mission_Type } from "@/home/missions/MissionConst";
import { BoxState, type ScoreBox, scoreBoxes } from "@/home/missions/scoreBoxes";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { LegionPto } from "../LegionPto";
import { legionMisc } from "../rows";
import { calls } from "./protocol";

/** The legion's activity of a day, its rewards and its gift. */
export class LegionActivityPto {
  private static _active: number | undefined;
  private static _giftBought: number | undefined;
  private static _drawedActiveReward: number[] | undefined;

  static {
    keepDots(UnLockConfig.LEGION, LegionActivityPto.checkMissionScoreRed);
    keepDots(UnLockConfig.LEGION, LegionActivityPto.checkMissionGiftRed);
  }

  /** Puts out the dots of what only members have, when the player has left. */
  static cleanDaily(): void {
    const { LEGION_MISSION_SCORE, LEGION_MISSION_RECEIVE, LEGION_MISSION_GIFT } = RedDotConfig;
    for (const path of [LEGION_MISSION_SCORE, LEGION_MISSION_RECEIVE, LEGION_MISSION_GIFT])
      light(path, false);
  }

  /** The legion's activity score of this day; nothing before the server has told. */
  static get active(): number | undefined {
    return LegionActivityPto._active;
  }
  /** 1 once the day's gift has been bought. */
  static get giftBought(): number | undefined {
    return LegionActivityPto._giftBought;
  }
  /** Scores whose reward the player has taken. */
  static get drawedActiveReward(): number[] | undefined {
    return LegionActivityPto._drawedActiveReward;
  }

  /** The rewards along the activity bar; none until score and claims are known. */
  static get activeBoxes(): ScoreBox[] {
    const { _active: value, _drawedActiveReward: took } = LegionActivityPto;
    if (value === undefined || !took) return [];
    return scoreBoxes({ type: Mission_Type.LEGION_TASK, grade: PlayerProgress.grade(), value, took });
  }

  /**
   * Whether the activity has brought the gift's price down.
   * Reckoned twice: here and in standin/server/legion/daily.ts.
   */
  static get isGiftReduced(): boolean {
    return (LegionActivityPto._active ?? 0) >= legionMisc().giftDiscountActive;
  }

  /** Lights the dot while a reward of the activity bar waits. */
  static checkMissionScoreRed(): void {
    const isReady = LegionActivityPto.activeBoxes.some(({ state }) => state === BoxState.READY);
    lightIfOpen(UnLockConfig.LEGION, RedDotConfig.LEGION_MISSION_SCORE, LegionPto.inLegion() && isReady);
  }

  /** Lights the dot while the gift can be had for its reduced price. */
  static checkMissionGiftRed(): void {
    lightIfOpen(
      UnLockConfig.LEGION,
      RedDotConfig.LEGION_MISSION_GIFT,
      LegionActivityPto.isGiftReduced && LegionActivityPto._giftBought === 0,
    );
  }

  @c2s(calls) static rpc_server_legion_active_info: Send<typeof calls.rpc_server_legion_active_info>;
  @c2s(calls) static rpc_server_legion_active_drawed: Send<typeof calls.rpc_server_legion_active_drawed>;
  @c2s(calls)
  static rpc_server_legion_active_draw_reward: Send<typeof calls.rpc_server_legion_active_draw_reward>;
  @c2s(calls)
  static rpc_server_legion_active_buy_gift: Send<typeof calls.rpc_server_legion_active_buy_gift>;

  @s2c(calls) static rpc_client_legion_active_info(giftBought: number, active: number): void {
    LegionActivityPto._giftBought = giftBought;
    LegionActivityPto._active = active;
    EventManager.Instance.emit(EventConfig.LEGION_ACTIVE_INFO_UPDATE);
    LegionActivityPto.checkMissionScoreRed();
    LegionActivityPto.checkMissionGiftRed();
  }

  @s2c(calls) static rpc_client_legion_active_drawed(scores: number[]): void {
    LegionActivityPto._drawedActiveReward = scores;
    LegionActivityPto.checkMissionScoreRed();
    EventManager.Instance.emit(EventConfig.LEGION_ACTIVE_REWARD_UPDATE);
  }

  /** The claim shows in the next list of claimed scores. */
  @s2c(calls) static rpc_client_legion_active_draw_reward(): void {}

  @s2c(calls) static rpc_client_legion_active_buy_gift(result: number): void {
    if (result === 1) LegionActivityPto._giftBought = 1;
    EventManager.Instance.emit(EventConfig.LEGION_GIFT_UPDATE);
    LegionActivityPto.checkMissionGiftRed();
  }
}
