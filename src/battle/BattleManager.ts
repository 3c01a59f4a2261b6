import type { ViewInfo } from "@/foundation/config/ViewConfig";
import type { BattleType } from "./BattleType";
import { GamePto } from "./GamePto";
import { PvpPto } from "./PvpPto";
import { VisitPto } from "./VisitPto";

/** A view that opens again after a fight, with what it was open with. */
export interface ViewAfterFight {
  view: ViewInfo;
  param?: unknown;
}

/** Leads the player into a fight and out of it. */
export class BattleManager {
  static readonly Instance = new BattleManager();

  /** Views that the last fight leaves to open; the home screen takes them from the front. */
  readonly exitFightOpenViews: ViewAfterFight[] = [];
  /** Number of the frame replayed last. */
  battleFrame = 0;
  /** Whether the replay is catching up. */
  isChaseFrame = false;
  /** Whether the loading screen covers a way into or out of a fight. */
  isBattleLoading = false;

  /** The jump to take after the last fight, in place of those views. */
  get goId(): number | undefined {
    return undefined;
  }

  /** The kind of the current or the last fight. */
  getBattleType(): BattleType {
    return GamePto.battleType;
  }

  /** Asks for the next stage of the chapter road. */
  gotoPvEUnify(): void {}

  /** Challenges a player of the season's ladder. */
  gotoPvPMatch(_challenger: { rank: number; fightStatus: number } | undefined, _skipFight: number): void {}

  /** Searches a base to besiege. */
  gotoPvPSiege(): void {
    if (!PvpPto.checkPvpSiegeCon()) return;
    PvpPto.isRevenge = false;
    PvpPto.rpc_server_pvp_search();
  }

  /** Besieges the player of a record of the own defence. */
  gotoPvPSiegeRevenge(uid: number, repId: number): void {
    PvpPto.isRevenge = true;
    PvpPto.sendPvpRevenge(uid, repId);
  }

  /** Attacks a friend's defence. */
  gotoFriendBattle(uid: number): void {
    VisitPto.rpc_server_visit_fight(uid);
  }

  /** Attacks the player's own defence. */
  gotoFightSelf(): void {
    VisitPto.rpc_server_visit_fight_self();
  }
}
