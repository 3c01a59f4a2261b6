import { AudioConfig } from "@/foundation/config/AudioConfig";
import { EventConfig } from "@/foundation/config/EventConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { ViewConfig } from "@/foundation/config/ViewConfig";
import { AudioManager } from "@/foundation/service/AudioManager";
import { EventManager } from "@/foundation/service/EventManager";
import type { LockRow } from "@/foundation/service/rows";
import { tableRow } from "@/foundation/service/tables";
import { UrlConfig } from "@/foundation/text/UrlConfig";
import { withoutUnseen } from "@/foundation/text/unseen";
import { PlayerProgress } from "@/foundation/unlock/PlayerProgress";
import { ShowQueue } from "@/foundation/unlock/ShowQueue";
import { UnLockData } from "@/foundation/unlock/UnLockData";
import { TextTools } from "@/home/chat/TextTools";
import { showUnread } from "@/home/manual/unread";
import { host } from "@/startup/hosts/current";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { UploadRoleType } from "@/startup/sdk/SDKConst";
import { avatarRow } from "./avatars";
import { CloudScore } from "./CloudScore";
import { offerCards } from "./cardOffers";
import { type BasicInfo, calls, type Setting } from "./protocol";
import { reportRole } from "./roleReport";
import type { PlayerRow } from "./rows";
import { setType } from "./setType";
import { completeSettings } from "./settings";

export { setType } from "./setType";

/** The player's own record, and the settings that the server keeps for the player. */
export class BasicPto {
  /** Jumps that wait until the home screen is on top. */
  static readonly funcShowViewlist = { push: (jumpId: number) => ShowQueue.offer(jumpId) };
  /** Unlock ids of features that are announced after the fight. */
  static readonly funcOpenTipslist = {
    push: (unlockId: string) => ShowQueue.tell(ViewConfig.FUNC_OPEN_TIPS, unlockId),
  };
  /** Ids of the avatars that the player owns. */
  static avatarIds: string[] = [];

  private static info: BasicInfo | undefined;
  private static readonly settings = new Map<setType, Setting>();

  static {
    PlayerProgress.grade = () => BasicPto.info?.grade ?? 0;
  }

  // ---- the player's record -----------------------------------------------------------------------------------------

  /** The player's record; nothing before the server has sent it. */
  static get playerInfo(): BasicInfo | undefined {
    return BasicPto.info;
  }

  /** The player's head picture. */
  static get headUrl(): string {
    return BasicPto.info?.avatar || UrlConfig.headUrl;
  }

  /** The avatar in use: an id, or the address of a picture. */
  static get avatarId(): string {
    return BasicPto.info?.avatar || "0";
  }

  @s2c(calls) static rpc_client_basic_info(info: BasicInfo): void {
    const before = BasicPto.info;
    const isHigher = before !== undefined && info.grade > before.grade;
    if (!before) reportRole(UploadRoleType.EnterServer, info);
    if (info.firstLoginFlag) reportRole(UploadRoleType.CreateRole, info);
    if (isHigher) {
      AudioManager.ins.playSound(AudioConfig.OBJ_LEVEL_UP);
      reportRole(UploadRoleType.LevelUp, info);
    }
    if (!before) showUnread();
    BasicPto.info = info;
    const events = EventManager.Instance;
    if (isHigher) {
      events.emit(EventConfig.PLAYER_GRADE_UP);
      BasicPto.playerGradeUp(info.grade);
    }
    events.emit(EventConfig.PLAYER_EXP_UP);
    // The answer to the player's own change may have been lost.
    if (before && info.avatar !== before.avatar) events.emit(EventConfig.PLAYER_HEAD_CHANGE);
    if (before && info.name !== before.name) events.emit(EventConfig.PLAYER_NAME_CHANGE);
    CloudScore.update(info);
  }

  /** Announces and offers what this level brings. */
  static playerGradeUp(grade: number): void {
    UnLockData.announce("unlockCondition");
    offerCards(grade);
  }

  // ---- settings ----------------------------------------------------------------------------------------------------

  @c2s(calls) static rpc_server_set_setting: Send<typeof calls.rpc_server_set_setting>;

  @s2c(calls) static rpc_client_setting_info(stored: Setting[]): void {
    BasicPto.settings.clear();
    for (const [setting, value] of completeSettings(stored)) BasicPto.setUp(setting, value, false);
  }

