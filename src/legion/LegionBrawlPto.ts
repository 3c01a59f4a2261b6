import { EventConfig } from "@/foundation/config/EventConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { ServerTime } from "@/foundation/service/ServerTime";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { Stage } from "@/foundation/unlock/Stage";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { GameConst } from "@/startup/config/GameConst";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { type BrawlRank, type BrawlTurn, type BrawlUser, calls } from "./protocol";

const BATTLE = 2;
const SETTLEMENT = 3;
const WEEK = 7 * 86400;
/** Seconds that the server is given to turn a phase before it is asked. */
const MARGIN = 4;

/** The legion brawl, in which legions of several servers attack one another. */
export class LegionBrawlPto {
  /** The player's side and the opponent's after the last fight. */
  static fightResult: { avatar: string; name: string; score: number; totalScore: number }[] | undefined;

  private static _turn: BrawlTurn | undefined;
  private static _user: BrawlUser | undefined;
  private static _rank: BrawlRank | undefined;

  static {
    FuncOpenManager.ins.whenOpened(UnLockConfig.LEGION_BRAWL, () => LegionBrawlPto.reqTurn());
    FeatureLinks.enterLegionBrawl = () => LegionBrawlPto.rpc_server_legion_brawl_user_info(1);
  }

  /** The turn that runs or comes next; nothing before the server has told. */
  static get lbt(): BrawlTurn | undefined {
    return LegionBrawlPto._turn;
  }
  /** The player's own brawl; nothing before the server has told. */
  static get lbu(): BrawlUser | undefined {
    return LegionBrawlPto._user;
  }
  /** Places of player and legion; nothing before the server has told. */
  static get lur(): BrawlRank | undefined {
    return LegionBrawlPto._rank;
  }

  /** Whether the player's legion takes part now, in the battle or its settlement. */
  static isShow(): boolean {
    const turn = LegionBrawlPto._turn;
    if (!turn || !GameConst.LEGION_ID || openLock(UnLockConfig.LEGION_BRAWL)) return false;
    return turn.battleTs.startTs <= ServerTime.now() && ServerTime.now() < turn.settleTs.endTs;
  }

  private static reqTurn() {
    LegionBrawlPto.rpc_server_legion_brawl_turn_info();
  }

  @c2s(calls) static rpc_server_legion_brawl_turn_info: Send<typeof calls.rpc_server_legion_brawl_turn_info>;
  @c2s(calls) static rpc_server_legion_brawl_user_info: Send<typeof calls.rpc_server_legion_brawl_user_info>;

  @s2c(calls) static rpc_client_legion_brawl_turn_info(turn: BrawlTurn): void {
    const isFirst = !LegionBrawlPto._turn;
    if (isFirst && [BATTLE, SETTLEMENT].includes(turn.state))
      LegionBrawlPto.rpc_server_legion_brawl_user_info(0);
    LegionBrawlPto._turn = turn;
    EventManager.Instance.emit(EventConfig.LEGION_BRAWL_SHOW_UPDATE);

    const { battleTs, settleTs } = turn;
    const changes = turn.state
      ? [battleTs.startTs, settleTs.startTs, settleTs.endTs]
      : [battleTs.startTs + WEEK];
    const next = changes.find((time) => ServerTime.now() < time);
    const timers = GlobalSchedule.Instance;
    timers.unscheduleByRealTime(LegionBrawlPto.reqTurn);
    if (next) timers.scheduleOnceByRealTime(LegionBrawlPto.reqTurn, next - ServerTime.now() + MARGIN);
  }

  @s2c(calls) static rpc_client_legion_brawl_user_info(_flag: number, user: BrawlUser): void {
    LegionBrawlPto._user = user;
    EventManager.Instance.emit(EventConfig.LEGION_BRAWL_USER_INFO_UPDATE);
  }

  @s2c(calls) static rpc_client_legion_brawl_user_rank(flag: number, rank: BrawlRank): void {
    LegionBrawlPto._rank = rank;
    EventManager.Instance.emit(EventConfig.LEGION_BRAWL_USER_RANK_UPDATE);
    if (flag !== 1) return;
    const isIdle = LegionBrawlPto._turn?.state === SETTLEMENT || !LegionBrawlPto._user?.enemyLid;
    Stage.views.showView(isIdle ? ViewConfig.LEGION_BRAWL : ViewConfig.LEGION_BRAWL_BATTLE);
  }
}
