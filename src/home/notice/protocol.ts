import { int, list, procedures, record, text, type Value } from "@/startup/rpc/vocabulary";

/** A notice that opens before the player. */
export const Notice = record("gonggao_t", { title: text, content: text, id: int });
export type Notice = Value<typeof Notice>;

/** A notice that runs over the home screen once, from its start on, however many logins tell of it. */
export const RunningNotice = record("scroll_t", {
  uid: int,
  content: text,
  /** Server times in seconds between which it is worth showing; an end of 0 is none. */
  startTime: int,
  endTime: int,
});
export type RunningNotice = Value<typeof RunningNotice>;

export const calls = procedures({
  rpc_client_gonggao: [list(Notice)],
  rpc_client_gonggao_scroll: [list(RunningNotice)],
});
