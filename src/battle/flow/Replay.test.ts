/*
 * Measures the pace of Replay by counting engine steps until the shared queue of SfightUserPto
 * shrinks. The queue outlives a test, so it is emptied before each one, and a new Replay starts at
 * 10 frames a second. Ten waiting frames are thus one second in hand, and the normal pace is six
 * steps a frame.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { EventConfig } from "@/foundation/config/EventConfig";
import { EventManager } from "@/foundation/service/EventManager";
import { SfightUserPto } from "../room/SfightUserPto";
import { sendFrames } from "../testing";
import { Replay } from "./Replay";

const audience = { hasSpeedUp: false, setTimeScale: vi.fn(), changeChaseFrame: vi.fn() };
const waiting = () => SfightUserPto.getCmdQueueSize();
let replay: Replay;

/** Engine steps until the next frame is played, with so many in hand; nothing when none is. */
function stepsWith(inHand: number): number | undefined {
  // Only the queue is reset; the replay keeps its step counter and pace, so successive calls show
  // how one choice affects the next.
  SfightUserPto.clearCmdQueue();
  sendFrames(inHand);
  for (let step = 1; step <= 60; step++) {
    replay.step();
    if (waiting() < inHand) return step;
  }
  return undefined;
}

beforeEach(() => {
  vi.restoreAllMocks();
  audience.hasSpeedUp = false;
  SfightUserPto.clearCmdQueue();
  replay = new Replay(10, audience, () => {});
});

test("it keeps a second in hand, until no more will come", () => {
  // Nine frames are 0.9 seconds and count as starved; ten are exactly 1 and do not.
  expect([stepsWith(9), stepsWith(10)]).toEqual([undefined, 6]);
  replay.serverEnded = true;
  expect({ steps: stepsWith(1), battleEnd: replay.battleEnd }).toEqual({ steps: 6, battleEnd: true });
});

test("nothing hurries the deploy phase", () => {
  // 80 frames are 8 seconds, beyond the chase limit of 5, but the pace is not chosen before
  // battleStart, so just one frame goes.
  expect({ at21: stepsWith(21), at80: stepsWith(80), waiting: waiting() }).toEqual({
    at21: 6,
    at80: 6,
    waiting: 79,
  });
});

test.each([
  [false, 20, 6, 1],
  [true, 18, 3, 0.5],
  [true, 14, 6, 1],
])(
  "after double pace, with the switch %s and %i in hand: every %ith step",
  (hasSpeedUp, inHand, steps, scale) => {
    audience.hasSpeedUp = hasSpeedUp;
    replay.battleStart = true;
    // A pace is chosen as a frame is played and holds from the next one on, hence 6 before the
    // first 3.
    expect([stepsWith(21), stepsWith(21), stepsWith(21)]).toEqual([6, 3, 3]);
    // Two runs settle the counter. It stands at 12; the first run ends at 15 and may restore six
    // steps, the second then ends at 18, the next multiple of six, and only the third measures a
    // whole interval.
    stepsWith(inHand);
    stepsWith(inHand);
    expect(stepsWith(inHand)).toBe(steps);
    expect(audience.setTimeScale).toHaveBeenLastCalledWith(scale);
  },
);

test("far behind it chases down to a second, and plays one more", () => {
  // 5.1 seconds start a chase that plays 41 frames and leaves 10; the step then plays its own
  // frame, numbered 41 because counting starts at 0.
  replay.battleStart = true;
  stepsWith(51);
  expect({ waiting: waiting(), frame: replay.curBattleFrame }).toEqual({ waiting: 9, frame: 41 });
});

test("a chase skips the show, and makes up for bars and for what has ended", () => {
  sendFrames(1, { 1: [{}], 3: [{ id: 1 }], 13: [{ id: 1 }], 15: [{ id: 1, hp: 9 }], 16: [{ id: 5 }] });
  sendFrames(29, { 9: [{ id: 6 }], 15: [{ id: 1, hp: 4 }], 17: [{ id: 7 }], 19: [{ id: 2 }] }, 1);
  const emit = vi.spyOn(EventManager.Instance, "emit");
  replay.resume();
  expect({ waiting: waiting(), battleStart: replay.battleStart, chaseFrame: replay.chaseFrame }).toEqual({
    waiting: 10,
    battleStart: true,
    chaseFrame: false,
  });
  // Kinds 13 and 16 raise nothing. The later hp 4 replaces 9 but keeps its earlier place in the
  // map, so it comes before the records of 9 and 17.
  expect(emit.mock.calls.filter(([name]) => name !== EventConfig.BATTLE_FRAME_UPDATE)).toEqual([
    [EventConfig.BATTLE_CMD_CREATE_OBJ, { id: 1 }],
    [EventConfig.BATTLE_CMD_DIE, { id: 2 }],
    [EventConfig.BATTLE_CMD_HP_UPDATE, { id: 1, hp: 4 }],
    [EventConfig.BATTLE_CMD_REMOVE_SKILL, { id: 6 }],
    [EventConfig.BATTLE_CMD_REMOVE_STATUS, { id: 7 }],
  ]);
});
