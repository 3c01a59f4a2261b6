import {
  int,
  list,
  named,
  nickname,
  once,
  onceEach,
  procedures,
  record,
  repeatable,
  result,
  text,
  userId,
  type Value,
} from "@/startup/rpc/vocabulary";

/** The player's place in a legion. */
export const LegionStatus = record("legion_my_status_t", {
  /** "" while the player is in no legion. */
  legionId: text,
  /** One of `Legion_Position`. */
  pos: int,
  /** Sign-ins of this day. */
  signCnt: int,
  icon: text,
});
export type LegionStatus = Value<typeof LegionStatus>;

const legion = {
  name: nickname,
  /** Picture name of its banner. */
  icon: text,
  lv: int,
  totalMember: int,
  /** The least force that an applicant needs. */
  joinForce: list(int),
};

/** A legion as its home page shows it. */
export const LegionDetail = record("legion_detail_t", {
  ...legion,
  /** The notice. */
  intro: text,
  /** Experience within the level. */
  exp: int,
});
export type LegionDetail = Value<typeof LegionDetail>;

/** A legion in a list; `applied` is 1 while the player's application lies with it. */
export const LegionEntry = record("legion_item_t", {
  lsi: record("legion_simple_info_t", { legionId: text, ...legion, totalForce: list(int) }),
  applied: int,
});
export type LegionEntry = Value<typeof LegionEntry>;

/** What every list of the legion knows of a player. */
export const person = { uid: userId, name: nickname, avatar: text, grade: int, force: list(int) };

/** Somebody who wants to join. */
export const Applicant = record("legion_request_t", person);
export type Applicant = Value<typeof Applicant>;

/** Somebody who has joined. */
export const LegionMember = record("legion_member_t", {
  ...person,
  /** One of `Legion_Position`. */
  position: int,
  /** Server time in seconds at which the member left the game; −1 while in it. */
  offlineTime: int,
});
export type LegionMember = Value<typeof LegionMember>;

/** An empty name asks for the general list. */
export const LegionQuery = record("legion_search_t", { name: text });
export type LegionQuery = Value<typeof LegionQuery>;

const legionId = named("legionId", text);
/** One of `Legion_Op`, whom it is done to, and the position that it gives; 0 where there is none. */
const operation = [named("op", int), named("target", userId), named("pos", int)] as const;

export const calls = procedures({
  rpc_server_legion_my_status: repeatable(),
  rpc_client_legion_my_status: [LegionStatus],
  rpc_server_legion_detail: repeatable(legionId),
  rpc_client_legion_detail: [legionId, LegionDetail],
  rpc_server_legion_member: repeatable(legionId),
  rpc_client_legion_member: [legionId, list(LegionMember)],

  rpc_server_legion_search: repeatable(LegionQuery),
  rpc_client_legion_search: [LegionQuery, list(LegionEntry)],
  rpc_client_legion_update_item: [list(LegionEntry)],
  rpc_server_legion_create: once(
    "rpc_client_legion_create",
    named("name", text),
    named("icon", text),
    named("intro", text),
  ),
  rpc_client_legion_create: [result("创建失败", 1)],
  rpc_server_legion_request_join: onceEach("rpc_client_legion_request_join", named("legionIds", list(text))),
  rpc_client_legion_request_join: [result("申请失败"), named("legionIds", list(text))],
  rpc_server_legion_request_list: repeatable(),
  rpc_client_legion_request_list: [list(Applicant)],

  rpc_server_legion_operate: onceEach("rpc_client_legion_operate", ...operation),
  rpc_client_legion_operate: [result("", 1), ...operation],
  rpc_client_legion_operate_notice: [legionId, named("op", int), named("value", int)],
  rpc_server_legion_edit: once(
    "rpc_client_legion_edit",
    named("icon", text),
    named("intro", text),
    named("joinForce", list(int)),
  ),
  rpc_client_legion_edit: [result("修改失败")],
});
