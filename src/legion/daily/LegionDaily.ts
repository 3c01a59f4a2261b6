import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { Deadline } from "@/foundation/service/Deadline";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { ServerTime } from "@/foundation/service/ServerTime";
import { closeViews } from "@/foundation/unlock/closeViews";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { Stage } from "@/foundation/unlock/Stage";
import { Mission_Type } from "@/home/missions/MissionConst";
import { BoxState, type ScoreBox, scoreBoxes } from "@/home/missions/scoreBoxes";
import { GameConst } from "@/startup/config/GameConst";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { legionMisc } from "../rows";
import { lightIfOpen } from "../signals";
import { calls, type HelpInfo, type RedPacket } from "./protocol";

const isMember = () => GameConst.LEGION_ID !== "";

/**
 * What keeps a member busy every day: activity, red packets and help. It is reached as `LegionPto`, which builds on it
 * and so needs it loaded first: it imports no state class.
 */
export class LegionDaily {
  private static _active: number | undefined;
  private static _giftBought: number | undefined;
  private static _drawedActiveReward: number[] | undefined;
  private static _packIdList: RedPacket[] = [];
  private static _redPackDailyCnt = 0;
  private static _helpInfoList: HelpInfo[] = [];
  private static readonly helpExpiry = new Deadline(() => LegionDaily.deletHelpInfo());

  /** Forgets what only members have, when the player has left. */
  protected static cleanDaily(): void {
    const { LEGION_MISSION_SCORE, LEGION_MISSION_RECEIVE, LEGION_MISSION_GIFT } = RedDotConfig;
    for (const path of [LEGION_MISSION_SCORE, LEGION_MISSION_RECEIVE, LEGION_MISSION_GIFT])
      light(path, false);
    LegionDaily.updatePackIdList([]);
    LegionDaily.rpc_client_legion_help_info([]);
  }

  // ---- activity ----------------------------------------------------------------------------------------------------

  /** The legion's activity score of this day; nothing before the server has told. */
  static get active(): number | undefined {
    return LegionDaily._active;
  }
  /** 1 once the day's gift has been bought. */
  static get giftBought(): number | undefined {
    return LegionDaily._giftBought;
  }
  /** Scores whose reward the player has taken. */
  static get drawedActiveReward(): number[] | undefined {
    return LegionDaily._drawedActiveReward;
  }

  /** The rewards along the activity bar; none until score and claims are known. */
  static get activeBoxes(): ScoreBox[] {
    const { _active: value, _drawedActiveReward: took } = LegionDaily;
    if (value === undefined || !took) return [];
    return scoreBoxes({ type: Mission_Type.LEGION_TASK, grade: PlayerProgress.grade(), value, took });
  }

  /** Whether the activity has brought the gift's price down. */
  static get isGiftReduced(): boolean {
    return (LegionDaily._active ?? 0) >= legionMisc().giftDiscountActive;
  }

  /** Lights the dot while a reward of the activity bar waits. */
  static checkMissionScoreRed(): void {
    const isReady = LegionDaily.activeBoxes.some(({ state }) => state === BoxState.READY);
    lightIfOpen(RedDotConfig.LEGION_MISSION_SCORE, isMember() && isReady);
  }

  /** Lights the dot while the gift can be had for its reduced price. */
  static checkMissionGiftRed(): void {
    lightIfOpen(RedDotConfig.LEGION_MISSION_GIFT, LegionDaily.isGiftReduced && LegionDaily._giftBought === 0);
  }

  @c2s(calls) static rpc_server_legion_active_info: Send<typeof calls.rpc_server_legion_active_info>;
  @c2s(calls) static rpc_server_legion_active_drawed: Send<typeof calls.rpc_server_legion_active_drawed>;
  @c2s(calls)
  static rpc_server_legion_active_draw_reward: Send<typeof calls.rpc_server_legion_active_draw_reward>;
  @c2s(calls)
  static rpc_server_legion_active_buy_gift: Send<typeof calls.rpc_server_legion_active_buy_gift>;

  @s2c(calls) static rpc_client_legion_active_info(giftBought: number, active: number): void {
    LegionDaily._giftBought = giftBought;
    LegionDaily._active = active;
    EventManager.Instance.emit(EventConfig.LEGION_ACTIVE_INFO_UPDATE);
    LegionDaily.checkMissionScoreRed();
    LegionDaily.checkMissionGiftRed();
  }

