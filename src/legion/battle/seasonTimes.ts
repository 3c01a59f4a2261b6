import { TimeDescStyle, timestampToTime } from "@/foundation/text/DurationText";
import { SeasonState } from "./LegionBattleData";
import type { BattleTimes } from "./protocol";

/** The five phases in their order. */
export const PHASES = [
  SeasonState.SignUp,
  SeasonState.Group,
  SeasonState.Fight,
  SeasonState.Group2,
  SeasonState.Fight2,
];

const WEEKDAYS = ["周日", "周一", "周二", "周三", "周四", "周五", "周六"];

/** Whether members challenge in this phase. */
export const isFightPhase = (state?: number) => state === SeasonState.Fight || state === SeasonState.Fight2;

/** First and last second of a phase; nothing for a number that is none. */
export function windowOf(times: BattleTimes, state: number): [start: number, end: number] | undefined {
  const windows: Record<number, [number, number]> = {
    [SeasonState.SignUp]: [times.signStart, times.signEnd],
    [SeasonState.Group]: [times.groupStart, times.groupEnd],
    [SeasonState.Fight]: [times.fightingStart, times.fightingEnd],
    [SeasonState.Group2]: [times.group2Start, times.group2End],
    [SeasonState.Fight2]: [times.fighting2Start, times.fighting2End],
  };
  return windows[state];
}

/** The first of these phases whose window holds this time. */
export function phaseAt(times: BattleTimes, time: number, among = PHASES): SeasonState | undefined {
  return among.find((state) => {
    const [start, end] = windowOf(times, state)!;
    return start <= time && time <= end;
  });
}

/** The next moment, from this one on, at which the server has something new to tell. */
export function nextBoundary(times: BattleTimes, time: number): number | undefined {
  const { signEnd: _signEnd, groupEnd: _groupEnd, ...boundaries } = times;
  const coming = Object.values(boundaries).filter((boundary) => boundary >= time);
  return coming.length ? Math.min(...coming) : undefined;
}

/** A window where the player lives: 周六20:00至周日20:00, or 周三10:00至22:00. */
export function windowText(start: number, end: number): string {
  const [firstDay, lastDay] = [start, end].map((time) => WEEKDAYS[new Date(time * 1000).getDay()]);
  const [from, to] = [start, end].map((time) => timestampToTime(time, TimeDescStyle.STYLE_0));
  return `${firstDay}${from}至${lastDay === firstDay ? "" : lastDay}${to}`;
}
