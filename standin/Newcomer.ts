/*
 * Plays the main line by sending requests straight to the server code and reading what it tells
 * the client. A caller looks at `mission`, tries `claim`, and while that gives false calls
 * `follow`, which picks one deed by the mission's template. The deeds share one player and the
 * clock, which they push ahead instead of waiting. Fights add to `defeats`, except those of a
 * challenge, which puts the count back.
 */
import { BattleType } from "@/battle/BattleType";
import type { MagicalInfo } from "@/forge/protocol";
import { getInt64 } from "@/foundation/text/NumberText";
import type { LordRow } from "@/home/lord/lordRank";
import type { MissionGoal, MissionRow } from "@/home/missions/missionRow";
import type { MineInfo, RobList } from "@/pve/mine/protocol";
import type { Goods } from "@/shop/market/protocol";
import { clock } from "./clock";
import { mainMissionAt } from "./deeds";
import { rivalOf } from "./server/forge/magicals";
import { career } from "./server/home/player";
import { worldDay } from "./server/home/worldDay";
import { stagesOf } from "./server/pve/road";
import { table } from "./tables";
import { enter, fightOut } from "./testing";

const missions = table<MissionRow>("info_mission");
const MILITIA = 101;

/** For tests: a new player without a client, who does what the main mission asks for and nothing else. */
export class Newcomer {
  readonly player;
  /** Fights that have ended without all three stars. */
  defeats = 0;

  private readonly ask;
  private readonly told;

  /** Another `uid` has other luck. */
  constructor(uid: number) {
    // The parentheses are needed: a statement that begins with a brace would be read as a block.
    ({ player: this.player, ask: this.ask, told: this.told } = enter("newcomer", uid));
  }

  /** The main mission; nothing behind the last one. */
  get mission(): MissionRow | undefined {
    return missions[mainMissionAt(this.player.get(career).mainMission)];
  }

  /** Takes the mission's reward if it is due. */
  claim(): boolean {
    // The career keeps a place in the main line, which mainMissionAt turns into the mission's id.
    // The reward counts as taken if the place has moved on after the request: from 4 to 5 gives
    // true, 4 again gives false. This needs `ask` to have done its work when it returns.
    const place = this.player.get(career).mainMission;
    this.ask("rpc_server_mission_complete", [mainMissionAt(place)]);
    return this.player.get(career).mainMission > place;
  }

  /** Does once what the mission's finger leads to; for most it is the drum. */
  follow({ template = "", extraData }: MissionRow): void {
    // "BoxLvUpTemplate" gives the key "BoxLvUp". A missing template gives "", which has no entry,
    // so the newcomer forges.
    const way = this.ways[template.replace("Template", "")];
    if (way) way(extraData);
    else this.forge();
  }

  /**
   * Fields are set before the constructor's body runs, so `ask` is not there yet; the arrow
   * functions look it up only when a deed is done.
   */
  private readonly ways: Record<string, (goal: MissionGoal) => void> = {
    BoxLvUp: () => this.raiseForge(),
    MagicBoxBuy: () => this.ask("rpc_server_mbox_upstage"),
    BoxSetting: () => this.ask("rpc_server_mbox_setting", { qua: 2, openAmount: 1, extra: "" }),
    LordLv: () => this.promote(),
    Sign: () => this.ask("rpc_server_day_check_in"),
    RecruitCnt: () => this.ask("rpc_server_recruit", 1, 1),
    GeneralAdd: () => this.ask("rpc_server_recruit", 1, 1),
    ShopBuy: () => this.takeFreeGoods(),
    ShopRefresh: () => this.ask("rpc_server_market_update", this.shop()),
    LegionOpen: () => this.ask("rpc_server_legion_detail", ""),
    // Tries the next stage each time: if stagesOf gives 12, the fight is for 13.
    PvePass: () => this.fight("rpc_server_pve_start_fight", stagesOf(this.player) + 1),
    PveRewardCounts: () => this.after(60, "rpc_server_pve_take_hook_reward"),
    FightCounts: ({ type }) => this.challenge(Number(type)),
    TrialMJLevel: () => this.fight("rpc_server_trial_mingjiang_fight"),
    DefenceMaxLayer: () => this.fight("rpc_server_defence_war_fight", worldDay()),
    MineColletCnt: () => this.collect(),
    MineRobCnt: () => this.rob(),
    BuildingUpgrade: ({ type }) => this.ask("rpc_server_building_upgrade", type),
    SoldierLv: () => this.train(),
    JiangyinUpgrade: () => this.raiseSeal(),
    HorseAccquireTotal: () => this.ask("rpc_server_horse_accquire", 1),
    HorseRefresh: () => this.ask("rpc_server_horse_catch_list_refresh", 1),
    HorseUpgrade: () => this.ask("rpc_server_horse_upgrade", this.horse()),
    HorseHookReward: () => this.patrol(),
    TalentDrawTotal: () => this.drawTalent(),
    TalentDraw: () => this.drawTalent(),
    TalentTotalGrade: () => this.drawTalent(),
  };

  /** What the server answers to a request with this call. */
  private hear<T extends unknown[]>(call: string, request: string, ...args: unknown[]): T {
    // The answer is read right after the request, so it must have come when `ask` returns. T is
    // the caller's word for the types of the call's arguments; nothing checks it at run time.
    this.ask(request, ...args);
    return this.told.get(call) as T;
  }

  /**
   * Moves the clock first, so that the server takes the time as passed when the request comes. The
   * shift stays for whatever reads the clock afterwards.
   */
  private after(seconds: number, request: string) {
    clock.ahead += seconds;
    this.ask(request);
  }

