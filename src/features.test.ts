/*
 * Compares what the protocols and the weekly activities declare with what the code has registered.
 * The bare import of `./features` loads the classes whose senders and handlers are looked up;
 * without it they would be reported as absent.
 */
import { expect, test } from "vitest";
import "./features";
import { weeklyActs } from "@/activities/weekly/weeklyActs";
import { playedActs } from "@/activities/weekly/weeklyGames";
import { NetName } from "@/startup/rpc/NetName";
import { NetworkManager } from "@/startup/rpc/NetworkManager";
import { server } from "@/startup/rpc/RPCDecotator";
import { type ProtocolFiles, rulesOf } from "@/startup/rpc/rulesOf";

const files: ProtocolFiles = import.meta.glob("/src/**/protocol.ts", { eager: true });
const procedures = rulesOf(files).procedures.map(({ name }) => name);

/**
 * A handler may be registered with either connection, so one match is enough.
 */
const isHandled = (name: string) =>
  [NetName.DEFAULT, NetName.BATTLE].some((net) => NetworkManager.getDispatch(net).getFunction(name));

test("the client has a sender or a handler for every procedure, and a procedure for every sender", () => {
  // Listing the offenders instead of counting them makes a failure name the procedures.
  expect(procedures.filter((name) => !server[name] && !isHandled(name))).toEqual([]);
  expect(Object.keys(server).filter((name) => !procedures.includes(name))).toEqual([]);
});

test("each weekly activity has its game", () => {
  expect(playedActs().sort()).toEqual(Object.keys(weeklyActs).map(Number));
});
