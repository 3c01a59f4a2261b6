import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ShopType, ViewConfig } from "@/foundation/config/ViewConfig";
import { Deadline } from "@/foundation/service/Deadline";
import { EventManager } from "@/foundation/service/EventManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import { tableRow } from "@/foundation/service/tables";
import { DAY } from "@/foundation/text/DurationText";
import { closeViews } from "@/foundation/unlock/closeViews";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { FuncOpenManager } from "@/foundation/unlock/FuncOpenManager";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { openView } from "@/foundation/view/habits";
import { ViewManager } from "@/foundation/view/ViewManager";
import { MarketPto } from "@/shop/market/MarketPto";
import { GameConst } from "@/startup/config/GameConst";
import { firstRequests } from "@/startup/requestQueue";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { LegionPto } from "../LegionPto";
import { checkPlayerRed, checkShopRed, onShopUpdate } from "./brawlDots";
import {
  type BrawlFighter,
  type BrawlMatchEnd,
  type BrawlRank,
  type BrawlTurn,
  type BrawlUser,
  calls,
} from "./protocol";
import { type BrawlMiscRow, BrawlState } from "./rows";

const WEEK = 7 * DAY;
/** Seconds that the server is given to turn a phase, and to begin a week's turn, before it is asked. */
const MARGIN = 4;
const WEEK_MARGIN = 5;
/** Seconds between two questions for a turn that is overdue. */
const OVERDUE_PAUSE = 60;

/** The legion brawl, in which legions of several servers attack one another. */
export class LegionBrawlPto {
  private static turn: BrawlTurn | undefined;
  private static user: BrawlUser | undefined;
  private static rank: BrawlRank | undefined;
  private static _fightResult: [mine: BrawlFighter, enemy: BrawlFighter] | undefined;
  private static readonly nextTurn = new Deadline(() => LegionBrawlPto.reqTurn());
  private static readonly battleEnd = new Deadline(() =>
    EventManager.Instance.emit(EventConfig.LEGION_BRAWL_SHOW_UPDATE),
  );
  private static readonly battleStart = new Deadline(() => LegionBrawlPto.onStartHandler());
  private static readonly settlementEnd = new Deadline(() => LegionBrawlPto.onEndHandler());
  private static readonly recovery = new Deadline(() => LegionBrawlPto.reqUser());

  /** An attack that is over and whose result the player has still to see. */
  static lbme: BrawlMatchEnd | undefined;
  /** 1 while the player wants fights settled without watching them. */
  static skipFight = 0;
  /** Whether the result of such a fight is still to be seen. */
  static getSkipFightRet = false;

  static {
    FuncOpenManager.ins.whenOpened(UnLockConfig.LEGION_BRAWL, () => LegionBrawlPto.reqTurn());
    // The legion asks for the turn itself, unless its record came before the level that opens the brawl.
    const isMissing = () =>
      LegionPto.inLegion() && !LegionBrawlPto.turn && !openLock(UnLockConfig.LEGION_BRAWL);
    firstRequests.register({ rank: 14, when: isMissing, fun: LegionBrawlPto.reqTurn });
    EventManager.Instance.on(EventConfig.GAME_RECONNECT, LegionBrawlPto.askAgain, LegionBrawlPto);
    EventManager.Instance.on(EventConfig.MARKET_INFO_UPDATE, (type) => onShopUpdate(type), LegionBrawlPto);
    FeatureLinks.enterLegionBrawl = () => LegionBrawlPto.rpc_server_legion_brawl_user_info(1);
  }

  /** What holds for every turn. */
  static get misc(): BrawlMiscRow {
    return tableRow<BrawlMiscRow>(TableConfig.INFO_LEGION_BRAWL_MISC, 1)!;
  }

  // ---- the turn ----------------------------------------------------------------------------------------------------

