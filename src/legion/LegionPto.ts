import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { GlobalSchedule } from "@/foundation/service/GlobalSchedule";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { ServerTime } from "@/foundation/service/ServerTime";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { Stage } from "@/foundation/unlock/Stage";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { ChatPto } from "@/home/chat/ChatPto";
import { dailyRequests } from "@/home/checkin/dailyRequests";
import { MissionPto } from "@/home/missions/MissionPto";
import { GameConst } from "@/startup/config/GameConst";
import { UserCmdPto } from "@/startup/login/UserCmdPto";
import { firstRequests } from "@/startup/requestQueue";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { LegionBrawlPto } from "./LegionBrawlPto";
import { calls, type HelpInfo, type LegionStatus, type RedPacket } from "./protocol";

/** The player's legion: membership, activity, red packets and help. */
export class LegionPto {
  private static _myInfo: LegionStatus | undefined;
  private static _packIdList: RedPacket[] = [];
  /** Red packets that the player may still open today. */
  private static _redPackDailyCnt = 0;
  private static _helpInfoList: HelpInfo[] = [];
  private static _noticeRedFlag = false;

  static {
    firstRequests.register({ rank: 6, fun: () => LegionPto.rpc_server_legion_my_status() });
    const when = () => LegionPto.inLegion();
    dailyRequests.register({ rank: 20, when, fun: () => LegionPto.rpc_server_legion_my_status() });
    dailyRequests.register({ rank: 21, when, fun: () => LegionPto.rpc_server_legion_active_info() });
    dailyRequests.register({ rank: 22, when, fun: () => LegionPto.rpc_server_legion_active_drawed() });
    FeatureLinks.legion = () => LegionPto._myInfo;
    UserCmdPto.onCommonTips(CommonTipsConfig.LEGION_INTRO_CHANGE, (isNew) => {
      LegionPto.noticeRedFlag = isNew;
    });
  }

  // ---- membership --------------------------------------------------------------------------------------------------

  /** The player's place in a legion; nothing before the server has told. */
  static get myInfo(): LegionStatus | undefined {
    return LegionPto._myInfo;
  }

  /** Whether the player is in a legion. */
  static inLegion(): boolean {
    return !!LegionPto._myInfo?.legionId;
  }

  /** Whether the player has not yet read the legion's latest notice. */
  static get noticeRedFlag(): boolean {
    return LegionPto._noticeRedFlag;
  }
  static set noticeRedFlag(isNew: boolean) {
    if (isNew === LegionPto._noticeRedFlag) return;
    LegionPto._noticeRedFlag = isNew;
    if (openLock(UnLockConfig.LEGION)) return;
    RedDotManager.Instance.setRedPointCnt(RedDotConfig.LEGION_NOTICE, Number(isNew));
  }

  @c2s(calls) static rpc_server_legion_my_status: Send<typeof calls.rpc_server_legion_my_status>;

  @s2c(calls) static rpc_client_legion_my_status(status: LegionStatus): void {
    const before = LegionPto._myInfo;
    const wasIn = LegionPto.inLegion();
    GameConst.LEGION_ID = status.legionId;
    LegionPto._myInfo = status;
    const isIn = LegionPto.inLegion();
    if (wasIn && !isIn) {
      LegionPto.updatePackIdList([]);
      LegionPto.rpc_client_legion_help_info([]);
      ChatPto.cleanLegionMsg();
    }
    LegionPto.checkRedPacketRed();
    const events = EventManager.Instance;
    if (before && wasIn !== isIn) events.emit(EventConfig.LEGION_BRAWL_SHOW_UPDATE);
    events.emit(EventConfig.LEGION_STATUS_UPDATE);
    if (!before) MissionPto.updateTaskRed();
    const hasJoined = !before || (isIn && !wasIn);
    if (hasJoined && !openLock(UnLockConfig.LEGION_BRAWL)) LegionBrawlPto.rpc_server_legion_brawl_turn_info();
    events.emit(EventConfig.LEGION_BATTLE_SHOW);
  }

  // ---- activity ----------------------------------------------------------------------------------------------------

  /** The legion's activity score of this day. */
  static active = 0;
  /** Whether the day's gift has been bought. */
  static giftBought = false;
  /** Scores whose reward the player has taken. */
  static drawedActiveReward: number[] = [];

