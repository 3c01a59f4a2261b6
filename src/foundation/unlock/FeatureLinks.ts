import type { Component } from "@/engine/Component";

/** What the guide wants to hear of. */
type GuideMoment =
  "firstPve" | "firstFight" | "firstFightExit" | "firstFightNext" | "firstAfterFightExit" | "stopGuide";

/** What jumps and openings ask of the features that they lead to. Each feature puts its own answer in. */
export class FeatureLinks {
  /** Whether the player may be offered something to buy. */
  static canPay: () => boolean = () => false;
  /** Whether a fight is shown. */
  static isInBattle: () => boolean = () => false;
  /** Whether that fight is over, and the player looks at its result. */
  static showsResult: () => boolean = () => false;
  /** Whether the player watches the drum or the talents at work, and will be shown what they bring. */
  static readonly watchesDraw: (() => boolean)[] = [];
  /** Whether the game's files are being renewed. */
  static isUpdating: () => boolean = () => false;
  /** Leaves a fight that is over, to go on from home; false while it has still to be fought. */
  static leaveFight: (goOn: () => void) => boolean = () => false;
  /** The season of matched fights; nothing while it is unknown. */
  static matchSeason: () => { isAct: number } | undefined = () => undefined;
  /** Whether the chapter road brings idle income. */
  static hasIdleIncome: () => boolean = () => false;
  /** The player's legion record, without an id when in no legion; nothing while it is unknown. */
  static legion: () => { legionId: string } | undefined = () => undefined;
  /** Asks the server for the legion brawl, whose answer opens it. */
  static enterLegionBrawl: () => void = () => {};
  /** Shows a whole general, as an item stands for it, unless the owner is hidden before the server has told. */
  static showGeneral: (itemId: number, star?: number, grade?: number, owner?: Component) => void = () => {};
  /** Starts the guide of a feature that has just opened. */
  static startGuide: (guide: number) => void = () => {};
  /** Whether the guide of a feature runs, or is about to go on with its next chain. */
  static isIntroducing: () => boolean = () => false;
  /** The guide, for the fights and the chapter road, which tell it of their moments and leave it its way. */
  static guide: (Record<GuideMoment, () => void> & { readonly guiding: boolean }) | undefined;
}