  /** The turn that runs or comes next; nothing before the server has told. */
  static get lbt(): BrawlTurn | undefined {
    return LegionBrawlPto.turn;
  }

  /** Whether the player's legion takes part now, in the battle or its settlement. */
  static isShow(): boolean {
    const turn = LegionBrawlPto.turn;
    if (!turn || !GameConst.LEGION_ID || openLock(UnLockConfig.LEGION_BRAWL)) return false;
    return turn.battleTs.startTs <= ServerTime.now() && ServerTime.now() < turn.settleTs.endTs;
  }

  /** Whether it can attack now. */
  static isBattle(): boolean {
    const turn = LegionBrawlPto.turn;
    return (
      turn?.state === BrawlState.Battle && ServerTime.now() < turn.battleTs.endTs && LegionBrawlPto.isShow()
    );
  }

  /** Asks for the turn. */
  static reqTurn(): void {
    LegionBrawlPto.rpc_server_legion_brawl_turn_info();
  }

  /** The battle has begun; the answer leads to all else that is new. */
  static onStartHandler(): void {
    LegionBrawlPto.skipFight = 0;
    LegionBrawlPto.reqTurn();
  }

  /** The settlement is over. */
  static onEndHandler(): void {
    const { LEGION_BRAWL, LEGION_BRAWL_BATTLE, LEGION_BRAWL_BUFF, LEGION_BRAWL_SHOP } = ViewConfig;
    closeViews(LEGION_BRAWL, LEGION_BRAWL_BATTLE, LEGION_BRAWL_BUFF, LEGION_BRAWL_SHOP);
    LegionBrawlPto.skipFight = 0;
    LegionBrawlPto.reqTurn();
    checkPlayerRed();
    checkShopRed();
  }

  @c2s(calls) static rpc_server_legion_brawl_turn_info: Send<typeof calls.rpc_server_legion_brawl_turn_info>;

  @s2c(calls) static rpc_client_legion_brawl_turn_info(turn: BrawlTurn): void {
    const before = LegionBrawlPto.turn;
    const isNew = turn.battleTs.startTs !== before?.battleTs.startTs || turn.state !== before.state;
    LegionBrawlPto.turn = turn;
    if (isNew && [BrawlState.Battle, BrawlState.Settlement].includes(turn.state)) {
      MarketPto.fetch(ShopType.LEGION_BRAWL);
      LegionBrawlPto.reqUser();
    }
    checkPlayerRed();
    EventManager.Instance.emit(EventConfig.LEGION_BRAWL_SHOW_UPDATE);
    LegionBrawlPto.awaitNextPhase(turn);
  }

  private static awaitNextPhase({ state, battleTs, settleTs }: BrawlTurn) {
    const now = ServerTime.now();
    if (state === BrawlState.None) {
      const due = battleTs.startTs + WEEK + WEEK_MARGIN;
      LegionBrawlPto.nextTurn.at(due > now ? due : now + OVERDUE_PAUSE);
      return;
    }
    if (now < battleTs.endTs) LegionBrawlPto.battleEnd.at(battleTs.endTs);
    LegionBrawlPto.nextTurn.cancel();
    LegionBrawlPto.battleStart.cancel();
    LegionBrawlPto.settlementEnd.cancel();
    // The server may need longer to turn a phase: then it is asked for the one that is due.
    const { nextTurn, battleStart, settlementEnd } = LegionBrawlPto;
    if (now < battleTs.startTs) battleStart.at(battleTs.startTs + MARGIN);
    else if (now < settleTs.startTs)
      nextTurn.askAt(state < BrawlState.Battle ? battleTs.startTs : settleTs.startTs + MARGIN);
    else if (now < settleTs.endTs) {
      settlementEnd.at(settleTs.endTs + MARGIN);
      if (state < BrawlState.Settlement) nextTurn.askAt(settleTs.startTs);
    }
  }

  // ---- the player --------------------------------------------------------------------------------------------------

