import { int, list, named, procedures, record, repeatable, text, type Value } from "@/startup/rpc/vocabulary";

/** How far the player has come in the guide of a feature. */
export const GuideProgress = record("guide_finish_t", { guide: int, step: int });
export type GuideProgress = Value<typeof GuideProgress>;

export const calls = procedures({
  rpc_client_guide_finish_list: [list(GuideProgress)],
  rpc_server_guide_finish: repeatable(named("guide", int), named("step", int)),
  rpc_server_guide_debug: repeatable(text),
});
