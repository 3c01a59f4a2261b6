/** Whom a skill reaches. */
export type Aim =
  /** The caster's target. */
  | "target"
  /** Enemies about the target. */
  | "area"
  /** Enemies about the caster. */
  | "around"
  /** The enemies' weakest general, to whom the caster rushes. */
  | "rush"
  | "self"
  /** The generals of the caster's side. */
  | "friends"
  /** The weakest of them, other than the caster. */
  | "friend";

/** A status, its amount and its seconds. The amount of a shield is a share of life; of what burns, of the attack. */
export type Boon = [type: string, amount: number, secs: number];

/** What a skill does. Its times and its radius stand in `info_skill`. */
export interface Skill {
  aim: Aim;
  /** Most fighters that it reaches. */
  most?: number;
  /** Damage of each hit, in blows of the caster. */
  power?: number;
  /** For those whom it reaches. */
  gives?: Boon;
  /** For the caster. */
  gains?: Boon;
  /** Share of their life that the generals of the caster's side get back. */
  heals?: number;
  /** Frees those whom it reaches of what others put on them. */
  purifies?: boolean;
  /** Doubles against somebody below half his life. */
  executes?: boolean;
  /** The key of the special action by which it hops from each enemy to the next. */
  hops?: string;
}

/** All skills by the number in their key. */
export const SKILLS: Record<number, Skill> = {
  201001: { aim: "self", gives: ["shield", 0.15, 8] },
  201002: { aim: "target", power: 1.6, gives: ["taunt", 1, 2] },
  201003: { aim: "area", most: 3, power: 1.4 },
  201004: { aim: "target", power: 1.5, gives: ["dizzy", 1, 1] },
  201005: { aim: "target", power: 2, heals: 0.04 },
  201006: { aim: "self", gives: ["hurt_reduce", 2000, 6] },
  201007: { aim: "friend", gives: ["shield", 0.18, 5] },
  201008: { aim: "friends", gives: ["shield", 0.12, 6], heals: 0.06, purifies: true },
  201009: {
    aim: "around",
    most: 5,
    power: 1.8,
    gives: ["atk_percent_ne", -500, 5],
    gains: ["atk_percent", 500, 5],
  },
  201010: { aim: "friends", gives: ["atk_percent", 1500, 8], gains: ["atk_speed_percent_cover", 1500, 8] },
  201011: { aim: "around", power: 0.6 },
  201012: { aim: "around", most: 5, power: 1.9, gives: ["dizzy", 1, 2] },
  202001: { aim: "target", power: 1.8 },
  202002: { aim: "target", power: 1.9 },
  202003: { aim: "area", most: 4, power: 1.3 },
  202004: { aim: "target", power: 2.1 },
  202005: { aim: "around", power: 1.6 },
  202006: { aim: "target", power: 0.4, gains: ["atk_speed_percent", 1000, 5] },
  202007: { aim: "target", power: 2, executes: true },
  202008: { aim: "around", most: 5, power: 2.4 },
  202009: { aim: "rush", power: 2.6 },
  202010: { aim: "target", power: 0.8 },
  202011: { aim: "area", power: 2.1 },
  202012: { aim: "area", most: 3, power: 2.7 },
  203001: { aim: "area", most: 4, power: 0.7 },
  203002: { aim: "target", power: 0.55, gives: ["move_speed_percent", -3000, 3] },
  203003: { aim: "area", most: 4, power: 1.2 },
  203004: { aim: "area", power: 1.3 },
  203005: { aim: "area", most: 3, power: 0.8 },
  203006: { aim: "area", most: 3, power: 1.5 },
  203007: { aim: "area", most: 4, power: 0.7 },
  203008: { aim: "target", power: 2, heals: 0.05 },
  203009: { aim: "area", most: 4, power: 1.7, gives: ["jn203009_frozen", 1, 2] },
  203010: { aim: "area", most: 4, power: 1.8, gives: ["burning_hurt", 0.1, 3] },
  203011: { aim: "area", most: 4, power: 1.6 },
  203012: { aim: "area", gives: ["poison_hurt", 0.5, 5] },
  204001: { aim: "target", gives: ["atk_percent_ne", -1500, 6] },
  204002: { aim: "area", power: 1.3 },
  204003: { aim: "target", power: 1.3, heals: 0.04 },
  204004: { aim: "area", most: 2, power: 0.4, gives: ["bind", 1, 3] },
  204005: { aim: "target", power: 1.6, gives: ["frozen", 1, 1] },
  204006: { aim: "area", most: 4, power: 0.5, gives: ["burning_hurt", 0.1, 4] },
  204007: { aim: "area", most: 4, power: 0.7, hops: "jn204007_tp1" },
  204008: { aim: "area", power: 0.5, heals: 0.08 },
  204009: { aim: "area", power: 0.6 },
  204010: { aim: "area", most: 4, power: 1.6, gives: ["silence", 1, 2] },
  204011: { aim: "area", most: 3, power: 1.3, gives: ["charm", 1, 2] },
  204012: { aim: "area", most: 3, power: 0.6, gives: ["atk_speed_percent_ne", -1500, 3] },
};
