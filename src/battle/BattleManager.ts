import { EventConfig } from "@/foundation/config/EventConfig";
import { hear, showTips } from "@/foundation/view/habits";
import { ItemId } from "@/home/items/ItemId";
import { ItemPto } from "@/home/items/ItemPto";
import { DefenceWarPto } from "@/military/pavilion/DefenceWarPto";
import { PvePto } from "@/pve/road/PvePto";
import { TrialPto } from "@/pve/trial/TrialPto";
import { PvpPto } from "@/pvp/capture/PvpPto";
import { MatchPto } from "@/pvp/match/MatchPto";
import { offerTicket } from "@/pvp/offerTicket";
import type { MatchChallenger } from "@/pvp/protocol";
import { BattleState } from "./BattleState";
import { BattleType } from "./BattleType";
import { BattleSession } from "./flow/BattleSession";
import { Heartbeat } from "./flow/Heartbeat";
import type { ViewAfterFight } from "./flow/homecoming";
import { WayIn } from "./flow/WayIn";
import { type Onward, WayOut } from "./flow/WayOut";
import { VisitPto } from "./VisitPto";

const LOADING = [BattleState.ENTER_LOADING, BattleState.NEXT_LOADING, BattleState.EXIT_LOADING];

/** Leads the player into a fight and out of it. Each `goto…` only asks: a fight begins when the game server answers. */
export class BattleManager {
  private static instance: BattleManager | undefined;

  private readonly fight = new BattleSession();
  private readonly out = new WayOut(this.fight, () => this.gotoNextFight());
  private readonly heartbeat = new Heartbeat(this.fight, this.out);
  private readonly wayIn = new WayIn(this.fight, this.heartbeat, this.out);
  /** The friend who was attacked last. */
  private _viewUid = 0;

  /** The one manager of the run. */
  static get Instance(): BattleManager {
    BattleManager.instance ??= new BattleManager();
    return BattleManager.instance;
  }

  /** Where the player goes after the last fight, in place of the views. */
  get goId(): Onward | undefined {
    return this.out.goId;
  }

  /** Views that the last fight leaves to open; the home screen takes them from the front. */
  get exitFightOpenViews(): ViewAfterFight[] {
    return this.out.exitFightOpenViews;
  }

  /** Number of the frame replayed last. */
  get battleFrame(): number {
    return this.fight.replay?.curBattleFrame ?? 0;
  }

  /** Whether the replay is skipping through frames to catch up. */
  get isChaseFrame(): boolean {
    return this.fight.replay?.chaseFrame ?? false;
  }

  /** Whether the loading screen waits for the game server. */
  get isBattleLoading(): boolean {
    return LOADING.includes(this.fight.state);
  }

  /** Begins to answer the game server's fights. */
  init(): void {
    for (const part of [this.wayIn, this.heartbeat, this.out]) part.init();
    hear(this, this.gotoNextFight, EventConfig.BATTLE_NEXT_FIGHT);
    ItemPto.isInMineFight = () =>
      this.fight.state !== BattleState.NONE && this.getBattleType() === BattleType.Mine;
  }

  /** Fetches fighters and effects ahead; should that fail, the first fight tries again. */
  preloadEff(): void {
    Promise.all([import("./scene/BattleFactory"), import("./view/BattleResources")]).then(
      ([{ BattleFactory }]) => BattleFactory.ins.init(),
      () => {},
    );
  }

  /** The kind of the current or the last fight. */
  getBattleType(): BattleType {
    return this.fight.battleType;
  }

  /** Forgets the views that the last fight has left to open. */
  resetExitFightOpenViews(): void {
    this.exitFightOpenViews.length = 0;
  }

  /** Attacks the next stage of the chapter road. */
  gotoPvEUnify(): void {
    PvePto.rpc_server_pve_start_fight(PvePto.nowPassId);
  }

  /** Challenges a player of the season's ladder, if he can be; `skipFight` is 1 for the result alone. */
  gotoPvPMatch(challenger: MatchChallenger | undefined, skipFight: number): boolean {
    if (!challenger) return false;
    MatchPto.challenger = challenger;
    const { userInfo } = MatchPto;
    if (!userInfo) return false;
    if (userInfo.fightStatus !== 0) showTips("您处于战斗状态无法挑战其它玩家");
    else if (challenger.fightStatus !== 0) showTips("该玩家处于战斗状态无法挑战");
    else if (userInfo.tili <= 0) offerTicket(`${ItemPto.nameOf(ItemId.PVPZL)}不足，今日无法继续购买`);
    else return MatchPto.rpc_server_match_fight(challenger.rank, skipFight);
    return false;
  }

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
    this._viewUid = uid;
    VisitPto.rpc_server_visit_fight(uid);
  }

  /** Attacks the player's own defence. */
  gotoFightSelf(): void {
    VisitPto.rpc_server_visit_fight_self();
  }

  /** Goes on from a fight that has ended; false when its kind has no next one, or the player cannot afford it. */
  private gotoNextFight(): boolean {
    const { battleType, state } = this.fight;
    if (state !== BattleState.BATTLE_END && state !== BattleState.BATTLE_SHOW_RESULT) return false;
    const chain = (request: () => void) => {
      this.out.onBattleFinish(false, false);
      request();
      return true;
    };
    switch (battleType) {
      case BattleType.PvEUnify:
        return chain(() => this.gotoPvEUnify());
      case BattleType.PvPSiege:
        return PvpPto.checkPvpSiegeCon() && chain(() => this.gotoPvPSiege());
      case BattleType.Trial:
        return TrialPto.checkChallengeCon() && chain(() => TrialPto.rpc_server_trial_challenge(0));
      case BattleType.Friend:
        return chain(() => this.gotoFriendBattle(this._viewUid));
      case BattleType.DefensePavilion:
        return chain(() => DefenceWarPto.rpc_server_defence_war_fight(DefenceWarPto.dayNo));
      case BattleType.Mine:
      case BattleType.PvPMatch:
        this.out.onBattleFinish(true, false);
        return false;
      default:
        return false;
    }
  }
}
