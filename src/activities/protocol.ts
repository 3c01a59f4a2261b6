import { int, list, named, procedures, record, text, type Value } from "@/startup/rpc/vocabulary";

/** A weekly activity; `state` is 1 while it runs, `endTime` its end in server seconds. */
export const ActInfo = record("running_act_t", { actId: int, state: int, endTime: int });
export type ActInfo = Value<typeof ActInfo>;

/** A gift pack and the purchases that are left; the id of a paid one is also its store product. */
export const GiftEntry = record("act_gift_t", { giftId: text, leftCnt: int });
export type GiftEntry = Value<typeof GiftEntry>;

/** From when to when an activity runs, in server seconds. */
export const times = [named("startTime", int), named("endTime", int)] as const;
/** A `PickMode`. */
export const mode = named("mode", int);

export const calls = procedures({
  rpc_client_running_act_list: [list(ActInfo)],
});