  @c2s(calls) static rpc_server_legion_active_info: Send<typeof calls.rpc_server_legion_active_info>;
  @c2s(calls) static rpc_server_legion_active_drawed: Send<typeof calls.rpc_server_legion_active_drawed>;

  @s2c(calls) static rpc_client_legion_active_info(giftBought: number, active: number): void {
    LegionPto.giftBought = giftBought === 1;
    LegionPto.active = active;
    EventManager.Instance.emit(EventConfig.LEGION_ACTIVE_INFO_UPDATE);
  }

  @s2c(calls) static rpc_client_legion_active_drawed(scores: number[]): void {
    LegionPto.drawedActiveReward = scores;
    EventManager.Instance.emit(EventConfig.LEGION_ACTIVE_REWARD_UPDATE);
  }

  // ---- red packets -------------------------------------------------------------------------------------------------

  /** Red packets that the player has not opened. */
  static get packIdList(): RedPacket[] {
    return LegionPto._packIdList;
  }

  /** Whether there is a red packet for the player to open. */
  static hasRedPacket(): boolean {
    return LegionPto._packIdList.length > 0 && LegionPto._redPackDailyCnt > 0;
  }

  private static updatePackIdList(packets: RedPacket[]) {
    LegionPto._packIdList = packets;
    LegionPto.checkRedPacketRed();
    EventManager.Instance.emit(EventConfig.LEGION_RED_PACKET_UPDATE);
  }

  private static checkRedPacketRed() {
    const isLit = LegionPto.inLegion() && LegionPto.hasRedPacket();
    RedDotManager.Instance.setRedPointCnt(RedDotConfig.LEGION_RED_PACKET, Number(isLit));
  }

  @c2s(calls) static rpc_server_legion_redpack_draw: Send<typeof calls.rpc_server_legion_redpack_draw>;

  @s2c(calls) static rpc_client_legion_redpack_list(dailyCnt: number, packets: RedPacket[]): void {
    LegionPto._redPackDailyCnt = dailyCnt;
    LegionPto.updatePackIdList(packets);
  }

  @s2c(calls) static rpc_client_legion_redpack_draw(packId: number, result: number): void {
    const { LEGION_RED_PACKET_OPEN, LEGION_RED_PACKET_RESULT } = ViewConfig;
    if (Stage.views.isOpen(LEGION_RED_PACKET_OPEN.viewName)) Stage.views.closeView(LEGION_RED_PACKET_OPEN);
    // What it held comes with the items and opens the result.
    if (result === 1) return;
    const player = LegionPto._packIdList.find((packet) => packet.packId === packId);
    LegionPto._packIdList = LegionPto._packIdList.filter((packet) => packet !== player);
    Stage.views.showView(LEGION_RED_PACKET_RESULT, { player });
  }

  // ---- help --------------------------------------------------------------------------------------------------------

  /** Whether a member waits for help. */
  static hesHelpInfo(): boolean {
    return LegionPto._helpInfoList.length > 0;
  }

  /** Asks the legion to shorten the wait for the forge's next level. */
  @c2s(calls) static rpc_server_legion_help_send_help: Send<typeof calls.rpc_server_legion_help_send_help>;

  /** Helps all who wait. */
  @c2s(calls) static rpc_server_legion_help_do_help_all: Send<
    typeof calls.rpc_server_legion_help_do_help_all
  >;

  @s2c(calls) static rpc_client_legion_help_info(asking: HelpInfo[]): void {
    LegionPto._helpInfoList = asking;
    GlobalSchedule.Instance.unscheduleByRealTime(LegionPto.deletHelpInfo);
    const firstEnd = Math.min(...asking.map(({ endTime }) => endTime));
    if (asking.length)
      GlobalSchedule.Instance.scheduleOnceByRealTime(LegionPto.deletHelpInfo, firstEnd - ServerTime.now());
    RedDotManager.Instance.setRedPointCnt(RedDotConfig.LEGION_HELP, Number(LegionPto.hesHelpInfo()));
    EventManager.Instance.emit(EventConfig.LEGION_HELP_INFO_UPDATE);
  }

  /** Forgets those whose time is over. */
  private static deletHelpInfo() {
    const now = ServerTime.now();
    LegionPto.rpc_client_legion_help_info(LegionPto._helpInfoList.filter(({ endTime }) => endTime > now));
  }
}
