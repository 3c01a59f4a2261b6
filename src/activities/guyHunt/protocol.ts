/*
 * Lays out the messages of one activity in both directions. `once` ties each of the three requests
 * to the name of its reply, and the bracketed lists give the order and types of what the incoming
 * messages carry.
 */
import { ItemInfo } from "@/home/items/protocol";
import { int, list, named, once, procedures, result } from "@/startup/rpc/vocabulary";
import { mode } from "../protocol";

export const calls = procedures({
  rpc_server_guy_hunting_hunt: once("rpc_client_guy_hunting_hunt", mode),
  rpc_server_guy_hunting_draw: once("rpc_client_guy_hunting_draw"),
  rpc_server_guy_hunting_iterate: once("rpc_client_guy_hunting_iterate"),

  rpc_client_guy_hunting_info: [
    named("flipped", list(int)),
    named("claimed", list(int)),
    named("round", int),
    named("score", int),
  ],
  rpc_client_guy_hunting_hunt: [named("flipped", list(int)), list(ItemInfo)],
  rpc_client_guy_hunting_draw: [result("领取失败", 1), named("claimed", list(int))],
  rpc_client_guy_hunting_iterate: [result("暂时无法开启下一轮")],
});