  /** Changes a setting at once, and for good unless `send` is false. */
  static setUp(setting: setType, value: string, send = true): void {
    if (setting === setType.MUSIC) AudioManager.ins.setMusicStatus(value === "true");
    if (setting === setType.SOUND) AudioManager.ins.setSoundStatus(value === "true");
    const k = String(setting);
    BasicPto.settings.set(setting, { k, v: value });
    if (send) BasicPto.rpc_server_set_setting(k, value);
    EventManager.Instance.emit(EventConfig.SET_UP_UPDATE);
  }

  /** All settings by their numbers. */
  static get settingInfo(): ReadonlyMap<setType, Setting> {
    return BasicPto.settings;
  }

  /** Whether a setting that is on or off is on. */
  static isOn(setting: setType): boolean {
    return BasicPto.settings.get(setting)?.v === "true";
  }

  /** The first fight's guide was done. */
  static get fightGuide(): boolean {
    return BasicPto.isOn(setType.FIGHT_GUIDE);
  }
  /** The forge's compare view does not ask again. */
  static get isTick(): boolean {
    return BasicPto.isOn(setType.VS_TICK);
  }
  /** The talents' compare view does not ask again. */
  static get isTalentTick(): boolean {
    return BasicPto.isOn(setType.TALENT_VS_TICK);
  }
  /** The draw of tactics skips its animation. */
  static get isZhanfaAct(): boolean {
    return BasicPto.isOn(setType.ZHANFA_ACT);
  }
  static get isZhanfaMove(): boolean {
    return BasicPto.isOn(setType.ZHANFA_MOVE);
  }
  /** What the defence's red dot remembers. */
  static get defenseFlag(): number {
    return Number(BasicPto.settings.get(setType.DEFENSE_RED_FLAG)?.v ?? 0);
  }

  // ---- name and avatar ---------------------------------------------------------------------------------------------

  @c2s(calls) static rpc_server_player_rename: Send<typeof calls.rpc_server_player_rename>;
  @c2s(calls) static rpc_server_player_set_avatar: Send<typeof calls.rpc_server_player_set_avatar>;

  /** A new name as others would read it: without what nobody sees, and with stars for what no name may hold. */
  static cleanName(name: string): string {
    const seen = withoutUnseen(name);
    return host.checksNames ? seen : TextTools.fliterStr(seen, true);
  }

  /** Asks for another name. */
  static changeName(name: string): void {
    BasicPto.rpc_server_player_rename(BasicPto.cleanName(name));
  }

  @s2c(calls) static rpc_client_player_rename(result: number): void {
    const [name] = PendingCall.answeredArgs(BasicPto.rpc_server_player_rename) ?? [];
    if (result !== 1 || !BasicPto.info || !name) return;
    BasicPto.info = { ...BasicPto.info, name, firstRename: 1 };
    EventManager.Instance.emit(EventConfig.PLAYER_NAME_CHANGE);
  }

  /** No word is forbidden here: the filter and the server see to that. */
  static isShieldedWord(_text: string): boolean {
    return false;
  }

  @s2c(calls) static rpc_client_player_avatar_list(avatarIds: string[]): void {
    BasicPto.avatarIds = avatarIds;
    EventManager.Instance.emit(EventConfig.PLAYER_HEAD_CHANGE);
  }

  @s2c(calls) static rpc_client_player_set_avatar(result: number): void {
    if (result === 1) EventManager.Instance.emit(EventConfig.PLAYER_HEAD_CHANGE);
  }

  // ---- gift codes --------------------------------------------------------------------------------------------------

  @c2s(calls) static rpc_server_upload_cdkey: Send<typeof calls.rpc_server_upload_cdkey>;

  @s2c(calls) static rpc_client_upload_cdkey(result: number): void {
    EventManager.Instance.emit("rpc_client_upload_cdkey", result);
  }

  // ---- design tables -----------------------------------------------------------------------------------------------

  /** What holds for all players: names and their price. */
  static get getPlayerTabel(): PlayerRow | undefined {
    return tableRow<PlayerRow>(TableConfig.INFO_PLAYER_INFO, 1);
  }

  /** What a level asks for. */
  static getPlayerLvTabel(grade: number): { exp: number } | undefined {
    return tableRow(TableConfig.INFO_PLAYER_LV, grade);
  }

  /** What a feature needs to open. */
  static getLockLvTabel(unlockId: string): LockRow | undefined {
    return tableRow(TableConfig.INFO_LOCK_LV, unlockId);
  }

  /** An avatar's portrait, a picture. */
  static getPlayerBody(avatar: string): string | undefined {
    return avatarRow(avatar)?.body;
  }

  /** An avatar's portrait, a skeleton; not every avatar has one. */
  static getPlayerSpine(avatar: string): string | undefined {
    return avatarRow(avatar)?.anima;
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    rpc_client_upload_cdkey: [result: number];
  }
}
