import { CommonTipsConfig } from "@/foundation/config/CommonTipsConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { ShopType, ViewConfig } from "@/foundation/config/ViewConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { cutToBytes } from "@/foundation/text/bytesCount";
import { getInt64 } from "@/foundation/text/NumberText";
import { closeViews } from "@/foundation/unlock/closeViews";
import { FeatureLinks } from "@/foundation/unlock/FeatureLinks";
import { keepDots } from "@/foundation/unlock/keepDots";
import { lightIfOpen } from "@/foundation/unlock/lightIfOpen";
import { openLock } from "@/foundation/unlock/UnlockRules";
import { openView } from "@/foundation/view/habits";
import { ViewManager } from "@/foundation/view/ViewManager";
import { ChatPto } from "@/home/chat/ChatPto";
import { dailyRequests } from "@/home/checkin/dailyRequests";
import { MissionNews } from "@/home/missions/MissionNews";
import { MarketPto } from "@/shop/market/MarketPto";
import { GameConst } from "@/startup/config/GameConst";
import { UserCmdPto } from "@/startup/login/UserCmdPto";
import { firstRequests } from "@/startup/requestQueue";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { LegionBattleData, SeasonState } from "./battle/LegionBattleData";
import { LegionBattlePto } from "./battle/LegionBattlePto";
import { LegionBossPto } from "./boss/LegionBossPto";
import { LegionBrawlPto } from "./brawl/LegionBrawlPto";
import { LegionActivityPto } from "./daily/LegionActivityPto";
import { LegionHelpPto } from "./daily/LegionHelpPto";
import { LegionRedPacketPto } from "./daily/LegionRedPacketPto";
import { LegionJoiningPto } from "./join/LegionJoiningPto";
import { isOfficer, Legion_Op, Legion_Position } from "./LegionConst";
import { calls, type LegionDetail, type LegionMember, type LegionStatus } from "./protocol";
import { type LegionMiscRow, legionMisc, operationRow, positionRow } from "./rows";

export { Legion_Op, Legion_Position };

/** Screens that close when the player leaves the legion. */
const MEMBERS_ONLY = [
  ViewConfig.LEGION_MANAGER,
  ViewConfig.LEGION_CHANGE_AVTAR,
  ViewConfig.LEGION_SIGN,
  ViewConfig.LEGION_SHOP,
  ViewConfig.LEGION_BOSS,
  ViewConfig.LEGION_MENU,
  ViewConfig.LEGION_BATTLE_MAIN,
  ViewConfig.LEGION_BATTLE_REPORT,
  ViewConfig.LEGION_BATTLE_INFO,
  ViewConfig.LEGION_BATTLE_REWARD,
  ViewConfig.LEGION_BATTLE_RESULT,
];

const { Agree, Reject, Promotion, Demoted, Leave, KickOut, Transfer, Seize } = Legion_Op;
/** Operations after which the member list is another, and those among them after which it is longer or shorter. */
const ROSTER_CHANGES = [Agree, Reject, Promotion, Demoted, Leave, KickOut, Transfer, Seize];
const HEADCOUNT_CHANGES = [Agree, Leave, KickOut];

/** The player's legion and who is in it. */
export class LegionPto {
  private static _myInfo: LegionStatus | undefined;
  private static _detailInfo: LegionDetail | undefined;
  private static _memberList: LegionMember[] | undefined;
  private static _lBSignUpRedFlag = false;
  private static _noticeRedFlag = false;

  static {
    firstRequests.register({ rank: 6, fun: () => LegionPto.rpc_server_legion_my_status() });
    const when = () => LegionPto.inLegion();
    EventManager.Instance.on(EventConfig.GAME_RECONNECT, () => when() && LegionPto.catchUp(), LegionPto);
    dailyRequests.register({ rank: 20, when, fun: () => LegionPto.rpc_server_legion_my_status() });
    dailyRequests.register({ rank: 21, when, fun: () => LegionActivityPto.rpc_server_legion_active_info() });
    dailyRequests.register({
      rank: 22,
      when,
      fun: () => LegionActivityPto.rpc_server_legion_active_drawed(),
    });
    FeatureLinks.legion = () => LegionPto._myInfo;
    keepDots(UnLockConfig.LEGION, LegionPto.checkNoticeRed);
    UserCmdPto.onCommonTips(CommonTipsConfig.LEGION_INTRO_CHANGE, (isNew) => {
      LegionPto.noticeRedFlag = isNew;
    });
  }

  /** What holds for all legions. */
  static getMisc(): LegionMiscRow {
    return legionMisc();
  }

