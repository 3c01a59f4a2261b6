import { c2sOnce } from "@/startup/rpc/RPCDecotator";
import type { SendOnce } from "@/startup/rpc/vocabulary";
import { calls } from "./protocol";

/** Fights for nothing but practice: against a friend's defence, or against one's own. */
export class VisitPto {
  @c2sOnce(calls, "rpc_client_sfight_loading")
  static rpc_server_visit_fight: SendOnce<typeof calls.rpc_server_visit_fight>;
  @c2sOnce(calls, "rpc_client_sfight_loading")
  static rpc_server_visit_fight_self: SendOnce<typeof calls.rpc_server_visit_fight_self>;
}
