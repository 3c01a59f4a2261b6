import {
  int,
  list,
  named,
  nickname,
  onceEach,
  procedures,
  record,
  repeatable,
  result,
  text,
  userId,
  type Value,
} from "@/startup/rpc/vocabulary";

/** Another player, as friends see each other. */
export const Friend = record("friend_t", {
  uid: userId,
  name: nickname,
  avatar: text,
  grade: int,
  /** Rank as a lord. */
  lordLv: int,
  /** [high, low] */
  force: list(int),
  /** Server time in seconds at which the player left; 0 for one who is here. */
  leaveTime: int,
  /** A `FriendGift`. */
  gift: int,
});
export type Friend = Value<typeof Friend>;

export const calls = procedures({
  /** All friends; they come again whenever one has come, changed or gone. */
  rpc_client_friend_list: [list(Friend)],
  rpc_server_friend_delete: onceEach("rpc_client_friend_list", named("uid", userId)),
  rpc_server_friend_gift: onceEach("rpc_client_friend_list", named("uid", userId)),

  /** All who want to be friends; they come again after every change. */
  rpc_client_friend_apply_list: [list(Friend)],
  rpc_server_friend_answer: onceEach(
    "rpc_client_friend_apply_list",
    named("uid", userId),
    named("isAccepted", int),
  ),

  /** Words of a name or a uid; empty for anybody. */
  rpc_server_friend_recommend: repeatable(named("words", text)),
  rpc_client_friend_recommend: [list(Friend)],
  rpc_server_friend_apply: onceEach("rpc_client_friend_apply", named("uid", userId)),
  /** 1 when the other one has been asked. */
  rpc_client_friend_apply: [named("uid", userId), result("好友申请发送失败", 1)],

  /** How many have come at the player's invitation, and the rewards taken for them. */
  rpc_client_friend_invite: [named("count", int), named("drawn", list(int))],
  rpc_server_friend_invite_draw: onceEach("rpc_client_friend_invite", named("id", int)),
});
