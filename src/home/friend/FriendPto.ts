import { EventConfig } from "@/foundation/config/EventConfig";
import { RedDotConfig } from "@/foundation/config/RedDotConfig";
import { TableConfig } from "@/foundation/config/TableConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { light } from "@/foundation/service/light";
import { RedDotManager } from "@/foundation/service/RedDotManager";
import { tableRow, wholeTable } from "@/foundation/service/tables";
import { showTips } from "@/foundation/view/habits";
import { PendingCall } from "@/startup/rpc/PendingCall";
import { c2s, s2c } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls, type Friend } from "./protocol";
import type { FriendRow, InviteRow } from "./rows";

const FULL = "好友数量已达上限";

/** The player's friends, and those who may become friends. */
export class FriendPto {
  /** The player's friends: those who are here, then those who were here last. */
  static friends: Friend[] = [];
  /** Players who want to be friends. */
  static applies: Friend[] = [];
  /** Players whom the server suggests. */
  static recommended: Friend[] = [];
  /** Uids of the players who have been asked in this run and are not friends yet. */
  static readonly asked = new Set<number>();
  /** How many players have come at this player's invitation. */
  static inviteCount = 0;

  private static drawnInvites: number[] = [];

  // ---- friends -----------------------------------------------------------------------------------------------------

  /** The most friends that a player may have. */
  static get most(): number {
    return tableRow<FriendRow>(TableConfig.INFO_FRIEND_MISC, 1)?.maxFriend ?? 0;
  }

  @s2c(calls) static rpc_client_friend_list(friends: Friend[]): void {
    const isHere = ({ leaveTime }: Friend) => Number(leaveTime === 0);
    FriendPto.friends = friends.toSorted((a, b) => isHere(b) - isHere(a) || b.leaveTime - a.leaveTime);
    // Should they part again, the player may ask once more.
    for (const { uid } of friends) FriendPto.asked.delete(uid);
    EventManager.Instance.emit(EventConfig.FRIEND_UPDATE);
  }

  @c2s(calls) static rpc_server_friend_delete: Send<typeof calls.rpc_server_friend_delete>;

  /** Gives a friend the gift of this day, and takes the one that waits. */
  @c2s(calls) static rpc_server_friend_gift: Send<typeof calls.rpc_server_friend_gift>;

  // ---- those who want to be friends --------------------------------------------------------------------------------

  /** Makes somebody who wants it the player's friend, if there is room for another one. */
  static accept(uid: number): void {
    if (FriendPto.isFull) showTips(FULL);
    else FriendPto.rpc_server_friend_answer(uid, 1);
  }

  private static get isFull() {
    return FriendPto.most > 0 && FriendPto.friends.length >= FriendPto.most;
  }

  @s2c(calls) static rpc_client_friend_apply_list(applies: Friend[]): void {
    const [answered, isAccepted] = PendingCall.answeredArgs(FriendPto.rpc_server_friend_answer) ?? [];
    FriendPto.applies = applies;
    // Another friend may have come meanwhile, and the server has left this one among those who ask.
    if (isAccepted && FriendPto.isFull && applies.some(({ uid }) => uid === answered)) showTips(FULL);
    EventManager.Instance.emit(EventConfig.FRIEND_APPLY_UPDATE);
  }

  @c2s(calls) static rpc_server_friend_answer: Send<typeof calls.rpc_server_friend_answer>;

  // ---- finding friends ---------------------------------------------------------------------------------------------

  /** Looks for players by a part of the name or the uid; without words the server suggests some. */
  @c2s(calls) static rpc_server_friend_recommend: Send<typeof calls.rpc_server_friend_recommend>;

  @s2c(calls) static rpc_client_friend_recommend(players: Friend[]): void {
    FriendPto.recommended = players;
    EventManager.Instance.emit(EventConfig.FRIEND_REC_UPDATE);
  }

  /** Asks a player to be friends. */
  @c2s(calls) static rpc_server_friend_apply: Send<typeof calls.rpc_server_friend_apply>;

  @s2c(calls) static rpc_client_friend_apply(uid: number, result: number): void {
    if (result !== 1) return;
    showTips("好友申请已发送");
    FriendPto.asked.add(uid);
    EventManager.Instance.emit(EventConfig.FRIEND_REQUEST_MISSION);
    EventManager.Instance.emit(EventConfig.FRIEND_REC_UPDATE);
  }

  // ---- inviting people to the game ---------------------------------------------------------------------------------

  /** Whether the reward for this many invitations has been taken. */
  static isInviteDrawn(id: number): boolean {
    return FriendPto.drawnInvites.includes(id);
  }

  /** Whether that reward can be taken now. */
  static canDrawInvite(id: number): boolean {
    const row = FriendPto.inviteTable[id];
    return row !== undefined && FriendPto.inviteCount >= row.count && !FriendPto.isInviteDrawn(id);
  }

  /** Rewards for invitations, by their ids. */
  static get inviteTable(): Record<string, InviteRow> {
    return wholeTable<InviteRow>(TableConfig.INFO_FRIEND_INVITE);
  }

  @s2c(calls) static rpc_client_friend_invite(count: number, drawn: number[]): void {
    FriendPto.inviteCount = count;
    FriendPto.drawnInvites = drawn;
    const isWaiting = Object.keys(FriendPto.inviteTable).some((id) => FriendPto.canDrawInvite(Number(id)));
    light(RedDotConfig.FRIEND_INV, isWaiting);
    // The doors on the way here follow the friends' dot, and that of invitations lies beside it.
    light(RedDotManager.Instance.insertNode(`${RedDotConfig.FRIEND}|Invite`).path, isWaiting);
    EventManager.Instance.emit(EventConfig.FRIEND_INVITE_UPDATE);
  }

  @c2s(calls) static rpc_server_friend_invite_draw: Send<typeof calls.rpc_server_friend_invite_draw>;
}