  /** Wears the stronger magical and sells the weaker one. */
  private forge() {
    // The call's first argument is a list, and its first magical is the one looked at. With an
    // empty list both `fresh` and `rival` are undefined.
    const [[fresh]] = this.hear<[MagicalInfo[]]>("rpc_client_magical_list", "rpc_server_mbox_open", 1);
    const rival = fresh && rivalOf(this.player, fresh);
    // Without a rival the swap is asked for as well. Otherwise a force of 500 against 300 swaps,
    // and equal forces keep the worn one. The sale must follow the swap, or the stronger piece
    // would be sold.
    if (!rival || getInt64(fresh.force) > getInt64(rival.force)) this.ask("rpc_server_mbox_swap", 1);
    this.ask("rpc_server_mbox_sell", [1]);
  }

  private raiseForge() {
    this.ask("rpc_server_mbox_upstage");
    // Offers the whole amount held of item 108003, or 0 if there is none.
    this.ask("rpc_server_mbox_upgrade_accelerate", this.player.items.get(108003) ?? 0);
  }

  private promote() {
    // Read before the upgrade, so these are the trials of the rank still held. One request claims
    // them all, and the upgrade is asked for whether or not they were due.
    const { missions: trials } = table<LordRow>("info_zhugong_lv")[this.player.get(career).lordRank];
    this.ask("rpc_server_mission_complete", trials);
    this.ask("rpc_server_lord_upgrade");
  }

  private shop() {
    return this.hear<[number[]]>("rpc_client_market_list", "rpc_server_market_list")[0][0];
  }

  private takeFreeGoods() {
    // All three values come from one answer, so the purchase names the type, goods and version
    // that belong together.
    const [type, ver, [{ pid }]] = this.hear<[number, number, Goods[]]>(
      "rpc_client_market_info",
      "rpc_server_market_info",
      this.shop(),
    );
    this.ask("rpc_server_market_buy", type, pid, 1, ver);
  }

  private fight(request: string, ...args: unknown[]) {
    this.ask(request, ...args);
    // One star missed is enough: [1, 1, 0] counts as a defeat, [1, 1, 1] does not. If fightOut
    // gives nothing, nothing is counted.
    if (fightOut(this.player)?.starInfoList.includes(0)) this.defeats++;
  }

  /** These fights count however they end. */
  private challenge(type: number) {
    // Kept to undo what `fight` may add: 2 before, 3 after a lost challenge, 2 again at the end.
    const { defeats } = this;
    if (type === BattleType.PvPSiege) this.fight("rpc_server_pvp_search");
    else if (type === BattleType.AlienInvade) this.fight("rpc_server_alien_invade_fight");
    else {
      // Any other type comes here, also the NaN of a goal without one, and the first opponent on
      // the list is fought.
      const [[{ uid }]] = this.hear<[{ uid: number }[]]>(
        "rpc_client_maneuver_fight_list",
        "rpc_server_maneuver_fight_list",
      );
      this.fight("rpc_server_maneuver_start_fight", uid, 0, 0);
    }
    this.defeats = defeats;
  }

  private mine() {
    return this.hear<[MineInfo]>("rpc_client_mine_info", "rpc_server_mine_info")[0];
  }

  private collect() {
    this.work(this.mine());
  }

  private rob() {
    const [{ infos }] = this.hear<[RobList]>("rpc_client_mine_match_info", "rpc_server_mine_match_info");
    // The second argument of the answer is the mine of the first match; its ownerOneId makes
    // `work` send the miner there and not home.
    this.work(
      this.hear<[number, MineInfo]>(
        "rpc_client_goto_mine_info",
        "rpc_server_goto_mine_info",
        infos[0].oneId,
      )[1],
    );
  }

  /** Sends the miner to the first free point, and waits for him. */
  private work({ ownerOneId, publicMines }: MineInfo) {
    // Counted from 0: if the first point has ended and the second has a dispatchNum, a free third
    // one gives 2.
    const free = publicMines.findIndex(({ isEnd, dispatchNum }) => !isEnd && !dispatchNum);
    this.ask("rpc_server_mine_dispatch", ownerOneId, 1, free, 1);
    // The player's own mine is asked again, because its disInfos tell when the miner is done, also
    // if he works elsewhere. An endTime of 5000 at the time 4400 moves the clock by 600.
    this.after(this.mine().disInfos[0].endTime - clock.now(), "rpc_server_mine_info");
  }

  private train() {
    this.ask("rpc_server_soldier_item_unlock", MILITIA);
    // Uses at most 10 of item 103004 at a time: 25 held gives 10, 4 gives 4, none gives 0.
    this.ask("rpc_server_soldier_upgrade", MILITIA, 103004, Math.min(10, this.player.items.get(103004) ?? 0));
  }

  private raiseSeal() {
    const [result] = this.hear("rpc_client_jiangyin_upstep", "rpc_server_jiangyin_upstep");
    // A result other than 1 means that the step was not made, so the seal is upgraded towards it
    // instead.
    if (result !== 1) this.ask("rpc_server_jiangyin_upgrade", 1);
  }

  private horse() {
    return this.hear<[{ hid: string }[]]>("rpc_client_horse_list", "rpc_server_horse_list")[0][0].hid;
  }

  private patrol() {
    this.ask("rpc_server_horse_on_hook", 1, [this.horse()]);
    // Half an hour passes on the clock between sending the horse out and asking for its reward.
    this.after(1800, "rpc_server_horse_get_hook_reward");
  }

  private drawTalent() {
    this.ask("rpc_server_talent_draw", 1);
    // Unlike `forge` this compares nothing: the swap is asked for after each draw, and then the
    // sale.
    this.ask("rpc_server_talent_swap", 1);
    this.ask("rpc_server_talent_sell", [1]);
  }
}
