import { calls } from "@/activities/protocol";
import type { Mission_Type } from "@/home/missions/MissionConst";
import { DAY, HOUR } from "../../calendar";
import { clock } from "../../clock";
import { feature } from "../../feature";
import { type Player, state } from "../../Player";
import { restartMissions } from "../home/missions";
import { isVeteran } from "../home/player";

/** The activities by the names that the console's commands take, and the hours for which each runs. */
const HOURS = { guy: 85, treasure: 102, war: 126, forge: 110, token: 150, horse: 78, prayer: 101, seal: 124 };

export type ActivityName = keyof typeof HOURS;

/** What the timetable needs of an activity. */
interface Activity {
  /** Tells the client its times and where the player stands. */
  announce(player: Player): void;
  /** Forgets what the player has done in it; `variant` is the word behind its name in the command. */
  restart(player: Player, variant?: string): void;
  /** Settles what the player has left in it, once, when it has ended. */
  close?(player: Player): void;
  /** Kinds of missions that begin anew with it. */
  missions: Mission_Type[];
}

const activities = new Map<string, Activity & { name: ActivityName }>();

const spans = state((player) => {
  const now = clock.now();
  const all = Object.fromEntries(
    Object.entries(HOURS).map(([name, hours]) => [name, { start: now - DAY, end: now + hours * HOUR }]),
  );
  // So that there is a rank reward to claim.
  if (isVeteran(player)) all.forge.end = now + 20 * HOUR;
  return all;
});

/** The activities whose end has been settled. */
const closed = state(() => new Set<ActivityName>());

/** Puts an activity on the timetable. */
export function timetable(name: ActivityName, activity: Activity): void {
  activities.set(name, { ...activity, name });
}

/** From when to when the activity runs for this player, in server seconds. */
export const spanOf = (player: Player, name: ActivityName) => player.get(spans)[name];

/** Whether it has not ended. */
export const isRunning = (player: Player, name: ActivityName) => clock.now() < spanOf(player, name).end;

/** The activity that a command names. */
function activityOf(name?: string) {
  const activity = activities.get(name ?? "");
  if (!activity) throw new Error(`the activities are ${[...activities.keys()].join(", ")}`);
  return activity;
}

function endIn(player: Player, name: string, seconds: number) {
  const activity = activityOf(name);
  spanOf(player, activity.name).end = clock.now() + seconds;
  activity.announce(player);
}

feature(calls, {
  login(player) {
    for (const { announce } of activities.values()) announce(player);
  },

  settle(player) {
    const done = player.get(closed);
    for (const { name, close } of activities.values()) {
      if (isRunning(player, name)) done.delete(name);
      else if (!done.has(name)) {
        done.add(name);
        close?.(player);
      }
    }
  },

  commands: {
    "start activity"(player, name, variant) {
      const activity = activityOf(name);
      spanOf(player, activity.name).start = clock.now();
      activity.restart(player, variant);
      endIn(player, name, HOURS[activity.name] * HOUR);
      for (const kind of activity.missions) restartMissions(player, kind);
    },
    // The games of the weekly activities stop a day before their end.
    "stop activity": (player, name) => endIn(player, name, DAY - 60),
    "end activity": (player, name, seconds = "0") => endIn(player, name, Number(seconds) || -1),
  },
});