  @s2c(calls) static rpc_client_legion_active_drawed(scores: number[]): void {
    LegionDaily._drawedActiveReward = scores;
    LegionDaily.checkMissionScoreRed();
    EventManager.Instance.emit(EventConfig.LEGION_ACTIVE_REWARD_UPDATE);
  }

  /** The claim shows in the next list of claimed scores. */
  @s2c(calls) static rpc_client_legion_active_draw_reward(): void {}

  @s2c(calls) static rpc_client_legion_active_buy_gift(result: number): void {
    if (result === 1) LegionDaily._giftBought = 1;
    EventManager.Instance.emit(EventConfig.LEGION_GIFT_UPDATE);
    LegionDaily.checkMissionGiftRed();
  }

  // ---- red packets -------------------------------------------------------------------------------------------------

  /** Red packets that the player has not opened. */
  static get packIdList(): RedPacket[] {
    return LegionDaily._packIdList;
  }
  /** Red packets that the player may still open today. */
  static get redPackDailyCnt(): number {
    return LegionDaily._redPackDailyCnt;
  }

  /** Whether there is a red packet for the player to open. */
  static hasRedPacket(): boolean {
    return LegionDaily._packIdList.length > 0 && LegionDaily._redPackDailyCnt > 0;
  }

  /** Takes these as the packets that wait. */
  static updatePackIdList(packets: RedPacket[]): void {
    LegionDaily._packIdList = packets;
    LegionDaily.checkRedPacketRed();
    EventManager.Instance.emit(EventConfig.LEGION_RED_PACKET_UPDATE);
  }

  /** Lights the dot while a member has a packet to open. */
  static checkRedPacketRed(): void {
    light(RedDotConfig.LEGION_RED_PACKET, isMember() && LegionDaily.hasRedPacket());
  }

  @c2s(calls)
  static rpc_server_legion_redpack_draw: Send<typeof calls.rpc_server_legion_redpack_draw>;

  @s2c(calls) static rpc_client_legion_redpack_list(dailyCnt: number, packets: RedPacket[]): void {
    LegionDaily._redPackDailyCnt = dailyCnt;
    LegionDaily.updatePackIdList(packets);
  }

  @s2c(calls) static rpc_client_legion_redpack_draw(packId: number, result: number): void {
    closeViews(ViewConfig.LEGION_RED_PACKET_OPEN);
    // What it held comes with the items and opens the result.
    if (result === 1) return;
    const player = LegionDaily._packIdList.find((packet) => packet.packId === packId);
    LegionDaily._packIdList = LegionDaily._packIdList.filter((packet) => packet !== player);
    Stage.views.showView(ViewConfig.LEGION_RED_PACKET_RESULT, { player });
  }

  // ---- help --------------------------------------------------------------------------------------------------------

  /** Members who wait for help. */
  static get helpInfoList(): HelpInfo[] {
    return LegionDaily._helpInfoList;
  }

  /** Whether a member waits for help. */
  static hesHelpInfo(): boolean {
    return LegionDaily._helpInfoList.length > 0;
  }

  /** Whether this member does. */
  static needHelp(uid: number): boolean {
    return LegionDaily._helpInfoList.some((help) => help.uid === uid);
  }

  /** Tells who waits, and looks again when the first of them is over. */
  static updateHelpInfo(): void {
    const ends = LegionDaily._helpInfoList.map(({ endTime }) => endTime);
    if (ends.length) LegionDaily.helpExpiry.at(Math.min(...ends));
    else LegionDaily.helpExpiry.cancel();
    light(RedDotConfig.LEGION_HELP, ends.length > 0);
    EventManager.Instance.emit(EventConfig.LEGION_HELP_INFO_UPDATE);
  }

  /** Forgets those whose time is over. */
  static deletHelpInfo(): void {
    LegionDaily._helpInfoList = LegionDaily._helpInfoList.filter(({ endTime }) => endTime > ServerTime.now());
    LegionDaily.updateHelpInfo();
  }

  /** Asks the legion to speed up the forge. */
  @c2s(calls) static rpc_server_legion_help_send_help: Send<typeof calls.rpc_server_legion_help_send_help>;
  @c2s(calls) static rpc_server_legion_help_do_help: Send<typeof calls.rpc_server_legion_help_do_help>;
  @c2s(calls) static rpc_server_legion_help_do_help_all: Send<
    typeof calls.rpc_server_legion_help_do_help_all
  >;

  @s2c(calls) static rpc_client_legion_help_info(asking: HelpInfo[]): void {
    LegionDaily._helpInfoList = asking;
    LegionDaily.updateHelpInfo();
  }
}
