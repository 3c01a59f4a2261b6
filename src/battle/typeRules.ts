import { BattleType } from "./BattleType";

/** How one kind of fight looks and behaves. */
export interface TypeRules {
  /** Number of its map. */
  map: number;
  /** What tops the deploy phase: the two players face to face, a countdown of its own, or nothing. */
  opening?: "players" | "countdown";
  /** What the display shows of the fight's course: stars and destruction, the stage's name, or the boss's wounds. */
  gauge?: "stars" | "stage" | "hurt";
  /** Whether a retreat is asked about even before anything has happened. */
  asksRetreat?: boolean;
  /** Whether a retreat ends on the result screen rather than at home. */
  showsRetreat?: boolean;
  /** Whether it is about damage dealt, and always won. */
  isBoss?: boolean;
}

/** Fights that have cost a try: leaving one is a defeat. */
const staked = { asksRetreat: true, showsRetreat: true };

const RULES: Record<BattleType, TypeRules> = {
  [BattleType.PvPSiege]: { map: 1, opening: "players", gauge: "stars" },
  [BattleType.PvEUnify]: { map: 1, opening: "countdown", gauge: "stage" },
  [BattleType.PvPMatch]: { map: 5, opening: "players", ...staked },
  [BattleType.Mine]: { map: 1, opening: "players", gauge: "stars", ...staked },
  [BattleType.Friend]: { map: 1, opening: "players", gauge: "stars" },
  [BattleType.Trial]: { map: 1, opening: "countdown", gauge: "stars", ...staked },
  [BattleType.FightSelf]: { map: 1, opening: "players", gauge: "stars" },
  [BattleType.LegionBoss]: { map: 4, opening: "countdown", isBoss: true, ...staked },
  [BattleType.LegionBattle]: { map: 1, opening: "players", gauge: "stars", ...staked },
  [BattleType.DefensePavilion]: { map: 6, opening: "countdown", gauge: "stage" },
  [BattleType.FightAlien]: { map: 4, opening: "countdown", asksRetreat: true },
  [BattleType.AlienInvade]: { map: 1, gauge: "hurt", isBoss: true, ...staked },
  [BattleType.Maneuver]: { map: 1, gauge: "stars", ...staked },
  [BattleType.Trial_MJ]: { map: 1 },
  [BattleType.LegionBrawl]: { map: 1, opening: "players", ...staked },
};

/** The rules of a kind of fight; plain ones for a kind that this client does not know. */
export const rulesOf = (type: BattleType): TypeRules => RULES[type] ?? { map: 1 };

/** The ground of a kind of fight. */
export const mapPicture = (type: BattleType) => `battle/map/bg_combat_scene${rulesOf(type).map}`;
