import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { ServerTime } from "@/foundation/service/ServerTime";
import { tableRow } from "@/foundation/service/tables";
import { getInt64 } from "@/foundation/text/NumberText";
import { keepDots } from "@/foundation/unlock/keepDots";
import { lightIfOpen } from "@/foundation/unlock/lightIfOpen";
import { dailyRequests } from "@/home/checkin/dailyRequests";
import { MissionNews } from "@/home/missions/MissionNews";
import { isSelf } from "@/home/player/isSelf";
import { UserCmdPto } from "@/startup/login/UserCmdPto";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { LegionPto } from "../LegionPto";
import { type BossRankRow, calls, type LegionBossInfo } from "./protocol";
import { type BossMiscRow, type BossRow, type BossStepRow, isBossDay } from "./rows";

/** The boss that a legion fights together. */
export class LegionBossPto {
  /** The boss of this day; nothing before the server has told, and outside a legion. */
  static bossInfo: LegionBossInfo | undefined;
  /** The members by their damage. */
  static rankList: BossRankRow[] = [];

  static {
    dailyRequests.register({
      rank: 23,
      when: () => LegionPto.inLegion(),
      fun: () => LegionBossPto.rpc_server_legion_boss_info(),
    });
    keepDots(UnLockConfig.LEGION, LegionBossPto.checkRed);
    UserCmdPto.onCommonTips(CommonTipsConfig.LEGION_BOSS, LegionBossPto.checkRed);
  }

  /** What holds for all fights. */
  static get legionBossMisc(): BossMiscRow {
    return tableRow<BossMiscRow>(TableConfig.INFO_LEGION_BOSS_MISC, 1)!;
  }

  /** Who a boss is. */
  static getLegionBoss(key: number): BossRow | undefined {
    return tableRow(TableConfig.INFO_LEGION_BOSS, key);
  }

  /** A layer of damage. */
  static getLegionBossStep(key: number): BossStepRow | undefined {
    return tableRow(TableConfig.INFO_LEGION_BOSS_STEP, key);
  }

  /** The value of a damage as it travels. */
  static getTotal(damage: readonly number[]): number {
    return getInt64(damage);
  }

  /** Whether the boss can be fought today. */
  static get isOpen(): boolean {
    return isBossDay(LegionBossPto.legionBossMisc, ServerTime.now());
  }

  /** The player's row among the members, if there is one. */
  static get selfInfo(): BossRankRow | undefined {
    return LegionBossPto.rankList.find(({ uid }) => isSelf(uid));
  }

  /** Server time in seconds at which the first cheer that still lasts began; 0 without one. */
  static get buffTime(): number {
    return LegionBossPto.lastingCheers[0] ?? 0;
  }

  /** How many cheers still last. */
  static get buffNum(): number {
    return LegionBossPto.lastingCheers.length;
  }

  private static get lastingCheers() {
    const since = ServerTime.now() - LegionBossPto.legionBossMisc.cheerKeepTime;
    return LegionBossPto.bossInfo?.cheers.filter((start) => start > since) ?? [];
  }

  /** Forgets the boss of a legion that the player has left. */
  static cleanLegionBoss(): void {
    LegionBossPto.bossInfo = undefined;
    const { LEGION_BOSS_FIGHT, LEGION_BOSS_ACHIEVE, LEGION_BOSS_REWARD } = RedDotConfig;
    for (const path of [LEGION_BOSS_FIGHT, LEGION_BOSS_ACHIEVE, LEGION_BOSS_REWARD]) light(path, false);
  }

  @c2s(calls) static rpc_server_legion_boss_info: Send<typeof calls.rpc_server_legion_boss_info>;
  @c2s(calls) static rpc_server_legion_boss_rank: Send<typeof calls.rpc_server_legion_boss_rank>;
  @c2s(calls)
  static rpc_server_legion_boss_fight: Send<typeof calls.rpc_server_legion_boss_fight>;
  @c2s(calls)
  static rpc_server_legion_boss_cheer: Send<typeof calls.rpc_server_legion_boss_cheer>;
  @c2s(calls)
  static rpc_server_legion_boss_reward: Send<typeof calls.rpc_server_legion_boss_reward>;

  @s2c(calls) static rpc_client_legion_boss_info(info: LegionBossInfo): void {
    LegionBossPto.bossInfo = info;
    EventManager.Instance.emit(EventConfig.LEGION_BOSS_UPDATE);
    LegionBossPto.checkRed();
  }

  @s2c(calls) static rpc_client_legion_boss_rank(rows: BossRankRow[]): void {
    LegionBossPto.rankList = rows;
    EventManager.Instance.emit(EventConfig.LEGION_BOSS_RANK);
  }

  // What these three have changed comes with the next record.
  @s2c(calls) static rpc_client_legion_boss_fight(): void {}
  @s2c(calls) static rpc_client_legion_boss_cheer(): void {}
  @s2c(calls) static rpc_client_legion_boss_reward(): void {}

  /** Sets the red dots. While the boss rests his door is closed, and nothing behind it can be claimed. */
  private static checkRed() {
    const { isOpen, bossInfo } = LegionBossPto;
    const hasChests = !!UserCmdPto.commonTipsMap.get(CommonTipsConfig.LEGION_BOSS);
    light(RedDotConfig.LEGION_BOSS_FIGHT, isOpen && (bossInfo?.lastChallengeTimes ?? 0) > 0);
    lightIfOpen(UnLockConfig.LEGION, RedDotConfig.LEGION_BOSS_REWARD, isOpen && hasChests);
    MissionNews.updateTaskRed();
  }
}
