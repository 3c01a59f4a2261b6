import { c2s } from "@/startup/rpc/RPCDecotator";
import type { Send } from "@/startup/rpc/vocabulary";
import { calls } from "./protocol";

/** Fights for nothing but practice: against a friend's defence, or against one's own. */
export class VisitPto {
  @c2s(calls)
  static rpc_server_visit_fight: Send<typeof calls.rpc_server_visit_fight>;
  @c2s(calls)
  static rpc_server_visit_fight_self: Send<typeof calls.rpc_server_visit_fight_self>;
}
