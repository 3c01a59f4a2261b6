/*
 * Drives fights from their start to their settlement, with fake timers in place of real seconds.
 * The helper starts a fight and returns handles that act as the battle connection; the tests then
 * log in, send calls, let time pass and compare what the player was told, how the fight was
 * settled and how many coins moved.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { BattleType } from "@/battle/BattleType";
import "../main";
import { answers } from "../feature";
import { forceOf } from "../force";
import type { Peer } from "../Peer";
import { enter } from "../testing";
import type { Fight } from "./Fight";
import { isFighting, startFight } from "./startFight";

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const COINS = 101001;

/** A player who has asked for a fight against so many times the own force, and a battle connection. */
function begin(times: number, more: Partial<Fight> = {}) {
  const { player, told } = enter();
  // A win brings 7 coins and a defeat costs 3, so the balance alone shows the outcome and whether
  // it was settled twice.
  const onEnd = vi.fn(({ star }) => ({ rewards: { [COINS]: star ? 7 : -3 } }));
  const opponent = { name: "", grade: 50, force: times * forceOf(player) };
  // Must be read before the start, because a skipped fight can be settled inside that very call.
  const coins = player.items.get(COINS) ?? 0;
  startFight(player, { type: BattleType.Friend, opponent, onEnd, ...more });
  // A fight settled by skipping opens no room, hence the empty fallback.
  const [, roomId, pwd] = told.get("rpc_client_send_fight_info") ?? [];
  const heard: [name: string, ...args: unknown[]][] = [];
  const peer = { isOpen: true, send: (...call: [string]) => heard.push(call) };
  const say = (name: string, ...args: unknown[]) =>
    answers.get(`rpc_server_${name}`)?.(peer as unknown as Peer, ...args);
  // Whatever is passed replaces the right value, so each bad login differs in just one field.
  const login = (wrong = {}) => say("fightd_login", { uid: player.uid, roomId, pwd, ...wrong });
  const gained = () => (player.items.get(COINS) ?? 0) - coins;
  return { player, told, onEnd, heard, peer, say, login, gained };
}

test.each([{ uid: 2 }, { roomId: -1 }, { pwd: "guessed" }])("the room lets nobody in with %o", (wrong) => {
  const { heard, login } = begin(1);
  login(wrong);
  expect(heard).toEqual([["rpc_client_fightd_login", { result: -1, msg: expect.any(String) }]]);
});

test("frames come without a gap, twice as fast when asked, and a retreat is settled once", () => {
  const { player, told, onEnd, heard, say, login, gained } = begin(1);
  login();
  say("sfight_user_start_fight");
  vi.advanceTimersByTime(1000);
  say("sfight_user_quick");
  vi.advanceTimersByTime(1000);
  // Ten frames in the first second and twenty in the second, numbered 0 to 29 across the change of
  // speed.
  const frames = heard.filter(([name]) => name === "rpc_client_sfight_user_frame").map(([, frame]) => frame);
  expect({ frames, isFighting: isFighting(player) }).toEqual({
    frames: Array.from({ length: 30 }, (_, frame) => frame),
    isFighting: true,
  });
  // The second retreat must change nothing: one call of the handler and a loss of 3, not 6.
  say("sfight_user_retreat");
  say("sfight_user_retreat");
  expect(onEnd).toHaveBeenCalledExactlyOnceWith(
    expect.objectContaining({ star: 0, hasRetreated: true, isUnfought: true }),
  );
  expect({
    result: told.get("rpc_client_sfight_user_fight_result")?.[1],
    gained: gained(),
    isFighting: isFighting(player),
  }).toEqual({ result: 6, gained: -3, isFighting: false });
});

test("a player whose battle connection is gone has retreated, and may fight again", () => {
  const { player, onEnd, peer, login } = begin(1);
  login();
  // Nothing is sent after this; the closed connection has to be noticed as time passes.
  peer.isOpen = false;
  vi.advanceTimersByTime(100);
  expect({ hasRetreated: onEnd.mock.calls[0][0].hasRetreated, isFighting: isFighting(player) }).toEqual({
    hasRetreated: true,
    isFighting: false,
  });
});

// The last row is a lost skip of a kind that then has to be fought: a room opens instead, and no
// coins move yet.
test.each([
  [BattleType.PvPMatch, 0.3, "rpc_client_sfight_user_skip_fight_result", 7],
  [BattleType.PvPMatch, 9, "rpc_client_sfight_user_skip_fight_result", -3],
  [BattleType.Mine, 9, "rpc_client_send_fight_info", 0],
])(
  "a skipped fight of kind %i against %d times the force is answered by %s",
  (type, times, answer, coins) => {
    const { told, gained } = begin(times, { type, skip: true });
    expect({ isAnswered: told.has(answer), gained: gained() }).toEqual({ isAnswered: true, gained: coins });
  },
);
