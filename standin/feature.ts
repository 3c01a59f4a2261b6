import type { MissionRow } from "@/home/missions/missionRow";
import type { Procedures, ServerCall, Values } from "@/startup/rpc/vocabulary";
import type { Gain } from "./attributes";
import type { Peer } from "./Peer";
import type { Player } from "./Player";
import { folderOf } from "./schema";
import { warnOnce } from "./warnOnce";

/** Answers to the requests of `C`; `Who` is the one who asks. */
type Answers<C extends Procedures, Who> = {
  [N in ServerCall<C>]?: (who: Who, ...args: Values<C[N]>) => void;
};

/** The server's side of one feature. */
export interface Feature<C extends Procedures = Procedures> {
  /**
   * Place of its `login`, low before high, 100 when absent: what one of them gives or marks, a later one lists. The client
   * takes their pushes in any order.
   */
  order?: number;
  /** Pushes what the feature's screens need to know; runs at every login, also after a reconnection. */
  login?(player: Player<C>): void;
  /** Runs when the day changes; for a player who is away then, before the next login. */
  nextDay?(player: Player<C>): void;
  /** The same for a week, which begins on Monday; before `nextDay`. */
  nextWeek?(player: Player<C>): void;
  /** How each request is answered. */
  answers?: Answers<C, Player<C>>;
  /** What the feature adds to the force of one place of the team, 1 to 4; a new sum is pushed by itself. */
  force?(player: Player<C>, fightType: number): number;
  /** What the feature adds to the attributes of whoever stands in that place. */
  attributes?(player: Player<C>, fightType: number): Gain[];
  /** Templates of the missions whose deeds it reports with `countDeed`. */
  deeds?: string[];
  /** Templates of the missions whose progress is what the player is by now. */
  standing?: Record<string, (player: Player<C>, mission: MissionRow) => number>;
  /** Runs after each of the player's requests, for what follows from the answers of all features. */
  settle?(player: Player<C>): void;
  /** Wizard commands: a command's name → what it does with the words behind the name. */
  commands?: Record<string, (player: Player<C>, ...words: string[]) => void>;
}

/** What a feature does for a player unasked. */
type Part = "login" | "nextDay" | "nextWeek" | "force" | "attributes" | "settle";

type Answer<Who> = (who: Who, ...args: unknown[]) => void;

/** All features, in the order of their pushes after login once the server has started. */
export const features: Feature[] = [];

/** The procedures of each feature. */
const protocols = new Map<Feature, Procedures>();

/** How each request is answered, by the name of its procedure. */
export const answers = new Map<string, Answer<Peer>>();

/** The answers as the wire sees them, which has checked the arguments against the schema. */
const entries = <Who>(typed: object) => Object.entries(typed) as [name: string, answer: Answer<Who>][];

/** Adds a feature to the game server; `calls` lends the types of its procedures. */
export function feature<C extends Procedures>(calls: C, feature: Feature<C>): void {
  features.push(feature as unknown as Feature);
  protocols.set(feature as unknown as Feature, calls);
  features.sort((a, b) => (a.order ?? 100) - (b.order ?? 100));
  for (const [name, answer] of entries<Player>(feature.answers ?? {})) {
    answers.set(name, (peer, ...args) => {
      const { player } = peer;
      if (!player) return console.warn(`[standin] ${name} came before the login`);
      answer(player, ...args);
      settle(player);
    });
  }
}

/**
 * Lets a feature do its part. One that cannot, like one that meets a row which it cannot read, is named in the terminal, and keeps
 * nobody out of the game.
 */
export function attempt<T>(feature: Feature, part: Part, act: () => T): T | undefined {
  try {
    return act();
  } catch (error) {
    const [fault, place = ""] = (error as Error).stack?.split("\n") ?? [];
    const name = folderOf(protocols.get(feature) ?? {}) || "a feature without calls";
    warnOnce(`${name} fails at its ${part}: ${fault} ${place.trim()}`);
    return undefined;
  }
}

/** Lets all features do their part for a player. */
export function runAll(part: Exclude<Part, "force" | "attributes">, player: Player): void {
  for (const feature of features) attempt(feature, part, () => feature[part]?.(player));
}

/** The result code of a request: done, or refused. */
export const resultOf = (isDone: unknown) => (isDone ? 1 : 0);

/** Tells the player what follows from a change; for one that no request of the player's has made. */
export function settle(player: Player): void {
  runAll("settle", player);
}

/** Answers requests that come from a connection without a player: the handshake, the battle server's. */
export function answer<C extends Procedures>(_calls: C, toPeer: Answers<C, Peer<C>>): void {
  for (const [name, answer] of entries<Peer>(toPeer)) answers.set(name, answer);
}
