import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { UnLockConfig } from "@/foundation/config/UnLockConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { lightIfOpen } from "@/foundation/unlock/lightIfOpen";
import { showTips } from "@/foundation/view/habits";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { type Applicant, calls, type LegionEntry, type LegionQuery } from "../protocol";

/** The legions that a player may join, and those who want to join the player's. */
export class LegionJoiningPto {
  private static _legionList: LegionEntry[] | undefined;
  private static _searchList: LegionEntry[] | undefined;
  private static _requesList: Applicant[] | undefined;
  private static _reqJoinRedFlag = false;

  /** The general list of legions. */
  static get legionList(): LegionEntry[] | undefined {
    return LegionJoiningPto._legionList;
  }
  /** What the last search by name has found. */
  static get searchList(): LegionEntry[] | undefined {
    return LegionJoiningPto._searchList;
  }
  /** Those who want to join the player's legion. */
  static get requesList(): Applicant[] | undefined {
    return LegionJoiningPto._requesList;
  }

  /** Whether applications wait. */
  static get reqJoinRedFlag(): boolean {
    return LegionJoiningPto._reqJoinRedFlag;
  }
  static set reqJoinRedFlag(isWaiting: boolean) {
    LegionJoiningPto._reqJoinRedFlag = isWaiting;
    lightIfOpen(UnLockConfig.LEGION, RedDotConfig.LEGION_REQUEST_JOIN, isWaiting);
  }

  /** A legion of the general list. */
  static getLegionItem(legionId: string): LegionEntry | undefined {
    return LegionJoiningPto._legionList?.find(({ lsi }) => lsi.legionId === legionId);
  }

  /** Puts these entries in the place of their older selves; those that the list does not hold stay out. */
  static modifyInfos(list: LegionEntry[] = [], entries: LegionEntry[]): void {
    for (const entry of entries) {
      const place = list.findIndex(({ lsi }) => lsi.legionId === entry.lsi.legionId);
      if (place >= 0) list[place] = entry;
    }
  }

  /** Takes an applicant who has his answer off the list, of which a new one is on its way. */
  static settleApplication(uid: number): void {
    const others = LegionJoiningPto._requesList?.filter((one) => one.uid !== uid);
    if (others) LegionJoiningPto.rpc_client_legion_request_list(others);
    LegionJoiningPto.rpc_server_legion_request_list();
  }

  @c2s(calls) static rpc_server_legion_search: Send<typeof calls.rpc_server_legion_search>;
  @c2s(calls) static rpc_server_legion_request_list: Send<typeof calls.rpc_server_legion_request_list>;
  @c2s(calls)
  static rpc_server_legion_create: Send<typeof calls.rpc_server_legion_create>;
  @c2s(calls)
  static rpc_server_legion_request_join: Send<typeof calls.rpc_server_legion_request_join>;

  @s2c(calls) static rpc_client_legion_search({ name }: LegionQuery, entries: LegionEntry[]): void {
    if (name) LegionJoiningPto._searchList = entries;
    else LegionJoiningPto._legionList = entries;
    EventManager.Instance.emit(EventConfig.LEGION_LIST_UPDATE, name);
  }

  @s2c(calls) static rpc_client_legion_update_item(entries: LegionEntry[]): void {
    LegionJoiningPto.modifyInfos(LegionJoiningPto._legionList, entries);
    LegionJoiningPto.modifyInfos(LegionJoiningPto._searchList, entries);
    EventManager.Instance.emit(EventConfig.LEGION_ITEM_UPDATE);
  }

  /** The new membership comes with a status record. */
  @s2c(calls) static rpc_client_legion_create(result: number): void {
    if (result === 1) showTips("创建成功");
  }

  /** An application shows in the legion's entry. */
  @s2c(calls) static rpc_client_legion_request_join(): void {}

  @s2c(calls) static rpc_client_legion_request_list(applicants: Applicant[]): void {
    LegionJoiningPto._requesList = applicants;
    EventManager.Instance.emit(EventConfig.LEGION_REQUEST_LIST_UPDATE);
    LegionJoiningPto.reqJoinRedFlag = applicants.length > 0;
  }
}

declare module "@/foundation/service/EventManager" {
  interface EventParams {
    [EventConfig.LEGION_LIST_UPDATE]: [query: string];
  }
}