  /** The player's own brawl; nothing before the server has told. */
  static get lbu(): BrawlUser | undefined {
    return LegionBrawlPto.user;
  }
  /** Places of player and legion; nothing before the server has told. */
  static get lur(): BrawlRank | undefined {
    return LegionBrawlPto.rank;
  }

  /** Asks for both, without opening a screen. */
  static reqUser(): void {
    LegionBrawlPto.rpc_server_legion_brawl_user_info(0);
  }

  /** The answer to a match, a claim or a purchase may have been lost. */
  private static askAgain() {
    if (!LegionBrawlPto.isShow()) return;
    LegionBrawlPto.reqUser();
    MarketPto.fetch(ShopType.LEGION_BRAWL);
  }

  @c2s(calls) static rpc_server_legion_brawl_user_info: Send<typeof calls.rpc_server_legion_brawl_user_info>;

  @s2c(calls) static rpc_client_legion_brawl_user_info(_flag: number, user: BrawlUser): void {
    LegionBrawlPto.user = user;
    EventManager.Instance.emit(EventConfig.LEGION_BRAWL_USER_INFO_UPDATE);
    checkPlayerRed();
    LegionBrawlPto.recovery.askAt(user.tlRecoverTs);
  }

  @s2c(calls) static rpc_client_legion_brawl_user_rank(flag: number, rank: BrawlRank): void {
    const { turn, user } = LegionBrawlPto;
    LegionBrawlPto.rank = rank;
    EventManager.Instance.emit(EventConfig.LEGION_BRAWL_USER_RANK_UPDATE);
    if (flag === 1 && turn && !GameConst.IS_IN_BATTLE) {
      const isIdle = turn.state === BrawlState.Settlement || !user?.enemyLid;
      const screen = isIdle ? ViewConfig.LEGION_BRAWL : ViewConfig.LEGION_BRAWL_BATTLE;
      ViewManager.Instance.uncover(screen);
      openView(screen);
    }
    checkPlayerRed();
  }

  // ---- how fights end ----------------------------------------------------------------------------------------------

  /** The two sides of the last fight. */
  static get fightResult(): [mine: BrawlFighter, enemy: BrawlFighter] | undefined {
    return LegionBrawlPto._fightResult;
  }

  @c2s(calls)
  static rpc_server_legion_brawl_fight: Send<typeof calls.rpc_server_legion_brawl_fight>;
  @c2s(calls)
  static rpc_server_legion_brawl_one_key_fight: Send<typeof calls.rpc_server_legion_brawl_one_key_fight>;

  @s2c(calls) static rpc_client_legion_brawl_fight(_ok: number, _uid: number, skipped: number): void {
    if (skipped === 1) LegionBrawlPto.getSkipFightRet = true;
  }

  @s2c(calls) static rpc_client_legion_brawl_battle_result(mine: BrawlFighter, enemy: BrawlFighter): void {
    LegionBrawlPto._fightResult = [mine, enemy];
  }

  /** The score comes with the player's record. */
  @s2c(calls) static rpc_client_legion_brawl_battle_score(): void {}

  /**
   * While the player watches a fight or its result, the screen that comes next shows the end. So it needs no queue: what a
   * fight clears away, that screen shows, too.
   */
  @s2c(calls) static rpc_client_legion_brawl_match_end(end: BrawlMatchEnd): void {
    LegionBrawlPto.lbme = end;
    const isBusy = LegionBrawlPto.getSkipFightRet || GameConst.IS_IN_BATTLE;
    if (!isBusy && ViewManager.Instance.getView(ViewConfig.LEGION_BRAWL_BATTLE))
      openView(ViewConfig.LEGION_BRAWL_RESULT);
  }

  @s2c(calls) static rpc_client_legion_brawl_confire_match_end(ok: number): void {
    if (ok) closeViews(ViewConfig.LEGION_BRAWL_RESULT);
  }
}
