import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { Deadline } from "@/foundation/service/Deadline";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { ServerTime } from "@/foundation/service/ServerTime";
import { tableRow } from "@/foundation/service/tables";
import { getWeekTime } from "@/foundation/text/DurationText";
import { keepDots } from "@/foundation/unlock/keepDots";
import { lightIfOpen } from "@/foundation/unlock/lightIfOpen";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { ItemPto } from "@/home/items/ItemPto";
import { YuekaPto } from "@/shop/cards/YuekaPto";
import { UserCmdPto } from "@/startup/login/UserCmdPto";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type ManeuverOpponent, type ManeuverReport, type ManeuverScoreChange } from "./protocol";
import type { ManeuverRow } from "./rows";

/** Duels with other players, ranked week by week. */
export class ManeuverPto {
  private static _fightList: ManeuverOpponent[] | undefined;
  private static _reportList: ManeuverReport[] | undefined;
  private static _fightDeltas: [ManeuverScoreChange, ManeuverScoreChange] | undefined;
  private static _logRedFlag = false;
  /** Server time in seconds after which this week's duels are over. */
  private static _fightEndTime = 0;

  private static readonly fightsEnd = new Deadline(() => ManeuverPto.checkFightRed());
  private static readonly weekTurns = new Deadline(() => ManeuverPto.nextTurn());

  static {
    UserCmdPto.onCommonTips(CommonTipsConfig.MANEUVER_REPORT, (isNew) => {
      ManeuverPto.logRedFlag = isNew;
    });
    EventManager.Instance.on(EventConfig.ITEM_UPDATE, ManeuverPto.onItemUpdate, ManeuverPto);
    keepDots(UnLockConfig.YW, () => ManeuverPto.init());
  }

  /** What holds for all duels. */
  static get misc(): ManeuverRow {
    return tableRow<ManeuverRow>(TableConfig.INFO_MANEUVER_MISC, 1)!;
  }

  /** Those whom the player may challenge; nothing before they were asked for. */
  static get fightList(): ManeuverOpponent[] | undefined {
    return ManeuverPto._fightList;
  }

  /** The duels that have been fought; nothing before they were asked for. */
  static get reportList(): ManeuverReport[] | undefined {
    return ManeuverPto._reportList;
  }

  /** What the last duel did to the scores of both sides. */
  static get fightDeltas(): [ManeuverScoreChange, ManeuverScoreChange] | undefined {
    return ManeuverPto._fightDeltas;
  }

  /** Whether there are reports that the player has not read. */
  static get logRedFlag(): boolean {
    return ManeuverPto._logRedFlag;
  }
  static set logRedFlag(isNew: boolean) {
    if (isNew === ManeuverPto._logRedFlag) return;
    ManeuverPto._logRedFlag = isNew;
    ManeuverPto.checkLogRed();
  }

  /** The most tickets that the player may gather. */
  static getChallengeMax(): number {
    const { itemLimit, yuekaAddItemLimit, zhongshenAddItemLimit } = ManeuverPto.misc;
    const byMonthCard = YuekaPto.isOpenMonth ? yuekaAddItemLimit : 0;
    return itemLimit + byMonthCard + (YuekaPto.isOpenForever ? zhongshenAddItemLimit : 0);
  }

  // ---- weeks and red dots ------------------------------------------------------------------------------------------

  /** Begins to watch the weeks, once the duels are open. */
  static init(): void {
    if (openLock(UnLockConfig.YW)) return;
    ManeuverPto.nextTurn();
    ManeuverPto.checkLogRed();
  }

  private static onItemUpdate(itemIds: number[]) {
    if (itemIds.includes(ManeuverPto.misc.itemId)) ManeuverPto.checkFightRed();
  }

  private static nextTurn() {
    ManeuverPto.updateFightEndTime();
    ManeuverPto.checkFightRed();
  }

  private static updateFightEndTime() {
    const weekEnd = getWeekTime(0);
    ManeuverPto._fightEndTime = weekEnd - ManeuverPto.misc.settleProtectTime;
    ManeuverPto.fightsEnd.at(ManeuverPto._fightEndTime);
    ManeuverPto.weekTurns.at(weekEnd + 1);
  }

  /** Lights the dot while the player has a ticket and the week is not over. */
  private static checkFightRed() {
    const canFight =
      !openLock(UnLockConfig.YW) &&
      ServerTime.now() < ManeuverPto._fightEndTime &&
      ItemPto.getItemCounts(ManeuverPto.misc.itemId) > 0;
    light(RedDotConfig.MANEUVER_FIGHT, canFight);
  }

  private static checkLogRed() {
    lightIfOpen(UnLockConfig.YW, RedDotConfig.MANEUVER_LOG, ManeuverPto._logRedFlag);
  }

  // ---- the server --------------------------------------------------------------------------------------------------

  @c2s(calls) static rpc_server_maneuver_fight_list: Send<typeof calls.rpc_server_maneuver_fight_list>;
  @c2s(calls) static rpc_server_maneuver_report_info: Send<typeof calls.rpc_server_maneuver_report_info>;
  @c2s(calls)
  static rpc_server_maneuver_refresh_fight_list: Send<typeof calls.rpc_server_maneuver_refresh_fight_list>;
  @c2s(calls)
  static rpc_server_maneuver_start_fight: Send<typeof calls.rpc_server_maneuver_start_fight>;

  @s2c(calls) static rpc_client_maneuver_fight_list(opponents: ManeuverOpponent[]): void {
    ManeuverPto._fightList = opponents;
    EventManager.Instance.emit(EventConfig.MANEUVER_FIGHT_LIST_UPDATE);
  }

  @s2c(calls) static rpc_client_maneuver_report_info(reports: ManeuverReport[]): void {
    ManeuverPto._reportList = reports;
    EventManager.Instance.emit(EventConfig.MANEUVER_REPORT_UPDATE);
  }

  @s2c(calls) static rpc_client_maneuver_score_delta(
    own: ManeuverScoreChange,
    other: ManeuverScoreChange,
  ): void {
    ManeuverPto._fightDeltas = [own, other];
  }

  /** The new opponents come by themselves. */
  @s2c(calls) static rpc_client_maneuver_refresh_fight_list(): void {}

  /** The fight comes by itself. */
  @s2c(calls) static rpc_client_maneuver_start_fight(): void {}
}