  /** Whether somebody in this position may do this. */
  static checkPosPrivilege(pos: number, op: Legion_Op): boolean {
    const needed = operationRow(op)?.position;
    if (needed === undefined) return false;
    const [has, needs] = [positionRow(pos), positionRow(needed)];
    return pos === needed || (!!has && !!needs && has.privilege >= needs.privilege);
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
  /** Whether the player is in a legion. */
  static get isLegion(): boolean {
    return LegionPto.inLegion();
  }

  @c2s(calls) static rpc_server_legion_my_status: Send<typeof calls.rpc_server_legion_my_status>;

  @s2c(calls) static rpc_client_legion_my_status(status: LegionStatus): void {
    const before = LegionPto._myInfo;
    const isIn = status.legionId !== "";
    const hasJoined = before?.legionId === "" && isIn;
    const hasLeft = !!before?.legionId && !isIn;
    const events = EventManager.Instance;
    GameConst.LEGION_ID = status.legionId;
    LegionPto._myInfo = status;
    // The next legion's pages show at once what is known of it, never what was known of this one.
    if (before?.legionId !== status.legionId) LegionPto._detailInfo = LegionPto._memberList = undefined;

    if (!before) MissionNews.updateTaskRed();
    if (hasJoined) LegionPto.enterMenu();
    if (hasLeft) LegionPto.leave();
    if (hasJoined || hasLeft) events.emit(EventConfig.LEGION_BRAWL_SHOW_UPDATE);
    events.emit(EventConfig.LEGION_STATUS_UPDATE);
    lightIfOpen(
      UnLockConfig.LEGION,
      RedDotConfig.LEGION_SIGN,
      isIn && status.signCnt < legionMisc().dailySignCnt,
    );
    // The packets may have come before the status.
    LegionRedPacketPto.checkRedPacketRed();

    if (status.pos !== Legion_Position.Leader) LegionJoiningPto.reqJoinRedFlag = false;
    else if (before?.pos !== Legion_Position.Leader) LegionJoiningPto.rpc_server_legion_request_list();
    if (isOfficer(status.pos) && !isOfficer(before?.pos)) LegionPto.lbSignUpRedFlagChange();
    if (!before || hasJoined) LegionPto.reqActiveInfo();
    events.emit(EventConfig.LEGION_BATTLE_SHOW);
  }

  /** Asks for what the legion offers its members. */
  static reqActiveInfo(): void {
    MarketPto.fetch(ShopType.LEGION_ID);
    LegionActivityPto.rpc_server_legion_active_drawed();
    if (!openLock(UnLockConfig.LEGION_BRAWL)) LegionBrawlPto.rpc_server_legion_brawl_turn_info();
  }

  /** Asks for what may have changed during an outage: nobody has told the player. */
  private static catchUp() {
    const pos = LegionPto._myInfo?.pos;
    LegionPto.reqActiveInfo();
    if (pos === Legion_Position.Leader) LegionJoiningPto.rpc_server_legion_request_list();
    if (isOfficer(pos)) LegionPto.lbSignUpRedFlagChange();
  }

  /** Whoever was looking for a legion now stands in it. */
  private static async enterMenu() {
    const { LEGION_CREATE_MENU, LEGION_MENU } = ViewConfig;
    if (!ViewManager.Instance.isOpen(LEGION_CREATE_MENU)) return;
    await openView(LEGION_MENU);
    closeViews(LEGION_CREATE_MENU);
  }

  private static leave() {
    closeViews(...MEMBERS_ONLY);
    ChatPto.cleanLegionMsg();
    LegionBossPto.cleanLegionBoss();
    LegionBattlePto.cleanContest();
    LegionActivityPto.cleanDaily();
    LegionRedPacketPto.updatePackIdList([]);
    LegionHelpPto.rpc_client_legion_help_info([]);
    // The market keeps the shop's record, but its free goods are out of reach now.
    lightIfOpen(UnLockConfig.LEGION, RedDotConfig.LEGION_SHOP, false);
  }

  // ---- the player's own legion -------------------------------------------------------------------------------------

  /** The legion's record as it came last. */
  static get detailInfo(): LegionDetail | undefined {
    return LegionPto._detailInfo;
  }
  /** Its members as they came last. */
  static get memberList(): LegionMember[] | undefined {
    return LegionPto._memberList;
  }

  /** Whether the player has not yet read the legion's latest notice. */
  static get noticeRedFlag(): boolean {
    return LegionPto._noticeRedFlag;
  }
  static set noticeRedFlag(isNew: boolean) {
    LegionPto._noticeRedFlag = isNew;
    LegionPto.checkNoticeRed();
  }

  private static checkNoticeRed() {
    lightIfOpen(UnLockConfig.LEGION, RedDotConfig.LEGION_NOTICE, LegionPto._noticeRedFlag);
  }

  /** Number of members and the sum of their forces; −1 for both while the list is unknown. */
  static getMembersCntAndForce(): [count: number, force: number] {
    const members = LegionPto._memberList;
    return members
      ? [members.length, members.reduce((sum, { force }) => sum + getInt64(force), 0)]
      : [-1, -1];
  }

  /** Whether the member list is too old to judge if the legion can sign up for the battle. */
  static get lBSignUpRedFlag(): boolean {
    return LegionPto._lBSignUpRedFlag;
  }

  /** The member list has grown old: during the signing up it is fetched at once, else when it is needed. */
  static lbSignUpRedFlagChange(): void {
    if (!LegionPto._myInfo) return;
    if (LegionBattleData.LEGION_BATTLE_TURN === SeasonState.SignUp) LegionPto.reqMembers();
    else LegionPto._lBSignUpRedFlag = true;
  }

  /** Asks for the member list. */
  static reqMembers(): void {
    LegionPto._lBSignUpRedFlag = false;
    if (LegionPto._myInfo) LegionPto.rpc_server_legion_member(LegionPto._myInfo.legionId);
  }

  @c2s(calls) static rpc_server_legion_detail: Send<typeof calls.rpc_server_legion_detail>;
  @c2s(calls) static rpc_server_legion_member: Send<typeof calls.rpc_server_legion_member>;
  @c2s(calls)
  static rpc_server_legion_edit: Send<typeof calls.rpc_server_legion_edit>;
  @c2s(calls)
  static rpc_server_legion_operate: Send<typeof calls.rpc_server_legion_operate>;

  /** Another legion's record reaches its screen with the event alone. */
  @s2c(calls) static rpc_client_legion_detail(legionId: string, told: LegionDetail): void {
    // Its leader can write no more than this, unless with a changed client.
    const detail = { ...told, intro: cutToBytes(told.intro, 2 * legionMisc().maxIntroLen) };
    if (legionId === LegionPto._myInfo?.legionId) {
      LegionPto._detailInfo = detail;
      LegionPto._myInfo.icon = detail.icon;
    }
    EventManager.Instance.emit(EventConfig.LEGION_DETAIL_INFO_UPDATE, detail, legionId);
  }

  @s2c(calls) static rpc_client_legion_member(legionId: string, members: LegionMember[]): void {
    if (legionId === LegionPto._myInfo?.legionId) {
      LegionPto._memberList = members;
      // When somebody joins or leaves, only the list comes anew.
      if (LegionPto._detailInfo) LegionPto._detailInfo.totalMember = members.length;
    }
    EventManager.Instance.emit(EventConfig.LEGION_MEMBER_LIST_UPDATE, members, legionId);
  }

  /** The new record comes by itself. */
  @s2c(calls) static rpc_client_legion_edit(_result: number): void {}

  @s2c(calls) static rpc_client_legion_operate(result: number, op: Legion_Op, target: number): void {
    if (result !== 1) return;
    if (op === Agree || op === Reject) LegionJoiningPto.settleApplication(target);
    EventManager.Instance.emit(EventConfig.LEGION_OPERATE_SUCCESS, op);
  }

  @s2c(calls) static rpc_client_legion_operate_notice(legionId: string, op: Legion_Op): void {
    const me = LegionPto._myInfo;
    if (legionId !== me?.legionId) return;
    if (op === Legion_Op.Apply) LegionJoiningPto.reqJoinRedFlag = true;
    else if (op === Legion_Op.JoinAnother) LegionJoiningPto.rpc_server_legion_request_list();
    else if (!ViewManager.Instance.isOpen(ViewConfig.LEGION_MENU)) {
      if (HEADCOUNT_CHANGES.includes(op) && isOfficer(me.pos)) LegionPto.lbSignUpRedFlagChange();
    } else if (ROSTER_CHANGES.includes(op)) LegionPto.rpc_server_legion_member(legionId);
    else if (op === Legion_Op.Edit || op === Legion_Op.AddExp) LegionPto.rpc_server_legion_detail(legionId);
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.LEGION_DETAIL_INFO_UPDATE]: [detail: LegionDetail, legionId: string];
    [EventConfig.LEGION_MEMBER_LIST_UPDATE]: [members: LegionMember[], legionId: string];
    [EventConfig.LEGION_OPERATE_SUCCESS]: [op: Legion_Op];
  }
}
