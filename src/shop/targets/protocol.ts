import { int, list, named, onceEach, procedures, record, text, type Value } from "@/startup/rpc/vocabulary";
import { Pack } from "../common/protocol";

/** A goal of the compliance activity; `drawed` is 1 once its reward has been taken. */
export const Target = record("activity_target_t", { rewardId: int, drawed: int });
export type Target = Value<typeof Target>;

/** The compliance activity: one theme, its goals and packs. */
export const TargetActivity = record("activity_target_info_t", {
  /** Key of `info_compliance_act`. */
  actId: int,
  startTime: int,
  endTime: int,
  /** How far the player has come. */
  curVal: int,
  targets: list(Target),
  gifts: list(Pack),
});
export type TargetActivity = Value<typeof TargetActivity>;

export const calls = procedures({
  rpc_server_activity_target_draw: onceEach("rpc_client_activity_target_info", named("rewardId", int)),
  rpc_server_activity_target_buy_free_gift: onceEach(
    "rpc_client_activity_target_info",
    named("giftId", text),
  ),
  rpc_server_startup_target_draw_gift: onceEach("rpc_client_startup_target_info", named("giftId", text)),

  rpc_client_activity_target_info: [TargetActivity],
  rpc_client_startup_target_info: [named("finishTick", int), list(Pack)],
});
