/** The phases of a season of the legion battle, in their order. */
export enum SeasonState {
  SignUp = 1,
  Group = 2,
  Fight = 3,
  Group2 = 4,
  Fight2 = 5,
}

/** Whether a member of the legion battle can be challenged. */
export enum DefenderState {
  Open = 1,
  /** Somebody is at it. */
  Engaged = 2,
  /** Has lost all the defences that a member may lose. */
  Fallen = 3,
}

/** How a turn has gone for the legion. */
export enum TurnOutcome {
  /** It had no opponent, or the turn is not over. */
  None = 0,
  Won = 1,
  Lost = 2,
}

/** What others may know of the legion battle without loading its state class. */
export class LegionBattleData {
  /** The phase that runs; nothing before the server has told. */
  static LEGION_BATTLE_TURN: SeasonState | undefined;
}
